/*
 * Reads, writes and marks as read the comment on one exercise of a workout task. The calls share
 * one description of the place, and the argument check has already turned its `_calEventId` into
 * the task record, so `find` and `write` look straight into that record. Adding a comment and
 * marking it as read both go through `write`, which replaces the whole comment and stores the
 * complete list of items.
 */
import { refuse } from '@/records'
import type { TaskOf } from '@/records/planning'
import { itemsOf, libraryIdOf, WORKOUT_LIMITS } from '@/records/training'
import {
  commentedAt,
  nameOfCommented,
  RESULT_LIMITS,
  unplannedFor,
  type Commentable,
  type CommentPlace,
} from '@/records/workout'
import { signedIn, staff } from '@backend/access'
import { changeTask } from '@backend/areas/planning/writing'
import { visibleExercises } from '@backend/areas/training/exercises/visible'
import { is, method, query, type Context } from '@backend/engine'
import { workoutTask } from './access'

const key = is.optional(is.text(200))
/** Needed only where the workout no longer has the exercise. */
const name = is.optional(is.either([is.text(), is.ignored()]))

const place = {
  _calEventId: workoutTask,
  _exerciseData: is.object({
    ...{ exerciseId: key, blockId: key, superExerciseData: key },
    ...{ name_provisional: name, titleBlock: name, name },
  }),
  _type: is.oneOf(['simple', 'block', 'superset']),
  _superSetId: key,
  _superSetExerciseId: key,
}

type Place = CommentPlace & { _calEventId: TaskOf<'workout'> }

const find = (at: Place) => commentedAt(itemsOf(at._calEventId.workout), at)

function write(context: Context, at: Place, comment: Commentable['comment']): void {
  const { workout, completed } = at._calEventId
  // `commentedAt` returns an item from within the list it gets, and the comment is then set on
  // that object. The clone keeps the task that was passed in unchanged.
  const items = structuredClone(itemsOf(workout))
  let commented = commentedAt(items, at)
  if (!commented) {
    // The exercise is no longer in the workout. If the workout is completed, it is added again to hold the comment.
    // If not, the comment is refused: the client's device still has the exercise and will send it with the result.
    const mayAddExercise = completed && items.length < WORKOUT_LIMITS.items
    const lost = unplannedFor(at)
    // Only a simple exercise is looked up in the library. For a block or superset `ids` is empty,
    // and no count is below 0.
    const ids = lost.type === 'simple' ? [libraryIdOf(lost.exerciseId)] : []
    if (!mayAddExercise || context.store.Exercises.count(visibleExercises(context, ids)) < ids.length)
      refuse('exercise-not-in-workout')
    // The assignment makes `commented` the very object that is pushed, so the comment set below
    // also lands in the list.
    items.push((commented = lost))
  }
  commented.comment = comment
  changeTask(context, at._calEventId, { 'workout.exercises': items })
}

export const comments = {
  searchExerciseComment: query({
    who: signedIn,
    args: [is.object(place)],
    run(_context, at) {
      const found = find(at)
      if (!found?.comment) return undefined
      return { comment: found.comment.comment, date: found.comment.date, name: nameOfCommented(found) }
    },
  }),

  addExerciseComment: method({
    who: signedIn,
    args: [is.object({ ...place, _comment: is.text(RESULT_LIMITS.comment), _date: is.date })],
    // A new text is unread again, even where it replaces a comment that was read.
    run: (context, { _comment, _date, ...at }) =>
      write(context, at, { comment: _comment, date: _date, readed: false }),
  }),

  setCommentReadedTrue: method({
    who: staff,
    args: [is.object(place)],
    run(context, at) {
      const comment = find(at)?.comment
      if (comment && !comment.readed) write(context, at, { ...comment, readed: true })
    },
  }),
}
