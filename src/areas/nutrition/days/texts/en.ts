/**
 * Holds the English texts for scheduling, removing and viewing a client's days, under the same
 * nested keys as the German and Spanish ones. A key renamed or moved here has to change there too,
 * and in the calls that read it. Placeholders such as `__planname__` must stay as spelled. In the
 * removal texts `__date__` stands inside the sentence, without a colon, so the inserted value has
 * to read well after “for”.
 */
export default {
  errors: {
    'client-plan-gone': 'This plan is no longer assigned.',
  },
  clients: {
    clientside: {
      nutrition: {
        SCHEDULEPLAN: 'Schedule “__planname__”',
        SCHEDULEDATE: 'Choose the day your client will follow this plan, and repeat it if you like.',
        SCHEDULEHELP:
          'On these days the plan is on the client’s calendar, where they can record what they have eaten.',
        ASSIGN: 'Assign',
        EMPTYFROMDATE: 'Choose a date.',
        SCHEDULEPLANCONFIRM: '“__planname__” is scheduled',
        SCHEDULEPLANCONFIRMTEXT: 'The plan is now on __clientname__’s calendar.',
        SEEINCALENDAR: 'View in the calendar',
        SCHEDULEDFOR: 'Scheduled for',
        TOTALMACROSCAL: 'Calories and macros for the day',
      },
      COMMENTS: 'Comments',
      swal: {
        ELIMINATEPROGRAM: 'Take it off the calendar?',
        ELIMINATEPROGRAMTEXT:
          '“__name__” will no longer be scheduled for __date__. Days already recorded are kept.',
        ELIMINATEPROGRAMCONFIRM: 'Remove',
        ELIMINATEPROGRAMSUCCESS: 'Taken off the calendar',
        ELIMINATEPROGRAMSUCCESSTEXT: '“__name__” is no longer scheduled for __date__.',
      },
    },
  },
  modals: {
    createcommunitygroups: {
      EXIT: 'Leave without saving?',
    },
  },
  nutriview: {
    DATE2: 'Date',
    UNPLANNED: 'Day without a plan',
    EXTRAFOOD: 'Outside the plan (not in the day’s total)',
    WATER: 'Water',
    GLASSES: 'Glasses of water: __count__',
    EATEN: 'Eaten',
    NOT_EATEN: 'Not eaten',
  },
}
