import { watch } from 'vue'
import type { Router } from 'vue-router'
import { Session } from '@/realtime'
import { hasRole, teamOf, type PaymentsData, type Professional, type Role } from '@/records'
import { closeFiles } from './fileAccess'
import { applyLanguage } from './language'
import { caller, connection, currentUser, Professionals, subscribe } from './live'
import { until } from './until'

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

let ownRecords: ReturnType<typeof subscribe> | undefined

/** Settles when the records that every page behind the log-in relies on are there. */
export async function accountReady(): Promise<void> {
  if (!ownRecords) subscribe('appEvents')
  const { state } = (ownRecords ??= subscribe('professionalProfile'))
  await until(() => state.ready || state.error !== undefined)
}

/** Follows who is signed in, here or in another window of this browser. */
export function followAccount(router: Router): void {
  watch(
    connection.userId,
    (userId) => {
      if (!userId) return leave(router)
      Session.belongTo(userId)
      Session.set('rol', roleOfUser())
    },
    // Before anything of the new account is drawn.
    { flush: 'sync' },
  )
  watch(
    () => currentUser()?.profile.language,
    (language) => language && applyLanguage(language),
  )
  watch(
    () => ownProfessional()?.paymentsData,
    (paymentsData) => currentUser() && Session.set('paymentsData', paymentsData),
  )
}

/** Nothing of the account stays on the screen, and its owner comes back to his own door. */
function leave(router: Router): void {
  void closeFiles()
  const door = doorOf(Session.get('rol'), Session.get('subdomain'))
  Session.leave()
  if (door) void router.replace({ name: door })
}

/** The login page of a role. */
export function doorOf(role: Role | undefined, subdomain?: string): string | undefined {
  if (!role) return undefined
  // This professional's team uses the door of its clients.
  return role === 'client' || subdomain === 'tisvekteam' ? 'loginClientsPexo' : 'loginPexo'
}

function roleOfUser(): Role | undefined {
  const roles: Role[] = ['professional', 'client', 'collaborator']
  return roles.find((role) => hasRole(currentUser(), role))
}
