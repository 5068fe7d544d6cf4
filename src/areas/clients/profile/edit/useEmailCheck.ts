/*
 * Checks an email address while it is typed and yields the message to show beside the field, or ''
 * if there is no objection. Failures of the lookup itself appear as a popup instead.
 */
import { computed, watch, type ComputedRef } from 'vue'
import { Refusal, validFormatEmail } from '@/records'
import { useFreeEmail } from '@/shell/account/freeEmail'
import { quelvoSwal, reasonText } from '@/shell/kit'
import { t } from '@/shell/language'
import { analyticsTrack } from '@/shell/tracking'
import { TRACKING_EVENTS } from '../tracking'

/** What speaks against an address in place of the `stored` one. */
export function useEmailCheck(typed: () => string, stored: () => string): ComputedRef<string> {
  const { isFree, error } = useFreeEmail(typed, stored)
  watch(error, (reason) => reason && quelvoSwal({ icon: 'error', title: reasonText(new Refusal(reason)) }))
  watch(typed, () => analyticsTrack(TRACKING_EVENTS.clients.information.PRO_CLI_PROFILE_EDIT_EMAIL))

  return computed(() => {
    // The client's own address would otherwise be judged like a new one.
    if (typed() === stored()) return ''
    if (!validFormatEmail({ _email: typed() })) return t('modals.newclient.EMAILINVALID')
    // Only a definite false objects, so an undecided lookup shows no message.
    return isFree.value === false ? t('modals.newclient.EMAILEXISTS') : ''
  })
}
