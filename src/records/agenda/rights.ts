import type { Professional } from '../people'
import { hasRole, teamOf, type Caller } from '../people/rights'
import { maySeeTeamCalendars } from '../settings/rights'
import { busy, isBirthday, type AgendaItem, type AgendaKind, type ItemBase } from './items'
import { calendarsOf } from './kinds'

type Owned = Pick<ItemBase, 'owner' | 'team'>

/**
 * Who may edit, move, delete and book an item: its owner and the leader of the team. Private events are only the
 * owner's.
 */
export function mayChangeItem(
  caller: Caller,
  kind: AgendaKind | 'appointment',
  { owner, team }: Owned,
): boolean {
  if (!caller.professional || team !== teamOf(caller)) return false
  return (
    owner === caller.professional._id || (hasRole(caller.user, 'professional') && kind !== 'privateEvent')
  )
}

/**
 * Who may see an item: the members on whose calendars it is and, with the right to see the team's calendars,
 * everybody in the team. Birthdays are only for the former.
 */
export function maySeeItem(
  caller: Caller,
  leader: Professional | undefined,
  kind: AgendaKind,
  item: AgendaItem,
): boolean {
  if (!caller.professional || item.team !== teamOf(caller)) return false
  const isOpen = maySeeTeamCalendars(caller, leader) && !isBirthday(item)
  return isOpen || calendarsOf(kind, item).includes(caller.professional._id)
}

/** A meeting lists its `participants` here, since it is on their calendars too. */
const whenAndWhose = [
  ...['owner', 'ownerName', 'participants', 'team', 'date', 'duration', 'allDay', 'removed', 'createdAt'],
  ...['publicName', 'repeatPrivateEvent', 'visibilityPublic', 'repeatEvent'],
]

/**
 * The fields that colleagues get of a private event and, if they aren't invited, of a private meeting (`busy`). The
 * description is never among them.
 */
export const fieldsForColleagues = { busy: whenAndWhose, named: [...whenAndWhose, 'title', 'location'] }

/** The fields that decide whether colleagues read an item's title. */
export interface Concealable {
  owner: string
  publicName?: string
  visibilityPublic?: boolean
  participants?: string[]
}

/** Whether the caller only learns that the time is taken. The leader of the team reads all its meetings. */
export function showsAsBusy({ user, professional }: Caller, item: Concealable): boolean {
  if (item.owner === professional?._id) return false
  if (item.visibilityPublic !== false) return item.publicName === busy
  const isInvited = item.participants?.some((id) => id === professional?._id)
  return !isInvited && !hasRole(user, 'professional')
}
