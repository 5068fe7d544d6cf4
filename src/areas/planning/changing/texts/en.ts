/**
 * English wording for deleting, moving and copying calendar tasks, and the shape against which the
 * German and Spanish objects are checked through `typeof en`. Renaming a key here therefore
 * concerns both of them as well as the paths given to `t`. `dropTask` builds one path at run time
 * as `errors.${why}`, so an entry under `errors` has to be named exactly like the reason, and a
 * search for the whole path misses that use. Placeholders take their values by name: a `task` of
 * "Cardio" turns "Move __task__" into "Move Cardio".
 */
export default {
  clients: {
    clientside: {
      planification: {
        ASKDELETEVENTS: 'Delete completed tasks too?',
        NOTRETURN: 'Deleting completed tasks also deletes their results. This can’t be undone.',
        OKDELETE: 'Only uncompleted tasks',
        DELETEFINAL: 'Delete all',
        DELETEOK: 'The tasks have been removed from the calendar.',
        DELETEVENTS: 'Do you want to delete the tasks from __originDate__ to __newDate__?',
        NOEVENTS_TITLE: 'Nothing was deleted',
        NOEVENTS_BODY: 'All the selected tasks are already completed.',
        NOT_DELETED: 'Not deleted: __failed__ of __total__.',
      },
    },
  },
  dashboard: {
    swal: {
      NOEVENTS: 'Nothing there',
      NOEVENTDAYDELETE: 'There is nothing to delete between __first__ and __last__.',
    },
  },
  errors: {
    'form-in-the-past': 'A questionnaire can’t be scheduled for a day in the past.',
  },
  modals: {
    newevent: {
      DELETEOK: 'It has been removed from the calendar.',
      NOTRETURN: 'It will be deleted. This can’t be undone.',
    },
    moveAgendaEvent: {
      MOVE: 'Move __task__',
      WHAT_TO_DO: 'What do you want to do?',
      MOVE_TASK_DATE: 'Move from __originDate__ to __newDate__',
      DUPLICATE_TASK_DATE: 'Duplicate from __originDate__ to __newDate__',
      MOVED_SUCCESS_TITLE: '__task__ moved',
      MOVED_SUCCESS_DESCRIPTION: '“__taskName__” is now on __newDate__.',
      DUPLICATED_SUCCESS_TITLE: '__task__ duplicated',
      DUPLICATED_SUCCESS_DESCRIPTION: '“__taskName__” is on __newDate__ too.',
      REMOVE_ALL_EVENTS: 'Delete the selected tasks',
      NOT_MOVABLE: 'Programmes and clients’ own activities can’t be moved.',
      DONE_NOT_MOVABLE: 'A completed task stays on its day.',
      TIME_NOT_MOVABLE: 'Dragging only changes the day, not the time.',
    },
  },
}
