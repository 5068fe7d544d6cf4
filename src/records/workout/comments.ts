import {
  libraryIdOf,
  type BlockItem,
  type SimpleItem,
  type SupersetItem,
  type SupersetMember,
  type WorkoutItem,
} from '../training/workouts'

export type Commentable = SimpleItem | BlockItem | SupersetMember

/** How a call names the exercise or block that a comment belongs to. */
export interface CommentPlace {
  _type: 'simple' | 'block' | 'superset'
  _exerciseData: {
    exerciseId?: string
    blockId?: string
    superExerciseData?: string
    /** By its type: of an exercise, a block, or a superset's exercise. */
    name_provisional?: string
    titleBlock?: string
    name?: string
  }
  _superSetId?: string
  _superSetExerciseId?: string
}

/** A member needs its superset: two of them may hold the same exercise under the same id. */
export function commentPlace(of: Commentable, superset?: Pick<SupersetItem, 'exerciseId'>): CommentPlace {
  if ('type' in of) return { _type: of.type, _exerciseData: of }
  const { supersetExerciseId: id } = of
  const _exerciseData = { _id: libraryIdOf(id), name: of.supersetName_provisional, superExerciseData: id }
  return { _type: 'superset', _exerciseData, _superSetId: superset?.exerciseId, _superSetExerciseId: id }
}

export function commentedAt(items: readonly WorkoutItem[], place: CommentPlace): Commentable | undefined {
  const { _type, _exerciseData: data, _superSetId, _superSetExerciseId } = place
  for (const item of items) {
    if (item.type !== _type) continue
    if (item.type === 'simple' && item.exerciseId === data.exerciseId) return item
    if (item.type === 'block' && item.blockId === data.blockId) return item
    if (item.type === 'superset' && item.exerciseId === _superSetId)
      return item.supersetExercises.find((member) => member.supersetExerciseId === _superSetExerciseId)
  }
  return undefined
}

/** For a comment on what the coach has taken out before it arrived, and of which nothing was done. */
export function unplannedFor({ _type, _exerciseData: data }: CommentPlace): SimpleItem | BlockItem {
  const left = { status: 'pending', unplanned: true } as const
  if (_type === 'block') {
    const { blockId = '', titleBlock = '' } = data
    return { type: 'block', blockId, titleBlock, descriptionBlock: '', ...left }
  }
  const { exerciseId = data.superExerciseData ?? '', name_provisional = data.name ?? '' } = data
  return { type: 'simple', exerciseId, name_provisional, sets: 0, target: '', rest: '0', notes: '', ...left }
}

export function nameOfCommented(of: Commentable): string {
  if (!('type' in of)) return of.supersetName_provisional
  return of.type === 'block' ? of.titleBlock : of.name_provisional
}
