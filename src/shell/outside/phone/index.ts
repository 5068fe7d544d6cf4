/*
 * Sets up links, push notifications, the version check and the chat plugin's user in a phone app.
 * All of it waits for `phoneReady`, and a failure in one part is logged without stopping the
 * others.
 */
import { watch } from 'vue'
import { phoneReady } from '@/shell/device/phone'
import { currentUser, isProfessional } from '@/shell/live'
import { log } from '@/shell/log'
import { openLinkInBrowser } from './inAppBrowser'
import { startPush } from './push'
import { checkMobileVersion } from './version'

/** Starts everything that is only needed in a phone app. */
export async function startPhone(): Promise<void> {
  await phoneReady()
  document.addEventListener('click', openLinkInBrowser)
  startPush().catch(console.error)
  checkMobileVersion().catch(console.error)
  watch(
    () => (isProfessional() ? currentUser()!._id : undefined),
    (userId, before) => {
      try {
        // When one professional directly follows another, both lines run: the old user is logged
        // out before the new one is registered.
        if (before) logoutIntercom()
        if (userId) setIntercomUser(userId)
      } catch (error) {
        console.error(error)
      }
    },
    { immediate: true },
  )
}

function setIntercomUser(userId: string): void {
  log('SET INTERCOM USER')
  window.cordova?.plugins?.intercom?.registerIdentifiedUser({ userId })
}

function logoutIntercom(): void {
  log('LOGOUT INTERCOM')
  window.cordova?.plugins?.intercom?.logout()
}
