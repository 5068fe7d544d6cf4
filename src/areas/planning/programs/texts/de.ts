/*
 * Holds the German texts for programs on the calendar and for assigning one to a client. The
 * questions are put together in assignProgram, which fills in the name, the number of weeks and
 * the first day.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The key with `_plural` is the form for several weeks: 1 gives "1 Woche", 4 gives "4 Wochen".
 * Both forms need the same three placeholders.
 */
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
      ASIGNPROGRAMTEXT: 'Du weist __name__ zu (__count__ Woche), mit Beginn am __day__.',
      ASIGNPROGRAMTEXT_plural: 'Du weist __name__ zu (__count__ Wochen), mit Beginn am __day__.',
      YESPLAN: 'Ja, einplanen',
      ASIGNPROGRAMOK: 'Das Programm ist zugewiesen.',
      NOACTIVE: 'Die Betreuung dieses Kunden hat noch nicht begonnen',
      INITPAYCLIENT: 'Das Programm steht im Kalender. Soll jetzt auch die Betreuung beginnen?',
      NOINIT: 'Jetzt nicht',
      YESINIT: 'Ja, starten',
      INITPLANOK: 'Die Betreuung hat begonnen.',
    },
  },
} satisfies Texts<typeof en>
