import { refuse, type Client } from '@/records'
import { giveAddress, proposeAddress } from '@backend/areas/accounts/address'
import { accountByEmail, createAccount } from '@backend/areas/accounts/logins'
import { countQuestion } from '@backend/areas/accounts/questions'
import type { Context } from '@backend/engine'
import type { PasswordLink } from '@backend/engine/backendRecords'
import { mailPasswordLink } from '../oneClient'

/**
 * Gives a client another e-mail address. A client with a password logs in with it once he has confirmed it. Anybody
 * can add any address to his list of clients, so a login that also opens somebody else's records stays as it is.
 */
export function changeAddress(context: Context & { team: string }, client: Client, email: string): void {
  const { store, backendOnly: hidden } = context
  countQuestion(context, email)
  const holder = accountByEmail(store, email)
  if (holder && holder._id !== client.userId) refuse('email-taken')
  store.Clients.update(client._id, { 'personalData.email': email })
  const account = store.Users.get(client.userId)
  if (!account) return inviteAnew(context, client._id)

  const { password, links = [] } = hidden.Logins.get(account._id)!
  if (holder) {
    // The client still logs in with this address, so nothing has to be confirmed any more.
    hidden.Logins.update(account._id, { move: undefined })
  } else if (
    store.Clients.count({ userId: account._id }) === 1 &&
    account.roles.every((role) => role === 'client')
  ) {
    if (password) proposeAddress(context, client, account, email)
    else {
      giveAddress(context, account._id, email)
      inviteAnew(context, client._id, links)
    }
  } else if (client.subscriptionData.pendingInvitation) {
    // The former address was a mistake and belongs to somebody else, who has never logged in as this client.
    const { _id } = createAccount(context, { email, roles: ['client'], language: context.language })
    store.Clients.update(client._id, { userId: _id })
    inviteAnew(context, client._id)
  } else refuse('login-is-shared')
}

/** Invites a client whose invitation, or link to pay for an offer, went to the wrong address. */
function inviteAnew(context: Context, clientId: string, links: PasswordLink[] = []): void {
  const client = context.store.Clients.get(clientId)!
  const { offeredPlans = [], offeredAddons = [] } = client.subscriptionData
  if (links.some(({ accepts }) => accepts) || offeredPlans.length > 0 || offeredAddons.length > 0)
    mailPasswordLink(context, client)
}
