export default {
  agenda: {
    quick: {
      TITLE: 'Add to the agenda',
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
      OWNER: 'On the calendar of',
    },
  },
  modals: {
    newevent: {
      CREATEVENTOK: 'The meeting is in your agenda.',
      UPDATE: 'Your changes are saved.',
    },
  },
}
