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

/** While another address waits, the one with which a client still logs in can be his again. */
export function mayTakeBack(context: ReadContext, { _id: userId, emails }: Account): boolean {
  const client = context.store.Clients.findOne({ userId })
  return mayUseClient(context, client) && client.personalData.email !== emails[0]!.address
}

/** Brings the link by which the owner of an account makes this address his. A newer one replaces it. */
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

/** For whoever has registered by himself: until he has followed a link that was mailed there, the address need not be his. */
export function askToConfirm(context: Context, account: Account): void {
  const { address } = account.emails[0]!
  if (!account.unconfirmed || !confirmations.allows(context, address)) return
  context.mail(confirmingMail(context, account, address, kindFor(account)))
}

/** For somebody whose link is too old: a new one goes to the same address. */
export function confirmAnew(context: Context, account: Account, address: string): void {
  confirmations.take(context, address)
  const isOwn = account.unconfirmed && account.emails[0]!.address === address
  context.mail(confirmingMail(context, account, address, isOwn ? kindFor(account) : undefined))
}

export const confirmAgain = job({
  fills: askToConfirmAgain,
  run(context, userId: string) {
    const account = context.store.Users.get(userId)
    if (account) askToConfirm(context, account)
  },
})
