import { teamAround } from '@/records'
import type { ReadContext } from '@backend/engine'

/** Selects those of the exercises that the caller may see, since a planned workout can contain any id. */
export const visibleExercises = (context: ReadContext, ids: string[]) => ({
  _id: { $in: ids },
  $or: [{ public: true }, { team: teamAround(context) ?? '' }],
})
