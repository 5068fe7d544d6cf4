import { computed, type ComputedRef } from 'vue'
import { useRoute } from 'vue-router'
import type { ClientList, ListedClient } from '@/records/agenda'
import type { QuestionState } from '@/shell/kit'
import { useSubscription } from '@/shell/live'

interface Wanted {
  id: string
  limit: number
  /** Which of a session's lists is meant. A reminder has only one. */
  list?: ClientList
  search?: string
  /** The length of the whole list, for answers that come without a count. */
  size: number
}

interface Listed {
  rows: QuestionState
  clients: ComputedRef<ListedClient[]>
  total: ComputedRef<number>
}

/**
 * The first clients of an item. The dashboard holds records of other clients too, so there an item's clients come as
 * an answer of their own.
 */
export function useListedClients(wanted: () => Wanted): Listed {
  if (useRoute().name !== 'dashboardProfessional') {
    const rows = useSubscription(() => {
      const { id, limit, list, search = '' } = wanted()
      return list
        ? ['clientsAssignedSessions', limit, search, list, id, false]
        : ['clientsAssignedReminder', limit, id, false]
    })
    const clients = computed((): ListedClient[] => rows.page('Clients'))
    return { rows, clients, total: computed(() => rows.count('clientsAllCount')) }
  }

  const rows = useSubscription(() => {
    const { id, limit, list, search = '' } = wanted()
    return list
      ? ['clientsDashboardView', limit, search, list, id]
      : ['clientsDashboardViewReminders', limit, id]
  })
  const clients = computed((): ListedClient[] => rows.answer.value ?? [])
  const isFull = () => clients.value.length >= wanted().limit
  return { rows, clients, total: computed(() => (isFull() ? wanted().size : clients.value.length)) }
}
