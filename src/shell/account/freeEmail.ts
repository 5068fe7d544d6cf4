import { refDebounced } from '@vueuse/core'
import { computed } from 'vue'
import { validFormatEmail } from '@/records'
import { useQuestion } from '@/shell/kit'
import { qvCall } from '@/shell/live'

/**
 * Whether an account can have the typed address in place of its `stored` one; `undefined` as long as that isn't known. The
 * backend is asked when the typing pauses.
 */
export function useFreeEmail(typed: () => string, stored: () => string) {
  const paused = refDebounced(computed(typed), 300)
  const { answer, error } = useQuestion(
    () =>
      paused.value !== stored() && validFormatEmail({ _email: paused.value }) ? paused.value : undefined,
    async (email) => ({ email, isFree: await qvCall('checkEmailNotExist', { email }) }),
  )
  const isFree = computed(
    () => typed() === stored() || (answer.value?.email === typed() ? answer.value.isFree : undefined),
  )
  return { isFree, error }
}
