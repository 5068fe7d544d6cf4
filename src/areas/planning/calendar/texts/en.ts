/**
 * Holds the English texts of the calendar, whose inferred type is what the German and Spanish ones
 * are checked against, so a key is added or renamed here first and then in both of them. Some
 * wordings are also expected literally by the tests of `assembleCalendarElements`: "Plan starts",
 * "Plan renews", "only the team sees this" and "(no plan)" can't change here alone.
 */
export default {
  chat: {
    VIDEO: 'Video',
  },
  clients: {
    clientside: {
      DELETETOOLTIP: 'Drag across several days to select them and delete what is on them.',
      events: {
        FREEACTIVITY: 'Logged activity',
      },
      evolution: {
        PERSONALMETRICS: 'Body measurements',
        PROGRESSPHOTO: 'Progress photos',
      },
      planification: {
        DAYTASK: 'Tasks for this day',
        INITSUS: 'Plan starts',
        RENSUS: 'Plan renews',
        JUSTVISIBLE: 'only the team sees this',
        metrics: {
          COMPLETED_TASKS: 'Completed tasks',
          UNCOMPLETED_TASKS: 'Still to do',
        },
      },
    },
    tableclients: {
      TYPE_OF_TASK: 'Type of task',
    },
  },
  createEventFlow: {
    REMINDER: 'Reminder',
  },
  dashboard: {
    dashprofessional: {
      ADDNEW: 'Add to this day',
    },
    nexttasks: {
      PROGRAM: 'Nothing is planned',
    },
  },
  generalwords: {
    ALLTASKS: 'All tasks',
    FREE: '(no plan)',
  },
  library: {
    createprogram: {
      LINKEDPROGRAM: 'Linked programme',
    },
  },
  modals: {
    newevent: {
      SESSION: 'Session',
    },
  },
  planning: {
    calendar: {
      NEW_TASK: 'New task',
      DONE: 'Completed',
      COMMENTED: 'With a comment',
    },
  },
  profileprof: {
    complete: {
      NUTRITIONIST: 'Nutrition',
    },
  },
  termnsconditions: {
    SERVICES13: 'Communication',
  },
}
