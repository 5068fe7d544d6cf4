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

const whenAndWhose = [
  ...['owner', 'team', 'date', 'duration', 'allDay'],
  ...['publicName', 'repeatPrivateEvent', 'removed', 'createdAt'],
]

/** The fields of a private event that colleagues get. The description is never among them. */
export const fieldsForColleagues = { busy: whenAndWhose, named: [...whenAndWhose, 'title', 'location'] }

export const showsAsBusy = ({ professional }: Caller, item: { owner: string; publicName?: string }) =>
  item.publicName === busy && item.owner !== professional?._id
