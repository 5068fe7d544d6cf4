import { refuse, type Account } from '@/records'
import { anybody, Attempts, ownAccount, senderOfLogin, signedIn } from '@backend/access'
import { is, method, minuteMs, type Secret, type WaitingContext } from '@backend/engine'
import type { BackendRecords, Login } from '@backend/engine/hidden'
import { acceptInvitation, begunUnder, claimRecords, kindOfSignUp, turnProfessional } from './firstVisit'
import {
  accountByEmail,
  emailAddress,
  endLogin,
  loginOfLink,
  passwordLink,
  setPassword,
  startLogin,
} from './logins'
import { accountMail } from './mails'
import { accountMovingTo, confirmingMail } from './moving'
import { hashOfSecret, hashPassword, inTurn, isPassword, newPassword } from './passwords'
import { countQuestion } from './questions'

/** By account and network address, or anybody could lock others out. People mistype a few times. */
const guesses = new Attempts(5, 5 * minuteMs)
/** By account, from wherever he has not logged in before: a password is also guessed from many places. */
const guessesFromAfar = new Attempts(60, minuteMs)
const knownPlaces = new Set<string>()
const mostPlaces = 100_000
/** By network address, behind which a whole office may sit. */
const visits = new Attempts(30, minuteMs)
const mailRequests = new Attempts(4, 5 * minuteMs)

/** The secret by which a browser is known again. */
export const deviceSecret = is.optional(is.secret())

export const signIn = {
  /** No token: the address or the password is wrong. */
  loginWithQuelvoByToken: method({
    who: anybody,
    args: [emailAddress, is.secret(), is.ignored<'app'>(), deviceSecret],
    secret: true,
    prepare: (context, email, password, _app, device) => tryPassword(context, email, password, device),
    run(context, _email, _password, _app, device): { token?: string } {
      const login = context.prepared
      if (!login || isOutdated(context.backendOnly, login)) return {}
      if (!login.valid) refuse('account-locked')
      return { token: startLogin(context, login._id, device) }
    },
  }),

  /** Whoever holds the token may end its login: the page may have forgotten already whose it was. */
  logout: method({
    who: anybody,
    args: [is.secret()],
    evenLocked: true,
    run: ({ backendOnly: hidden }, token) => endLogin(hidden, token),
  }),

  /**
   * Mails a link by which the password can be set anew. An address that waits to be confirmed gets only the link for that:
   * the password comes to the one that opens the account.
   */
  sendResetPwdEmail: method({
    who: anybody,
    args: [emailAddress],
    run(context, email) {
      visits.take(context.address, context.now)
      countQuestion(context, email)
      mailRequests.take(email, context.now)
      const moving = accountMovingTo(context, email)
      const { _id, emails, profile } =
        accountByEmail(context.store, email) ?? moving ?? refuse('unknown-email')
      const { begun } = context.backendOnly.SignUps.get(context.connectionId) ?? {}
      const link = passwordLink(
        context,
        _id,
        60 * minuteMs,
        begun?.business || begun?.invitation ? { begun } : {},
      )
      const sender = senderOfLogin(context, _id)
      const words = { link, sender: sender.name }
      context.mail({
        to: emails[0]!.address,
        sender,
        opens: _id,
        ...accountMail(profile.language ?? context.language, 'resetPassword', words),
      })
      if (moving?._id === _id && moving.emails[0]!.address !== email)
        context.mail(confirmingMail(context, moving, email))
    },
  }),

  /**
   * Whose password the link of a mail sets: several people may share a browser. `begun` is what has been begun under the
   * address, which its owner may know nothing of.
   */
  accountOfLink: method({
    who: anybody,
    args: [is.secret()],
    run(context, secret) {
      const { _id, link } = loginOfLink(context.backendOnly, secret, context.now)
      const account = context.store.Users.get(_id)!
      const begun = begunUnder(context, account, link)
      return { address: account.emails[0]!.address, begun: begun && kindOfSignUp(begun) }
    },
  }),

  /**
   * Sets the password by the secret of a mailed link, which works once; the answer signs in. Anybody can begin something
   * under any address, so it is gone on with only if the person who has followed the link says so.
   */
  resetPassword: method({
    who: anybody,
    args: [is.secret(), newPassword, is.optional(is.boolean, false), deviceSecret],
    secret: true,
    async prepare({ backendOnly: hidden, now }, secret, password) {
      loginOfLink(hidden, secret, now)
      return hashPassword(password)
    },
    run(context, secret, _password, goesOn, device) {
      const { _id, valid, link, password: former } = loginOfLink(context.backendOnly, secret, context.now)
      if (!valid) refuse('account-locked')
      // Until now his professional's language stood in for his own.
      if (!former) context.store.Users.update(_id, { 'profile.language': context.language })
      setPassword(context.backendOnly, _id, context.prepared)
      const account = context.store.Users.get(_id)!
      const begun = goesOn ? begunUnder(context, account, link) : undefined
      context.store.Users.update(_id, { unconfirmed: undefined, signUp: begun })
      if (begun && kindOfSignUp(begun) === 'professional') turnProfessional(context, account, begun)
      else claimRecords(context, account)
      const invited = context.store.Clients.get(link.accepts)
      // The professional may have corrected the address meanwhile.
      if (invited?.userId === _id) acceptInvitation({ store: context.store, client: invited })
      return { token: startLogin(context, _id, device) }
    },
  }),

  changePassword: method({
    who: signedIn,
    args: [is.secret(), newPassword],
    async prepare(context, current, next) {
      return { login: await ownLogin(context, current), password: await hashPassword(next) }
    },
    run({ backendOnly: hidden, token, prepared: { login, password } }) {
      if (isOutdated(hidden, login)) refuse('wrong-password')
      setPassword(hidden, login._id, password, token)
    },
  }),

  /** False when the own account is locked. */
  checkUserIsValid: method({
    who: anybody,
    args: [ownAccount],
    evenLocked: true,
    run: ({ backendOnly: hidden }, { _id }) => hidden.Logins.get(_id)?.valid === true,
  }),
}

