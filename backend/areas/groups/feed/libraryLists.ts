import { inLibrary, staff } from '@backend/access'
import { publication } from '@backend/engine'

/** What there is to publish. The items of a workout are copied here, and need not travel. */
export const libraryLists = {
  allWorkouts: publication({
    who: staff,
    args: [],
    run: (context) => [
      { from: 'Workouts', where: inLibrary(context, 'Workouts'), fields: ['name', 'removed'] },
    ],
  }),

  videoSessions: publication({
    who: staff,
    args: [],
    run: (context) => [{ from: 'VideoSessions', where: inLibrary(context, 'VideoSessions') }],
  }),
}
