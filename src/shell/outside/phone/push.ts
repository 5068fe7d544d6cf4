import { watch } from 'vue'
import { connection, currentUser, qvCall } from '@/shell/live'
import { log } from '@/shell/log'
import { router } from '@/shell/pages/router'
import type { TappedNotice } from './plugins'

/** The id of this installation at the push service. It may become known before or after a log-in. */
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
  // The id is sent after a log-in, and when the connection is back, because it can't be sent without one.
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

/** Opens the page that a tapped notification names. If there is no such page, the application just stays open. */
function openTapped({ additionalData }: TappedNotice): void {
  const { route: name, params, queryParams: query } = additionalData?.flowrouter ?? {}
  if (!name || !router.hasRoute(name)) return
  try {
    router.push({ name, params, query }).catch(console.error)
  } catch (error) {
    console.error(error)
  }
}
