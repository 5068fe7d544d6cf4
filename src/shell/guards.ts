import { until } from './until'
import type { RouteLocationNormalized, RouteLocationRaw } from 'vue-router'
import { Session } from '@/realtime'
import { hasRole, isStaff, type Account } from '@/records'
import { accountReady } from './account'
import { textsReady } from './language'
import { connection, currentUser } from './live'
import type { Group } from './routes'

declare module '@/realtime/session' {
  interface SessionKeys {
    /** The page that a signed-out visitor asked for; it opens after the log-in. */
    routeWhenLogin: string
  }
}

/** Before a page opens: who is asking, may he see it, and is there what it shows? */
export async function beforePage(to: RouteLocationNormalized): Promise<RouteLocationRaw | void> {
  const { group = 'exposed' } = to.meta
  if (group === 'exposed') return
  if (connection.token) await until(() => connection.settled.value)
  const user = currentUser()
  if (!user) {
    if (to.name !== 'home') Session.set('routeWhenLogin', to.fullPath)
    return { name: loginPageFor(group) }
  }
  if (to.name === 'home' || !mayOpen(group, user)) return homeOf(user)
  await Promise.all([accountReady(), textsReady()])
}

export function loginPageFor(group: Group): string {
  return group === 'client' ? 'loginClientsPexo' : 'loginPexo'
}

function mayOpen(group: Group, user: Account): boolean {
  if (group === 'staff') return isStaff(user)
  if (group === 'professional' || group === 'client') return hasRole(user, group)
  return true
}

export function homeOf(user: Account): RouteLocationRaw {
  return { name: isStaff(user) ? 'dashboardProfessional' : 'dashboardClient' }
}
