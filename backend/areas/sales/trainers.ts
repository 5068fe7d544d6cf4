import { fullName, type Client } from '@/records'
import { conversationIdOf } from '@/records/chat'
import type { Trainer } from '@/records/sales/provider'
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

/**
 * Keeps with the latest payment for a client's plan who looks after him, since others may do so later. One that was made
 * while nobody did goes to whoever comes first.
 */
export function noteTrainers(context: Context, clientId: string): void {
  const { store, settings } = context
  const client = store.Clients.get(clientId)!
  const { stripeSubscription, professionalId } = client.subscriptionData
  const trainers = trainersOf(context, client)
  if (!settings.hasPaymentService || !stripeSubscription || trainers.length === 0) return
  const account = paymentAccountOf(context, store.Professionals.get(professionalId)!)
  const invoice = account?.invoices.get(account.subscriptions.get(stripeSubscription)?.latest_invoice ?? '')
  if (invoice?.status === 'paid' && !invoice.trainers) account!.invoices.noteTrainers(invoice.id, trainers)
}
