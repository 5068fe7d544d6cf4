import { openJob, type Context } from '@backend/engine'
import { archiveClientOnDate } from './archiving'
import { keepBirthdays } from './birthdays'
import { wakeTasks } from './fallingDue'

/** Done by areas above the calendar when a client comes back from the archive. */
export const rebookProgramSessions = openJob<[clientId: string]>()
export const renewMissedVouchers = openJob<[clientId: string]>()

/** The only way to bring a client back from the archive. It also cancels a date of archiving that is still ahead. */
export function bringBack(context: Context, clientId: string): void {
  const { archived, archivedAt: from, absences = [] } = context.store.Clients.get(clientId)!.subscriptionData
  context.store.Clients.update(clientId, {
    ...(archived && from && { 'subscriptionData.absences': [...absences, { from, until: context.now }] }),
    'subscriptionData.archived': undefined,
    'subscriptionData.archivedAt': undefined,
    'subscriptionData.archivedByAutomation': undefined,
    'subscriptionData.updatedAt': context.now,
  })
  context.cancel(archiveClientOnDate, clientId)
  keepBirthdays(context, clientId)
  wakeTasks(context, clientId)
  if (!archived) return
  context.schedule(renewMissedVouchers, clientId, context.now, clientId)
  // Older records don't say when the client was archived, and so not which sessions were lost by it.
  if (from) context.schedule(rebookProgramSessions, clientId, context.now, clientId)
}
