import { computed } from 'vue'
import { useRoute } from 'vue-router'
import { SUBSCRIPTIONS } from '@/records'
import { readIn, type TaskOf, type TaskType } from '@/records/planning'
import { replicas, useSubscription } from '@/shell/live'
import { getTimeZone } from '@/shell/words/dates'

/** The task that the address names, if it is the client's own and of this kind. */
export function useOwnTask<Type extends TaskType>(type: Type) {
  const route = useRoute()
  const id = computed(() => String(route.params.calEventId ?? route.query.task ?? ''))
  const arrival = useSubscription(() => [SUBSCRIPTIONS.CLIENT.ONE_CAL_EVENT, id.value])
  const task = computed(() => {
    // While it is loading, the browser's copy may have only the few fields that a list needed.
    const found = arrival.loading.value ? undefined : replicas.CalEvents.get(id.value)
    return found?.type === type ? readIn(getTimeZone(), found as TaskOf<Type>) : undefined
  })
  return { id, task, arrival }
}
