import { isInTeam, refuse } from '@/records'
import type { Meeting } from '@/records/agenda'
import { chosenClients, type Picked, type StaffContext } from '@backend/access'

/** What a form has changed in a list of people. Those who have joined or left while it was open are not affected. */
export interface Difference {
  added: string[]
  removed: string[]
}

export const noDifference: Difference = { added: [], removed: [] }

export function except(ids: string[], others: string[]): string[] {
  const known = new Set(others)
  return ids.filter((id) => !known.has(id))
}

export const applied = (ids: string[], { added, removed }: Difference) => [
  ...new Set([...except(ids, removed), ...added]),
]

/**
 * What a form has changed in a session's clients. Only those that are added must be the caller's clients, because the
 * leader may have booked others into the caller's session.
 */
export function clientsChanged(
  context: StaffContext,
  owner: string,
  before: string[],
  { listed, ...picked }: Partial<Picked>,
): Difference {
  if (!listed) return noDifference
  const wanted = picked.inverseSearch
    ? [...except(before, listed), ...chosenClients(context, owner, { ...picked, listed })]
    : [
        ...listed.filter((id) => before.includes(id)),
        ...chosenClients(context, owner, { ...picked, listed: except(listed, before) }),
      ]
  return { added: except(wanted, before), removed: except(before, wanted) }
}

export function membersChanged(
  context: StaffContext,
  before: string[],
  wanted: string[] | undefined,
): Difference {
  if (!wanted) return noDifference
  const added = except(wanted, before)
  const { store, team } = context
  if (!added.every((id) => isInTeam(store.Professionals, team, id))) refuse('not-allowed')
  return { added, removed: except(before, wanted) }
}

/** A past meeting keeps people who have left the team since. If it is moved to the future, they are taken out. */
export function whoCanMeet({ store, team, now }: StaffContext, meeting: Meeting): Partial<Meeting> {
  if (meeting.date <= now) return {}
  const isThere = (id: string) => isInTeam(store.Professionals, team, id)
  const owner = isThere(meeting.owner) ? meeting.owner : team
  return { owner, ownerName: undefined, participants: except(meeting.participants.filter(isThere), [owner]) }
}
