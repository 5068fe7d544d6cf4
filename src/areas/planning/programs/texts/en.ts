/**
 * Holds the English texts for programmes on the calendar and for assigning one to a client.
 * `__count__` is the number of weeks and also decides between the two forms: 1 gives "1 week", 4
 * takes the `_plural` key. The text of INITPAYCLIENT is followed by the payment details in the
 * same message, so it has to end as a full sentence.
 */
export default {
  library: { nutrition: { programs: { EDITPROGRAM: 'Edit programme' } } },
  modals: {
    infoprogramassigntogroup: {
      INITDATE: 'Start date',
    },
    viewevent: {
      DATEFINAL: 'End date',
      DELETEPROGRAM: 'Delete programme',
      DELETEALLEVENTS:
        'All tasks of this programme will be removed from the calendar, including completed ones.',
      SEEPROGRAM: 'View programme',
    },
    newevent: {
      ASIGNPROGRAMTEXT: 'You are about to assign __name__ (__count__ week), starting on __day__.',
      ASIGNPROGRAMTEXT_plural: 'You are about to assign __name__ (__count__ weeks), starting on __day__.',
      YESPLAN: 'Yes, assign it',
      ASIGNPROGRAMOK: 'The programme has been assigned.',
      NOACTIVE: 'This client’s plan hasn’t started',
      INITPAYCLIENT: 'The programme is on the calendar. Do you want to start their paid plan now, too?',
      NOINIT: 'Not now',
      YESINIT: 'Yes, start it',
      INITPLANOK: 'The plan has started.',
    },
  },
}
