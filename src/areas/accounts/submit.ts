import { computed, ref, shallowRef } from 'vue'
import { reasonText } from '@/shell/kit'
import { connection } from '@/shell/live'
import { until } from '@/shell/until'

const patienceMs = 5000

/** One request at a time: busy while it runs, and afterwards what went wrong, if anything. */
export function useSubmit(send: () => Promise<unknown>) {
  const busy = ref(false)
  const error = shallowRef<unknown>()

  async function submit() {
    if (busy.value) return
    busy.value = true
    error.value = undefined
    try {
      await connected()
      await send()
    } catch (problem) {
      error.value = problem
    } finally {
      busy.value = false
    }
  }

  return { busy, error, problem: computed(() => error.value && reasonText(error.value)), submit }
}

/** Quick people have filled in the form before the new page has reached the backend for the first time. */
async function connected(): Promise<void> {
  if (connection.settled.value) return
  const tired = new Promise<void>((resolve) => setTimeout(resolve, patienceMs))
  await Promise.race([until(() => connection.settled.value), tired])
}
