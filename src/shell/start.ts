import type { Router } from 'vue-router'
import { Session } from '@/realtime'
import { accountReady, followAccount } from './account/account'
import { keepTime } from './clock'
import { watchConnection } from './device/connectionWatch'
import { takeOverDrafts } from './kit/drafts/drafts'
import { keepFocus } from './kit/focus/keeper'
import { dropSecondPresses } from './kit/forms/secondPress'
import { watchPictures } from './kit/marks/brokenPictures'
import { applyLanguage, expectedLanguage, getAppliedLanguage } from './language'
import { connection, currentUser, groupSubscriptionsByName, qvCall, replicas, subscribe } from './live'
import { watchMissingCode } from './pages/release'
import { passOnAppEvents } from './qvLayout'
import { publicSettings } from './settings'
import { trackedEvents, trackPagesOf } from './tracking'

/** Prepares everything that the first page needs. */
export async function start(router: Router): Promise<void> {
  // Available in the browser's console, also in production: the backend checks all rights in any case.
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
  // Ask for the account's records at once, while texts and scripts are still loading.
  if (connection.token) void accountReady()
  connection.open(expectedLanguage())
  // After a phone or a tab has slept, its connection is usually dead.
  document.addEventListener('resume', () => connection.reconnect())
  console.log(
    `::Release::\n\tVersion: ${publicSettings.appVersion}\n\tServer: ${location.origin}\n::Release::`,
  )
  await firstTexts()
  // After a sleep, an open page notices only when it sends something that its connection is dead. Until then it would
  // show old records. The backend ignores a language that it knows already.
  document.addEventListener('visibilitychange', () => connection.setLanguage(getAppliedLanguage()))
}

/** Loads the texts, and tries again until they are there: without them there is nothing to show. */
async function firstTexts(): Promise<void> {
  try {
    // At the second try the account may have arrived, which has its own language.
    await applyLanguage(currentUser()?.profile.language)
  } catch (error) {
    console.warn(error)
    await new Promise((resolve) => setTimeout(resolve, 1000))
    await firstTexts()
  }
}

/** Stops Enter in a field for a web address from submitting the form. */
function keepAddressesFromSending(event: KeyboardEvent): void {
  const { target } = event
  if (event.key === 'Enter' && target instanceof HTMLInputElement && target.inputMode === 'url')
    event.preventDefault()
}
