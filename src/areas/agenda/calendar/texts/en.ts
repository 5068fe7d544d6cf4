/**
 * Holds the English texts of the agenda calendar, whose shape is also the type that the German
 * ones are checked against, so a change of keys here concerns `de.ts` too. The names between
 * double underscores must match those that the code passes: `hoursOf` gives `start` and `end` to
 * `DURATION`, so an hour from 10:00 reads "(10:00–11:00)", but only `start` to `DURATIONSHORT`.
 * Some texts are fragments: `MINUTES` follows a number within the `length` of `RESIZE`, hence its
 * small letter, and `YOUWANT` may be followed by a text on lost places, so it has to end as a full
 * sentence.
 */
export default {
  agenda: {
    calendar: {
      BOOKED: 'Clients booked',
      BIRTHDAY_STAYS: 'Birthdays come from the date of birth in the client’s profile.',
      WHOLE_DAY_STAYS: 'You can’t switch “All day” on or off by dragging. Open the event and edit it.',
      NEW_END: 'New end',
      RESIZE: 'Change the duration to __length__',
      RESIZE_ONLY: 'Change the duration to __length__, on this day only',
      CHOOSE: 'Choose what you want to do.',
      SERIES_MOVES:
        'Past ones aren’t changed, and none is moved into the past. Any you’ve put on another day move too, and any at a different time of day keep that time.',
      CLIENTS_FOLLOW: 'Clients booked: __booked__. Their calendars change too.',
      SAVED: 'The calendar is updated.',
    },
  },
  dashboard: {
    calendar: {
      DELETE: 'Delete',
    },
    dashprofessional: {
      DAYTASK: 'Planned for this day',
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
      DELETEALLTASK: 'Delete everything you’ve selected?',
      YOUWANT:
        'Everything shown in the calendar from __from__ to __to__ that you’re allowed to change will be deleted. This can’t be undone.',
      EVENTS: 'The selected items have been removed from the calendar.',
      NOEVENTDAY: 'There is nothing you can delete in that period.',
    },
  },
  modals: {
    editclientprofile: {
      SELECTFILTER: 'Choose',
    },
    moveAgendaEvent: {
      CANTMOVETITLE: 'This can’t be moved',
      CANTMOVEBODY: 'It belongs to another team member.',
      ORIGIN: 'From',
      DESTINATION: 'To',
      DURATION: '(__start__–__end__)',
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
        'Move all upcoming sessions of the series from __originDay__ to __newDateDay__, including those before this one',
      MOVERECURRENTEVENT:
        'Move all upcoming events of the series from __originDay__ to __newDateDay__, including those before this one',
      DUPLICATESESSION: 'Copy this session from __originDate__ to __newDate__',
      DUPLICATEEVENT: 'Copy this event from __originDate__ to __newDate__',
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
