import { watch } from 'vue'
import { connection, currentUser, qvCall } from '@/shell/live'
import { log } from '@/shell/log'
import { router } from '@/shell/pages/router'
import type { TappedNotice } from './plugins'

/** By which the push service knows this installation. It may be told before a log-in or after. */
let knownId: string | undefined

export async function startPush(): Promise<void> {
  const push = window.plugins?.OneSignal
  const appId = push && (await appSetting('onesignalappid'))
  if (!push || !appId) return
  push.setAppId(appId)
  push.setLogLevel(6, 0)
  push.addSubscriptionObserver(({ to }) => to.isSubscribed && to.userId && addPlayerId(to.userId))
  push.getDeviceState(({ userId }) => userId && addPlayerId(userId))
  push.setNotificationOpenedHandler(({ notification }) => openTapped(notification))
  push.promptForPushNotificationsWithUserResponse((accepted) =>
    log(`User accepted notifications: ${accepted}`),
  )
  // Also after a broken line: a call without a connection is lost.
  watch([() => currentUser()?._id, connection.connected], () => knownId && addPlayerId(knownId))
}

function appSetting(name: string): Promise<string | undefined> {
  return new Promise((resolve, reject) => {
    if (window.AppSettings) window.AppSettings.get([name], (values) => resolve(values[name]), reject)
    else resolve(undefined)
  })
}

function addPlayerId(playerId: string): void {
  knownId = playerId
  const user = currentUser()
  if (!user || !connection.connected.value) return
  qvCall('addPlayerId', { playerId }).catch(console.error)
  try {
    window.plugins?.OneSignal?.setExternalUserId(user._id)
  } catch (error) {
    console.error(error)
  }
}

/** A notice that names no page of ours, or not all that the page needs, has only opened the application. */
function openTapped({ additionalData }: TappedNotice): void {
  const { route: name, params, queryParams: query } = additionalData?.flowrouter ?? {}
  if (!name || !router.hasRoute(name)) return
  try {
    router.push({ name, params, query }).catch(console.error)
  } catch (error) {
    console.error(error)
  }
}
