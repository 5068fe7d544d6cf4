import type { Account, Client } from '@/records'
import { clientAt } from '@backend/access'
import { accountByEmail, createAccount } from '@backend/areas/accounts/logins'
import type { Context, ReadContext } from '@backend/engine'

/**
 * Anybody can register with any e-mail address. So a professional's records about a client open only for a
 * person who has followed a link that was mailed to the client's address. Until then they belong to no
 * login, or to one that has no password yet.
 */

/** The account of a person to whom a link is mailed. It is created if there is none. */
export function clientAccount(context: Context, email: string): Account {
  return accountByEmail(context.store, email) ?? createAccount(context, { email, roles: ['client'] })
}

export function unopenedAccount(context: Context, email: string): Account | undefined {
  const account = clientAccount(context, email)
  const { password, passwordOf } = context.backendOnly.Logins.get(account._id)!
  return password || passwordOf ? undefined : account
}

/** The professional's client with this address, whether or not a login is tied to his record. */
export function clientUnder(context: ReadContext, email: string, professionalId: string): Client | undefined {
  const unclaimed = {
    userId: null,
    'personalData.email': email,
    'subscriptionData.professionalId': professionalId,
  }
  return (
    clientAt(context, accountByEmail(context.store, email), professionalId) ??
    context.store.Clients.findOne(unclaimed)
  )
}
