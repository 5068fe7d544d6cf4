/**
 * Supplies the English wording of the task viewer, nested so that the keys joined with dots give
 * the name used in a lookup. Placeholders such as __count__ must match the names of the values
 * that the caller passes. The question about repeated workouts uses two different numbers: if 3
 * are found, FOUND_plural receives 2, the ones besides the edited workout, while THISANDPOST
 * receives all 3. FOUND, WITHNAME and AFTER have to read as one sentence when joined, and AFTER
 * then adds its warning. The keys under errors are codes with hyphens and therefore need quotes.
 */
export default {
  clients: {
    clientside: {
      DISTANCEKM: 'Distance (__unit__)',
      SAVE: 'Save',
      STEPS: 'Steps',
      events: {
        TIME: 'Time',
      },
      nutrition: {
        SEND: 'Sent',
      },
      planification: {
        NOPERMISION: 'This task was planned by somebody who isn’t in your team, so you can’t change it.',
      },
      swal: {
        ELIMINATE: 'Delete',
      },
    },
  },
  dashboard: {
    professionalplan: {
      DESCRIPTION: 'Instructions',
      DESCRIPTIONTEXT: 'What should your client pay attention to?',
      NOCARDIO: 'Nothing to choose from',
      NOTOBJETIVE: 'No goal set',
      NOVIDEOS: 'No other videos found.',
      SELECT: 'Choose a video',
      SELECTCARDIO: 'Choose an activity',
    },
  },
  errors: {
    'next-program-gone': 'The next programme no longer exists.',
    'not-your-task': 'This task was planned by somebody who isn’t in your team.',
    'task-done': 'This task is already completed.',
  },
  generalwords: {
    HIDE_INSTRUCTIONS: 'Hide instructions',
    SEE_INSTRUCTIONS: 'Show instructions',
  },
  library: {
    activity: {
      cardios: {
        CARDIO_DATE: 'The activity has been moved to its new day.',
      },
      workouts: {
        CONTENT: 'Photos and videos',
        AS_TASK: 'View as a task',
      },
    },
  },
  modals: {
    addsessionvoucher: {
      COMPLETED: 'Completed',
    },
    editmsg: {
      HOUR: 'Sending time',
      PLACEHOLDER: 'Write your message',
    },
    newitemcommunity: {
      MESSAGE: 'Message',
    },
    viewevent: {
      BY_MAIL: 'Send by e-mail',
      CHANGEDATE: 'Date changed',
      CLIENTCOMMENTS: 'Your client’s comments',
      CLIENTCOMPLETE: 'Completed on',
      CLIENTEMAIL: 'Your client will get the instructions and all the exercises by e-mail.',
      EDITDATE: 'Change date',
      EDITEVENT: 'The new completion date is saved.',
      EDITSESSION: 'The new date is saved.',
      ENLARGE: 'Enlarge photo',
      EXECUTIONDDATE: 'Training date',
      GONE: 'This task is no longer on the calendar',
      GROUP: 'Group',
      NOCOMPLETED: 'Not completed',
      NOPHOTOS: 'No photos have been uploaded yet.',
      PLAY: 'Play video',
      PRINTRUTINE: 'Send it by e-mail?',
      PROGRAMMEDDATE: 'Scheduled for',
      SAVEDATE: 'Save date',
      SEENEXTPROGRAM: 'View next programme',
      SELECTHOUR: 'Choose the time',
      SENDWORKOUT: 'The workout is on its way.',
      TO_LIBRARY: 'Save to the library',
      UPDATEVENT: 'The task has been updated.',
      WITHOUTDESCRIPTION: 'No instructions',
    },
    viewresultgroupworkout: {
      EFFORT: 'Effort',
    },
    viewworkout: {
      AFTER:
        'after __day__. Changing the later ones too undoes what you changed for single days, such as taking out an exercise because of an injury.',
      EDITPERIOD: 'This workout repeats',
      FOUND: 'There is __count__ more workout',
      FOUND_plural: 'There are __count__ more workouts',
      JUSTHIS: 'Only this one',
      THISANDPOST: 'This and later ones (__all__)',
      UPDATEWORKOUTS: 'The workouts have been updated.',
      WITHNAME: 'named “__name__”',
    },
    workoutModal: {
      INVALIDDATE: 'Enter a valid date.',
    },
  },
  payments: {
    resume: {
      EDIT: 'Edit',
    },
  },
  profileprof: {
    complete: {
      VALORATION: 'Rating',
    },
  },
  verticals: {
    generic: {
      modals: {
        viewevent: {
          SENDWORKOUT: 'The routine is on its way.',
        },
        viewworkout: {
          EDITPERIOD: 'This routine repeats',
          FOUND: 'There is __count__ more routine',
          FOUND_plural: 'There are __count__ more routines',
          JUSTHIS: 'Only this one',
          THISANDPOST: 'This and later ones (__all__)',
          UPDATEWORKOUTS: 'The routines have been updated.',
        },
      },
    },
  },
}
