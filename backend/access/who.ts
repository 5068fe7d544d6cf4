import { hasRole, mayAccessPayments, refuse, teamOf, type Caller, type Professional } from '@/records'
import type { Context, ReadContext, Who } from '@backend/engine'

/** Who may ask. Each rule hands the body what it has made sure of, so that the body needn't look again. */

/** Also those who are signed out: the whole world. */
export const anybody: Who = () => ({})

export function signedIn({ user }: Caller) {
  return { user: user ?? refuse('not-signed-in') }
}

/** A professional or one of his collaborators. `team` is the id of the professional who leads it. */
export function staff(caller: Caller) {
  const [{ user, professional }, team] = [caller, teamOf(caller)]
  return user && professional && team ? { user, professional, team } : refuse('not-allowed')
}

export type Staff = ReturnType<typeof staff>
export type StaffContext = Context & Staff

/** The professional himself, and none of his collaborators. */
export function teamLeader(caller: Caller): Staff {
  return hasRole(caller.user, 'professional') ? staff(caller) : refuse('not-allowed')
}

/** Those of the staff who have a right that the team's `leader` grants. */
export function staffWho(may: (caller: Caller, leader: Professional) => boolean) {
  return (context: ReadContext) => {
    const known = staff(context)
    const leader = context.store.Professionals.get(known.team)
    return leader && may(context, leader) ? { ...known, leader } : refuse('not-allowed')
  }
}

/** Those who sell for the team. */
export const staffWithPayments = staffWho(mayAccessPayments)

/** A client, about himself. `team` is the id of his professional. */
export function theClient({ user, client }: Caller) {
  return user && client
    ? { user, client, team: client.subscriptionData.professionalId }
    : refuse('not-allowed')
}
