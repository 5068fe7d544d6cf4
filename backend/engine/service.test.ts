/*
 * Runs a whole test backend with a handful of small methods, publications and queries, and watches
 * through opened pages what reaches them. Calls change records, the service works out which
 * subscriptions that touches, and the tests wait with `until` for whatever arrives later than the
 * answer. All tests share one backend and its records, so they compare counts with an earlier
 * value or put back what they have changed.
 */
import { afterAll, beforeAll, describe, expect, it, vi } from 'vitest'
import { refuse } from '@/records'
import { anybody, signedIn } from '@backend/access'
import { is, method, publication, query, type Context } from '.'
import type { PageSocket } from './connections/peer'
import { Room } from './room'
import { addAccount, addStaff, startTestBackend, until } from '@backend/testing'

/**
 * Counts how often `addPlayerId` has begun, refused calls included, since it rises before the
 * refusal.
 */
let ran = 0

/** Small methods under the names of real ones, to test how the service carries them out. */
const entries = {
  addPlayerId: method({
    who: signedIn,
    args: [is.object({ playerId: is.id })],
    run({ store, user, newId }, { playerId }) {
      ran++
      // The record is inserted before the refusal below, so that a refused call has something to
      // undo.
      store.appEvents.insert({ _id: newId(), userId: user._id, event: playerId, updatedAt: new Date() })
      if (playerId === 'bad') refuse('bad-player', { playerId })
    },
  }),
  changePassword: method({
    who: signedIn,
    args: [is.text(), is.text()],
    // What this resolves to reaches `run` as `prepared`. The capitals prove that it took that way:
    // 'new' is stored as 'NEW'.
    prepare: async (_context, _current, next) => next.toUpperCase(),
    run: ({ store, user, prepared }) => store.Users.update(user._id, { 'profile.name': prepared }),
  }),
  appEvents: publication({
    who: signedIn,
    args: [],
    run: ({ user }) => [{ from: 'appEvents', where: { userId: user._id }, fields: ['event'] }],
  }),
  clientNames: publication({
    who: anybody,
    args: [],
    run({ professional, store }) {
      // The publication reads a record to decide, so it has to run again when that changes.
      const own = professional && store.Professionals.get(professional._id)
      // Without a list the whole record is shown, so this setting decides whether a page gets more
      // than the names.
      const fields = own?.preferences.colab?.user_info ? undefined : ['personalData.name']
      return [
        {
          from: 'Clients',
          where: { 'subscriptionData.professionalId': own?._id ?? '' },
          fields,
          sort: { 'personalData.name': 1 },
          limit: 2,
          count: 'clientsAllCount',
        },
      ]
    },
  }),
  slowFigure: query({
    who: signedIn,
    args: [],
    run({ store }) {
      // Keeps the thread busy for 15 ms without yielding, so nothing else can be answered during
      // one such query.
      const end = performance.now() + 15
      while (performance.now() < end);
      // Reading the count ties the answer to `appEvents`: each inserted event raises it by one.
      return store.appEvents.count()
    },
  }),
  clientProfileByID: publication({
    who: anybody,
    args: [is.id],
    run: (_context, _id) => [{ from: 'Clients', where: { _id }, fields: ['personalData.email', 'status'] }],
  }),
}

function fill(context: Context): void {
  addStaff(context, 'coach', { _id: 'prof' })
  addAccount(context, 'eva', 'client')
  // The names are inserted out of order, so that only sorting can bring Ana and Bea to the front
  // and leave Cleo beyond the limit of two.
  for (const name of ['Cleo', 'Ana', 'Bea']) {
    context.store.Clients.insert({
      _id: name,
      createdAt: context.now,
      status: 'active',
      personalData: { name, surname: 'S', email: `${name}@x` },
      subscriptionData: { professionalId: 'prof' },
    })
  }
}

let backend: Awaited<ReturnType<typeof startTestBackend>>
beforeAll(async () => {
  backend = await startTestBackend(fill, { entries })
})
afterAll(() => backend.stop())

