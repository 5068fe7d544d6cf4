import type { Automation } from '@/records/sales'
import type { Context } from '@backend/engine'

/**
 * Changes the automations of a team's plans, products and tags, and those that
 * clients have bought but not received yet.
 */
export function changeAutomations(
  { store }: Pick<Context, 'store'>,
  team: string,
  change: (entry: Automation) => Automation | [],
): void {
  for (const hosts of [store.SubscriptionPlans, store.Addons, store.Tags]) {
    for (const { _id, automations } of hosts.find({ team }))
      hosts.update(_id, { automations: automations?.flatMap((entry) => change(entry)) })
  }
  for (const { _id, nextAutomations } of store.Clients.find({ 'subscriptionData.professionalId': team }))
    store.Clients.update(_id, { nextAutomations: nextAutomations?.flatMap((entry) => change(entry)) })
}
