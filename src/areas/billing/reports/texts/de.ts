import type { Texts } from '@/texts'
import type en from './en'

export default {
  generalwords: {
    MYREPORTS: 'Meine Berichte',
  },
  dashboard: {
    swal: {
      CONFIGSAVED: 'Deine Einstellungen wurden gespeichert.',
    },
  },
  reports: {
    DOWNLOAD: 'Herunterladen',
    BILLING: 'Abrechnungsbericht',
    BILLING_TEXT: 'Zwei Dateien für die Buchhaltung: die Rechnungen eines Zeitraums und seine Erstattungen.',
    TEAM: 'Teambericht',
    TEAM_TEXT:
      'Zu jeder Abozahlung: was das zuständige Teammitglied daran verdient und welche Arbeit dafür vereinbart ist. Auch vergangene Zeiträume werden mit der unten eingetragenen Vergütung berechnet.',
    OWN_TEXT:
      'Was dir die Zahlungen deiner Kunden in einem Zeitraum einbringen und was du für sie geplant hast. Auch vergangene Zeiträume werden mit deiner aktuellen Vergütung berechnet.',
    FIRST_MONTH: 'Erste Zahlung',
    PRICE: 'Preis',
    FIRST_PAY: 'Erste Vergütung',
    PAY: 'Vergütung',
    TASKS: 'Aufgaben',
    DIETS: 'Ernährungspläne',
    NO_PLANS: 'Hier stehen deine Abos, sobald du welche anbietest.',
  },
} satisfies Texts<typeof en>
