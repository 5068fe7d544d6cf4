/**
 * English texts for cardio activities, from the library's list and editor to the labels used when
 * one is planned. They are also the model for the other languages: the German and Spanish files
 * are checked against this object's type, so a key that is added, renamed or removed here has to
 * be followed there. The delete question promises that existing plans are kept, which the deletion
 * has to honour.
 */
export default {
  library: {
    activity: {
      cardios: {
        INFO: 'Activities to put on a client’s calendar or into a programme, each time with a goal of its own.',
        SEARCH: 'Search activities',
        CREATE_CARDIO: 'New cardio activity',
        EDIT_CARDIO: 'Edit activity',
        CARDIO_TEXT_EXAMPLE: 'For example: easy run in the park',
        NEW_CARDIO_TEXT: 'Activity created',
        NEW_CARDIO_BODY: 'It is in your library, ready for your clients.',
        EDIT_CARDIO_SUCCESS: 'Activity updated',
        EDIT_CARDIO_INFO: 'Your changes are saved.',
        DELETE_CARDIO: 'Delete this activity?',
        DELETE_CARDIO_TEXT:
          'It will be removed from your library for good. What you have already planned with it is kept.',
        DELETE_CARDIO_CONFIRM: 'Yes, delete',
        DELETE_CARDIO_SUCCESS: 'Activity deleted',
        DELETE_CARDIO_INFO: 'It is no longer in your library.',
      },
    },
  },
  generalwords: { CREATOR: 'Created by' },
  sessionTypes: { LIMIT: 'Too many characters:' },
  singupform: { OBJECTIVE: 'Goal' },
  dashboard: {
    professionalplan: {
      DESCRIPTIONCARDIO: 'For example: 30 minutes at a pace that still lets you talk',
      SAVELIBRARY: 'Save to the library too',
    },
  },
  modals: { workoutModal: { SAVE: 'Save' } },
}
