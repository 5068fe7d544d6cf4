/*
 * Starts Google Analytics, Tag Manager, Clarity and the registration counters. Commands go into
 * global queues that the scripts read once loaded, so nothing here waits for a script. Three
 * immediate watchers on the user and the registration page decide when each part runs.
 */
import { watch } from 'vue'
import { connection } from '@/shell/live'
import { router } from '@/shell/pages/router'
import { countInOwnPixel } from '../adPixels'
import { loadScript } from '../loadScript'
import { commandOf, queueOf, services } from '../services'

/** Loads the services that track visitors by their own scripts, as soon as somebody registers or is signed in. */
export function followVisitors(): void {
  const isRegistering = () => router.currentRoute.value.name === 'register' && !connection.token
  // The watched value turns true again after a log-out and a new log-in; without this flag, the
  // start commands would be queued twice.
  let isStarted = false
  watch(
    () => Boolean(connection.userId.value) || isRegistering(),
    (isWatched) => {
      if (!isWatched || isStarted) return
      isStarted = true
      loadAnalytics()
      loadGoogleTag()
    },
    { immediate: true },
  )
  // Comes after the watcher above, so that on a direct visit to the registration page the `js`
  // command precedes the conversion's `config`.
  watch(isRegistering, (isHere) => isHere && countRegistration(), { immediate: true })
  watch(connection.userId, (userId) => userId && loadClarity(userId), { immediate: true })
}

function countRegistration(): void {
  const { webAnalytics, adConversion, adPixel } = services.value
  if (webAnalytics && adConversion) gtag('config', adConversion)
  if (adPixel) countInOwnPixel(adPixel, router)
}

function loadAnalytics(): void {
  const account = services.value.webAnalytics
  if (!account) return
  gtag('js', new Date())
  gtag('config', account.key)
  void loadScript(`${account.url}/gtag/js?id=${encodeURIComponent(account.key)}`)
}

/** The script only accepts an `arguments` object as a command, not an array. */
function gtag(..._command: unknown[]): void {
  queueOf('dataLayer').push(arguments)
}

function loadGoogleTag(): void {
  const account = services.value.tagManager
  if (!account) return
  queueOf('dataLayer').push({ 'gtm.start': Date.now(), event: 'gtm.js' })
  void loadScript(`${account.url}/gtm.js?id=${encodeURIComponent(account.key)}`)
}

function loadClarity(userId: string): void {
  const account = services.value.clarity
  if (!account) return
  // Runs again when another user logs in: the command is repeated, but `loadScript` doesn't insert
  // the same address twice.
  commandOf('clarity')('identify', userId)
  void loadScript(`${account.url}/tag/${encodeURIComponent(account.key)}`)
}
