import { shallowRef, watch } from 'vue'
import type { Router } from 'vue-router'
import { Session, type Subscription } from '@/realtime'
import {
  chosenTimeZone,
  hasRole,
  teamOf,
  zoneOf,
  type PaymentsData,
  type Professional,
  type Role,
} from '@/records'
import { reasonText } from '@/shell/kit/alerts/reasonText'
import { toastForGood } from '@/shell/kit/alerts/toasts'
import { forgetDraftsOfOthers } from '@/shell/kit/drafts/drafts'
import { Refusal } from '@/store'
import { closeFiles } from './fileAccess'
import { accountPublications } from './publications'
import { deviceZone } from '@/shell/clock'
import { keepLocation } from '@/shell/device/ipLocation'
import { applyLanguage, textsReady } from '@/shell/language'
import { caller, connection, currentUser, Professionals, subscribe } from '@/shell/live'
import { publicSettings } from '@/shell/settings'
import { until } from '@/shell/waiting/until'

declare module '@/realtime/session' {
  interface SessionKeys {
    /**
     * The role of the signed-in person. It is still needed after the log-out and at the next visit, because each role
     * has its own login page.
     */
    rol: Role
    /** The account at the payment provider that belongs to the professional of the signed-in person. */
    paymentsData: PaymentsData
  }
}

Session.keep('rol')

/**
 * The professional whose brand, payments and time zone apply to the signed-in person: for professionals their own
 * record, for collaborators the leader of their team, for clients the professional who looks after them.
 */
export function ownProfessional(): Professional | undefined {
  const me = caller()
  return Professionals.get(teamOf(me) ?? me.client?.subscriptionData.professionalId ?? '')
}

/** Whether the account for public demonstrations is signed in. It has no payments and no referrals. */
export function isQuelvoDemoAccount(): boolean {
  return currentUser() !== undefined && currentUser()?._id === publicSettings.demoAccount
}

const opened = shallowRef<Subscription[]>()

/** Resolves when the account's records have been loaded (`accountPublications`). */
export async function accountReady(): Promise<void> {
  opened.value ??= openAccount()
  for (const { state } of opened.value) await until(() => state.ready || state.error !== undefined)
}

/** Whether the user has a login but no professional's or client's record yet, because the sign-up was interrupted. */
export function isNewcomer(): boolean {
  const { user, professional, client } = caller()
  return user !== undefined && opened.value?.[0]?.state.ready === true && !professional && !client
}

function openAccount(): Subscription[] {
  const subscriptions = accountPublications.map((name) => subscribe(name))
  const [profile] = subscriptions as [Subscription]
  // The account may be locked while it is in use.
  watch(
    () => profile.state.error === 'account-locked',
    (isLocked) => isLocked && leaveFor('account-locked'),
  )
  return subscriptions
}

export function leaveFor(reason: 'account-locked' | 'account-deleted'): void {
  if (!connection.token) return
  connection.logout()
  // The toast stays, because the user may look at the phone only later. A page that has just opened has no texts yet.
  textsReady().then(() => toastForGood(reasonText(new Refusal(reason)), 'danger'), console.error)
}

/** Follows who is signed in, here or in another window of this browser. */
export function followAccount(router: Router): void {
  watch(
    connection.userId,
    (userId, before) => {
      if (!userId) return leave(router)
      // Another user has logged in in another window. The reload removes all data of the previous user.
      const isOthersPage = before && router.currentRoute.value.meta.group !== 'exposed'
      if (isOthersPage) return location.replace(router.resolve({ name: 'home' }).href)
      Session.belongTo(userId)
      forgetDraftsOfOthers(userId)
      Session.set('rol', roleOfUser())
      void accountReady()
    },
    // This has to happen before anything of the new account is drawn.
    { flush: 'sync' },
  )
  // The account may be deleted while it is in use. The message says so, because logging in again wouldn't help.
  watch(
    () => connection.userId.value !== undefined && !currentUser(),
    (isDeleted) => isDeleted && leaveFor('account-deleted'),
  )
  watch(
    () => currentUser()?.profile.language,
    (language) => language && applyLanguage(language),
  )
  // If the professional hasn't chosen a time zone, times are shown in that of the device.
  watch(() => [chosenTimeZone(ownProfessional()) || deviceZone(), zoneOf(ownProfessional())], useTimeZones)
  watch(() => caller().professional?._id, keepLocation)
  watch(
    () => ownProfessional()?.paymentsData,
    (paymentsData) => currentUser() && Session.set('paymentsData', paymentsData),
  )
}

async function useTimeZones([shown, home]: string[]): Promise<void> {
  const { updateTimeZoneGlobally, useStudioZone } = await import('@/shell/words/dates')
  useStudioZone(home!)
  try {
    updateTimeZoneGlobally(shown!)
  } catch (error) {
    console.error(error)
  }
}

/** After the log-out: removes the account's data from the page and opens the login page of the user's role. */
function leave(router: Router): void {
  void closeFiles()
  Session.leave()
  if (connection.loginEnded.value) Session.set('routeWhenEnded', router.currentRoute.value.fullPath)
  if (Session.get('rol')) void router.replace({ name: ownDoor() })
}

/** The login page for a role or for all staff, or else for the role of the user who was signed in last. */
export function ownDoor(role: Role | 'staff' | undefined = Session.get('rol')): string {
  // In this subdomain the team uses the login page of its clients.
  const isClients = role === 'client' || Session.get('subdomain') === 'tisvekteam'
  return isClients ? 'loginClientsPexo' : 'loginPexo'
}

function roleOfUser(): Role | undefined {
  const roles: Role[] = ['professional', 'client', 'collaborator']
  return roles.find((role) => hasRole(currentUser(), role))
}
