import type { AppliedFilter, FollowedBy, Period } from '@/records'
import { clockAt, momentOf } from '@/shell/words/dates'
import type { FilterEntry } from '@/shell/kit/table'
import { t } from '@/shell/language'
import { chosen } from './clientFilters'

/** By what the list of invitations can be narrowed. */
export function invitationFilterEntries(): FilterEntry[] {
  return [
    {
      type: 'options',
      field: 'status',
      label: t('clients.tableclients.STATE'),
      options: [
        { label: t('payments.general.PENDING'), value: 'pending' },
        { label: t('clients.tableclients.JOINED'), value: 'joined' },
      ],
    },
    {
      type: 'options',
      field: 'type',
      label: t('clients.tableclients.PLAN'),
      options: [
        { label: t('clients.tableclients.WITHPLAN'), value: 'plan' },
        { label: t('clients.tableclients.NOPLAN'), value: 'invitation' },
      ],
    },
    { type: 'dateRanges', field: 'invited', label: t('clients.tableclients.DATEINVITATE') },
    { type: 'dateRanges', field: 'joined', label: t('clients.tableclients.JOINED') },
  ]
}

export function invitationFilters(search: string, applied: AppliedFilter[]): FollowedBy<'clientInvitations'> {
  const status = chosen(applied, 'status')
  return {
    search,
    status,
    type: chosen(applied, 'type'),
    invited: period(applied, 'invited'),
    // Who has not joined has no day on which he did.
    joined: status.includes('pending') ? undefined : period(applied, 'joined'),
  }
}

/** From the first moment of one day to the last of another, by the clocks of here. */
function period(applied: AppliedFilter[], field: string): Period | undefined {
  const values = applied.find((filter) => filter.field === field)?.values
  if (!values || typeof values === 'string' || !('startDate' in values)) return undefined
  const { startDate, endDate } = values
  return {
    from: startDate ? momentOf(clockAt(startDate)) : undefined,
    until: endDate ? momentOf(clockAt(endDate).endOf('day')) : undefined,
  }
}
