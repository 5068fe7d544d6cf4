/** The words of professions that hand out routines; `verticalText` falls back to the usual text of the same key. */
export default {
  verticals: {
    generic: {
      library: {
        navbar: { WORKOUTS: 'Routines' },
        nutrition: { valcontent: { VALIDATEWORKOUT: 'Approve this routine?' } },
        activity: {
          workouts: {
            NOTRETURN: 'You won’t be able to get this routine back.',
            DELETEOK: 'The routine has been deleted.',
          },
        },
      },
      modals: { viewexercise: { REMEMBER: 'These routines use the exercise, and will show it as deleted' } },
      clients: { groups: { WORKOUT: 'Routine' } },
    },
  },
}
