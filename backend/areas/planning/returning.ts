import { openJob, type Context } from '@backend/engine'
import { archiveClientOnDate } from './archiving'
import { keepBirthdays } from './birthdays'
import { wakeTasks } from './fallingDue'

/** Sessions and vouchers lie above the calendar. */
export const rebookProgramSessions = openJob<[clientId: string]>()
export const renewMissedVouchers = openJob<[clientId: string]>()

/** The one way out of the archive, which also takes back a date that is still ahead. */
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
  // Older records don't say since when he was away, and so not what he has lost by it.
  if (from) context.schedule(rebookProgramSessions, clientId, context.now, clientId)
}