describe('methods', () => {
  it('bring the answer together with the records that they changed', async () => {
    const page = await backend.open('eva')
    await page.subscribe('appEvents')
    await page.call('addPlayerId', { playerId: 'phone' })
    // There is no waiting here: the record must be on the page by the time the call settles.
    expect(page.records.appEvents.find({ event: 'phone' })).toHaveLength(1)
    await page.call('changePassword', 'old', 'new')
    expect(page.records.Users.get('eva')!.profile.name).toBe('NEW')
  })

  it('leave nothing behind when they refuse', async () => {
    const page = await backend.open('eva')
    await expect(page.call('addPlayerId', { playerId: 'bad' })).rejects.toMatchObject({
      reason: 'bad-player',
      details: { playerId: 'bad' },
    })
    // This looks into the backend's own records, since a page might merely not have been told of a
    // leftover.
    expect(backend.service.records.appEvents.find({ event: 'bad' })).toEqual([])
    const visitor = await backend.open()
    await expect(visitor.call('addPlayerId', { playerId: 'x' })).rejects.toMatchObject({
      reason: 'not-signed-in',
    })
    // Every plain object inherits a `constructor`, so a careless lookup by name would find
    // something to call.
    await expect(visitor.connection.call('constructor', [])).rejects.toMatchObject({
      reason: 'unknown-method',
    })
    // The visitor is not signed in here either, yet the reason is the argument: arguments are
    // checked before the account.
    await expect(visitor.connection.call('addPlayerId', [{ $ne: 1 }])).rejects.toMatchObject({
      reason: 'invalid-argument',
    })
  })

  it('run once, though asked again after a restart', async () => {
    const page = await backend.open('eva')
    const before = ran
    const answers: unknown[] = []
    // A bare socket that only collects answers, so that the test can choose the id of the call and
    // send it again itself.
    const line = (connectionId: string): PageSocket => ({
      connectionId,
      address: '',
      send: (update) => void answers.push(...update.answers),
      disconnect: () => {},
    })
    const peer = backend.service.connect(line('test'))
    const hello = { number: 1, token: 'eva', language: 'en', subscriptions: [] }
    const call = { id: 'the-same-call', name: 'addPlayerId', args: [{ playerId: 'once' }] }
    // The same id comes twice within one greeting, and that too must run only once.
    peer.hello({ ...hello, calls: [call, call] })
    await until(() => answers.length > 0)

    // What the backend held in memory is gone after this, so the call must be recognised by
    // something that outlasts a restart.
    await backend.restart()
    await until(() => page.connection.connected.value)
    const again = backend.service.connect(line('again'))
    again.hello({ ...hello, calls: [call] })
    await until(() => answers.length > 1)
    expect(ran).toBe(before + 1)
    // `run` returns nothing, hence the undefined result.
    expect(answers[1]).toEqual({ id: call.id, result: undefined })
    expect(backend.service.records.appEvents.find({ event: 'once' })).toHaveLength(1)
  })
})

