import { computed, type ComputedRef } from 'vue'
import { useRoute } from 'vue-router'
import type { Client } from '@/records'
import { Clients } from '@/shell/live'

/**
 * The client whose page this is. The page's frame has loaded the record; while the page is left, the last one stays.
 */
export function useRouteClient(): ComputedRef<Client> {
  const clientId = String(useRoute().params.clientId)
  return computed((before) => Clients.get(clientId) ?? before!)
}
