import { hasRole, refuse, validFormatEmail, type Account, type Readers, type Role } from '@/records'
import { atStart, dayMs, is, job, type Context, type ReadContext, type Secret } from '@backend/engine'
import { isRegistrationEmail } from '@/records/signUp'
import type { BackendRecords, Login, PasswordLink } from '@backend/engine/backendRecords'
import { hashOfSecret, newSecret } from './passwords'

/** Counted from the last visit, so that nobody is signed out who comes regularly. */
const loginLastsMs = 90 * dayMs
const mostLogins = 50

type Records = Pick<Context, 'store' | 'backendOnly' | 'now'>
type Token = Login['tokens'][number]

export const plainAddress = (email: string) => email.trim().toLowerCase()

/** An e-mail address as somebody has typed it. The method gets it in the form in which it is stored. */
export const emailAddress = is.transformed(is.text(320), plainAddress)

export function accountByEmail(store: Pick<Readers, 'Users'>, email: string): Account | undefined {
  return store.Users.findOne({ 'emails.address': plainAddress(email) })
}

/**
 * True if the account has no client's or professional's record. Anybody can enter any address, so its owner may still
 * choose what the account becomes.
 */
export const isUnused = ({ store }: Pick<ReadContext, 'store'>, { _id: userId }: Account) =>
  store.Professionals.count({ userId }) + store.Clients.count({ userId }) === 0

/**
 * True for professionals and members of their teams. An account has one role, so they
 * can't be clients with the same address.
 */
export const worksHere = ({ store }: Pick<ReadContext, 'store'>, account: Account | undefined) =>
  account !== undefined && store.Professionals.count({ userId: account._id }) > 0

/** True if at most professionals have added the owner as a client, which says nothing of what he wants himself. */
export const isUnopened = ({ store }: Pick<ReadContext, 'store'>, { _id: userId }: Account) =>
  store.Professionals.count({ userId }) === 0 &&
  store.Clients.find({ userId }).every(({ subscriptionData }) => subscriptionData.pendingInvitation)

export function takeRole(context: Pick<Context, 'store'>, account: Account, role: Role): void {
  if (!hasRole(account, role) && isUnused(context, account))
    context.store.Users.update(account._id, { roles: [role] })
}

export interface NewAccount {
  email: string
  roles: Role[]
  name?: string
  language?: string
  /** Made by `hashPassword`; without one the person sets his own by a mailed link. */
  password?: string
  /** Set if the person registers by himself, so that he still has to confirm his address. */
  unconfirmed?: true
}

export function createAccount(
  { store, backendOnly: hidden, now, newId }: Records & Pick<Context, 'newId'>,
  { email, roles, name, language, password, unconfirmed }: NewAccount,
): Account {
  const address = plainAddress(email)
  if (!validFormatEmail({ _email: address }) && !isRegistrationEmail(address)) refuse('invalid-email')
  if (accountByEmail(store, address)) refuse('email-taken')
  const account: Account = {
    _id: newId(),
    emails: [{ address, verified: false }],
    roles,
    profile: { ...(name && { name }), ...(language && { language }) },
    createdAt: now,
    ...(unconfirmed && { unconfirmed }),
  }
  store.Users.insert(account)
  hidden.Logins.insert({ _id: account._id, password, tokens: [], valid: true })
  return account
}

/** The id of the account to which a login's token belongs, as long as the login lasts. */
export function accountOfToken(hidden: BackendRecords, token: string, now: Date): string | undefined {
  const hash = hashOfSecret(token)
  const login = hidden.Logins.findOne({ 'tokens.hash': hash })
  return login?.tokens.some((one) => one.hash === hash && isFresh(one, now)) ? login._id : undefined
}

/** Signs in, and returns the token, of which only the hash is stored. The device is remembered beyond the log-out. */
export function startLogin({ backendOnly: hidden, now }: Records, userId: string, device?: Secret): string {
  const { secret, hash } = newSecret()
  const { tokens, devices = [] } = hidden.Logins.get(userId)!
  const others = tokens.filter((token) => isFresh(token, now))
  hidden.Logins.update(userId, { tokens: [...others, { hash, createdAt: now }].slice(-mostLogins) })
  const known = device && hashOfSecret(device)
  if (known && !devices.includes(known))
    hidden.Logins.update(userId, { devices: [...devices, known].slice(-mostLogins) })
  return secret
}

export const prolongLogin = (hidden: BackendRecords, token: string, now: Date) =>
  changeToken(hidden, token, (one) => ({ ...one, usedAt: now }))

