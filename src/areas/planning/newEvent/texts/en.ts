/**
 * Holds the English wording for the dialog that adds tasks, and its type is what the German and
 * Spanish texts are checked against. Placeholders such as `__failed__` are filled by name from the
 * details of the refusal, so "1 of 3 tasks" needs both names unchanged. `__why__` receives a
 * reason that stands between two sentences. Under `verticals.generic`, the three keys that name a
 * workout appear again with "routine".
 */
export default {
  errors: {
    'message-in-the-past': 'That time has passed. Choose a later time or day.',
    'tasks-not-placed':
      '__failed__ of __all__ tasks couldn’t be added. __why__ Try again to add the missing ones.',
  },
  modals: {
    newevent: {
      TITLE: 'New task',
      DAY: 'Day',
      ADD: 'Add',
      BODY_CHECK: 'Progress check',
      OPEN_FORMS: 'Manage questionnaires',
      ASK_FOR: 'Ask your client for',
      VIDEO_NOTES: 'Notes for your client',
      MESSAGE_TEXT: 'Message',
      RECORD_NOTE: 'Record a voice note instead',
      REMOVE_NOTE: 'Remove the voice note',
      SEND_AT: 'Send at',
      NOSELECTWORKOUT: 'No workout chosen',
      TEXTSELECTWORKOUT: 'Choose one from the list first.',
      NEWPROGRAMWORK: 'Workout planned',
      PROGRAMWORKOUT: 'The workout is on your client’s calendar.',
      NEWTASK: 'Progress check planned',
      NEWTASKOK: 'The check is on your client’s calendar.',
      NEWCARDIO: 'Cardio planned',
      NEWCARDIOOK: 'The activity is on your client’s calendar.',
      NEWVIDEO: 'Video planned',
      NEWVIDEOOK: 'The video is on your client’s calendar.',
      NEWPROGRAMESS: 'Message scheduled',
      NEWPROGRAMESSTEXT: 'It will appear in your client’s chat at the chosen time.',
    },
  },
  verticals: {
    generic: {
      modals: {
        newevent: {
          NOSELECTWORKOUT: 'No routine chosen',
          NEWPROGRAMWORK: 'Routine planned',
          PROGRAMWORKOUT: 'The routine is on your client’s calendar.',
        },
      },
    },
  },
}
