import { refDebounced } from '@vueuse/core'
import { computed, type ComputedRef } from 'vue'
import { validFormatEmail } from '@/records'
import { useQuestion } from '@/shell/kit'
import { t } from '@/shell/language'
import { caller, qvCall } from '@/shell/live'

/**
 * The reason why an address can't be used for a new client. The backend is asked when the typing pauses. The call
 * that adds the client checks the address again, so the form can be sent even if this check gets no answer.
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
