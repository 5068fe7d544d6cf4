import { watch } from 'vue'
import { parseQuery, type RouteLocationNormalized, type RouteLocationRaw, type Router } from 'vue-router'
import { Session } from '@/realtime'
import { grantedBy, hasRole, isStaff, type Account, type GrantedRight } from '@/records'
import { accountReady, isNewcomer, ownDoor, ownProfessional } from '@/shell/account/account'
import { may } from '@/shell/account/preferences'
import { forgetUnsaved, toastFailure } from '@/shell/kit'
import { textsReady } from '@/shell/language'
import { caller, connection, currentUser, isCollaborator, isProfessional } from '@/shell/live'
import { pagesBehind, type Group } from './routes'
import { until } from '@/shell/waiting/until'
import { Refusal } from '@/store'

declare module '@/realtime/session' {
  interface SessionKeys {
    /** The page that a visitor wanted to open without being signed in. It opens after the log-in. */
    routeWhenLogin: string
    /**
     * The page that was open when the user's login ended. It opens after the next log-in, unless the user has opened a
     * link since.
     */
    routeWhenEnded: string
    /** The page to which the address without a path leads. The start page loads its files early. */
    homePage: string
  }
}

Session.keep('routeWhenLogin', 'routeWhenEnded', 'homePage')

/** Checks before a page opens whether the user may see it, and waits for the records and texts that it needs. */
export async function beforePage(to: RouteLocationNormalized): Promise<RouteLocationRaw | void> {
  const { group = 'exposed' } = to.meta
  // The log-in pages don't wait for the remaining texts: they arrive long before anybody has typed a password.
  if (to.name === 'loginPexo' || to.name === 'loginClientsPexo') return
  if (group === 'exposed') return textsReady()
  if (connection.token) await until(() => connection.settled.value)
  const user = currentUser()
  if (!user) {
    const wanted = to.name === 'home' ? undefined : to.fullPath
    Session.set(connection.loginEnded.value ? 'routeWhenEnded' : 'routeWhenLogin', wanted)
    // Pages such as the chat are for every role.
    return { name: ownDoor(group === 'signedIn' ? undefined : group) }
  }
  if (to.name === 'home' || !mayOpen(group, user)) {
    const name = homeOf(user)
    Session.set('homePage', name)
    return { name }
  }
  await Promise.all([accountReady(), textsReady()])
  if (!hasRightTo(to.name)) return { name: homeOf(user) }
  if (isNewcomer()) return pageOfSignUp(user)
  const isHalfKnown = typeof caller().professional?.registerInfo?.registerStage === 'number'
  if (isHalfKnown && isProfessional() && to.name !== 'completeProfileProfessionals')
    return { name: 'completeProfileProfessionals' }
}

/** Leads collaborators to their home page when they lose the right to the page that they have open. */
export function leaveWithoutRight(router: Router): void {
  watch(
    () => isCollaborator() && ownProfessional() !== undefined && !hasRightTo(router.currentRoute.value.name),
    (isBarred) => {
      if (!isBarred) return
      forgetUnsaved()
      void router.replace({ name: 'home' })
      toastFailure(new Refusal('not-allowed'))
    },
  )
}

/** The page on which the user's sign-up was interrupted, as far as that is known. */
function pageOfSignUp({ signUp }: Account): RouteLocationRaw {
  const { subdomain, invitation, search = '' } = signUp ?? {}
  const query = parseQuery(search)
  if (subdomain) return { name: 'checkout', params: { subdomain }, query }
  if (invitation) return { name: 'invitationCollaborators', params: { id: invitation } }
  return { name: 'register', query }
}

function homeOf(user: Account): string {
  return isStaff(user) ? 'dashboardProfessional' : 'dashboardClient'
}

/** Who may open the pages of each group. */
const groups: Record<Group, (user: Account | undefined) => boolean> = {
  exposed: () => true,
  signedIn: (user) => user !== undefined,
  staff: isStaff,
  professional: (user) => hasRole(user, 'professional'),
  client: (user) => hasRole(user, 'client'),
}

export const mayOpen = (group: Group, user: Account | undefined) => groups[group](user)

function hasRightTo(page: RouteLocationNormalized['name']): boolean {
  const rights = Object.keys(pagesBehind) as GrantedRight[]
  return rights.every((right) => !pagesBehind[right].some((name) => name === page) || may(grantedBy(right)))
}
