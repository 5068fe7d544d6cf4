import { refuse, type Client } from '@/records'
import { accountByEmail, createAccount } from '@backend/areas/accounts/logins'
import { countQuestion } from '@backend/areas/accounts/questions'
import type { Context } from '@backend/engine'

/**
 * Gives a client another address, under which he logs in from now on. Anybody can add any address to his list, so a
 * login that also opens what somebody else keeps is never handed over.
 */
export function changeAddress(context: Context, client: Client, email: string): void {
  const { store, hidden } = context
  countQuestion(context)
  if (accountByEmail(store, email)) refuse('email-taken')
  store.Clients.update(client._id, { 'personalData.email': email })
  const account = store.Users.get(client.userId)
  if (!account) return

  if (
    store.Clients.count({ userId: account._id }) === 1 &&
    account.roles.every((role) => role === 'client')
  ) {
    store.Users.update(account._id, { emails: [{ address: email, verified: false }] })
    // A link that went to the old address must not open the account.
    hidden.Logins.update(account._id, { reset: undefined })
  } else if (client.subscriptionData.pendingInvitation) {
    // The first address was somebody else's, who has never come in.
    store.Clients.update(client._id, { userId: createAccount(context, { email, roles: ['client'] })._id })
  } else refuse('login-is-shared')
}
