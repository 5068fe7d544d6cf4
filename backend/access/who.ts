import { hasRole, mayAccessPayments, refuse, teamOf, type Caller, type Professional } from '@/records'
import type { Context, ReadContext, Who } from '@backend/engine'

/**
 * The rules for who may call a method. Each returns what it has found out about the caller, so that the method
 * needn't look it up again.
 */

/** Everybody, also callers who are signed out. */
export const anybody: Who = () => ({})

export function signedIn({ user }: Caller) {
  return { user: user ?? refuse('not-signed-in') }
}

/**
 * A professional or collaborator. A team has no record of its own: `team` is the id of the professional who leads it.
 */
export function staff(caller: Caller) {
  const [{ user, professional }, team] = [caller, teamOf(caller)]
  return user && professional && team ? { user, professional, team } : refuse('not-allowed')
}

export type Staff = ReturnType<typeof staff>
export type StaffContext = Context & Staff

/** Only the professional who leads the team, and none of the collaborators. */
export function teamLeader(caller: Caller): Staff {
  return hasRole(caller.user, 'professional') ? staff(caller) : refuse('not-allowed')
}

/** Staff with a right that the team's `leader` grants. */
export function staffWho(may: (caller: Caller, leader: Professional) => boolean) {
  return (context: ReadContext) => {
    const known = staff(context)
    const leader = context.store.Professionals.get(known.team)
    return leader && may(context, leader) ? { ...known, leader } : refuse('not-allowed')
  }
}

/** Staff who may access the team's payments. */
export const staffWithPayments = staffWho(mayAccessPayments)

/** A client who calls about the client's own records. `team` is the id of the client's professional. */
export function theClient({ user, client }: Caller) {
  return user && client
    ? { user, client, team: client.subscriptionData.professionalId }
    : refuse('not-allowed')
}
