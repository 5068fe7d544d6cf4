import type { Account, Client } from '@/records'
import { clientAt } from '@backend/access'
import { accountByEmail, createAccount } from '@backend/areas/accounts/logins'
import type { Context, ReadContext } from '@backend/engine'

/**
 * Anybody can register any address. So what a professional keeps about somebody opens only for whoever has followed a link
 * that was mailed there: until then it is tied to no login, or to one that has no password yet.
 */

/** For whoever a link is mailed to. */
export function clientAccount(context: Context, email: string): Account {
  return accountByEmail(context.store, email) ?? createAccount(context, { email, roles: ['client'] })
}

export function unopenedAccount(context: Context, email: string): Account | undefined {
  const account = clientAccount(context, email)
  const { password, passwordOf } = context.backendOnly.Logins.get(account._id)!
  return password || passwordOf ? undefined : account
}

/** The client whom a professional has under an address, whether or not he has claimed his record. */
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
