import type { Professional } from '../people'
import { hasRole, teamOf, type Caller } from '../people/rights'
import { maySeeTeamCalendars } from '../settings/rights'
import { busy, isBirthday, type AgendaItem, type AgendaKind, type ItemBase } from './items'
import { calendarsOf } from './kinds'

type Owned = Pick<ItemBase, 'owner' | 'team'>

/** Editing, moving, deleting and booking: his own, and for the leader his team's but for their private events. */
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

/** What stands on his own calendar, and with the right to his colleagues' calendars all of the team's but birthdays. */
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

/** All that leaves the backend of somebody else's private event. Its description never does. */
export const fieldsForColleagues = { busy: whenAndWhose, named: [...whenAndWhose, 'title', 'location'] }

export const showsAsBusy = ({ professional }: Caller, item: { owner: string; publicName?: string }) =>
  item.publicName === busy && item.owner !== professional?._id
