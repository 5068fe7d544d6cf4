import { offersToClients, type Client } from '@/records'
import type { Published, ReadContext } from '@backend/engine'

/** What the client's profile and the form of a measuring task need: what is measured, without any value. */
const evolutionWithoutProgress = [
  'evolution.height',
  ...['id', 'name', 'unit', 'instructions', 'personal', 'show', 'removed'].map(
    (field) => `evolution.metrics.${field}`,
  ),
]

/**
 * What a client gets of his own record: not his nutrition plans, of which some may be hidden from him, and his
 * progress only if the professional shows it.
 */
export function ownRecord({ store }: ReadContext, client: Client): Published {
  const { nutrition: _plans, nextAutomations: _surprises, evolution: _progress, ...shown } = client
  const leader = store.Professionals.get(client.subscriptionData.professionalId)
  const evolution = offersToClients(leader, 'evolution') ? ['evolution'] : evolutionWithoutProgress
  return { from: 'Clients', where: { _id: client._id }, fields: [...Object.keys(shown), ...evolution] }
}
