import { refDebounced } from '@vueuse/core'
import { computed, watch, type ComputedRef } from 'vue'
import { validFormatEmail } from '@/records'
import { quelvoSwal, reasonText, useQuestion } from '@/shell/kit'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { analyticsTrack } from '@/shell/tracking'
import { TRACKING_EVENTS } from '../tracking'

/** What speaks against an address in place of the `stored` one. Whether it is taken is asked when the typing pauses. */
export function useEmailCheck(typed: () => string, stored: () => string): ComputedRef<string> {
  const isValid = (_email: string) => validFormatEmail({ _email })
  const paused = refDebounced(computed(typed), 500)
  const taken = useQuestion(
    () => (paused.value !== stored() && isValid(paused.value) ? paused.value : undefined),
    async (email) => {
      try {
        return (await qvCall('checkEmailNotExist', { email })) ? undefined : email
      } catch (error) {
        void quelvoSwal({ icon: 'error', title: reasonText(error) })
        return undefined
      }
    },
  )
  watch(typed, () => analyticsTrack(TRACKING_EVENTS.clients.information.PRO_CLI_PROFILE_EDIT_EMAIL))

  return computed(() => {
    if (typed() === stored()) return ''
    if (!isValid(typed())) return t('modals.newclient.EMAILINVALID')
    return taken.answer.value === typed() ? t('modals.newclient.EMAILEXISTS') : ''
  })
}
