import { isInTeam, refuse } from '@/records'
import type { Meeting } from '@/records/agenda'
import { clientsMeant, type Picked, type StaffContext } from '@backend/access'

/** What a form has done to a list of people. Whoever has joined or left while it was open is not touched by it. */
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

/** Only newcomers need to be the caller's clients: the leader may have booked others into his session. */
export function clientsChanged(
  context: StaffContext,
  owner: string,
  before: string[],
  { listed, ...picked }: Partial<Picked>,
): Difference {
  if (!listed) return noDifference
  const wanted = picked.inverseSearch
    ? [...except(before, listed), ...clientsMeant(context, owner, { ...picked, listed })]
    : [
        ...listed.filter((id) => before.includes(id)),
        ...clientsMeant(context, owner, { ...picked, listed: except(listed, before) }),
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

/** A meeting that is over keeps those who have left the team since. When it takes place again, it is without them. */
export function whoCanMeet({ store, team, now }: StaffContext, meeting: Meeting): Partial<Meeting> {
  if (meeting.date <= now) return {}
  const isThere = (id: string) => isInTeam(store.Professionals, team, id)
  const owner = isThere(meeting.owner) ? meeting.owner : team
  return { owner, ownerName: undefined, participants: except(meeting.participants.filter(isThere), [owner]) }
}
