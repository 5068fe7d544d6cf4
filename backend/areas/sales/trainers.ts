import { fullName, type Client } from '@/records'
import { conversationIdOf } from '@/records/chat'
import type { Trainer } from '@/records/sales/provider'
import { collaboratorsOf } from '@backend/access'
import { handOverUnread, reviseMenuDot } from '@backend/areas/chat/unread'
import { keepBirthdays } from '@backend/areas/planning/birthdays'
import type { Context, ReadContext } from '@backend/engine'
import { paymentAccountOf } from '@backend/outside/payments'

export function trainersOf(
  { store }: ReadContext,
  client: Pick<Client, 'subscriptionData'> | undefined,
): Trainer[] {
  return (client?.subscriptionData.collaboratorId ?? []).flatMap((_id) => {
    const member = store.Professionals.get(_id)
    return member ? { _id, name: fullName(member) } : []
  })
}

/** Sets who looks after a client. Always use this function: calendars, chats and the trainers' pay follow from it. */
export function setTrainers(context: Context, clientId: string, trainers: string[]): void {
  context.store.Clients.update(clientId, { 'subscriptionData.collaboratorId': trainers })
  noteTrainers(context, clientId)
  keepBirthdays(context, clientId)
  handOverUnread(context, { _id: conversationIdOf(clientId) })
  for (const id of trainers) reviseMenuDot(context, id)
}

/** True if the leader has no collaborators. Then he looks after all clients himself. */
export const worksAlone = ({ Professionals }: ReadContext['store'], leaderId: string) =>
  Professionals.count(collaboratorsOf(leaderId)) === 0

/** If the leader works alone, assigns the clients without a trainer to him. */
export function adoptClients(context: Context, leaderId: string): void {
  const { store } = context
  const ofNobody = {
    'subscriptionData.professionalId': leaderId,
    'subscriptionData.collaboratorId.0': { $exists: false },
  }
  if (!worksAlone(store, leaderId)) return
  for (const { _id } of store.Clients.find(ofNobody)) setTrainers(context, _id, [leaderId])
}

/**
 * Notes in the latest invoice of a client's plan who looks after him, since that may change later. If nobody did when
 * he paid, the first trainers who come while the paid period lasts are noted; after that, nobody is.
 */
export function noteTrainers(context: Context, clientId: string): void {
  const { store, settings, now } = context
  const client = store.Clients.get(clientId)!
  const { stripeSubscription, professionalId, current_period_end, ended_at } = client.subscriptionData
  if (!settings.hasPaymentService || !stripeSubscription) return
  const account = paymentAccountOf(context, store.Professionals.get(professionalId)!)
  const invoice = account?.invoices.get(account.subscriptions.get(stripeSubscription)?.latest_invoice ?? '')
  if (invoice?.status !== 'paid' || invoice.trainers?.length) return
  const trainers = trainersOf(context, client)
  const isOver = ended_at || !current_period_end || current_period_end <= now
  if (invoice.trainers && (isOver || trainers.length === 0)) return
  account!.invoices.noteTrainers(invoice.id, trainers)
}
