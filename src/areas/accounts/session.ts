import { watch } from 'vue'
import { Session } from '@/realtime'
import { hasRole, isStaff, type Account } from '@/records'
import { deviceZone, now } from '@/shell/clock'
import { leaveFor } from '@/shell/account/account'
import { openFiles } from '@/shell/account/fileAccess'
import { asUserAction } from '@/shell/acts/acts'
import { API_USER } from '@/shell/api/user'
import { confirmed, othersWouldLose } from '@/shell/kit'
import { t } from '@/shell/language'
import { connection, currentUser, qvCall } from '@/shell/live'
import { getPackageName, isCordova } from '@/shell/device/phone'
import { router } from '@/shell/pages/router'
import { publicSettings } from '@/shell/settings'
import { until } from '@/shell/waiting/until'
import { deviceSecret } from './deviceSecret'

declare module '@/realtime/session' {
  interface SessionKeys {
    /** True for a client who has signed in inside the professionals' phone app. */
    isQuelvoManager: boolean
  }
}

Session.keep('isQuelvoManager')

/** False when the address and the password don't go together. */
export async function signIn(email: string, password: string): Promise<boolean> {
  const address = email.trim().toLowerCase()
  const { token } = await API_USER.loginWithQuelvoByToken(address, password, 'app', deviceSecret())
  if (!token) return false
  await enter(token)
  return true
}

/**
 * Call it before a mailed link logs somebody in. All windows of a browser share one login, so unsaved work in another
 * window would be lost: the user is asked first.
 */
export async function mayTakeOver(): Promise<boolean> {
  if (!currentUser() || !(await othersWouldLose())) return true
  return confirmed({
    title: t('resetpwd.UNSAVED_ELSEWHERE'),
    text: t('bars.UNSAVED_ELSEWHERE_TEXT'),
    cancel: t('dashboard.swal.CANCEL'),
    confirm: t('loginpexo.LOGIN'),
    danger: true,
  })
}

let isEntering = false

/** Signs in with a fresh token, and opens the first page for this user. */
export async function enter(token: string): Promise<void> {
  isEntering = true
  try {
    const user = await logIn(token)
    if (user) await landAfterLogin(user)
  } finally {
    isEntering = false
  }
}

/** Signs in, and stays on the page. */
export async function logIn(token: string): Promise<Account | undefined> {
  // The first page shows pictures at once.
  await openFiles(token)
  await connection.login(token)
  const user = currentUser()
  if (user) void registerActivity(user._id)
  return user
}

/** Leads away from a log-in page if somebody is signed in already, from an earlier visit or in another window. */
export function leaveWhenSignedIn(): void {
  watch(
    () => currentUser() !== undefined,
    (isIn) => isIn && !isEntering && landAfterLogin(currentUser()!),
    { immediate: true },
  )
}

/** Opens the page that was asked for, or else the home of the role. */
async function landAfterLogin(user: Account): Promise<void> {
  // A link that the user has opened since the login ended comes before the page that was open then.
  const wanted = Session.get('routeWhenLogin') ?? Session.get('routeWhenEnded')
  Session.clear('routeWhenEnded', 'routeWhenLogin')
  if (hasRole(user, 'client') && !isStaff(user) && isCordova()) {
    const { surroundings } = await import('@/shell/device/surroundings')
    if ((await getPackageName()) === surroundings.managerApp) Session.set('isQuelvoManager', true)
    await router.replace({ name: 'updateQuelvo' })
  } else {
    await router.replace(wanted ?? { name: 'home' })
  }
}

/** Checks a login that is left from an earlier visit, since the account may have been locked meanwhile. */
export async function checkStoredLogin(): Promise<void> {
  await until(() => connection.settled.value)
  watch([deviceZone, connection.connected], reportNewZone, { immediate: true })
  const user = currentUser()
  if (!user) return
  if (!(await qvCall('checkUserIsValid', user._id))) return leaveFor('account-locked')
  if (connection.token) void openFiles(connection.token)
}

/** The time zone that the backend was told last. Undefined before the first report, and if the last one has failed. */
let reportedZone: string | undefined

/**
 * Plans and mails use the time zone of the device that the professional used last, so each change is reported. After a
 * flight, the device often wakes without a connection: then the change is reported as soon as there is one.
 */
function reportNewZone(): void {
  const user = currentUser()
  // A window left on the log-in page may be signed in by another one, which then reports the zone that both have.
  if (!user) reportedZone = deviceZone()
  else if (connection.connected.value && deviceZone() !== reportedZone) void registerActivity(user._id)
}

/**
 * Callers don't wait for it, since nothing depends on it. It isn't part of the log-in that has led to it, so nobody is
 * told that "Log in" is still on its way.
 */
async function registerActivity(userId: string): Promise<void> {
  reportedZone = deviceZone()
  try {
    const { getDeviceInfo, setDeviceInfo } = await import('@/shell/device/device')
    await setDeviceInfo()
    await asUserAction(undefined, () =>
      qvCall(
        'registerActivityInApp',
        userId,
        navigator.userAgent,
        `${publicSettings.appVersion}_7`,
        deviceZone(),
        now().getTimezoneOffset(),
        { ...getDeviceInfo() },
        connection.connectionId,
      ),
    )
  } catch (error) {
    reportedZone = undefined
    console.error(error)
  }
}
