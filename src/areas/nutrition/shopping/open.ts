import type { Client } from '@/records'
import { plansOf, type ClientPlan } from '@/records/nutrition'
import { openDialog } from '@/shell/kit'
import { Clients } from '@/shell/live'

/** A client's own record comes without its plans, so on his side they are handed in. */
export function openShoppingList(
  client: Client,
  plans: () => ClientPlan[] = () => plansOf(Clients.get(client._id) ?? client),
) {
  return openDialog(() => import('./newPrintMarketListModal.vue'), { client, plans })
}
