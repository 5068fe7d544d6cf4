import { teamAround } from '@/records'
import type { ReadContext } from '@backend/engine'

/** Whoever plans a workout may write any id into it. */
export const visibleExercises = (context: ReadContext, ids: string[]) => ({
  _id: { $in: ids },
  $or: [{ public: true }, { team: teamAround(context) ?? '' }],
})
