/**
 * Holds the English wording under the same key tree as the German and Spanish objects. A key
 * doesn't always say what its text is: TIME reads 'Timer' while TIMER reads 'Countdown', RESTART
 * reads 'Reset', and PRINT offers a copy by e-mail, in line with WORKOUTMAILNOTICE. Apostrophes
 * are typographic, so they don't end the single-quoted strings; a straight one would have to be
 * escaped. Under verticals.generic, REPEATTRAINING equals the text of the main tree, because 'Do
 * it again' names neither a workout nor a routine, whereas the other two languages need a
 * different sentence there.
 */
export default {
  clients: {
    clientside: {
      COMPLETED: 'Completed',
      INSTRUCTIONS: 'Instructions',
      RESTDURING: 'Rest for __seconds__ seconds',
      SEEVIDEO: 'Watch video',
      swal: {
        CONTINUE: 'Continue',
        EXITWORKOUT: 'Leave workout',
        MOMENT: 'One moment',
        MOMENTTEXT:
          'The results haven’t been sent yet. What you have entered stays on this device, so you can continue later.',
        NOCANCEL: 'No, cancel',
        PENDINGTRAIN: 'This workout is under way',
        STARTAGAIN: 'Start again',
        STARTDATE: 'You started it on __day__ __month__ at __hour__.',
        TRAINEDITEDSUCCESSFULLY: 'The results have been updated.',
        TRAINSAVEDSUCCESSFULLY: 'Workout completed and saved.',
        WORKOUTMAILNOTICE: 'The workout will be sent by e-mail, ready to print.',
      },
    },
  },
  dashboard: {
    clientstatus: {
      SEELESS: 'Show less',
    },
  },
  modals: {
    basicvieworkout: {
      ROUND: 'Round',
    },
    createcommunitygroups: {
      NEXT: 'Next',
    },
    newevent: {
      WORKOUTCOMPLETED: 'I’ve completed the workout “__name__”',
      WORKOUTCOMPLETEDBYPT: 'I’ve entered your results for “__name__” on __starDate__',
      WORKOUTEDITED: 'I’ve changed my results for “__name__” on __starDate__',
    },
    viewworkout: {
      EDITRESULTS: 'Edit results',
      PRINT: 'E-mail a printable copy',
      TRAINNOW: 'Train now',
    },
    workoutCalculator: {
      REPS: 'Reps',
    },
    workoutCrono: {
      CANCEL: 'Cancel',
      CHRONOMETER: 'Stopwatch',
      FINALIZED: 'Finished!',
      GETREADY: 'Get ready',
      HIDE: 'Hide the timer',
      INTERVALS: 'Intervals',
      PAUSE: 'Pause',
      RECENT: 'Recent',
      REPEAT: 'Repeat',
      REPEATTIMES: 'Timers you finish are kept, ready to repeat.',
      REST: 'Rest',
      RESTART: 'Reset',
      RESUME: 'Resume',
      RETURN: 'Back',
      ROUNDS: 'Rounds',
      ROUNDS_LEFT: 'Rounds left:',
      SKIP: 'Skip',
      START: 'Start',
      TIME: 'Timer',
      TIMER: 'Countdown',
      WORK: 'Work',
    },
    workoutModal: {
      COMMENT: 'Comment',
      EDIT_DATE: 'Change the date',
      EFFORT_OPEN: 'Tap a number, or drag along the line.',
      EFFORTMSG1: 'Comfortable: there was plenty left.',
      EFFORTMSG2: 'Demanding, but under control.',
      EFFORTMSG3: 'At the limit: nothing left to give.',
      FINISH: 'Finish',
      DELETED:
        'This workout has been deleted. Your sets stay here until you leave the page, but they can no longer be saved.',
      GONE: 'This workout isn’t available.',
      HOW_WAS_IT: 'How did it go?',
      INVALIDSHARE: 'Choose who sees your results.',
      JUSTWITHPT: 'Only with my coach',
      OFFLINE: 'No connection. Carry on: nothing is lost.',
      REMOVE_PHOTO: 'Remove the photo',
      REPEATTRAINING: 'Do it again',
      REPEATTRAININGINFO: 'Its sets, photos and rating will be deleted, so you can start again from scratch.',
      SAVERESULTS: 'Save results',
      SAVE_DATE: 'Save date',
      SECONDS: 'Seconds',
      SELECT: 'Choose…',
      SET_DONE: 'Set done',
      SHARERESULTSALL: 'Everybody in the group will see your results.',
      SHARERESULTSPT: 'The group won’t see your results, only your coach.',
      SHARERESULTSWITHGROUP: 'Share results with the group __group__',
      WAITS_FOR_LINE:
        'No connection. Your results are safe on this device. Leave this page open, and they’ll be sent automatically.',
      WITHALL: 'With the whole group',
    },
  },
  verticals: {
    generic: {
      clients: {
        clientside: {
          swal: {
            EXITWORKOUT: 'Leave routine',
          },
        },
      },
      modals: {
        workoutModal: {
          REPEATTRAINING: 'Do it again',
        },
      },
    },
  },
}
