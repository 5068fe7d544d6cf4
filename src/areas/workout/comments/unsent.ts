import { useLocalStorage } from '@vueuse/core'
import { effectScope } from 'vue'
import type { CommentPlace } from '@/records/workout'
import { connection, qvCall } from '@/shell/live'

type Written = { place: CommentPlace; text: string; date: number }

const keyOf = ({ _type, _exerciseData: data, _superSetId, _superSetExerciseId }: CommentPlace) =>
  [_type, data.exerciseId, data.blockId, _superSetId, _superSetExerciseId].join()

/**
 * Comments are kept on the device until the backend has them. Those that could not be sent are sent again with the
 * result.
 */
export function useUnsentComments(taskId: string) {
  // Outlives the workout's screen, like the run: the result may be answered later, and takes these comments along.
  const unsent = effectScope(true).run(() =>
    useLocalStorage<Record<string, Written> | null>(
      `unsentComments-${connection.userId.value}-${taskId}`,
      null,
      // Not written with `flush: 'sync'`: of two answers that come at once, only the first would be noted.
      { serializer: { read: JSON.parse, write: JSON.stringify } },
    ),
  )!

  async function send(written: Written): Promise<void> {
    const { place, text, date } = written
    unsent.value = { ...unsent.value, [keyOf(place)]: written }
    try {
      await qvCall('addExerciseComment', {
        _calEventId: taskId,
        ...place,
        _comment: text,
        _date: new Date(date),
      })
    } catch (error) {
      // The coach has removed the exercise from the workout meanwhile. The backend accepts the comment once there is
      // a result, so it is kept until then.
      if ((error as { reason?: string }).reason === 'exercise-not-in-workout') return
      throw error
    }
    const { [keyOf(place)]: kept, ...others } = unsent.value ?? {}
    // The answer may come late, when the comment has been changed and the new text could not be sent.
    if (kept?.text !== text) return
    unsent.value = Object.keys(others).length > 0 ? others : null
  }

  return {
    send,
    textAt: (place: CommentPlace) => unsent.value?.[keyOf(place)]?.text,
    sendAll: () => Promise.all(Object.values(unsent.value ?? {}).map(send)),
  }
}
