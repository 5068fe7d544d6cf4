import { refuse, type Account } from '@/records'
import { anybody, Attempts, ownAccount, ownClient, senderOfLogin, signedIn } from '@backend/access'
import { is, method, minuteMs, type Secret, type WaitingContext } from '@backend/engine'
import type { BackendRecords, Login } from '@backend/engine/backendRecords'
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

/**
 * Counted by account and network address, because otherwise anybody could lock
 * others out. People mistype a few times.
 */
const guesses = new Attempts(5, 5 * minuteMs)
/**
 * Counted by account, for places from which its owner has not logged in before: a
 * password is also guessed from many places.
 */
const guessesFromAfar = new Attempts(60, minuteMs)
const knownPlaces = new Set<string>()
const mostPlaces = 100_000
/** Counted by network address, behind which a whole office may sit. */
const visits = new Attempts(30, minuteMs)
/** Counted by the address that gets the mail: a coach who names a client could ask for many under made-up ones. */
const mailRequests = new Attempts(4, 5 * minuteMs)

/** The secret by which a browser is recognised. */
export const deviceSecret = is.optional(is.secret())

export const signIn = {
  /** Returns no token if the address or the password is wrong. */
  loginWithQuelvoByToken: method({
    who: anybody,
    args: [emailAddress, is.secret(), is.ignored<'app'>(), deviceSecret],
    secret: true,
    prepare: (context, email, password, _app, device) => tryPassword(context, email, password, device),
    run(context, _email, _password, _app, device): { token?: string } {
      const login = context.prepared
      if (!login || isOutdated(context.backendOnly, login)) return {}
      if (!login.valid) refuse('account-locked')
      // Without a language of its own, as in the demo, an account gets that of the page: mails have to know it too.
      if (!context.store.Users.get(login._id)!.profile.language)
        context.store.Users.update(login._id, { 'profile.language': context.language })
      return { token: startLogin(context, login._id, device) }
    },
  }),

  /**
   * Anybody who holds the token can end its login, because the page may have forgotten already to whom it belongs.
   */
  logout: method({
    who: anybody,
    args: [is.secret()],
    evenIfLocked: true,
    run: ({ backendOnly: hidden }, token) => endLogin(hidden, token),
  }),

  /**
   * Mails a link by which the password can be set anew. An address that still waits to be confirmed gets only the
   * link for that; the password link goes to the address that opens the account. A coach also names the client, since
   * the address that the coach has entered may be somebody else's.
   */
  sendResetPwdEmail: method({
    who: anybody,
    args: [emailAddress, is.optional(ownClient)],
    run(context, email, client) {
      visits.use(context.address, context.now)
      countQuestion(context, email)
      const holder = accountByEmail(context.store, email)
      const moving = holder ? undefined : accountMovingTo(context, email)
      const { _id, emails, profile } =
        context.store.Users.get(client?.userId) ?? holder ?? moving ?? refuse('unknown-email')
      const { address } = emails[0]!
      mailRequests.use(address, context.now)
      const { begun } = context.backendOnly.SignUps.get(context.connectionId) ?? {}
      const asStaff = begun?.business || begun?.invitation ? begun : undefined
      const link = passwordLink(context, _id, 60 * minuteMs, { begun: asStaff })
      // An account without a password was made by a professional who has added its owner as a client, in the
      // professional's language. The sign-up is kept there, so that links for which the owner asks later, or on another
      // device, lead back to it too.
      const isUnused = asStaff && !context.backendOnly.Logins.get(_id)!.password
      if (isUnused) context.store.Users.update(_id, { signUp: asStaff })
      const language = isUnused ? context.language : (profile.language ?? context.language)
      const sender = senderOfLogin(context, _id)
      const words = { link, sender: sender.name }
      context.mail({
        to: address,
        sender,
        opens: _id,
        ...accountMail(language, 'resetPassword', words),
      })
      if (moving?._id === _id) context.mail(confirmingMail(context, moving, email))
    },
  }),

  /**
   * Tells whose password a mailed link sets, because several people may share a browser. `begun` is the sign-up that
   * was begun with this address, perhaps by somebody else.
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
   * Sets the password by the secret of a mailed link, which works once, and signs in. Anybody can begin a sign-up
   * with any address, so it is only continued if the person who has followed the link says so.
   */
  resetPassword: method({
    who: anybody,
    args: [is.secret(), newPassword, is.optional(is.boolean, false), deviceSecret],
    secret: true,
    async prepare({ backendOnly: hidden, now, address }, secret, password) {
      const { _id } = loginOfLink(hidden, secret, now)
      return inTurn(address, () => hashPassword(password), _id)
    },
    run(context, secret, _password, goesOn, device) {
      const { _id, valid, link, password: former } = loginOfLink(context.backendOnly, secret, context.now)
      if (!valid) refuse('account-locked')
      // Until the first password is set, the account has the professional's language instead of the client's own.
      if (!former) context.store.Users.update(_id, { 'profile.language': context.language })
      setPassword(context.backendOnly, _id, context.prepared)
      const account = context.store.Users.get(_id)!
      const begun = goesOn ? begunUnder(context, account, link) : undefined
      context.store.Users.update(_id, { unconfirmed: undefined, signUp: begun })
      if (begun && kindOfSignUp(begun) !== 'client') turnProfessional(context, account, begun)
      else claimRecords(context, account)
      const invited = context.store.Clients.get(link.accepts)
      // The professional may have corrected the address meanwhile.
      if (invited?.userId === _id) acceptInvitation({ ...context, client: invited })
      return { token: startLogin(context, _id, device) }
    },
  }),

  changePassword: method({
    who: signedIn,
    args: [is.secret(), newPassword],
    async prepare(context, current, next) {
      const login = await ownLogin(context, current)
      return { login, password: await inTurn(context.address, () => hashPassword(next), login._id) }
    },
    run({ backendOnly: hidden, token, prepared: { login, password } }) {
      if (isOutdated(hidden, login)) refuse('wrong-password')
      setPassword(hidden, login._id, password, token)
    },
  }),

  /** False if the caller's account is locked. */
  checkUserIsValid: method({
    who: anybody,
    args: [ownAccount],
    evenIfLocked: true,
    run: ({ backendOnly: hidden }, { _id }) => hidden.Logins.get(_id)?.valid === true,
  }),
}

