/*
 * Builds the address of the signed-in professional's public page from the current caller and
 * settings, and copies it with a message about the result.
 */
import { landingAddressOf } from '@/records/publicPage'
import { webAddress } from '@/shell/account/invitations'
import { copyText, showMessage, showDone } from '@/shell/kit'
import { t } from '@/shell/language'
import { caller } from '@/shell/live'
import { DOMAIN_QUELVO, publicSettings } from '@/shell/settings'

/** Of the signed-in professional's public page. */
export function landingAddress(): string {
  const site = { webAddress: webAddress(), mainDomain: publicSettings.mainDomain, subdomain: DOMAIN_QUELVO }
  const { professional } = caller()
  return professional ? landingAddressOf(professional, site) : ''
}

export function copyLandingAddress(): void {
  // The result of copyText tells whether the copy worked, so the success message is shown only
  // after a real copy.
  if (copyText(landingAddress())) showDone(t('rovorizovide.PERFECT'), t('clients.managesubs.COPYURL'))
  else showMessage(t('landingpage.NOT_COPIED'), { icon: 'warning' })
}
