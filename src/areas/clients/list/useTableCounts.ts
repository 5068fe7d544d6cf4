/*
 * Keeps live row counts for the tabs of the client lists by joining several subscriptions into one
 * computed record, keyed by table.
 */
import { computed, type ComputedRef } from 'vue'
import type { ClientTable } from '@/records'
import { isProfessional, useSubscription } from '@/shell/live'

export type ListedTable = ClientTable | 'invited'

type Counter = `${'active' | 'assigned' | 'unassigned' | 'archived' | 'lead'}ClientsCount`

/** How many rows each of a professional's tables has, as it changes. A collaborator has one table and no numbers. */
export function useTableCounts(): ComputedRef<Record<ListedTable, number>> {
  // The role is checked inside the function handed over, which gives undefined for a collaborator
  // instead of a counter's name.
  const follow = (counter: Counter) =>
    useSubscription(() => (isProfessional() ? [counter] : undefined)).answer
  const active = follow('activeClientsCount')
  const assigned = follow('assignedClientsCount')
  const unassigned = follow('unassignedClientsCount')
  const archived = follow('archivedClientsCount')
  const leads = follow('leadClientsCount')
  // Invitations have no counter of their own here; the number comes from the count that
  // accompanies this subscription, and its rows aren't read.
  const invitations = useSubscription(() =>
    isProfessional() ? ['clientInvitations', {}, { limit: 0, skip: 0 }] : undefined,
  )
  // A counter without an answer yet reads as 0, so the record has a number under each key from the
  // start.
  return computed(() => ({
    allActiveClients: active.value ?? 0,
    asigned: assigned.value ?? 0,
    pending: unassigned.value ?? 0,
    invited: invitations.count('invitationsAllCount'),
    archived: archived.value ?? 0,
    leads: leads.value ?? 0,
  }))
}
