import { inLibrary, staff } from '@backend/access'
import { publication } from '@backend/engine'

/**
 * The library items that can be published in a group. Their contents are not sent, since the backend copies them when
 * one is published.
 */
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
