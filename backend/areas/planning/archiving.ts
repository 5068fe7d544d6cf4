import type { Client } from '@/records'
import { job, type Context } from '@backend/engine'
import { keepBirthdays } from './birthdays'

export function archive(context: Context, clientId: string): void {
  const { store, now } = context
  store.Clients.update(clientId, {
    'subscriptionData.archived': true,
    'subscriptionData.archivedAt': now,
    'subscriptionData.updatedAt': now,
  })
  keepBirthdays(context, clientId)
}

export function bringBack(context: Context, clientId: string): void {
  context.store.Clients.update(clientId, {
    'subscriptionData.archived': undefined,
    'subscriptionData.archivedAt': undefined,
    'subscriptionData.updatedAt': context.now,
  })
  keepBirthdays(context, clientId)
}

/** The date may have been taken back or moved since. */
export const archiveClientOnDate = job({
  run(context, clientId: string) {
    const { store, now } = context
    const { archived, archivedAt } = store.Clients.get(clientId)?.subscriptionData ?? {}
    if (archived || !archivedAt || archivedAt > now) return
    store.Clients.update(clientId, { 'subscriptionData.archived': true, 'subscriptionData.updatedAt': now })
    keepBirthdays(context, clientId)
  },
})

export function keepActiveUntil(context: Context, { _id, subscriptionData }: Client, archivedAt: Date): void {
  const { store, now } = context
  if (archivedAt.getTime() === subscriptionData.archivedAt?.getTime()) return
  store.Clients.update(_id, {
    'subscriptionData.archivedAt': archivedAt,
    'subscriptionData.archived': archivedAt <= now || undefined,
    'subscriptionData.updatedAt': now,
  })
  if (archivedAt > now) context.schedule(archiveClientOnDate, _id, archivedAt, _id)
}