/**
 * Checks the password of somebody who is signed out. Wrong ones also count against the network address, whichever
 * accounts are tried. Tries from one address wait for one another, or a studio whose people log in at the same moment
 * would seem to be guessing. On a device on which the owner has signed in before, only the tries from there count:
 * others in the same network can't keep the owner out.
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
  const place = ownDevice ?? context.address
  const check = async () => {
    visits.use(place, now)
    const login = await loginByPassword({ ...context, address: place }, account, email, password)
    if (login) visits.giveBack(place)
    return login
  }
  return inTurn(context.address, check, ownDevice && account?._id)
}

/** Checks the password of somebody who is signed in, because another person may sit at his open window. */
export async function ownLogin(
  context: WaitingContext & { user: Account },
  password: Secret,
): Promise<Login> {
  const { user, address } = context
  const check = () => loginByPassword(context, user, user._id, password)
  return (await inTurn(address, check, user._id)) ?? refuse('wrong-password')
}

/** Checks a password, and limits the guesses for one name, whether or not there is such an account. */
async function loginByPassword(
  { backendOnly: hidden, now, address }: WaitingContext,
  account: Account | undefined,
  name: string,
  password: Secret,
): Promise<Login | undefined> {
  const key = `${name} ${address}`
  guesses.use(key, now)
  const isKnown = knownPlaces.has(key)
  if (!isKnown) guessesFromAfar.use(name, now)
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

/** True if the password was changed while it was being checked. */
export function isOutdated(hidden: BackendRecords, login: Login): boolean {
  return loginOf(hidden, login._id)?.password !== login.password
}

/** The login with the password that opens it now, which may be that of another account. */
function loginOf({ Logins }: BackendRecords, userId: string): Login | undefined {
  const login = Logins.get(userId)
  return login && { ...login, password: login.password ?? Logins.get(login.passwordOf)?.password }
}
