import { hasRole, mayUseClient, type Account } from '@/records'
import { askToConfirmAgain, dailyLimit, senderOfLogin } from '@backend/access'
import { dayMs, job, type Context, type Mail, type ReadContext } from '@backend/engine'
import { plainAddress } from './logins'
import { accountMail } from './mails'
import { newSecret } from './passwords'

const linkLastsMs = 30 * dayMs

/** The account for which an address waits to be confirmed. */
export function accountMovingTo({ store, backendOnly: hidden }: Context, email: string): Account | undefined {
  return store.Users.get(hidden.Logins.findOne({ 'move.address': plainAddress(email) })?._id)
}

/**
 * True while a client has been given another address that he has not confirmed. The team can then enter the old one
 * again, with which he still logs in.
 */
export function mayTakeBack(context: ReadContext, { _id: userId, emails }: Account): boolean {
  const client = context.store.Clients.findOne({ userId })
  return mayUseClient(context, client) && client.personalData.email !== emails[0]!.address
}

/** The mail with the link by which the owner of an account confirms this address. A newer link replaces it. */
export function confirmingMail(
  context: Context,
  { _id, profile }: Account,
  address: string,
  kind: 'confirmAddress' | 'confirmClient' | 'confirmBusiness' = 'confirmAddress',
): Mail {
  const { backendOnly: hidden, now, rootUrl } = context
  const { secret, hash } = newSecret()
  hidden.Logins.update(_id, { move: { hash, until: new Date(now.getTime() + linkLastsMs), address } })
  const sender = senderOfLogin(context, _id)
  const words = { sender: sender.name, link: `${rootUrl}/nuevo-correo#${secret}` }
  return {
    to: address,
    sender,
    ...accountMail(profile.language ?? context.language, kind, words),
  }
}

const confirmations = dailyLimit('confirmations to', 5, 'invited-too-often')

const kindFor = (account: Account) => (hasRole(account, 'client') ? 'confirmClient' : 'confirmBusiness')

/**
 * Asks somebody who has registered by himself to confirm his address. Until he has
 * followed the link, it may not be his.
 */
export function askToConfirm(context: Context, account: Account): void {
  const { address } = account.emails[0]!
  if (!account.unconfirmed || !confirmations.tryUse(context, address)) return
  context.mail(confirmingMail(context, account, address, kindFor(account)))
}

/** Mails a new link to the same address, because the old one has expired. */
export function confirmAnew(context: Context, account: Account, address: string): void {
  confirmations.use(context, address)
  const isOwn = account.emails[0]!.address === address
  context.mail(confirmingMail(context, account, address, isOwn ? kindFor(account) : undefined))
}

export const confirmAgain = job({
  implementsJob: askToConfirmAgain,
  run(context, userId: string) {
    const account = context.store.Users.get(userId)
    if (account) askToConfirm(context, account)
  },
})
