import { refuse, type Account, type Client } from '@/records'
import {
  anybody,
  dailyLimit,
  mailClientAlways,
  leaderOfCaller,
  mailInvitation,
  senderOf,
  signedIn,
} from '@backend/access'
import { is, method, type Context } from '@backend/engine'
import type { BackendRecords, Login } from '@backend/engine/backendRecords'
import { accountByEmail, startLogin } from './logins'
import { accountMail } from './mails'
import { confirmAnew, confirmingMail } from './moving'
import { hashOfSecret } from './passwords'
import { countQuestion } from './questions'
import { deviceSecret, isOutdated, tryPassword } from './signIn'

/** Limited, because each change sends a mail to an address that may not be the caller's. */
const moves = dailyLimit('login addresses of', 10, 'moved-too-often')

export const address = {
  /**
   * Follows the link that was mailed to a new address, which somebody else may have entered. The password
   * shows that the mailbox and the account have the same owner. So a mistyped address opens nothing, nor
   * does that of the person who has entered it.
   */
  confirmAddress: method({
    who: anybody,
    args: [is.secret(), is.secret(), deviceSecret],
    secret: true,
    async prepare(context, secret, password, device) {
      const { _id } = loginMovedBy(context.backendOnly, secret, context.now)
      const { emails } = context.store.Users.get(_id)!
      return (await tryPassword(context, emails[0]!.address, password, device)) ?? refuse('wrong-password')
    },
    run(context, secret, _password, device) {
      const { _id, valid, move } = loginMovedBy(context.backendOnly, secret, context.now)
      if (isOutdated(context.backendOnly, context.prepared)) refuse('wrong-password')
      if (!valid) refuse('account-locked')
      const holder = accountByEmail(context.store, move.address)
      if (holder && holder._id !== _id) refuse('email-taken')
      if (!holder) giveAddress(context, _id, move.address)
      // People open the link again to log in. A newer change of the address replaces or removes it.
      context.backendOnly.Logins.update(_id, { move })
      context.store.Users.update(_id, { unconfirmed: undefined })
      return { token: startLogin(context, _id, device) }
    },
  }),

  /** Whether a link confirms an address of the caller's own account. */
  confirmsOwnAddress: method({
    who: signedIn,
    args: [is.secret()],
    run: ({ backendOnly, user }, secret) =>
      backendOnly.Logins.get(user._id)?.move?.hash === hashOfSecret(secret),
  }),

  /** Mails a new link to somebody whose link has expired. A link that was replaced by a newer one is refused. */
  renewConfirmation: method({
    who: anybody,
    args: [is.secret()],
    secret: true,
    run(context, secret) {
      const login = context.backendOnly.Logins.findOne({ 'move.hash': hashOfSecret(secret) })
      const account = context.store.Users.get(login?._id)
      if (!login?.move || !account) return refuse('link-replaced')
      confirmAnew(context, account, login.move.address)
    },
  }),
}

function loginMovedBy(
  hidden: BackendRecords,
  secret: string,
  now: Date,
): Login & Required<Pick<Login, 'move'>> {
  const login = hidden.Logins.findOne({ 'move.hash': hashOfSecret(secret) })
  return login?.move && login.move.until > now ? { ...login, move: login.move } : refuse('link-expired')
}

/**
 * Every change of an account's address goes through here. The owner's records get the new address too, and links that
 * were mailed before no longer work.
 */
export function giveAddress({ store, backendOnly: hidden }: Context, userId: string, address: string): void {
  store.Users.update(userId, { emails: [{ address, verified: false }] })
  // A client without a password of his own has never read mails there: a professional has entered the address, also
  // for a sample client. It may be a stranger's, so little is mailed there until somebody confirms it.
  if (!hidden.Logins.get(userId)!.password) store.Users.update(userId, { unconfirmed: true })
  hidden.Logins.update(userId, { links: undefined, move: undefined })
  noteAddress(store, userId, address)
}

function noteAddress(store: Context['store'], userId: string, address: string): void {
  for (const { _id } of store.Clients.find({ userId }))
    store.Clients.update(_id, { 'personalData.email': address })
  for (const { _id } of store.Professionals.find({ userId }))
    store.Professionals.update(_id, { 'personalData.email': address })
}

/**
 * The caller wants to log in with another address, and does so once it is confirmed by the link that is mailed there: a
 * mistyped one would belong to a stranger. The present address is told, so that somebody who has found an open window
 * and knows the password can't take the account away unnoticed. Returns false if no link was mailed, because the caller
 * logs in with this address already.
 */
export function moveLogin(context: Context & { user: Account; prepared: Login }, address: string): boolean {
  const { store, backendOnly: hidden, user, language, prepared } = context
  if (isOutdated(hidden, prepared)) refuse('wrong-password')
  countQuestion(context, address)
  const holder = accountByEmail(store, address)
  if (holder && holder._id !== user._id) refuse('email-taken')
  if (holder) {
    // The caller stays with the present address, so another one that somebody has entered no longer counts.
    hidden.Logins.update(user._id, { move: undefined })
    noteAddress(store, user._id, address)
    if (user.unconfirmed) confirmAnew(context, user, address)
    return user.unconfirmed === true
  }
  moves.use(context, user._id)
  // If a professional's account was taken over, an answer to the professional would reach the wrong person.
  const leader = leaderOfCaller(context)
  const sender = senderOf(context, leader?.userId === user._id ? undefined : leader)
  context.mail({
    to: user.emails[0]!.address,
    sender,
    ...accountMail(user.profile.language ?? language, 'addressWanted', { sender: sender.name, address }),
  })
  confirmAnew(context, user, address)
  return true
}

/** The professional has entered another address for a client, who logs in with it once he has confirmed it. */
export function proposeAddress(
  context: Context & { team: string },
  client: Client,
  account: Account,
  address: string,
): void {
  const sender = senderOf(context, context.store.Professionals.get(context.team))
  const words = { sender: sender.name, address }
  const language = account.profile.language ?? context.language
  mailInvitation(context, confirmingMail(context, account, address))
  mailClientAlways(context, client, { sender, ...accountMail(language, 'addressEntered', words) })
}