/**
 * For somebody who is signed out: wrong ones also count against his network address, whichever accounts he tries. Its
 * tries wait for one another, or a studio that logs in at the same moment would seem to be guessing. On a device on which
 * the owner has signed in before, only the tries from there count: others in the same network can't keep the owner out.
 */
export async function tryPassword(
  context: WaitingContext,
  email: string,
  password: Secret,
  device?: Secret,
): Promise<Login | undefined> {
  const { store, backendOnly: hidden, now } = context
  const account = accountByEmail(store, email)
  const ownDevice = device && account && deviceOf(hidden, account, device)
  if (ownDevice) rememberPlace(`${email} ${ownDevice}`)
  const address = ownDevice ?? context.address
  return inTurn(address, async () => {
    visits.take(address, now)
    const login = await loginByPassword({ ...context, address }, account, email, password)
    if (login) visits.giveBack(address)
    return login
  })
}

/** For somebody who is signed in: whoever sits at his open window need not be he. */
export async function ownLogin(
  context: WaitingContext & { user: Account },
  password: Secret,
): Promise<Login> {
  const { user } = context
  return (await loginByPassword(context, user, user._id, password)) ?? refuse('wrong-password')
}

/** Limits the guesses for the name under which somebody tries, whether or not there is such an account. */
async function loginByPassword(
  { backendOnly: hidden, now, address }: WaitingContext,
  account: Account | undefined,
  name: string,
  password: Secret,
): Promise<Login | undefined> {
  const key = `${name} ${address}`
  guesses.take(key, now)
  const isKnown = knownPlaces.has(key)
  if (!isKnown) guessesFromAfar.take(name, now)
  const login = account && loginOf(hidden, account._id)
  if (await isPassword(password, login?.password)) {
    guesses.forget(key)
    if (!isKnown) guessesFromAfar.giveBack(name)
    rememberPlace(key)
    return login
  }
  guesses.checkPause(key, now)
  return undefined
}

function rememberPlace(key: string): void {
  if (knownPlaces.size >= mostPlaces) knownPlaces.clear()
  knownPlaces.add(key)
}

function deviceOf({ Logins }: BackendRecords, { _id }: Account, device: Secret): string | undefined {
  const hash = hashOfSecret(device)
  return Logins.get(_id)?.devices?.includes(hash) ? hash : undefined
}

/** The password may have been changed while it was being checked. */
export function isOutdated(hidden: BackendRecords, login: Login): boolean {
  return loginOf(hidden, login._id)?.password !== login.password
}

/** With the password that opens it now, which may be another account's. */
function loginOf({ Logins }: BackendRecords, userId: string): Login | undefined {
  const login = Logins.get(userId)
  return login && { ...login, password: login.password ?? Logins.get(login.passwordOf)?.password }
}
