import type { Client } from '@/records'
import { traceOf } from '@/records/clients/removed'
import { ownClient, teamLeader } from '@backend/access'
import { isUnused, removeAccount } from '@backend/areas/accounts/logins'
import { leaveSessions } from '@backend/areas/agenda/bookings/booking'
import { plannedFor } from '@backend/areas/billing/reports/collaborators'
import { endSubscription } from '@backend/areas/billing/subscriptions/subscriptions'
import { referralLost } from '@backend/areas/campaigns/referrals/following'
import { forgetConversation } from '@backend/areas/chat/posting'
import { forgetPublications } from '@backend/areas/groups/feed/removing'
import { archiveClientOnDate } from '@backend/areas/planning/archiving'
import { taskFallsDue } from '@backend/areas/planning/fallingDue'
import { forgetRenewals } from '@backend/areas/vouchers/giving'
import { startPlanOnDate } from '@backend/areas/sales/automations/planStart'
import { is, method, type Context } from '@backend/engine'
import { keepBirthdays } from '@backend/areas/planning/birthdays'

/**
 * Removes all that is stored about a client besides his own record. Receipts stay,
 * because the law wants them kept for years.
 */
// prettier-ignore
const belongings: ((context: Context, clientId: string) => void)[] = [
  leaveSessions,
  endSubscription,
  forgetJobs,
  forgetRenewals,
  forgetRecords,
  forgetBeginnings,
  leaveReminders,
  forgetPublications,
  forgetFiles,
  forgetConversation,
  referralLost,
]

export const forgetting = {
  /**
   * Deletes a client for good. `RemovedClients` keeps only who he was, when he was here
   * and when something was planned for him.
   */
  removeClient: method({
    who: teamLeader,
    args: [is.object({ clientId: ownClient })],
    run: (context, { clientId: client }) => forgetClient(context, client),
  }),
}

export function forgetClient(context: Context, client: Client): void {
  const { store, now } = context
  const { _id, userId } = client
  const hasPaid = client.subscriptionData.stripeCustomer !== undefined
  const planned = hasPaid ? plannedFor(store, _id, { $lte: now }) : undefined
  for (const forget of belongings) forget(context, _id)
  store.Clients.remove(_id)
  keepBirthdays(context, _id)
  // A sample client must not appear in the figures as one who has left.
  if (!client.personalData.demo) store.RemovedClients.insert(traceOf(client, now, planned))
  // The login stays if the person also trains with somebody else, or has a business of his own.
  const account = store.Users.get(userId)
  if (account && isUnused(context, account)) forgetAccount(context, account._id)
}

function forgetJobs(context: Context, clientId: string): void {
  for (const { _id } of context.store.CalEvents.find({ clientId })) context.cancel(taskFallsDue, _id)
  context.cancel(archiveClientOnDate, clientId)
  context.cancel(startPlanOnDate, clientId)
}

function forgetRecords({ store }: Context, clientId: string): void {
  for (const name of ['CalEvents', 'CalEventsNutrition', 'Notes', 'recentTasks'] as const) {
    for (const { _id } of store[name].find({ clientId })) store[name].remove(_id)
  }
  // Entries about the client's own bookings name him as their owner.
  for (const { _id } of store.ActivityHistory.find({ $or: [{ clientId }, { ownerId: clientId }] }))
    store.ActivityHistory.remove(_id)
}

/**
 * Removes what is left of the client's sign-up: forms that he has begun, invitations, and the links that lead back to
 * them.
 */
function forgetBeginnings({ store, backendOnly: hidden }: Context, clientId: string): void {
  const { userId, personalData, subscriptionData } = store.Clients.get(clientId)!
  const addresses = [personalData.email, store.Users.get(userId)?.emails[0]?.address].filter(Boolean)
  const his = {
    professionalId: subscriptionData.professionalId,
    $or: [{ clientId }, { email: { $in: addresses } }],
  }
  for (const { _id } of store.Leads.find(his)) store.Leads.remove(_id)
  for (const { _id } of store.Guests.find({ ...his, type: 'client' })) store.Guests.remove(_id)
  for (const { _id } of hidden.SignUps.find(his)) hidden.SignUps.remove(_id)
}

function leaveReminders({ store }: Context, clientId: string): void {
  for (const { _id, participants } of store.Reminders.find({ participants: clientId })) {
    store.Reminders.update(_id, { participants: participants.filter((id) => id !== clientId) })
  }
}

/** Removes the records of the files. The files themselves are deleted when the data folder is cleaned up. */
function forgetFiles({ store }: Context, clientId: string): void {
  const his = ['owner', 'meta.clientId', 'meta.from', 'meta.to'].map((field) => ({ [field]: clientId }))
  for (const name of ['Images', 'VoiceNotes'] as const) {
    for (const { _id } of store[name].find({ $or: his })) store[name].remove(_id)
  }
}

function forgetAccount(context: Context, userId: string): void {
  const { store } = context
  for (const name of ['Activity', 'appEvents'] as const) {
    for (const { _id } of store[name].find({ userId })) store[name].remove(_id)
  }
  removeAccount(context, userId)
}
