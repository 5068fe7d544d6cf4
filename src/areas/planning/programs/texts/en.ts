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
      ASIGNPROGRAMTEXT: 'You are about to assign ',
      WEEKSTART: ' week), starting on ',
      WEEKSTART_plural: ' weeks), starting on ',
      YESPLAN: 'Yes, plan it',
      ASIGNPROGRAMOK: 'The programme has been assigned.',
      NOACTIVE: 'This client’s plan hasn’t started',
      INITPAYCLIENT: 'The programme is on the calendar. Do you want to start their paid plan now, too?',
      NOINIT: 'Not now',
      YESINIT: 'Yes, start it',
      INITPLANOK: 'The plan has started.',
    },
  },
}
