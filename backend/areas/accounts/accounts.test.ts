/*
 * Tests logins, passwords, locks and the limits on guessing against one backend that all tests
 * share. Most go through a page as a browser would, while those about networks call `tryPassword`
 * or an entry's `prepare` directly to choose the caller's address. State carries over from test to
 * test: Eva's password is replaced on the way, blocked accounts stay blocked, and the last test
 * moves the clock by months. So the order matters, and a new test that blocks, locks or removes an
 * account needs an account of its own.
 */
import { afterAll, beforeAll, describe, expect, it } from 'vitest'
import { type Account } from '@/records'
import { runAccountCommand } from '@backend/commands/accounts'
import { dayMs, type Secret } from '@backend/engine'
import type { Entry } from '@backend/engine/entries'
import { addAccount, startTestBackend, until, type TestPage } from '@backend/testing'
import { accountByEmail, accountOfToken, createAccount, removeAccount } from './logins'
import { hashOfSecret, hashPassword, inTurn } from './passwords'
import { signIn, tryPassword } from './signIn'

const password = 'long enough'
let backend: Awaited<ReturnType<typeof startTestBackend>>
let eva: Account

beforeAll(async () => {
  // One hash serves all these accounts, so the set-up has to hash only once.
  const hash = await hashPassword(password as Secret)
  backend = await startTestBackend(
    (context) => {
      // Entered with a capital letter on purpose: the tests look for the account and its mails in
      // lower case.
      eva = createAccount(context, {
        email: 'Eva@demo.test',
        roles: ['client'],
        language: 'de',
        password: hash,
      })
      for (const name of ['coach', 'guessed', 'besieged', 'beside', 'invited', 'gone', 'regular', 'busy']) {
        createAccount(context, { email: `${name}@demo.test`, roles: ['professional'], password: hash })
      }
    },
    { accountOfToken },
  )
})

afterAll(() => backend.stop())

/**
 * Resolves to an empty object if the address or password is wrong, and rejects if the login is
 * refused for another reason, such as a pause or a lock.
 */
const login = (page: TestPage, email: string, secret = password) =>
  page.call('loginWithQuelvoByToken', email, secret, 'app')

/**
 * Keeps two of the three turns for as long as `work` takes. Its own hashes are then made strictly one after the other, in
 * the order of the turns, however busy the machine is.
 */
async function withOneTurn(work: () => Promise<void>): Promise<void> {
  let end!: () => void
  const ended = new Promise<void>((resolve) => (end = resolve))
  const taken = ['10.0.6.1', '10.0.6.2'].map((address) => inTurn(address, () => ended))
  // The turns are given back even if `work` fails. Otherwise they would stay taken, and the tests
  // that follow would have to manage with one.
  await work().finally(end)
  await Promise.all(taken)
}

/**
 * The call only yields a token. The page counts as signed in once its connection has logged in
 * with that token.
 */
async function signedIn(email: string, secret?: string): Promise<TestPage> {
  const page = await backend.open()
  const { token } = await login(page, email, secret)
  await page.connection.login(token!)
  return page
}

