import { computed } from 'vue'
import { fullName } from '@/records'
import { SUBSCRIPTIONS } from '@/records/subscriptions'
import { Clients, useSubscription } from '@/shell/live'

/** All of the professional's clients, by the alphabet. */
export function useClientChoices() {
  useSubscription(() => [SUBSCRIPTIONS.allClientsPayments])
  return computed(() =>
    Clients.find({})
      .map((client) => ({ id: client._id, name: fullName(client) }))
      .sort((one, other) => one.name.localeCompare(other.name)),
  )
}
