import type { Client } from '@/records'
import { openJob, type Context } from '@backend/engine'

/** `clients/archiving.ts` does it: what a client leaves behind lies in areas above this one. */
export const archiveClientOnDate = openJob<[clientId: string]>()

/** A date that has come archives him right away. */
export function keepActiveUntil(context: Context, { _id }: Client, archivedAt: Date): void {
  context.store.Clients.update(_id, {
    'subscriptionData.archivedAt': archivedAt,
    'subscriptionData.updatedAt': context.now,
  })
  context.schedule(archiveClientOnDate, _id, archivedAt, _id)
}
