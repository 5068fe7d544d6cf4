import {
  formatNameMobile,
  mayEditClientInfo,
  mayUnassign,
  mayUseClient,
  refuse,
  type Client,
  type Professional,
} from '@/records'
import { mailInvitation, ownClient, signedIn, staff, staffWho } from '@backend/access'
import { accountByEmail, passwordLink, worksHere } from '@backend/areas/accounts/logins'
import { placesLeft } from '@backend/areas/agenda/bookings/heldAgain'
import { bringBack } from '@backend/areas/planning/returning'
import { setTrainers } from '@backend/areas/sales/trainers'
import { is, method, query, type Context } from '@backend/engine'
import { changeLastDay, endingsOf, planThatEnds, rightsMissing } from './archiving'
import { clientAccount } from './joining/logins'
import { clientInvitation } from './joining/mails'

const invitationLastsMs = 30 * 24 * 60 * 60_000

export const oneClient = {
  /** The fields that decide which pages of a client may open. */
  'client.getClientById': query({
    who: signedIn,
    args: [is.id],
    run(context, clientId) {
      const client = context.store.Clients.get(clientId)
      if (!mayUseClient(context, client)) return undefined
      const { _id, status, subscriptionData } = client
      return { _id, status, subscriptionData: { archived: subscriptionData.archived } }
    },
  }),

  /** The collaborator no longer looks after the client. */
  deassignPt: method({
    who: staff,
    args: [is.id, ownClient],
    run(context, collaboratorId, { _id, subscriptionData }) {
      staffWho(mayUnassign(collaboratorId))(context)
      const others = (subscriptionData.collaboratorId ?? []).filter((id) => id !== collaboratorId)
      setTrainers(context, _id, others)
    },
  }),

  /** For the question before a client is archived: what would end, or the rights that the caller lacks. */
  askBeforeArchiving: method({
    who: staff,
    args: [is.object({ clientId: ownClient })],
    run(context, { clientId: client }) {
      const ends = endingsOf(context, client)
      const missing = rightsMissing(context, context.store.Professionals.get(context.team)!, ends)
      return { missing, ends: missing.length > 0 ? undefined : ends }
    },
  }),

  archiveClient: method({
    who: staffWho(mayEditClientInfo),
    args: [is.object({ clientId: ownClient })],
    run(context, { clientId: client }) {
      // A client who is already archived keeps his last day, because the figures of past months count with it.
      if (!client.subscriptionData.archived) changeLastDay(context, context.leader, client, context.now)
    },
  }),

  /** Brings an archived client back, and returns what could not be restored. */
  removeArchiveClient: method({
    who: staffWho(mayEditClientInfo),
    args: [is.object({ clientId: ownClient })],
    run(context, { clientId: client }) {
      const { archived, archivedAt, leftBehind } = client.subscriptionData
      bringBack(context, client._id)
      const paid = archived ? planThatEnds(client, context.now) : undefined
      return {
        paid,
        lost: leftBehind?.plan === paid?.name ? undefined : leftBehind?.plan,
        bookings: placesLeft(context, client, archivedAt).taken.map(({ title, date }) => ({ title, date })),
      }
    },
  }),

  /** Mails the client a link by which he sets his password. */
  sendMailInvitation: method({
    who: staff,
    args: [
      is.object({
        prof: is.ignored<Professional>(),
        _clientInfo: is.object({ _id: ownClient }),
        // No mail ever holds a password.
        sendPassword: is.ignored<boolean>(),
      }),
    ],
    run(context, { _clientInfo: { _id: client } }) {
      if (worksHere(context, accountByEmail(context.store, client.personalData.email)))
        refuse('address-works-here')
      mailPasswordLink(context, client)
    },
  }),
}

export function mailPasswordLink(context: Context, client: Client): void {
  const { store } = context
  const team = client.subscriptionData.professionalId
  const account = store.Users.get(client.userId) ?? clientAccount(context, client.personalData.email)
  mailInvitation(
    { ...context, team },
    {
      to: account.emails[0]!.address,
      ...clientInvitation(context, store.Professionals.get(team)!, {
        name: formatNameMobile(client.personalData.name),
        language: account.profile.language ?? context.language,
        to: 'password',
        link: passwordLink(context, account._id, invitationLastsMs, { accepts: client._id }),
      }),
    },
  )
}
