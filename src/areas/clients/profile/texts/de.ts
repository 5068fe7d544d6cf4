/*
 * German wording for a client's profile: its overview, health data, chat limit, trainers and
 * editing dialogs. Code elsewhere looks the texts up by their full path, such as
 * 'clients.clientside.information.GLUTEN', so moving a key to another branch breaks its lookup
 * even if the wording stays. The closing `satisfies` checks the object at compile time against a
 * type built from the English texts.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Several texts depend on code. The allergen names are reached through the table in `names.ts`,
 * which uses the singular PEANUT and NUT, and OTHERS is the prefix for free entries.
 * NOACCESSTRAINER needs both `__trainer__` and `__client__`, filled by `remove`. YEARS and
 * YEARS_plural form a pair chosen by the count: 1 gives '1 Jahr', 30 gives '30 Jahre'. DATA speaks
 * of midday because `accountUpdate` sets a new last day to hour 12, so a change there has to be
 * reflected here. The 9 to 14 characters in PHONELENGTHWARN and the -1 in LIMITCHATHINT are plain
 * text and don't follow the code by themselves.
 */
export default {
  clients: {
    clientside: {
      information: {
        GENERALINFO: 'Allgemein',
        QUESTIONNAIRES: 'Fragebögen',
        PLANSPRODUCTS: 'Abos und Produkte',
        PAYMENTS: 'Zahlungen',
        CURRENTPLAN: 'Aktuelles Abo',
        PERSONALDATA: 'Persönliche Daten',
        PHONE: 'Telefon',
        YEARS: '__count__ Jahr',
        YEARS_plural: '__count__ Jahre',
        ARCHIVEDON: 'Archiviert am',
        INVITECLIENT: 'In die App einladen',
        HEALTH: 'Gesundheit',
        ALLERGIES: 'Allergien',
        ADDALLERGIES: 'Allergien und Unverträglichkeiten',
        OTHERALLERGY: 'Allergisch gegen',
        ONEMOREALLERGY: 'Weitere hinzufügen',
        DERIVED: 'und Erzeugnisse daraus',
        GLUTEN: 'Gluten',
        DAIRY: 'Milch',
        EGGS: 'Eier',
        SHELLFISH: 'Krebstiere',
        MOLLUSK: 'Weichtiere',
        FISH: 'Fisch',
        PEANUT: 'Erdnüsse',
        NUT: 'Nüsse',
        SOY: 'Soja',
        SESAME: 'Sesam',
        MUSTARD: 'Senf',
        LUPINE: 'Lupinen',
        CELERY: 'Sellerie',
        CORN: 'Mais',
        SULPHITE: 'Sulfite',
        HONEY: 'Honig',
        PARQTITLE: 'Bereit fürs Training? (PAR-Q)',
        PARQ1: 'Hat ein Herzleiden und darf nur unter ärztlicher Aufsicht Sport treiben',
        PARQ2: 'Hat beim Sport Schmerzen in der Brust',
        PARQ3: 'Hatte im letzten Monat in Ruhe Schmerzen in der Brust',
        PARQ4: 'Verliert durch Schwindel das Gleichgewicht oder war schon ohnmächtig',
        PARQ5: 'Hat Knochen- oder Gelenkbeschwerden, die Sport verschlimmern könnte',
        PARQ6: 'Nimmt Medikamente für Blutdruck oder Herz',
        PARQ7: 'Kennt einen anderen Grund, keinen Sport zu treiben',
        NOPARQ:
          'Keine Antworten. Diese Fragen werden bei der Registrierung gestellt, aber nicht Kunden, deren Daten du selbst eingegeben hast.',
        NOTRAINERS: 'Noch niemand zugewiesen.',
        ASSIGNTRAINER: 'Der Coach betreut diesen Kunden jetzt.',
        NOACCESSTRAINER:
          '__trainer__ betreut __client__ dann nicht mehr. Ein Teammitglied verliert auch den Zugriff auf das Profil.',
        CORRECT: 'Erledigt',
        QUITRAINER: 'Der Coach betreut diesen Kunden nicht mehr.',
        NOLIMIT: 'Unbegrenzt',
        LIMITCHAT: 'Nachrichten pro Monat',
        LIMITCHATHINT: 'Gib -1 ein, wenn es keine Grenze geben soll.',
        PENDINGMSG: 'Diesen Monat übrig',
        EDITLIMITCHAT: 'Chat-Limit ändern',
        NOVALIDLIMITCHAT: 'Gib an, wie viele Nachrichten pro Monat erlaubt sind.',
        NOVALIDPENDINGMSG: 'Gib an, wie viele Nachrichten diesen Monat übrig sind.',
        SENDNEWPW: 'Link für neues Passwort senden',
        clinicaldata: {
          SAVE_CHANGES: 'Änderungen speichern',
        },
      },
      moreinfo: {
        OTHERS: 'Andere',
      },
      nutrition: {
        EDITPLAN: 'Bearbeiten',
      },
      swal: {
        PHONELENGTHWARN: 'Eine Telefonnummer hat 9 bis 14 Zeichen.',
      },
    },
    formsfilter: {
      APPLY: 'Anwenden',
      CLEAR: 'Zurücksetzen',
      ANSWERED: 'Beantwortet',
      SENTON: 'Gesendet',
      ANSWEREDON: 'Beantwortet am',
    },
  },
  modals: {
    editclientprofile: {
      MODE: 'Trainiert',
      ACTIVEUNTIL: 'Aktiv bis',
      DATA: 'An diesem Tag wird der Kunde mittags archiviert, und sein Abo endet. Verlängert es sich vorher, werden nur die Tage bis dahin abgebucht. Kauft er bis dahin Einheiten oder ein Programm, bleibt er möglicherweise länger aktiv.',
      KEEPACTIVE: 'Aktiv lassen',
      NOTARCHIVE: 'Dein Kunde bleibt aktiv.',
      INJURIES: 'Verletzungen',
      REMARKS: 'Anmerkungen',
      NEWADDRESS: 'Eine neue Adresse muss dein Kunde erst bestätigen, bevor er sich mit ihr anmelden kann.',
      REMARKSHINT: 'Dein Kunde kann sie lesen.',
      LASTWEIGHT: 'Letztes Gewicht',
      EDITALLERGIES: 'Allergien bearbeiten',
      WORKTOGETHER: 'Eure Zusammenarbeit',
      CONTACT_CLOSED:
        'Du kannst die Kontaktdaten nicht mehr sehen oder ändern. Was du dort eingegeben hast, wird nicht gespeichert.',
    },
    newclient: {
      EMAILINVALID: 'Gib eine Adresse wie name@beispiel.de ein, in Kleinbuchstaben.',
      EMAILEXISTS: 'Ein anderes Konto nutzt diese Adresse bereits.',
    },
    workoutModal: {
      BACK: 'Zurück',
    },
  },
  payments: {
    externalPays: {
      REMOVE: 'Entfernen',
    },
  },
  profileprof: {
    edit: {
      account: {
        PASSWORD: 'Passwort',
      },
    },
  },
  dashboard: {
    swal: {
      SAVECHANGES: 'Änderungen speichern?',
      SAVECLIENTPROFILE: 'Das Profil deines Kunden wird aktualisiert.',
      SENDNEWPW: 'Link für ein neues Passwort senden?',
      NEWPWDESC: '__clientName__ bekommt eine E-Mail mit einem Link, um ein neues Passwort zu wählen.',
      NEWPWBUTTON: 'Link senden',
    },
  },
  forgotpwdpexo: {
    SENTNEWPWCLIENT: 'Der Link ist unterwegs zu __clientName__. Er gilt eine Stunde.',
  },
  errors: {
    'login-is-shared': 'Nur dein Kunde kann diese Adresse ändern, im eigenen Profil.',
  },
} satisfies Texts<typeof en>
