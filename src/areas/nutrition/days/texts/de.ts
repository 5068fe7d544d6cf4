/**
 * Holds the German texts for planning, removing and viewing a client's days, nested so that the
 * path to a text is its key, as in `clients.clientside.nutrition.EMPTYFROMDATE`, which
 * `askForDate` reads. The key under `errors` is the code with which `daySender` refuses a missing
 * plan. Names between double underscores are placeholders and must keep their spelling. Counts and
 * dates follow a colon, so the wording fits any value: a count of 1 gives „Gläser Wasser: 1“.
 */
export default {
  errors: {
    'client-plan-gone': 'Dieser Plan ist nicht mehr zugewiesen.',
  },
  clients: {
    clientside: {
      nutrition: {
        SCHEDULEPLAN: '„__planname__“ einplanen',
        SCHEDULEDATE: 'Wähle den Tag, an dem dieser Plan gilt, und wiederhole ihn, wenn du magst.',
        SCHEDULEHELP:
          'An diesen Tagen steht der Plan im Kalender. Dort lässt sich auch eintragen, was gegessen wurde.',
        ASSIGN: 'Zuweisen',
        EMPTYFROMDATE: 'Wähle ein Datum.',
        SCHEDULEPLANCONFIRM: '„__planname__“ ist eingeplant',
        SCHEDULEPLANCONFIRMTEXT: 'Der Plan steht jetzt im Kalender von __clientname__.',
        SEEINCALENDAR: 'Im Kalender ansehen',
        SCHEDULEDFOR: 'Eingeplant für',
        TOTALMACROSCAL: 'Kalorien und Makros des Tages',
      },
      COMMENTS: 'Kommentare',
      swal: {
        ELIMINATEPROGRAM: 'Aus dem Kalender entfernen?',
        ELIMINATEPROGRAMTEXT:
          '„__name__“ ist dann nicht mehr eingeplant für: __date__. Eingetragene Tage bleiben erhalten.',
        ELIMINATEPROGRAMCONFIRM: 'Entfernen',
        ELIMINATEPROGRAMSUCCESS: 'Aus dem Kalender entfernt',
        ELIMINATEPROGRAMSUCCESSTEXT: '„__name__“ ist nicht mehr eingeplant für: __date__.',
      },
    },
  },
  modals: {
    createcommunitygroups: {
      EXIT: 'Ohne Speichern verlassen?',
    },
  },
  nutriview: {
    DATE2: 'Datum',
    UNPLANNED: 'Tag ohne Plan',
    EXTRAFOOD: 'Außerhalb des Plans (zählt nicht zur Tagessumme)',
    WATER: 'Wasser',
    GLASSES: 'Gläser Wasser: __count__',
    EATEN: 'Gegessen',
    NOT_EATEN: 'Nicht gegessen',
  },
}
