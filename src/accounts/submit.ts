import { computed, ref, shallowRef } from 'vue'
import { reasonText } from '@/shell/kit'

/** One request at a time: busy while it runs, and afterwards what went wrong, if anything. */
export function useSubmit(send: () => Promise<unknown>) {
  const busy = ref(false)
  const error = shallowRef<unknown>()

  async function submit() {
    if (busy.value) return
    busy.value = true
    error.value = undefined
    try {
      await send()
    } catch (problem) {
      error.value = problem
    } finally {
      busy.value = false
    }
  }

  return { busy, error, problem: computed(() => error.value && reasonText(error.value)), submit }
}
