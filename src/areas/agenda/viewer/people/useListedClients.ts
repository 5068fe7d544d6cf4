import { computed, type ComputedRef } from 'vue'
import { useRoute } from 'vue-router'
import type { ClientList, ListedClient } from '@/records/agenda'
import type { QuestionState } from '@/shell/kit'
import { useSubscription } from '@/shell/live'

interface Wanted {
  id: string
  limit: number
  /** Of a session; a reminder has but one. */
  list?: ClientList
  search?: string
  /** How many the list has in all, where the backend does not count them. */
  size: number
}

interface Listed {
  rows: QuestionState
  clients: ComputedRef<ListedClient[]>
  total: ComputedRef<number>
}

/** A page of an item's clients. The dashboard lists clients of its own, so there they come as an answer, apart from those. */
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