export const endLogin = (hidden: BackendRecords, token: string) => changeToken(hidden, token, () => [])

function changeToken({ Logins }: BackendRecords, token: string, change: (one: Token) => Token | []): void {
  const hash = hashOfSecret(token)
  const login = Logins.findOne({ 'tokens.hash': hash })
  const tokens = login?.tokens.flatMap((one) => (one.hash === hash ? change(one) : one))
  if (tokens) Logins.update(login!._id, { tokens })
}

/**
 * Stores with a login on which phone it is. A phone belongs to one login at a time, even if the
 * log-out of the one before never arrived.
 */
export function keepPhone({ Logins }: BackendRecords, token: string, playerId: string): void {
  const hash = hashOfSecret(token)
  const concerned = { $or: [{ 'tokens.hash': hash }, { 'tokens.playerId': playerId }] }
  for (const { _id, tokens } of Logins.find(concerned)) {
    const marked = tokens.map(({ playerId: before, ...login }) => {
      if (login.hash === hash) return { ...login, playerId }
      return before && before !== playerId ? { ...login, playerId: before } : login
    })
    Logins.update(_id, { tokens: marked })
  }
}

/** The phones on which somebody is signed in. */
export function phonesOf({ backendOnly: hidden, now }: Records, userId: string): string[] {
  const login = hidden.Logins.get(userId)
  if (!login?.valid) return []
  return login.tokens.flatMap((token) => (token.playerId && isFresh(token, now) ? [token.playerId] : []))
}

/**
 * Sets the password and ends all logins of the account but that of `token`, because somebody
 * else may have known the old password.
 */
export function setPassword(hidden: BackendRecords, userId: string, password: string, token?: string): void {
  const own = token && hashOfSecret(token)
  const tokens = hidden.Logins.get(userId)!.tokens.filter(({ hash }) => hash === own)
  hidden.Logins.update(userId, { password, tokens, links: undefined, passwordOf: undefined })
  for (const { _id } of hidden.Logins.find({ passwordOf: userId })) hidden.Logins.update(_id, { tokens: [] })
}

/** The address of a page where the owner of the account sets a password. Once that is done, no other link works. */
export function passwordLink(
  { backendOnly: hidden, now, rootUrl }: Records & Pick<Context, 'rootUrl'>,
  userId: string,
  lastsMs: number,
  leadsTo: Pick<PasswordLink, 'accepts' | 'begun'> = {},
): string {
  const { secret, hash } = newSecret()
  const others = (hidden.Logins.get(userId)!.links ?? []).filter(({ until }) => until > now)
  const link = { hash, until: new Date(now.getTime() + lastsMs), ...leadsTo }
  hidden.Logins.update(userId, { links: [...others, link] })
  // What follows the "#" stays in the browser, out of every server's log.
  return `${rootUrl}/nueva-clave#${secret}`
}

export function loginOfLink(
  hidden: BackendRecords,
  secret: string,
  now: Date,
): Login & { link: PasswordLink } {
  const hash = hashOfSecret(secret)
  const login = hidden.Logins.findOne({ 'links.hash': hash })
  const link = login?.links?.find((one) => one.hash === hash && one.until > now)
  return login && link ? { ...login, link } : refuse('link-expired')
}

export const linksOfOlderFolders = atStart(({ backendOnly: hidden }) => {
  for (const { _id, reset } of hidden.Logins.find({ reset: { $exists: true } }))
    hidden.Logins.update(_id, { links: reset && [reset], reset: undefined })
})

/**
 * Deletes an account for good. Its logins are kept for a while: a device that was offline connects with one of them
 * and learns that the account is deleted, instead of being asked to log in again.
 */
export function removeAccount(context: Context, userId: string): void {
  const { store, backendOnly: hidden, now } = context
  store.Users.remove(userId)
  const tokens = hidden.Logins.get(userId)?.tokens.map((token) => ({ ...token, playerId: undefined })) ?? []
  hidden.Logins.remove(userId)
  if (!tokens.some((token) => isFresh(token, now))) return
  hidden.Logins.insert({ _id: userId, tokens, valid: true })
  context.schedule(forgetLogin, userId, new Date(now.getTime() + loginLastsMs), userId)
}

export const forgetLogin = job({
  run: ({ backendOnly: hidden }, userId: string) => hidden.Logins.remove(userId),
})

function isFresh({ createdAt, usedAt = createdAt }: Token, now: Date): boolean {
  return now.getTime() - usedAt.getTime() < loginLastsMs
}
