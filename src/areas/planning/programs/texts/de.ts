import type { Texts } from '@/texts'
import type en from './en'

export default {
  library: { nutrition: { programs: { EDITPROGRAM: 'Programm bearbeiten' } } },
  modals: {
    infoprogramassigntogroup: {
      INITDATE: 'Startdatum',
    },
    viewevent: {
      DATEFINAL: 'Enddatum',
      DELETEPROGRAM: 'Programm löschen',
      DELETEALLEVENTS: 'Alle Aufgaben dieses Programms verschwinden aus dem Kalender, auch die erledigten.',
      SEEPROGRAM: 'Programm ansehen',
    },
    newevent: {
      ASIGNPROGRAMTEXT: 'Zugewiesen wird ',
      WEEKSTART: ' Woche), mit Beginn am ',
      WEEKSTART_plural: ' Wochen), mit Beginn am ',
      YESPLAN: 'Ja, einplanen',
      ASIGNPROGRAMOK: 'Das Programm ist zugewiesen.',
      NOACTIVE: 'Das Abo dieses Kunden hat noch nicht begonnen',
      INITPAYCLIENT: 'Das Programm steht im Kalender. Soll jetzt auch sein bezahltes Abo beginnen?',
      NOINIT: 'Jetzt nicht',
      YESINIT: 'Ja, starten',
      INITPLANOK: 'Das Abo hat begonnen.',
    },
  },
} satisfies Texts<typeof en>
