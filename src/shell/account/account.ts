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
    /** What the signed-in person is, kept for the way out: each role has its own login page. */
    rol: Role
    /** The account at the payment provider of the professional who sells here. */
    paymentsData: PaymentsData
  }
}

/** The professional whose brand, payments and time zone hold for the signed-in person: himself, for a professional. */
export function ownProfessional(): Professional | undefined {
  const me = caller()
  return Professionals.get(teamOf(me) ?? me.client?.subscriptionData.professionalId ?? '')
}

/** The service's showcase: it sells nothing and recommends nothing. */
export function isQuelvoDemoAccount(): boolean {
  return currentUser() !== undefined && currentUser()?._id === publicSettings.demoAccount
}

const opened = shallowRef<Subscription[]>()

/** Settles when those records are there. */
export async function accountReady(): Promise<void> {
  opened.value ??= openAccount()
  for (const { state } of opened.value) await until(() => state.ready || state.error !== undefined)
}

/** Somebody has a login and no record yet: he was cut off while he signed up. */
export function isNewcomer(): boolean {
  const { user, professional, client } = caller()
  return user !== undefined && opened.value?.[0]?.state.ready === true && !professional && !client
}

function openAccount(): Subscription[] {
  const subscriptions = accountPublications.map((name) => subscribe(name))
  const [profile] = subscriptions as [Subscription]
  // Locked while at work.
  watch(
    () => profile.state.error === 'account-locked',
    (isLocked) => isLocked && leaveFor('account-locked'),
  )
  return subscriptions
}

export function leaveFor(reason: 'account-locked' | 'account-deleted'): void {
  if (!connection.token) return
  connection.logout()
  // He may look at his phone only later. A page that has only just opened has no texts yet.
  textsReady().then(() => toastForGood(reasonText(new Refusal(reason)), 'danger'), console.error)
}

/** Follows who is signed in, here or in another window of this browser. */
export function followAccount(router: Router): void {
  watch(
    connection.userId,
    (userId, before) => {
      if (!userId) return leave(router)
      // Somebody else has come in by another window. Nothing that was asked for the one before may stay.
      const isOthersPage = before && router.currentRoute.value.meta.group !== 'exposed'
      if (isOthersPage) return location.replace(router.resolve({ name: 'home' }).href)
      Session.belongTo(userId)
      forgetDraftsOfOthers(userId)
      Session.set('rol', roleOfUser())
      void accountReady()
    },
    // Before anything of the new account is drawn.
    { flush: 'sync' },
  )
  // Deleted while at work: to log in again would be in vain.
  watch(
    () => connection.userId.value !== undefined && !currentUser(),
    (isDeleted) => isDeleted && leaveFor('account-deleted'),
  )
  watch(
    () => currentUser()?.profile.language,
    (language) => language && applyLanguage(language),
  )
  // Without a choice of the professional's the clocks are those of the device.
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

/** Nothing of the account stays on the screen, and its owner comes back to his own door. */
function leave(router: Router): void {
  void closeFiles()
  const rol = Session.get('rol')
  Session.leave()
  Session.set('rol', rol)
  if (connection.loginEnded.value) Session.set('routeWhenEnded', router.currentRoute.value.fullPath)
  if (rol) void router.replace({ name: ownDoor() })
}

/** The login page of whoever was signed in last. */
export function ownDoor(): string {
  // The team of this subdomain shares the door of its clients.
  const isClients = Session.get('rol') === 'client' || Session.get('subdomain') === 'tisvekteam'
  return isClients ? 'loginClientsPexo' : 'loginPexo'
}

function roleOfUser(): Role | undefined {
  const roles: Role[] = ['professional', 'client', 'collaborator']
  return roles.find((role) => hasRole(currentUser(), role))
}
