import { API_SYSTEM } from '@/shell/api/system'
import { isIOSMobileApp } from '@/shell/device/device'
import { openUrlMobileDesktop, phoneReady } from '@/shell/device/phone'
import { QUELVO_MANAGER_LINKS_TOSTORES, surroundings } from '@/shell/device/surroundings'
import type { AlertOptions } from '@/shell/kit/alerts/alert'
import GenericAlert from '@/shell/kit/alerts/genericAlert.vue'
import { show } from '@/shell/kit/dialogs/dialogs'
import { t } from '@/shell/language'
import { online } from '@/shell/waiting/online'

export async function getVersionNumber(): Promise<string | undefined> {
  await phoneReady()
  return window.cordova?.getAppVersion?.getVersionNumber()
}

/** Asks the user to update the app if the backend requires a newer version. */
export async function checkMobileVersion(): Promise<void> {
  const installed = await getVersionNumber()
  if (!installed) throw new Error('Cant get device version')
  await online()
  const { hasToUpdate, forceUpdate } = await API_SYSTEM.checkVersionQuelvoManager(installed)
  if (!hasToUpdate) return
  const options: AlertOptions = {
    title: t('UPGRADE_VERSION_MODAL.TITLE'),
    text: t('UPGRADE_VERSION_MODAL.BODY'),
    icon: 'info',
    showCancelButton: !forceUpdate,
    buttons: {
      confirm: { text: t('UPGRADE_VERSION_MODAL.CTA'), value: true, type: 'secondary', closeModal: false },
    },
  }
  // `quelvoSwal` isn't used, because the next alert would replace this one, and only the first press would count.
  show(GenericAlert, { options, onAnswer: openStore }, { ofPage: false, closed() {} })
}

function openStore(): void {
  const page = QUELVO_MANAGER_LINKS_TOSTORES[isIOSMobileApp() ? 'ios' : 'android']
  openUrlMobileDesktop(page ?? surroundings.helpCentre ?? surroundings.webAddress)
}
