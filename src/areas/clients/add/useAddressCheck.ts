import { refDebounced } from '@vueuse/core'
import { computed, type ComputedRef } from 'vue'
import { validFormatEmail } from '@/records'
import { useQuestion } from '@/shell/kit'
import { t } from '@/shell/language'
import { caller, qvCall } from '@/shell/live'

/**
 * Why nobody can become a client under an address; the backend is asked when the typing pauses. It only tells sooner what
 * the call that adds the client would tell, so a check that fails holds nobody back.
 */
export function useAddressCheck(address: () => string): ComputedRef<string> {
  const paused = refDebounced(computed(address), 500)
  const isValid = (_email: string) => validFormatEmail({ _email })
  const { answer, loading } = useQuestion(
    () => (isValid(paused.value) ? paused.value : undefined),
    (email) => qvCall('checkValidEmail', { email, profId: caller().professional!._id }),
  )
  return computed(() => {
    if (paused.value !== address() || loading.value) return ''
    if (address() && !isValid(address())) return t('errors.invalid-email')
    return answer.value === false ? t('errors.client-email-taken') : ''
  })
}
