import { businessName, hasRole, mayUseClient, refuse, type Client } from '@/records'
import type { ClientMethods } from '@/records/contract/clients'
import { passwordLink } from '@backend/areas/accounts'
import type { Context, MethodsOf } from '@backend/engine/area'
import { text } from '@backend/engine/given'
import { mailText } from '@backend/engine/mails'
import { clientOf, clientsOf } from './selection'

const invitationLastsMs = 30 * 24 * 60 * 60_000

export const oneClient = {
  'client.getClientById'(context, clientId) {
    const client = context.store.Clients.get(text(clientId))
    if (!mayUseClient(context, client)) return undefined
    const { _id, status, subscriptionData } = client
    return { _id, status, subscriptionData: { archived: subscriptionData.archived } }
  },

  deassignPt(context, collaboratorId, clientId) {
    const { _id, subscriptionData } = clientOf(context, clientId)
    const others = (subscriptionData.collaboratorId ?? []).filter((id) => id !== collaboratorId)
    context.store.Clients.update(_id, { 'subscriptionData.collaboratorId': others })
  },

  archiveClient(context, { clientId }) {
    const { _id } = clientOf(context, clientId)
    context.store.Clients.update(_id, {
      'subscriptionData.archived': true,
      'subscriptionData.archivedAt': context.now,
    })
  },

  removeArchiveClient(context, { clientId }) {
    const { _id } = clientOf(context, clientId)
    context.store.Clients.update(_id, {
      'subscriptionData.archived': undefined,
      'subscriptionData.archivedAt': undefined,
    })
  },

  removeClient(context, { clientId }) {
    const client = clientOf(context, clientId)
    if (!hasRole(context.user, 'professional')) refuse('not-allowed')
    forget(context, client)
  },

  sendMailInvitation(context, { _clientInfo }) {
    const client = clientOf(context, _clientInfo._id)
    const professional = context.store.Professionals.get(client.subscriptionData.professionalId)!
    const account = context.store.Users.get(client.userId ?? '') ?? refuse('not-found')
    const language = account.profile.language ?? context.language
    context.mail({
      to: account.emails[0]!.address,
      ...mailText(language, 'clientInvitation', {
        name: client.personalData.name,
        professional: businessName(professional),
        link: passwordLink(context, account._id, invitationLastsMs),
      }),
    })
  },

  stripeCancelSubscription(context, { _subscriptionId, canceledBy }) {
    const { store } = context
    const mine = {
      $and: [clientsOf(context), { 'subscriptionData.stripeSubscription': text(_subscriptionId) }],
    }
    const { _id } = store.Clients.findOne(mine) ?? refuse('not-found')
    store.Clients.update(_id, {
      'subscriptionData.cancel_at_period_end': true,
      'subscriptionData.canceledBy': text(canceledBy),
    })
  },
} satisfies Partial<MethodsOf<ClientMethods>>

/** What is kept about a client besides his own record. Receipts stay: the law wants them for years. */
const belongings = ['Achievements', 'CalEvents', 'CalEventsNutrition', 'Notes'] as const

function forget({ store, hidden }: Context, { _id: clientId, userId }: Client): void {
  for (const name of belongings) {
    for (const { _id } of store[name].find({ clientId })) store[name].remove(_id)
  }
  // Their bytes follow when the folder is tidied.
  const his = ['owner', 'meta.clientId', 'meta.from', 'meta.to'].map((field) => ({ [field]: clientId }))
  for (const name of ['Images', 'VoiceNotes'] as const) {
    for (const { _id } of store[name].find({ $or: his })) store[name].remove(_id)
  }
  store.Clients.remove(clientId)
  // He may train with somebody else, too, and keeps his login then.
  if (!userId || store.Clients.count({ userId }) > 0) return
  store.Users.remove(userId)
  hidden.Logins.remove(userId)
}
