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

/** The one way by which others come to look after a client: their calendars, chats and pay follow. */
export function setTrainers(context: Context, clientId: string, trainers: string[]): void {
  context.store.Clients.update(clientId, { 'subscriptionData.collaboratorId': trainers })
  noteTrainers(context, clientId)
  keepBirthdays(context, clientId)
  handOverUnread(context, { _id: conversationIdOf(clientId) })
  for (const id of trainers) reviseMenuDot(context, id)
}

/** Without a team a professional looks after everybody himself. */
export const worksAlone = ({ Professionals }: ReadContext['store'], leaderId: string) =>
  Professionals.count(collaboratorsOf(leaderId)) === 0

/** Takes on those whom nobody looks after, if he works alone. */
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
 * Keeps with the latest payment for a client's plan who looks after him, since others may do so later. One that was made
 * while nobody did goes to whoever comes while its period lasts, and to nobody after that.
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
