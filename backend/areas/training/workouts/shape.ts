import { refuse } from '@/records'
import {
  itemsOf,
  sanitizeRoundsNumber,
  WORKOUT_LIMITS as most,
  WORKOUT_MODES,
  type WorkoutContent,
} from '@/records/training'
import { is, type Shape } from '@backend/engine'

export const written = (pattern: RegExp, longest: number) =>
  is.transformed(is.text(longest), (text) => (pattern.test(text) ? text : refuse('invalid-argument')))

const count = is.either([is.number(1, most.count), written(/^[1-9]\d{0,2}(\.\d+)?$/, 10)])
const seconds = written(/^\d+$/, 5)
const name = is.text(500)
const video = is.optional(is.either([is.text(2000), is.exactly(false)]))
const pictures = is.optional(is.either([is.list(is.id, 3), is.exactly(false)]))
const thumbnail = is.optional(written(/^(https?:\/\/|\/img\/|$)/i, 2000))
const target = is.optional(is.text(most.target), '')
const notes = is.optional(is.text(most.notes), '')
const status = is.optional(is.text(20), 'pending')
const removed = is.optional(is.boolean)

const member = {
  supersetExerciseId: is.id,
  supersetName_provisional: name,
  supersetUrl_provisional: video,
  supersetImages_provisional: pictures,
  supersetThumbnailUrl: thumbnail,
  supersetTarget: target,
  supersetRest: is.optional(seconds),
  supersetNotes: is.optional(is.text(most.notes)),
  removed,
}

/** An item of a planned workout. `more` adds fields to its exercises. */
export const itemShape = <More extends Record<string, Shape>>(more: More) =>
  is.variant('type', [
    is.object({
      type: is.exactly('simple'),
      exerciseId: is.id,
      name_provisional: name,
      url_provisional: video,
      images_provisional: pictures,
      thumbnailUrl: thumbnail,
      sets: count,
      target,
      rest: seconds,
      notes,
      status,
      removed,
      ...more,
    }),
    is.object({
      type: is.exactly('superset'),
      exerciseId: is.id,
      rounds: count,
      supersetExercises: is.list(is.object({ ...member, ...more }), most.items),
      status,
    }),
    is.object({ type: is.exactly('rest'), exerciseId: is.id, rest: seconds, status }),
    is.object({
      type: is.exactly('block'),
      blockId: is.id,
      titleBlock: is.text(most.blockTitle),
      descriptionBlock: notes,
      status,
    }),
  ])

/**
 * A workout as a coach plans it, for the library, a calendar task or a program day. Results and comments are the
 * client's, and never come this way. The `_id` tells of which library workout a copy was made.
 */
export const workoutCopyShape = is.transformed(
  is.object({
    _id: is.optional(is.id),
    name: is.text(most.name),
    description: is.text(most.description),
    mode: is.optional(is.oneOf(WORKOUT_MODES)),
    exercises: is.list(is.nullable(itemShape({})), most.items),
  }),
  ({ _id, mode, ...sent }): WorkoutContent & { _id?: string } => ({
    ...sent,
    ...(_id && { _id }),
    ...(mode && { mode }),
    exercises: sanitizeRoundsNumber({ exercises: itemsOf(sent) }),
  }),
)

/** The same for workouts of the library, which get their ids from the backend. */
export const workoutShape = is.transformed(workoutCopyShape, ({ _id, ...content }): WorkoutContent => content)
