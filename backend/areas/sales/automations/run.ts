import { refuse, type Client } from '@/records'
import type { AutomationType } from '@/records/sales'
import type { Context } from '@backend/engine'
import { steps, type AutomationSource, type Step } from './steps'

/** Does for a client what the plan or product that he has bought, or the tag that he has got, has on its stored list. */
export function runAutomations(context: Context, client: Client, source: AutomationSource): void {
  if (client.subscriptionData.professionalId !== source.team) refuse('not-allowed')
  for (const entry of source.automations) {
    const step = steps[entry.type] as Step<AutomationType> | undefined
    // Each finds him as the one before has left him.
    const following = step?.(context, context.store.Clients.get(client._id)!, entry, source)
    for (const next of following ?? []) runAutomations(context, client, next)
  }
}
