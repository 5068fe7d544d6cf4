/*
 * Serves a library's workouts to its staff: a paged list, a check for a taken name and a way to
 * duplicate one. Adding, updating, removing and validating are left to the shared library methods,
 * built once from the `Workouts` library and its shape.
 */
import { WORKOUT_LIMITS } from '@/records/training'
import { addCopy } from '@/records/training/workoutMethods'
import { inLibrary, libraryItem, pageFields, pageOf, searchText, staff } from '@backend/access'
import { libraryMethods } from '@backend/areas/library/libraryMethods'
import { libraryOf } from '@backend/areas/library/libraryOf'
import { is, method, publication, query } from '@backend/engine'
import { workoutShape } from './shape'

const usual = libraryMethods(libraryOf('Workouts'), workoutShape)

/**
 * Goes to `pageOf` beside the requested `sort`; the default sort by `createdAt` relies on its
 * entry here.
 */
const orders = {
  createdAt: ['createdAt'],
  name: ['name'],
  description: ['description'],
  ownerName: ['ownerName'],
}

export const workouts = {
  workoutsPaginated: publication({
    who: staff,
    args: [
      is.object({
        limit: pageFields.limit,
        search: searchText,
        toSkip: is.optional(is.whole(), 0),
        refresh: is.ignored<number>(),
        sort: is.optional(is.dictionary(is.oneOf([1, -1]), 1), { createdAt: -1 }),
      }),
    ],
    // `refresh` is accepted but not used, so a new number in it leaves the query as it was.
    // Without `toSkip` and `sort`, the list starts at the newest workout.
    run: (context, { limit, search, toSkip, sort }) => [
      {
        from: 'Workouts',
        where: inLibrary(context, 'Workouts', { search }),
        ...pageOf({ limit, skip: toSkip, sort }, orders, 500),
        count: 'workoutAllCount',
      },
    ],
  }),

  /** Asked before a new workout is stored. A workout that is edited may have any name. */
  isWorkoutNameTaken: query({
    who: staff,
    args: [is.text(WORKOUT_LIMITS.name)],
    // Compares the whole name, within what `inLibrary` selects for the caller; one match is
    // enough.
    run: (context, name) =>
      context.store.Workouts.count(inLibrary(context, 'Workouts', { where: [{ name }] })) > 0,
  }),

  duplicateWorkout: method({
    who: staff,
    args: [libraryItem('Workouts')],
    run: addCopy,
  }),

  addWorkoutPrivate: usual.add,
  updateWorkout: usual.update,
  removeWorkout: usual.remove,
  addWorkoutToValidate: usual.addToValidate,
  updateWorkoutReturnValidation: usual.returnValidation,
  updateWorkoutToValidate: usual.updateToValidate,
  validateWorkout: usual.validate,
}
