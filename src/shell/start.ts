import type { Router } from 'vue-router'
import { Session } from '@/realtime'
import { followAccount } from './account/account'
import { watchConnection } from './device/connectionWatch'
import { keepFocus } from './kit/focus/keeper'
import { dropSecondPresses } from './kit/forms/secondPress'
import { watchPictures } from './kit/marks/brokenPictures'
import { applyLanguage, getAppliedLanguage } from './language'
import { connection, groupSubscriptionsByName, qvCall, replicas, subscribe } from './live'
import { watchMissingCode } from './pages/release'
import { passOnAppEvents } from './qvLayout'
import { publicSettings } from './settings'
import { trackedEvents, trackPagesOf } from './tracking'

/** What has to stand before the first page is drawn. */
export async function start(router: Router): Promise<void> {
  // Open in the console, also of the built application: whoever tries things there meets the same rules.
  Object.assign(window, { qvCall, subscribe, groupSubscriptionsByName, Session, trackedEvents, ...replicas })
  document.addEventListener('keydown', keepAddressesFromSending)
  dropSecondPresses()
  keepFocus(router)

  await firstTexts()
  followAccount(router)
  trackPagesOf(router)
  passOnAppEvents()
  watchConnection()
  watchMissingCode()
  watchPictures()
  connection.open(getAppliedLanguage())
  // A phone, or a tab that has slept, finds the line dead.
  document.addEventListener('resume', () => connection.reconnect())
  console.log(
    `::Release::\n\tVersion: ${publicSettings.appVersion}\n\tServer: ${location.origin}\n::Release::`,
  )
}

/** Without them there is nothing to show, and no connection yet that could tell when to ask again. */
async function firstTexts(): Promise<void> {
  try {
    await applyLanguage()
  } catch (error) {
    console.warn(error)
    await new Promise((resolve) => setTimeout(resolve, 1000))
    await firstTexts()
  }
}

/** Enter in a field for an address neither sends the form nor presses its button. */
function keepAddressesFromSending(event: KeyboardEvent): void {
  const { target } = event
  if (event.key === 'Enter' && target instanceof HTMLInputElement && target.type === 'url')
    event.preventDefault()
}