describe('publications', () => {
  it('show a page in its order, with its count, and follow changes', async () => {
    const page = await backend.open('coach')
    const { state } = await page.subscribe('clientNames')
    expect(state.pages).toEqual({ clients: ['Ana', 'Bea'] })
    // The count covers all three matching clients, although the limit lets only two through.
    expect(state.counts).toEqual({ clientsAllCount: 3 })
    expect(page.records.Clients.get('Ana')).toEqual({ _id: 'Ana', personalData: { name: 'Ana' } })
    expect(page.records.Clients.get('Cleo')).toBeUndefined()

    // Alba sorts before Ana, so Cleo enters the page of two and pushes Bea out.
    await backend.service.run(({ store }) => store.Clients.update('Cleo', { 'personalData.name': 'Alba' }))
    await until(() => page.records.Clients.get('Cleo') !== undefined)
    expect(state.pages).toEqual({ clients: ['Cleo', 'Ana'] })
    expect(page.records.Clients.get('Bea')).toBeUndefined()
    // Later tests use the same backend and expect the old order.
    await backend.service.run(({ store }) => store.Clients.update('Cleo', { 'personalData.name': 'Cleo' }))
  })

  it('join what several may show of one record, and take it back', async () => {
    const page = await backend.open('coach')
    await page.subscribe('clientNames')
    await page.subscribe('clientProfileByID', 'Ana')
    // The name comes from one subscription, the email and status from the other.
    expect(page.records.Clients.get('Ana')).toEqual({
      _id: 'Ana',
      status: 'active',
      personalData: { name: 'Ana', email: 'Ana@x' },
    })
  })

  it('are decided anew when a record changes that they have read', async () => {
    const page = await backend.open('coach')
    await page.subscribe('clientNames')
    await backend.service.run(({ store }) =>
      store.Professionals.update('prof', { 'preferences.colab': { user_info: true } }),
    )
    // `createdAt` is on no list of fields, so it arrives only once the publication has run again
    // and shows whole records.
    await until(() => page.records.Clients.get('Ana')?.createdAt !== undefined)
    await backend.service.run(({ store }) =>
      store.Professionals.update('prof', { 'preferences.colab': undefined }),
    )
    await until(() => page.records.Clients.get('Ana')?.createdAt === undefined)
  })

  it('reach many pages in turns, between which others are answered', async () => {
    const asker = await backend.open('eva')
    const pages = await Promise.all(Array.from({ length: 20 }, () => backend.open('eva')))
    const figures = await Promise.all(pages.map((page) => page.subscribe('slowFigure')))
    const before = figures[0]!.state.answer as number
    // Counts the pages that have already received the new figure, which is one higher than before.
    const told = () => figures.filter(({ state }) => state.answer === before + 1).length
    await asker.call('addPlayerId', { playerId: 'turn' })
    // This adds no event, so the awaited figure stays at `before + 1`.
    await asker.call('changePassword', 'old', 'new')
    // Both calls are answered by now, while at least one page still waits for its figure.
    expect(told()).toBeLessThan(pages.length)
    await until(() => told() === pages.length)
  })

  it('belong to the account that is signed in now', async () => {
    const page = await backend.open('coach')
    const names = await page.subscribe('clientNames')
    await page.connection.login('eva')
    // Eva has no clients of her own, so the count falls to zero on the same connection.
    await until(() => names.state.counts?.clientsAllCount === 0)
    expect(page.records.Clients.all()).toEqual([])
    expect(page.records.Users.all().map(({ _id }) => _id)).toEqual(['eva'])
    await page.connection.logout()
    expect(page.records.Users.all()).toEqual([])
  })
})

it('refuses what adds records when there is hardly room, and goes on with the rest', async () => {
  const coach = await backend.open('coach')
  // The getter is replaced on the prototype, which also reaches the `Room` that the running
  // service already holds.
  const isShort = vi.spyOn(Room.prototype, 'isShort', 'get').mockReturnValue(true)
  await expect(coach.call('addPlayerId', { playerId: 'phone' })).rejects.toMatchObject({
    reason: 'disk-full',
  })
  // This only updates a record, so it passes while room is short.
  await coach.call('changePassword', '', 'new')
  isShort.mockRestore()
  await coach.call('addPlayerId', { playerId: 'phone' })
})

it('works off many live queries in turns, so that nobody waits for all of them', async () => {
  const [eva, coach] = [await backend.open('eva'), await backend.open('coach')]
  await Promise.all(Array.from({ length: 60 }, (_, i) => eva.subscribe('slowFigure', i)))
  const { longest } = backend.service.watch
  // Forgets what opening the pages and subscribing took, so that only the work from here on is
  // measured.
  longest.clear()
  eva.connection.setLanguage('de')
  await eva.call('addPlayerId', { playerId: 'phone' })
  await coach.call('addPlayerId', { playerId: 'phone' })
  const worked = 60 * 15
  // In one go, sixty queries of 15 ms would take 900 ms. No single stretch may reach half of that,
  // 450 ms.
  expect(Math.max(...longest.values())).toBeLessThan(worked / 2)
})
