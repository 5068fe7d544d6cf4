import { professionalFields, refuse, teamOf, type Account } from '@/records'
import type { AccountMethods, AccountPublications } from '@/records/contract/accounts'
import { isRecord } from '@/store'
import { waiting, type Area, type MethodsOf, type Published, type PublicationsOf } from '@backend/engine/area'
import { acceptInvitation } from '@backend/areas/clients/firstVisit'
import { text } from '@backend/engine/given'
import type { Hidden, Login } from '@backend/engine/hidden'
import { mailText } from '@backend/engine/mails'
import { Attempts } from './attempts'
import {
  accountByEmail,
  endLogin,
  loginOfLink,
  passwordLink,
  plainAddress,
  setPassword,
  startLogin,
} from './logins'
import { hashPassword, isPassword } from './passwords'

export { accountByEmail, accountOfToken, createAccount, passwordLink, plainAddress } from './logins'
export { hashPassword } from './passwords'

const minuteMs = 60_000
const shortestPassword = 6

/** By e-mail address: people mistype a few times. */
const guesses = new Attempts(5, 5 * minuteMs)
/** By network address, behind which a whole office may sit. */
const visits = new Attempts(30, minuteMs)
const mailRequests = new Attempts(4, 5 * minuteMs)

const methods = {
  loginWithQuelvoByToken: {
    ...waiting<'loginWithQuelvoByToken', Login | undefined>(
      async ({ store, hidden, address, now }, email, password) => {
        const name = plainAddress(text(email))
        visits.take(address, now)
        const login = await loginByPassword(hidden, accountByEmail(store, name), name, password, now)
        if (login) visits.giveBack(address)
        return login
      },
      (context, login) => {
        if (!login || isOutdated(context.hidden, login)) return {}
        if (!login.valid) refuse('account-locked')
        return { token: startLogin(context, login._id) }
      },
    ),
    secret: true,
  },

  /** Whoever holds the token may end its login: the page may have forgotten already whose it was. */
  logout({ hidden }, token) {
    endLogin(hidden, text(token))
  },

  sendResetPwdEmail(context, email) {
    const name = plainAddress(text(email))
    visits.take(context.address, context.now)
    mailRequests.take(name, context.now)
    const { _id, profile } = accountByEmail(context.store, name) ?? refuse('unknown-email')
    const link = passwordLink(context, _id, 60 * minuteMs)
    context.mail({ to: name, ...mailText(profile.language ?? context.language, 'resetPassword', { link }) })
  },

  resetPassword: {
    ...waiting<'resetPassword', string>(
      async ({ hidden, now }, secret, password) => {
        loginOfLink(hidden, text(secret), now)
        return hashPassword(newPassword(password))
      },
      (context, password, secret) => {
        const { _id, valid } = loginOfLink(context.hidden, secret, context.now)
        if (!valid) refuse('account-locked')
        setPassword(context.hidden, _id, password)
        return { token: startLogin(context, _id) }
      },
    ),
    secret: true,
  },

  changePassword: waiting<'changePassword', { login: Login; password: string }>(
    async ({ user, hidden, now }, current, next) => {
      if (!user) refuse('not-signed-in')
      const wanted = newPassword(next)
      const login = (await loginByPassword(hidden, user, user._id, current, now)) ?? refuse('wrong-password')
      return { login, password: await hashPassword(wanted) }
    },
    ({ hidden, token }, { login, password }) => {
      if (isOutdated(hidden, login)) refuse('wrong-password')
      setPassword(hidden, login._id, password, token)
    },
  ),

  checkUserIsValid({ hidden, user }, userId) {
    if (user?._id !== userId) refuse('not-allowed')
    return hidden.Logins.get(userId)?.valid === true
  },

  registerActivityInApp(context, userId, ...about) {
    const { store, user, now, newId } = context
    if (!user || user._id !== userId) refuse('not-allowed')
    acceptInvitation(context)
    const [userAgent, version, timeZone, offsetMinutes, device, connectionId] = about
    store.Activity.insert({
      _id: newId(),
      userId,
      userAgent: text(userAgent),
      version: text(version),
      timeZone: text(timeZone),
      offsetMinutes: Number(offsetMinutes),
      device: textsIn(deviceFields, device),
      connectionId: text(connectionId),
      createdAt: now,
    })
  },

  addPlayerId({ hidden, user }, { playerId }) {
    if (!user) refuse('not-signed-in')
    const known = hidden.Logins.get(user._id)!.playerIds ?? []
    if (!known.includes(text(playerId))) hidden.Logins.update(user._id, { playerIds: [...known, playerId] })
  },

  /** Of the profile that comes along only the caller's place is taken: the rest may be long out of date. */
  checkIpExist({ store, user, professional }, userId, { ipinfo }) {
    if (!professional || user?._id !== userId) refuse('not-allowed')
    store.Professionals.update(professional._id, { 'personalData.ipinfo': textsIn(placeFields, ipinfo) })
  },
} satisfies MethodsOf<Omit<AccountMethods, 'updateUserLanguage'>>

const publications: PublicationsOf<AccountPublications> = {
  professionalProfile(caller) {
    const { user, professional, client } = caller
    if (!user) refuse('not-signed-in')
    const shown: Published[] = []
    if (professional) shown.push({ from: 'Professionals', where: { _id: professional._id } })
    if (client) shown.push({ from: 'Clients', where: { _id: client._id } })
    for (const leader of [professional && teamOf(caller), client?.subscriptionData.professionalId]) {
      if (leader)
        shown.push({
          from: 'Professionals',
          where: { _id: leader },
          fields: professionalFields.TeamOwnerFields,
        })
    }
    return shown
  },

  appEvents({ user }) {
    if (!user) refuse('not-signed-in')
    return [{ from: 'appEvents', where: { userId: user._id }, fields: ['event', 'payload', 'updatedAt'] }]
  },
}

export const accounts: Area = { methods, publications }

const deviceFields = ['deviceModel', 'osVersion', 'manufacturer', 'qlvBrowser', 'from', 'device', 'OS']
const placeFields = [
  ...['ip', 'hostname', 'city', 'region', 'country', 'postal'],
  ...['loc', 'org', 'timezone', 'status', 'statusText'],
]

/** Limits the guesses for the name under which somebody tries, whether or not there is such an account. */
async function loginByPassword(
  hidden: Hidden,
  account: Account | undefined,
  name: string,
  password: unknown,
  now: Date,
): Promise<Login | undefined> {
  guesses.take(name, now)
  const login = account && hidden.Logins.get(account._id)
  if (await isPassword(text(password), login?.password)) {
    guesses.forget(name)
    return login
  }
  guesses.checkPause(name, now)
  return undefined
}

/** The password may have been changed while it was being checked. */
function isOutdated({ Logins }: Hidden, login: Login): boolean {
  return Logins.get(login._id)?.password !== login.password
}

function newPassword(given: unknown): string {
  const password = text(given)
  return password.length >= shortestPassword ? password : refuse('password-too-short')
}

/** What a browser says about itself: known fields only, texts only. */
function textsIn(fields: string[], given: unknown): Record<string, string> {
  if (!isRecord(given)) refuse('invalid-argument')
  return Object.fromEntries(
    fields.filter((field) => typeof given[field] === 'string').map((field) => [field, text(given[field])]),
  )
}
