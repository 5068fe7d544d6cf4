import { refuse, type Client } from '@/records'
import type { AutomationType } from '@/records/sales'
import type { Context } from '@backend/engine'
import { steps, type AutomationSource, type Step } from './steps'

/** Runs the automations of a plan or product that the client has bought, or of a tag that he has got. */
export function runAutomations(context: Context, client: Client, source: AutomationSource): void {
  if (client.subscriptionData.professionalId !== source.team) refuse('not-allowed')
  for (const entry of source.automations) {
    const step = steps[entry.type] as Step<AutomationType> | undefined
    // The client is read again for each step, since the step before may have changed him.
    const following = step?.(context, context.store.Clients.get(client._id)!, entry, source)
    for (const next of following ?? []) runAutomations(context, client, next)
  }
}
