/*
 * Provides the German wording of the referral campaign, from its card on the start page through
 * the settings and the dashboard to what clients see of it. The nesting follows those places, and
 * code reaches a text by its path, often through a helper that adds a fixed prefix. Two groups
 * work as a pair: configuration.save and configuration.saveToInactive share the keys for title,
 * buttons and feedback, because saveCampaign.ts picks one group and then asks for the same key in
 * either. A key renamed in just one of them would break one of the two dialogs.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Marks such as __client_name__ are filled by name and must keep their spelling, while German word
 * order decides where they stand. The keys in save.channels are the values that saveCampaign.ts
 * computes, and their words have to fit after "per". Both forms of manyTitle are alike, since
 * "Interessenten" is the same here for one and for many; the _plural key is kept all the same.
 * Some texts contain strong tags, which must stay closed in pairs. Two promises depend on
 * behaviour elsewhere: stopped links work again after a restart, and earned rewards keep their
 * amount.
 */
export default {
  errors: {
    'campaign-notices-off': 'Die Benachrichtigungen der Kampagne sind ausgeschaltet.',
    'leads-changed':
      'Deine Interessenten haben sich inzwischen geändert, deshalb ist nichts passiert. Prüfe die Liste und versuche es noch einmal.',
    'no-longer-a-lead': 'Diese Person ist inzwischen Kunde und wurde nicht gelöscht.',
    'too-many-campaign-notices':
      'Deine Kunden haben für heute genug Benachrichtigungen erhalten. Schalte sie aus oder versuche es morgen wieder.',
  },
  clients: {
    tableclients: {
      MULTIPLE: 'Mehrere auswählen',
    },
  },
  referalCampaigns: {
    card: {
      'initTitle1-beta': 'Lass deine Kunden <strong>neue Kunden werben</strong>',
      'dashboardTitle-beta': 'Wachse durch Empfehlungen',
      dashboardSubtitleBeta:
        'Gib jedem Kunden einen Link zum Weitergeben und belohne alle, die dir jemanden bringen. <strong>Während der Beta ohne Provision.</strong>',
      beginButton: 'Kampagne starten',
      'beginButton-beta': 'Kostenlos testen',
      howItWorks: 'So funktioniert es',
      picture: {
        shared: 'Ana teilt ihren Link',
        joined: 'Leo registriert sich',
        earned: 'Ana erhält __amount__',
      },
    },
    steps: {
      '1': {
        title: 'Richte die Kampagne ein',
        body: 'Wähle eine Prämie und wie deine Kunden davon erfahren.',
      },
      '2': {
        title: 'Deine Kunden teilen',
        body: 'Jeder bekommt einen persönlichen Link für Freunde und Familie.',
      },
      '3': {
        title: 'Du entscheidest',
        'body-beta':
          'Wer sich registriert, ist Interessent, bis du ihn zum Kunden machst. Eine Provision fällt nicht an.',
      },
      '4': {
        title: 'Alle gewinnen',
        body: 'Du hast einen neuen Kunden und dein Botschafter seine Prämie.',
      },
    },
    disabledPage: {
      title: 'Diese Einladung gilt nicht mehr',
      subtitle:
        'Die Kampagne zu diesem Link läuft nicht. Frag die Person, die ihn dir geschickt hat, wie du mitmachen kannst.',
    },
    client: {
      home: {
        withReward:
          'Empfiehl __account_name__ weiter und <strong>erhalte __reward_price__</strong> für jeden Freund, der Kunde wird.',
        withoutReward:
          'Zufrieden mit __account_name__? <strong>Lade deine Freunde ein</strong>, mit deinem persönlichen Link.',
        link: 'Dein Link für Freunde',
        copied: 'Link kopiert. Schicke ihn, wem du magst.',
      },
      profile: {
        ALERT: '<strong>__name__ ist noch Interessent.</strong> Planung und Verlauf gibt es erst für Kunden.',
        ACTIVATE_CLIENT: 'Zum Kunden machen',
      },
    },
    professional: {
      btnHowItWorks: 'So funktioniert es',
      configuration: {
        title: 'Kampagne einrichten',
        'titlePromote-beta':
          'Zufriedene Kunden sind deine beste Werbung. Schalte die Kampagne ein: Während der Beta ist sie kostenlos.',
        btnSave: 'Änderungen speichern',
        active: {
          title: 'Kampagne eingeschaltet',
          'subTitle-beta':
            'Deine Kunden finden ihren persönlichen Link auf ihrer Startseite. Während der Beta zahlst du keine Provision.',
        },
        inactive: {
          title: 'Kampagne ausgeschaltet',
          subTitle:
            'Schalte die Kampagne ein, damit jeder Kunde einen Link bekommt, mit dem er dich empfehlen kann.',
        },
        reward: {
          resting:
            '__amount__ stammt aus deiner früheren Währung, deshalb erhält es niemand. Gib einen neuen Betrag ein.',
          active: {
            manual: {
              title: 'Prämie',
              titleTooltip:
                'Du zahlst jede Prämie selbst und markierst sie in der Liste der Botschafter als bezahlt.',
              subTitle:
                'Du zahlst deinem Botschafter __amount__ für jeden Interessenten, den du zum Kunden machst.',
              bodyTitle: 'Betrag pro Neukunde',
              bodySubTitle: 'Bereits verdiente Prämien behalten ihren Betrag.',
              inputPlaceholder: 'Zum Beispiel 10',
              errorMessagePrice: 'Die Prämie muss größer als 0 sein.',
            },
            automatic: {
              title: 'Automatische Prämie',
              titleTooltip:
                'Dein Botschafter bekommt die Prämie als Erstattung auf seine nächsten Zahlungen an dich. Du musst nichts tun.',
              subTitle:
                'Für jeden Interessenten, den du zum Kunden machst, bekommt dein Botschafter __amount__ von der nächsten Zahlung zurück.',
              bodyTitle: 'Betrag pro Neukunde',
              bodySubTitle:
                'Ist eine Prämie höher als die Zahlung, wird der Rest mit der nächsten verrechnet.',
              inputPlaceholder: 'Zum Beispiel 10',
            },
          },
          inactive: {
            subTitle: 'Kunden empfehlen dich öfter, wenn sie etwas davon haben.',
            alertText: 'Mit einem Zahlungskonto werden Prämien automatisch verrechnet.',
            alertBtnText: 'Zahlungen aktivieren',
          },
        },
        notification: {
          active: {
            title: 'Benachrichtigungen eingeschaltet',
            manual: {
              subTitle:
                'Beim Speichern bekommen deine aktiven Kunden ihren Link. Die Prämien zahlst du selbst.',
            },
            automatic: {
              subTitle:
                'Beim Speichern bekommen deine aktiven Kunden ihren Link. Die Prämien werden automatisch verrechnet.',
            },
            bodyTitle: 'Nachricht ansehen',
            contentMessage:
              'Kennst du jemanden, den <strong>__account_name__</strong> auch weiterbringen könnte? Gib deinen persönlichen Link weiter: Du erhältst <strong>__reward_price__</strong> für jede Person, die sich darüber registriert und Kunde wird.',
            contentMessageUnlessEarn:
              'Kennst du jemanden, den <strong>__account_name__</strong> auch weiterbringen könnte? Gib deinen persönlichen Link weiter. Wir freuen uns auf deine Freunde.',
          },
          inactive: {
            title: 'Benachrichtigungen ausgeschaltet',
            manual: {
              subTitle:
                'Schalte sie ein, dann bekommen alle Kunden ihren Link, ohne dass du jedem einzeln schreibst.',
            },
            automatic: {
              subTitle:
                'Schalte sie ein, um deinen Kunden ihren Link zu schicken. Der Rest läuft automatisch.',
            },
          },
          chatSwitch: 'Per Chat',
          emailSwitch: 'Per E-Mail',
        },
        save: {
          modalTitle: 'Kampagne speichern?',
          modalBodyLineEmbassados: 'Alle deine aktiven Kunden können dich mit ihrem eigenen Link empfehlen.',
          modalBodyLineReward: 'Sie erhalten die Prämie für jeden Interessenten, den du zum Kunden machst.',
          modalBodyLineNotification: 'Sie bekommen ihren Link jetzt per __enable_modules__.',
          channels: { both: 'E-Mail und Chat', email: 'E-Mail', chat: 'Chat' },
          modalCancelBtn: 'Abbrechen',
          modalOkBtn: 'Kampagne speichern',
          feedbackTitle: 'Deine Kampagne läuft',
          feedbackSubtitle: 'Neue Interessenten erscheinen hier und in deiner Kundenliste.',
        },
        saveToInactive: {
          modalTitle: 'Kampagne beenden?',
          modalLineEmbassador: 'Die Links deiner Botschafter funktionieren nicht mehr.',
          modalLineLead:
            'Deine Interessenten bleiben erhalten, und du kannst sie weiterhin zu Kunden machen, dann ohne Prämie.',
          modalLineEmbassador2: 'Deine Botschafter behalten die Prämien, die sie verdient haben.',
          modalCancelBtn: 'Abbrechen',
          modalOkBtn: 'Kampagne beenden',
          feedbackTitle: 'Deine Kampagne ist beendet',
          feedbackSubtitle: 'Du kannst sie jederzeit wieder starten, mit denselben Links.',
        },
      },
      dashboard: {
        tabClients: 'Neue Kunden',
        tabEmbassadors: 'Botschafter',
        filter: {
          label: 'Zeitraum',
          options: {
            currentMonth: 'Dieser Monat',
            lastMonth: 'Letzter Monat',
          },
        },
        filterDashboard: {
          select: {
            optionTotal: 'Seit Beginn',
          },
        },
        configuration: {
          title: 'Deine Kampagne',
          statusActive: 'Aktiv',
          statusInactive: 'Inaktiv',
          rewardTitle: 'Prämie',
          rewardActivatedText: '__reward_value__ für jeden Neukunden',
          rewardRestingText: 'pausiert: __reward_value__ stammt aus deiner früheren Währung',
          rewardUnactiveText: 'zurzeit keine',
          remind: 'Deine Kunden erinnern',
          automationActivate:
            'Du zahlst Prämien von Hand. Mit einem Zahlungskonto werden sie automatisch verrechnet, und du siehst, was die Kampagne einbringt.',
          notification: {
            sendReminderModal: {
              allEnable: {
                title: 'Erinnerung per Chat und E-Mail senden?',
                body: 'Deine aktiven Kunden (__count_clients__) bekommen ihren Link noch einmal, im Chat und per E-Mail.',
              },
              chatEnable: {
                title: 'Erinnerung per Chat senden?',
                body: 'Deine aktiven Kunden (__count_clients__) bekommen ihren Link noch einmal im Chat.',
              },
              emailEnable: {
                title: 'Erinnerung per E-Mail senden?',
                body: 'Deine aktiven Kunden (__count_clients__) bekommen ihren Link noch einmal per E-Mail.',
              },
              btnCancel: 'Abbrechen',
              btnOk: 'Erinnerung senden',
              onFinished: 'Erinnerung gesendet',
            },
          },
        },
        indicators: {
          leadsCreated: 'Neue Interessenten',
          leadsDeleted: 'gelöscht',
          clientsActivated: 'Aktivierte Kunden',
          incomeGenerated: 'Erzielte Einnahmen',
          not_available: 'Nicht verfügbar',
          activatePay: 'Zahlungen aktivieren',
          comissionPayed: 'Gezahlte Provision',
          comissionFree: '(in der Beta gratis)',
          tooltips: {
            leadsCreated:
              'Personen, die sich in diesem Zeitraum über den Link eines Botschafters registriert haben.',
            clientsActivated: 'Interessenten, die du in diesem Zeitraum zu Kunden gemacht hast.',
            incomeGenerated:
              'Was die Kunden aus der Kampagne in diesem Zeitraum über dein Zahlungskonto gezahlt haben, abzüglich Erstattungen.',
          },
        },
        table: {
          clients: {
            colName: 'Name',
            colStatus: 'Status',
            colEmail: 'E-Mail',
            colPhone: 'Telefon',
            colSource: 'Herkunft',
            colCreatedAt: 'Registriert',
            colReferedBy: 'Empfohlen von',
            recommended: 'Empfehlung',
            status: {
              lead: 'Interessent',
              client: 'Kunde',
            },
            inputSearchPlaceholder: 'Name oder E-Mail suchen',
            empty: 'Hier gibt es keine Interessenten',
            emptyText:
              'Wer sich über den Link eines Kunden registriert, wartet hier, bis du ihn zum Kunden machst.',
            go_mgm: 'Zu meiner Kampagne',
            actions: {
              convertToClient: 'Zum Kunden machen',
              chatWithLead: 'Chat öffnen',
              deleteLead: 'Interessenten löschen',
            },
            activate: {
              feedbackTitle: 'Du hast einen neuen Kunden',
              feedbackBody: 'Du findest ihn ab jetzt unter deinen aktiven Kunden.',
            },
            delete: {
              modalConfirmTitle: 'Diesen Interessenten löschen?',
              modalConfirmBody:
                '__client_name__ wird endgültig gelöscht, mit allen Antworten und Nachrichten.',
              manyTitle: '__count__ Interessenten löschen?',
              manyTitle_plural: '__count__ Interessenten löschen?',
              manyBody:
                'Ihre Antworten und Nachrichten werden mitgelöscht. Das lässt sich nicht rückgängig machen.',
              modalConfirmBtnCancel: 'Abbrechen',
              modalConfirmBtnOk: 'Löschen',
              feedbackTitle: 'Interessent gelöscht',
              feedbackBody: 'Für ihn wird keine Prämie fällig.',
            },
          },
          embassadors: {
            colName: 'Name',
            colActivated: 'Kunden geworden',
            colTotalReward: 'Verdiente Prämien',
            colRewardUsed: 'Eingelöste Prämien',
            inputSearchPlaceholder: 'Botschafter suchen',
            emptyText: 'Kunden, die dich weiterempfehlen, erscheinen hier mit dem, was sie verdient haben.',
            actions: {
              rewardDetails: 'Prämien ansehen',
              chatWithEmbassador: 'Chat öffnen',
            },
          },
        },
      },
      embassador: {
        title: 'Prämien von __embassador_name__',
        subTitle:
          'Eine Prämie für jeden Interessenten, den du zum Kunden gemacht hast, während Prämien eingeschaltet waren.',
        noRewards: 'Noch keine Prämien.',
        alertActivatePay: {
          text: 'Diese Prämien zahlst du selbst. Mit einem Zahlungskonto werden neue automatisch verrechnet.',
          btnText: 'Zahlungen aktivieren',
        },
        indicators: {
          reward: 'Verdiente Prämien',
          rewardUsed: 'Eingelöste Prämien',
          activatePay: 'Zahlungen aktivieren',
        },
        rewardTypes: {
          manual: 'Manuell',
          automatic: 'Automatisch',
        },
        buttons: {
          rewardPaid: 'Bezahlt',
          rewardToPay: 'Als bezahlt markieren',
          cancel: 'Abbrechen',
          save: 'Speichern',
        },
        feedbackAfterPay: {
          title: 'Als bezahlt markiert',
          subTitle: 'Die Prämien deines Botschafters sind auf dem neuesten Stand.',
        },
      },
    },
  },
} satisfies Texts<typeof en>