/** The secret of the last link that was mailed. */
function mailed(to: string): string {
  const mails = backend.service.hidden.Mails.find({ to })
  return mails.at(-1)!.text.match(/http:\/\/localhost\/\S+#(\S+)/)![1]!
}

const command = (...args: string[]) => backend.service.run((context) => runAccountCommand(context, args))

describe('signing in', () => {
  it('takes the address as people type it, and the password as it is', async () => {
    const page = await backend.open()
    expect(await login(page, ' EVA@Demo.test ')).toEqual({ token: expect.any(String) as string })
    // A space before the password makes it a wrong one, whereas spaces around the address are
    // ignored.
    expect(await login(page, 'eva@demo.test', ` ${password}`)).toEqual({})
    // The same answer as for a wrong password, so it doesn't tell whether the address has an
    // account.
    expect(await login(page, 'nobody@demo.test')).toEqual({})
    // An object like this could act as a condition if it reached a search of the records, so it
    // has to be refused as an argument.
    await expect(login(page, { $ne: 1 } as never)).rejects.toMatchObject({ reason: 'invalid-argument' })
    await expect(login(page, 1 as never)).rejects.toMatchObject({ reason: 'invalid-argument' })
  })

  it('ends with the account, whose page learns so also when it had no line meanwhile', async () => {
    const { service } = backend
    const page = await backend.open()
    const { token } = await login(page, 'gone@demo.test')
    const { _id } = accountByEmail(service.records, 'gone@demo.test')!
    await service.run((context) => removeAccount(context, _id))
    const userOf = async () => {
      const later = await backend.open()
      await later.connection.login(token!)
      return [later.connection.userId.value, later.records.Users.get(_id)]
    }
    // The token still leads to the id, but there is no account record under it. That is how a page
    // that comes back later learns of the removal.
    expect(await userOf()).toEqual([_id, undefined])
    await expect(login(page, 'gone@demo.test')).resolves.toEqual({})
    await service.run(({ backendOnly: hidden }) =>
      expect(hidden.Logins.get(_id)).not.toHaveProperty('password'),
    )
  })

  it('keeps neither passwords nor tokens in the clear', async () => {
    const page = await backend.open()
    const { token } = await login(page, 'eva@demo.test')
    // Gathers all the records that only the backend sees into one text, so a clear copy is found
    // in whichever collection it lies.
    const kept = JSON.stringify(Object.values(backend.service.hidden).flatMap((records) => records.all()))
    expect(kept).not.toContain(password)
    expect(kept).not.toContain(token)
  })

  it('asks for a pause after several wrong passwords, also for the right one and for unknown addresses', async () => {
    const page = await backend.open()
    for (const email of ['guessed@demo.test', 'unknown@demo.test']) {
      // Four wrong passwords get the plain answer, the fifth is refused, and so is the right one
      // after it. The second address gets its own four tries on the same page, so the count is not
      // the page's alone.
      for (let i = 0; i < 4; i++) expect(await login(page, email, 'wrong')).toEqual({})
      const paused = { reason: 'too-many-attempts', details: { seconds: expect.any(Number) as number } }
      await expect(login(page, email, 'wrong')).rejects.toMatchObject(paused)
      await expect(login(page, email)).rejects.toMatchObject(paused)
    }
  })

  it('lets the owner in from elsewhere while somebody guesses', async () => {
    const { service } = backend
    const from = (address: string) => ({ ...service.contextOf(undefined), address })
    const guess = () => tryPassword(from('10.0.0.1'), 'guessed@demo.test', 'wrong' as Secret)
    // Some of the twenty guesses are refused, which `Promise.all` would turn into a failure of the
    // test.
    await Promise.allSettled(Array.from({ length: 20 }, guess))
    await expect(guess()).rejects.toMatchObject({ reason: 'too-many-attempts' })
    expect(await tryPassword(from('10.0.0.2'), 'guessed@demo.test', password as Secret)).toBeDefined()
  })

  it('ends guesses from many networks, and lets the owner in where he has been before', async () => {
    const { service } = backend
    const from = (place: string, secret: string) =>
      tryPassword({ ...service.contextOf(undefined), address: place }, 'besieged@demo.test', secret as Secret)
    // This login makes `home` a known place for the account, on which the last expectation relies.
    await from('home', password)
    // Each address guesses just once, so none reaches a limit of its own. What stops the guesses
    // is their number for the account.
    for (let i = 0; i < 60; i++) await from(`10.0.1.${i}`, 'wrong').catch(() => {})
    await expect(from('10.0.2.1', 'wrong')).rejects.toMatchObject({ reason: 'too-many-attempts' })
    expect(await from('home', password)).toBeDefined()
  })

  it('lets others in while somebody guesses from many networks', async () => {
    const enter = (address: string, email: string, secret: string) =>
      tryPassword({ ...backend.service.contextOf(undefined), address }, email, secret as Secret)
    await withOneTurn(async () => {
      let guessed = 0
      // 300 guesses from 75 addresses make four for each, one fewer than brings a pause. Each
      // names another account, so no account's limit interferes either.
      const guesses = Array.from({ length: 300 }, (_, i) =>
        enter(`10.0.3.${i % 75}`, `nobody${i}@x.test`, 'wrong').then(() => guessed++),
      )
      expect(await enter('10.0.4.1', 'regular@demo.test', password)).toBeDefined()
      // If turns were given in order of arrival, all 300 guesses would come before the regular
      // login. Fewer than 100 shows that a newly arrived address doesn't wait for the whole queue.
      expect(guessed).toBeLessThan(100)
      await Promise.all(guesses)
    })
  })

  it.each<[string, Entry, (turn: number) => unknown[]]>([
    [
      'logs in on fifty devices',
      signIn.loginWithQuelvoByToken,
      (turn) => ['busy@demo.test', password, 'app', `device ${turn}`],
    ],
    ['sets his password fifty times', signIn.resetPassword, () => ['link', 'next one']],
  ])('lets others in at once while somebody %s', async (_what, { call }, argsOf) => {
    const { service } = backend
    const turns = Array.from({ length: 50 }, (_, turn) => turn)
    const devices = turns.map((turn) => hashOfSecret(`device ${turn}`))
    // Valid for a day by the backend's own clock, which tests can move away from the machine's.
    const links = [{ hash: hashOfSecret('link'), until: new Date(service.clock.now().getTime() + dayMs) }]
    const { _id } = accountByEmail(service.records, 'busy@demo.test')!
    await service.run(({ backendOnly: hidden }) => hidden.Logins.update(_id, { devices, links }))
    const from = (address: string) => ({ ...service.contextOf(undefined), address })
    const enter = (address: string) => tryPassword(from(address), 'regular@demo.test', password as Secret)
    await withOneTurn(async () => {
      let done = 0
      // Only `prepare` is called, never `run`, so the link isn't used up and all fifty calls can
      // present the same one.
      const all = turns.map((turn) => call!.prepare!(from('10.0.5.1'), argsOf(turn)).then(() => done++))
      // One of the two others is in the same network.
      expect(await Promise.all(['10.0.5.1', '10.0.5.2'].map(enter))).not.toContain(undefined)
      expect(done).toBeLessThan(20)
      await Promise.all(all)
      // None of the calls was dropped or refused to let the others pass.
      expect(done).toBe(50)
    })
  })

  it('lets the owner in on his own device while somebody beside him guesses', async () => {
    const page = await backend.open()
    const enter = (secret: string, device?: string) =>
      page.call('loginWithQuelvoByToken', 'beside@demo.test', secret, 'app', device)
    // The successful login ties this device to the account, so its tries are then counted apart
    // from those of other devices in the same place.
    expect(await enter(password, 'his own laptop')).toHaveProperty('token')
    for (let i = 0; i < 5; i++) await enter('wrong', 'another').catch(() => {})
    await expect(enter(password, 'another')).rejects.toMatchObject({ reason: 'too-many-attempts' })
    expect(await enter(password, 'his own laptop')).toHaveProperty('token')
    // A known device is no free pass: it has a count of its own, which five wrong passwords use up
    // as well.
    for (let i = 0; i < 5; i++) await enter('wrong', 'his own laptop').catch(() => {})
    await expect(enter(password, 'his own laptop')).rejects.toMatchObject({ reason: 'too-many-attempts' })
  })

  it('lets a whole studio in at the same moment', async () => {
    const names = Array.from({ length: 50 }, (_, i) => `guest${i}`)
    const hash = await hashPassword(password as Secret)
    await backend.service.run((context) => {
      for (const name of names) {
        addAccount(context, name, 'client')
        context.backendOnly.Logins.update(name, { password: hash })
      }
    })
    const from = { ...backend.service.contextOf(undefined), address: '10.0.0.3' }
    // Fifty logins from one address at once, far more than the wrong guesses it would be allowed.
    // Right passwords must not use up that limit, even while the others are still being checked.
    const tries = names.map((name) => tryPassword(from, `${name}@x.test`, password as Secret))
    expect((await Promise.all(tries)).map((login) => login?._id)).toEqual(names)
  })

  it('ends at log-out, for every page that stood on it', async () => {
    const page = await signedIn('eva@demo.test')
    // A second page on the same token, as with another tab of one browser.
    const other = await backend.open(page.connection.token)
    expect(other.connection.userId.value).toBe(eva._id)
    await page.connection.logout()
    expect(page.connection.userId.value).toBeUndefined()
    // The other page is told by the backend, which takes a moment, so this has to wait.
    await until(() => other.connection.userId.value === undefined)
  })
})

describe('a new password', () => {
  it('comes by a link that works once, and ends the other logins', async () => {
    const former = await signedIn('eva@demo.test')
    const page = await backend.open()
    await expect(page.call('sendResetPwdEmail', 'nobody@demo.test')).rejects.toMatchObject({
      reason: 'unknown-email',
    })
    await page.call('sendResetPwdEmail', 'Eva@demo.test')
    const secret = mailed('eva@demo.test')
    // Five characters are refused without using up the link: the same secret works just below with
    // six.
    await expect(page.call('resetPassword', secret, 'short')).rejects.toMatchObject({
      reason: 'password-too-short',
    })
    const { token } = await page.call('resetPassword', secret, '123456')
    expect(await page.connection.login(token)).toBe(true)
    await until(() => former.connection.userId.value === undefined)

    await expect(page.call('resetPassword', secret, 'again again')).rejects.toMatchObject({
      reason: 'link-expired',
    })
    expect(await login(page, 'eva@demo.test')).toEqual({})
    expect(await login(page, 'eva@demo.test', '123456')).toHaveProperty('token')
  })

  it('needs the old one, and leaves the page signed in where it was changed', async () => {
    const page = await signedIn('coach@demo.test')
    const other = await signedIn('coach@demo.test')
    await expect(page.call('changePassword', 'wrong', 'next one')).rejects.toMatchObject({
      reason: 'wrong-password',
    })
    await page.call('changePassword', password, 'next one')
    await until(() => other.connection.userId.value === undefined)
    // Looked at only after the other page has lost its login, when the change has taken effect.
    expect(page.connection.userId.value).toBeDefined()
    expect(await login(page, 'coach@demo.test', 'next one')).toHaveProperty('token')
  })
})

it('an account can be locked, opened again and given a new password from outside', async () => {
  const page = await signedIn('invited@demo.test')
  const { _id } = page.records.Users.get(page.connection.userId.value!)!
  expect(await page.call('checkUserIsValid', _id)).toBe(true)
  await expect(page.call('checkUserIsValid', eva._id)).rejects.toMatchObject({ reason: 'not-allowed' })
  await expect(page.call('addPlayerId', null as never)).rejects.toMatchObject({
    reason: 'invalid-argument',
  })

  await command('invalid', 'invited@demo.test')
  // The locked account's page can still ask whether it is valid, and so learn of the lock, while
  // other calls are refused.
  expect(await page.call('checkUserIsValid', _id)).toBe(false)
  // The argument is well formed this time, so the lock is the only reason left to refuse.
  await expect(page.call('addPlayerId', { playerId: 'phone' })).rejects.toMatchObject({
    reason: 'account-locked',
  })
  await expect(login(page, 'invited@demo.test')).rejects.toMatchObject({ reason: 'account-locked' })

  await command('valid', 'invited@demo.test')
  // The command's answer contains a link, and the secret is the part after the `#`.
  const secret = (await command('password', 'invited@demo.test')).split('#')[1]!
  expect(await page.call('resetPassword', secret, 'my own one')).toHaveProperty('token')
  await expect(command('invalid', 'nobody@demo.test')).rejects.toThrow('nobody@demo.test')
})

it('keeps whoever comes back signed in, and nobody who stays away for 90 days', async () => {
  const page = await signedIn('regular@demo.test')
  const { token } = page.connection
  const { _id } = accountByEmail(backend.service.records, 'regular@demo.test')!
  const holds = () => accountOfToken(backend.service.hidden, token!, backend.service.clock.now()) === _id
  await backend.moveClock({ days: 60 })
  // This activity starts the 90 days anew. At the first check the login is 120 days old, but the
  // last visit only 60.
  await page.call('registerActivityInApp', _id, '', '', 'UTC', 0, {}, '')
  await backend.moveClock({ days: 60 })
  expect(holds()).toBe(true)
  await backend.moveClock({ days: 30 })
  // Now exactly 90 days have passed since the activity, so the login ends at the limit itself and
  // not a moment later.
  expect(holds()).toBe(false)
})
