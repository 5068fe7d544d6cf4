import type { Client } from '@/records'
import { cancelBookings } from '@backend/areas/agenda/bookings/booking'
import { stopRenewals } from '@backend/areas/billing/subscriptions/subscriptions'
import { archiveClientOnDate, keepActiveUntil } from '@backend/areas/planning/archiving'
import { keepBirthdays } from '@backend/areas/planning/birthdays'
import { bringBack } from '@backend/areas/planning/returning'
import { atStart, dayMs, job, type Context } from '@backend/engine'

/** What goes on by itself, and would cost him or others something. All else rests until he is brought back. */
const settlements: ((context: Context, clientId: string) => void)[] = [
  stopRenewals,
  leaveWaitingLists,
  leaveComingSessions,
]

function settle(context: Context, clientId: string): void {
  for (const step of settlements) step(context, clientId)
}

/** The one way into the archive: by hand, by a date, by a program or by a product. */
export function archive(context: Context, clientId: string, archivedAt = context.now): void {
  context.store.Clients.update(clientId, {
    'subscriptionData.archived': true,
    'subscriptionData.archivedAt': archivedAt,
    'subscriptionData.updatedAt': context.now,
  })
  settle(context, clientId)
  keepBirthdays(context, clientId)
}

export const archiving = {
  /** In older folders the archived went on paying, and kept their places. */
  settleArchived: atStart((context) => {
    if (!context.settings.hasPaymentService) return
    for (const { _id } of context.store.Clients.find({ 'subscriptionData.archived': true }))
      settle(context, _id)
  }),

  archiveClientOnDate: job({
    fills: archiveClientOnDate,
    run(context, clientId) {
      const { store, now, settings } = context
      const plan = store.Clients.get(clientId)?.subscriptionData
      // The date may have been taken back or moved since.
      if (!plan?.archivedAt || plan.archived || plan.archivedAt > now) return
      // Archived while his plan can't be ended, he would go on paying.
      if (plan.stripeSubscription && !plan.ended_at && !settings.hasPaymentService)
        context.schedule(archiveClientOnDate, clientId, new Date(now.getTime() + dayMs), clientId)
      else archive(context, clientId, plan.archivedAt)
    },
  }),
}

/** For the date in his profile, which says until when he is active or, if it has come, since when he isn't. */
export function changeLastDay(context: Context, client: Client, date: Date): void {
  const { archived, archivedAt } = client.subscriptionData
  if (date.getTime() === archivedAt?.getTime()) return
  if (date <= context.now) return archive(context, client._id, date)
  if (archived) bringBack(context, client._id)
  keepActiveUntil(context, client, date)
}

function leaveWaitingLists({ store }: Context, clientId: string): void {
  for (const { _id, clientsQueue } of store.LiveSessions.find({ clientsQueue: clientId })) {
    store.LiveSessions.update(_id, { clientsQueue: clientsQueue.filter((id) => id !== clientId) })
  }
}

function leaveComingSessions(context: Context, clientId: string): void {
  const coming = { participants: clientId, removed: false, date: { $gt: context.now } }
  cancelBookings(context, context.store.LiveSessions.find(coming), [clientId])
}
