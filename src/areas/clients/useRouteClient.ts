import { computed, type ComputedRef } from 'vue'
import { useRoute } from 'vue-router'
import type { Client } from '@/records'
import { Clients } from '@/shell/live'

/** The client whose page this is. The frame has brought him; while the page is being left he stays as he was. */
export function useRouteClient(): ComputedRef<Client> {
  const clientId = String(useRoute().params.clientId)
  return computed((before) => Clients.get(clientId) ?? before!)
}
