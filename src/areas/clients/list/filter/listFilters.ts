import type { ClientTable, FollowedBy, Period } from '@/records'
import type { Pager } from '@/shell/kit/table'
import { clockAt, momentOf } from '@/shell/words/dates'

/** Two days, "YYYY-MM-DD"; either may be left empty. */
export interface Days {
  startDate: string
  endDate: string
}

/** What narrows the lists. The page keeps it, and the drawer changes it while the list behind it follows. */
export interface ListFilters {
  tags: string[]
  andOrTags: 'and' | 'or'
  /** The id of somebody in the team, or `anyTrainer`. */
  professional: string
  status: string[]
  invitationStatus: string[]
  invitationType: string[]
  invitationDate: Days
  activationDate: Days
}

declare module '@/realtime/session' {
  /** Kept for the session, so that the list is as it was when the user comes back from a client's page. */
  interface SessionKeys {
    searchClientsText: string
    filterClients: ListFilters
    /** Where the coach was in the table that was shown last. */
    clientListPlace: Partial<Record<ClientTable, Pick<Pager, 'skip' | 'sort'>>>
  }
}

export const anyTrainer = '-'

export const noDays = (): Days => ({ startDate: '', endDate: '' })

export function noFilters(): ListFilters {
  return {
    tags: [],
    andOrTags: 'or',
    professional: anyTrainer,
    status: [],
    invitationStatus: [],
    invitationType: [],
    invitationDate: noDays(),
    activationDate: noDays(),
  }
}

/** How many blocks of the drawer narrow the invitations, or the clients. */
export function countFilters(filters: ListFilters, ofInvitations: boolean): number {
  const { tags, professional, status, invitationStatus, invitationType } = filters
  const days = [filters.invitationDate, filters.activationDate].map((one) => one.startDate || one.endDate)
  const blocks = ofInvitations
    ? [invitationStatus.length, invitationType.length, ...days]
    : [tags.length, professional !== anyTrainer, status.length]
  return blocks.filter(Boolean).length
}

export type FindFilters = FollowedBy<'clientList', 1>

/** In the words in which the backend is asked, for the list and for the commands on all of it. */
export function findFilters(
  search: string,
  { tags, andOrTags, professional, status }: ListFilters,
): FindFilters {
  return {
    _searchClients: search,
    _filterTags: tags,
    _andOrTags: andOrTags,
    _filter: {
      asignated: true,
      tagsNames: true,
      ...(status.length > 0 && { status }),
      ...(professional !== anyTrainer && { professional }),
    },
  }
}

export function invitationFilters(search: string, filters: ListFilters): FollowedBy<'clientInvitations'> {
  return {
    search,
    status: filters.invitationStatus,
    type: filters.invitationType,
    invited: periodOf(filters.invitationDate),
    joined: periodOf(filters.activationDate),
  }
}

/** From the first moment of one day to the last of another, by the clocks of here. */
function periodOf({ startDate, endDate }: Days): Period {
  return {
    from: startDate ? momentOf(clockAt(startDate)) : undefined,
    until: endDate ? momentOf(clockAt(endDate).endOf('day')) : undefined,
  }
}
