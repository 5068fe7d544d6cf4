/**
 * Holds the English texts for sessions: notes on moving or copying one, the confirmation of a new
 * one, and the labels of its form. `__totalParticipants__` is filled with the number of booked
 * clients, and the sentence around it is worded for several.
 */
export default {
  modals: {
    moveAgendaEvent: {
      SESSION_INFO_NUMBER_PARTICIPANTS:
        '__totalParticipants__ clients are booked into this session. It will move for all of them.',
      DUPLICATED_SESSION_CLIENTS_INFO:
        'The same clients will be booked into a copy. If it uses vouchers, it costs each of them another session.',
    },
    newevent: {
      NEWSESSION: 'Session created',
      NEWSESSIONOK: 'It’s on your client’s calendar and on yours.',
    },
  },
  planning: {
    session: {
      TITLE: 'Title',
      DETAILS: 'Description',
      START: 'Starts at',
      LENGTH: 'Duration',
      WHERE: 'Where',
      SOURCE: 'How your client joins',
      LINK: 'Link to the call',
      LINK_WRONG: 'Enter an address that begins with https://',
      NO_VIDEO: 'Choose a video.',
    },
  },
}
