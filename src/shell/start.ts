import type { Router } from 'vue-router'
import { Session } from '@/realtime'
import { accountReady, followAccount } from './account/account'
import { keepTime } from './clock'
import { watchConnection } from './device/connectionWatch'
import { takeOverDrafts } from './kit/drafts/drafts'
import { keepFocus } from './kit/focus/keeper'
import { dropSecondPresses } from './kit/forms/secondPress'
import { watchPictures } from './kit/marks/brokenPictures'
import { applyLanguage, expectedLanguage } from './language'
import { connection, currentUser, groupSubscriptionsByName, qvCall, replicas, subscribe } from './live'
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

  takeOverDrafts()
  followAccount(router)
  trackPagesOf(router)
  passOnAppEvents()
  keepTime()
  watchConnection()
  watchMissingCode()
  watchPictures()
  // The account's records come with the first answer, while texts and scripts are still on their way.
  if (connection.token) void accountReady()
  connection.open(expectedLanguage())
  // A phone, or a tab that has slept, finds the line dead.
  document.addEventListener('resume', () => connection.reconnect())
  console.log(
    `::Release::\n\tVersion: ${publicSettings.appVersion}\n\tServer: ${location.origin}\n::Release::`,
  )
  await firstTexts()
}

/** Without them there is nothing to show. */
async function firstTexts(): Promise<void> {
  try {
    // By a second try the account may be there, with a language of its own.
    await applyLanguage(currentUser()?.profile.language)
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
