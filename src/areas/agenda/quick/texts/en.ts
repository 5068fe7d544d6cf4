/**
 * Holds the English wording for adding something to the calendar and for the short form of a
 * meeting. The German and Spanish texts take their expected shape from this object, so a change of
 * its keys has to be followed in both.
 */
export default {
  agenda: {
    quick: {
      TITLE: 'Add to the calendar',
      hints: {
        liveSession: 'With clients, online or in person.',
        calEventProf: 'With members of your team.',
        privateEvent: 'Time that you keep for yourself.',
        reminder: 'A note for you, your team or clients.',
        short: 'A title and a time, without leaving this page.',
      },
      SHORT_MEETING: 'Quick meeting',
      EDIT_MEETING: 'Edit meeting',
      NAME: 'Title',
      DETAILS: 'Details',
      DAY: 'Day',
      START: 'Start',
      DURATION: 'Duration',
      VISIBILITY: 'Visibility',
      PUBLIC: 'Public',
      PRIVATE: 'Private',
      OWNER: 'Whose calendar?',
    },
  },
  modals: {
    newevent: {
      CREATEVENTOK: 'The meeting is on your calendar.',
      UPDATE: 'Your changes are saved.',
    },
  },
}
