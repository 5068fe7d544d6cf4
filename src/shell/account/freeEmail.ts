import { refDebounced } from '@vueuse/core'
import { computed } from 'vue'
import { validFormatEmail } from '@/records'
import { useQuestion } from '@/shell/kit'
import { qvCall } from '@/shell/live'

/**
 * Tells whether an account can change its `stored` email address to the `typed` one. `isFree` is `undefined` until
 * that is known. The backend is asked when the typing pauses.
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
