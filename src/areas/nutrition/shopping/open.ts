import type { Client } from '@/records'
import { plansOf, type ClientPlan } from '@/records/nutrition'
import { openDialog } from '@/shell/kit'
import { Clients } from '@/shell/live'

/**
 * Opens the shopping list. For the client himself, `plans` has to be given, because his own record is published
 * without them.
 */
export function openShoppingList(
  client: Client,
  plans: () => ClientPlan[] = () => plansOf(Clients.get(client._id) ?? client),
) {
  return openDialog(() => import('./newPrintMarketListModal.vue'), { client, plans })
}
