import type { Client } from '@/records'
import { openJob, type Context } from '@backend/engine'

/** `clients/archiving.ts` does it: what a client leaves behind lies in areas above this one. */
export const archiveClientOnDate = openJob<[clientId: string]>()

/**
 * A date that has come archives the client right away. What a person has decided ends the client's plan too; an automation
 * decides nothing, and leaves whoever has something to lose on that day.
 */
export function keepActiveUntil(
  context: Context,
  { _id }: Client,
  archivedAt: Date,
  setBy: 'person' | 'automation',
): void {
  context.store.Clients.update(_id, {
    'subscriptionData.archivedAt': archivedAt,
    'subscriptionData.archivedByAutomation': setBy === 'automation' || undefined,
    'subscriptionData.updatedAt': context.now,
  })
  context.schedule(archiveClientOnDate, _id, archivedAt, _id)
}
