/**
 * English wording for the viewer of agenda items: details, lists of people, booking, cancelling
 * and deleting. Each kind of item has its own title, explanation, button and success text for
 * deletion, picked through the table in deleting.ts, while DELETE_LATER is one button shared by
 * all four kinds. The PERIODIC texts are followed in the same message by the bookings that would
 * be lost, so they must end as full sentences. The CANCELSESSION variants differ in what they
 * promise about the voucher: cancellingQuestion picks among them, so a change of wording must
 * still fit the case in which it is chosen.
 */
export default {
  modals: {
    viewevent: {
      LIVE: 'Live',
      SHOWDESCRIPTION: 'Show description',
      HIDEDESCRIPTION: 'Hide description',
      NOURL: 'No link yet',
      NOLOCATION: 'No location given',
      BOOKABLE: 'Clients can book it',
      FOR_NOBODY: 'No client can book it: it has no tag, or its tag was deleted.',
      LIMITPLACES: '__count__ place',
      LIMITPLACES_plural: '__count__ places',
      JUSTTHIS: 'Only this session?',
      JUSTTHISMEETING: 'Only this meeting?',
      JUSTTHISREMINDER: 'Only this reminder?',
      JUSTTHISPRIVATE: 'Only this event?',
      PERIODIC:
        'This session repeats. You can delete just this one, or this and all later ones still to come. The others are kept.',
      PERIODICMEETING:
        'This meeting repeats. You can delete just this one, or this and all later ones still to come. The others are kept.',
      PERIODICREMINDER:
        'This reminder repeats. You can delete just this one, or this and all later ones still to come. The others are kept.',
      PERIODICPRIVATE:
        'This event repeats. You can delete just this one, or this and all later ones still to come. The others are kept.',
      DELETESESSION: 'Delete this session',
      DELETEMEETING: 'Delete this meeting',
      DELETEREMINDER: 'Delete this reminder',
      DELETEPRIVATE: 'Delete this event',
      DELETE_LATER: 'This and all later ones',
      ITEM_GONE: 'This is no longer on the calendar.',
      DUPLICATE: 'Duplicate',
      CLIENT_LISTS: 'Lists of clients',
      ACTIONS_FOR: 'Actions for __name__',
      INTRODUCE: 'Type a name',
      NOCOL: 'Nobody from the team is invited.',
      ATTENDED: 'Attended',
      NOTATTEND: 'Did not attend',
      SEEPROFILE: 'View profile',
      HASBOOKED: 'You have booked a place for __client__',
      NO_VOUCHER: 'No voucher',
      SHORT_OF_VOUCHER: 'No voucher for this session: __names__',
      SHORT_OF_VOUCHER_plural: 'Vouchers don’t cover all the sessions for: __names__',
      HASCANCELED: 'You have cancelled __client__’s booking',
      ASKCONFIRMBOOKED: 'Book this place?',
      CONFIRMBOOKED: 'Confirm booking',
      BOOKSESSION:
        '__name__ __surname__ will be booked in. If they have a voucher for this session, one of its sessions will be used.',
      BOOKSESSION2: '__name__ __surname__ will be booked in and will find the session on their calendar.',
      BOOKSESSIONLIMIT:
        'The deadline for this session passed on __day__ at __hour__. You can still book __name__ __surname__ in.',
      CONTINUE: 'This is the last free place.',
      LIMITPLACESOVER: 'The session is already full: this booking will overbook it.',
      OKBOOKED: 'The place is booked.',
      ASKCANCEL: 'Cancel this booking?',
      CANCELSESSION:
        '__name__ __surname__ will lose their place. If a voucher session was used for it, it will be given back.',
      CANCELSESSIONNOACCESS:
        '__name__ __surname__ hasn’t opened the app yet, so let them know yourself. If a voucher session was used, it will be given back.',
      CANCELSESSIONCLIENT:
        '__name__ __surname__ made this booking. The session will go back to their voucher.',
      CANCELSESSIONLIMIT:
        '__name__ __surname__ made this booking, and the deadline passed on __day__ at __hour__. The session won’t go back to their voucher.',
      CANCELSESSIONNORMAL:
        '__name__ __surname__ will lose their place, and the session will disappear from their calendar.',
      NOTBOOKABLE: 'Clients can’t book this session, so only your team can book them in again.',
      OKCANCEL: 'The booking is cancelled.',
      COLSUCCESS: 'The team member has been added.',
      CLIENTSUCCESS: 'The client has been added.',
      ISASSIGN: 'Already taking part',
      NOTTWICE: 'Nobody can be added twice.',
    },
    newsession: {
      USEVOUCHER: 'Uses a session voucher',
      NOCLIENTS: 'No clients in this list.',
    },
    newevent: {
      TEAMLEADER: 'In charge',
      PRIVATE: 'Private event',
    },
    clientnotes: {
      RETURN: 'Undo',
    },
  },
  dashboard: {
    professionalplan: {
      LIVE: 'Live',
      VIDEO: 'Recorded video',
    },
    livesessions: {
      NONRESERVABLE: 'Clients can’t book it themselves',
    },
    nexttasks: {
      ONLINESESSION: 'Online session',
      PRESENTIALSESSION: 'In-person session',
      MEETINGONLINE: 'Online meeting',
      MEETINGPRESENTIAL: 'In-person meeting',
    },
  },
  payments: {
    resume: {
      NOLIMIT: 'No limit',
    },
  },
  clients: {
    table: {
      AVAILABLE: 'Can book',
      SEARCHBYNAME: 'Search by name',
    },
    clientside: {
      BOOK: 'Book',
      SCHEDULE: 'Add',
      ASSISTANCE: 'Attendance',
      CANCELBOOKING: 'Cancel booking',
    },
    managesubs: {
      BOOKED: 'Booked',
      CANCEL: 'Cancelled',
    },
  },
  library: {
    activity: {
      videosessions: {
        PARTICIPANTS: 'Participants',
        DELETEOK: 'The session has been deleted.',
        DELETEOKMEETING: 'The meeting has been deleted.',
        DELETEOKREMINDER: 'The reminder has been deleted.',
        DELETEOKPRIVATE: 'The private event has been deleted.',
      },
    },
  },
  referralsdashboard: {
    STATUS: 'Status',
  },
  usersSelectorComponent: {
    BOOKED: 'Booked',
    QUEUE: 'Waiting',
    CANCELED: 'Cancelled',
    BOOKFORCLIENT: 'Book a place for a client',
    BOOKPARTICIPANT: 'Add a client or a team member',
    BOOKCOL: 'Invite a team member',
  },
  errors: {
    'not-booked': 'This client is no longer booked into the session.',
    'booking-of-colleague':
      'Only the person who runs the session or looks after this client can change the booking.',
    'client-not-active': 'This client is archived, so they can’t be booked in.',
  },
  createEventFlow: {
    SAVEEEVENT: 'Save',
  },
}
