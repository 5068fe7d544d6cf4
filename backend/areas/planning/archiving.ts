import type { Client } from '@/records'
import { dayAfter, dayIn, dayMeant } from '@/records/planning'
import { openJob, type Context } from '@backend/engine'
import { zoneOfClient } from './compliance'

/** The body is in `clients/archiving.ts`: what a client leaves behind lies in areas above this one. */
export const archiveClientOnDate = openJob<[clientId: string]>()

/**
 * Archives the client on that date, or right away if it has come. A date that a person has set also ends the client's
 * plan. One that an automation has set ends nothing: a client who would lose something by it stays.
 */
export function archiveOn(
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

/** The client's programs that go on for more than `days` days from today. */
export function programsLasting({ store, now }: Context, { _id, programs = [] }: Client, days: number) {
  const zone = zoneOfClient(store, _id)
  const day = dayAfter(dayIn(zone, now), days)
  return programs.filter(({ endDate, removed }) => !removed && dayMeant(zone, endDate) > day)
}
