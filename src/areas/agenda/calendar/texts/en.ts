export default {
  agenda: {
    calendar: {
      BOOKED: 'Clients booked',
      BIRTHDAY_STAYS: 'A birthday follows the date of birth in the client’s profile.',
      WHOLE_DAY_STAYS: 'Whether something lasts all day can’t be changed by dragging. Open it and edit it.',
      NEW_END: 'New end',
      RESIZE: 'Change the duration to __length__',
      RESIZE_ONLY: 'Change the duration to __length__, on this day only',
      CHOOSE: 'Choose what should happen.',
      SERIES_MOVES: 'What is over stays as it was, and whatever has an hour of its own keeps it.',
      CLIENTS_FOLLOW: 'Clients booked: __booked__. Their calendars change too.',
      SAVED: 'The agenda is updated.',
    },
  },
  dashboard: {
    calendar: {
      DELETE: 'Delete',
    },
    dashprofessional: {
      DAYTASK: 'On the agenda this day',
    },
    professionalplan: {
      MULTIPLECALENDARS: 'Several calendars',
      TOTAL_SESSIONS: 'Sessions and meetings',
      CLIENTS_IN_QUEUE: 'On the waiting list',
      ASSISTANCE: 'Attendance',
      RESERVATIONS: 'Bookings',
      CANCELLED_SESSIONS: 'Cancellations',
      REDEEMED_VOUCHERS: 'Redeemed vouchers',
    },
    swal: {
      DELETEALLTASK: 'Delete everything that is marked?',
      YOUWANT:
        'Everything that the calendar shows from __from__ to __to__ and that you may change will be deleted. This can’t be undone.',
      EVENTS: 'The marked items are off the agenda.',
      NOEVENTDAY: 'There is nothing in that time that you can delete.',
    },
  },
  modals: {
    editclientprofile: {
      SELECTFILTER: 'Choose',
    },
    moveAgendaEvent: {
      CANTMOVETITLE: 'This can’t be moved',
      CANTMOVEBODY: 'It belongs to another member of the team.',
      ORIGIN: 'From',
      DESTINATION: 'To',
      DURATION: '(__start__ - __end__)',
      DURATIONSHORT: '(__start__)',
      MOVESESSION: 'Move session',
      MOVECALEVENTPROF: 'Move meeting',
      MOVEPRIVATEEVENT: 'Move private event',
      MOVEREMINDER: 'Move reminder',
      UPDATESESSION: 'Update session',
      UPDATEEVENT: 'Update event',
      MOVESINGLESESSION: 'Move this session from __originDate__ to __newDate__',
      MOVESINGLEEVENT: 'Move this meeting from __originDate__ to __newDate__',
      MOVESINGLEREMINDER: 'Move this reminder from __originDate__ to __newDate__',
      MOVESINGLEPRIVATEEVENT: 'Move this private event from __originDate__ to __newDate__',
      MOVERECURRENTSESSION:
        'Move this and all coming sessions of the series from __originDay__ to __newDateDay__',
      MOVERECURRENTEVENT:
        'Move this and all that is still to come in the series from __originDay__ to __newDateDay__',
      DUPLICATESESSION: 'Keep the session of __originDate__ and copy it to __newDate__',
      DUPLICATEEVENT: 'Keep the event of __originDate__ and copy it to __newDate__',
    },
  },
  profileprof: {
    edit: {
      metrics: {
        MINUTES: 'minutes',
      },
    },
  },
}
