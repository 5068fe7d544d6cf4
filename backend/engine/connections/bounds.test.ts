/*
 * Starts a backend in this process and connects to it as pages would and as none would, to see
 * which connections are refused, ended or left alone. The tests and the backend share the `bounds`
 * object, so a test can lower a number for a while, and has to put it back for the tests after it.
 * Bare socket.io clients and plain requests send what a page's own connection would not. One page,
 * the bystander, stays open meanwhile: its answers show that others are still served. Backend and
 * accounts are shared too, so what an account holds or stores in one test can count in a later
 * one.
 */
import { Socket } from 'node:net'
import { Readable } from 'node:stream'
import { io } from 'socket.io-client'
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { fromJson, seededIds, seedOf, toJson, type HelloMessage, type Update } from '@/store'
import { anybody, signedIn } from '@backend/access'
import { addStaff, startTestBackend, until, type TestPage } from '@backend/testing'
import { is, method, query } from '..'
import { bounds } from './bounds'
import { networkOf } from './gate'
import { Held } from './held'

/**
 * Sixteen such answers, 32,000,000 characters, fit into `updateCharacters` (33,554,432), and a
 * seventeenth does not. The 300 that are asked for below come to 600,000,000.
 */
const characters = 'x'.repeat(2_000_000)
/**
 * How many notes `flood` has inserted in its latest run. It lives outside the method, because a
 * run that is broken off returns nothing that could be counted.
 */
let added = 0
const entries = {
  long: query({ who: anybody, args: [], run: () => characters }),
  short: query({ who: anybody, args: [], run: () => 'here' }),
  unwritable: query({ who: anybody, args: [], run: () => 1n }),
  about: method({ who: anybody, args: [], run: ({ newId, language }) => ({ id: newId(), language }) }),
  plan: method({ who: signedIn, args: [], run: (context) => context.willStore(150_000_000) }),
  flood: method({
    who: signedIn,
    args: [],
    // Would store 2,000,000,000 characters if nothing stopped it. The error has to come from an
    // insert in the middle of the loop: a check after the run would leave `added` at 1000.
    run({ store }) {
      for (added = 0; added < 1000; added++) store.Notes.insert({ text: characters } as never)
    },
  }),
  busy: query({
    who: anybody,
    args: [is.text()],
    // Spins on purpose: waiting for a timer would let the process handle other messages meanwhile,
    // and none would pile up.
    run() {
      const end = performance.now() + 20
      while (performance.now() < end);
    },
  }),
  slow: method({ who: anybody, args: [is.id], prepare: () => new Promise(() => {}), run() {} }),
}

let backend: Awaited<ReturnType<typeof startTestBackend>>
let bystander: TestPage
// `behindProxy` makes the backend take a visitor's address from the `x-forwarded-for` header, so
// that tests can pretend to come from different addresses over one machine.
beforeAll(async () => {
  backend = await startTestBackend(
    (context) => ['ann', 'rob', 'eve', 'lea'].forEach((name) => addStaff(context, name)),
    {
      entries,
      settings: { behindProxy: true },
    },
  )
  // Signed in as ann for the whole run. Tests that fill up an account's memory use other names,
  // because this page already counts towards hers.
  bystander = await backend.open('ann')
})
// Connections that the gate ends are logged as errors, which is expected here. `void` matters: the
// spy is itself a function, and Vitest would call a function returned from `beforeEach` as its
// cleanup.
beforeEach(() => void vi.spyOn(console, 'error').mockImplementation(() => {}))
// Also puts back the prototypes of `Socket`, `Readable` and `Held` that single tests spy on or
// replace, which the backend in this process uses as well.
afterEach(() => vi.restoreAllMocks())
afterAll(() => backend.stop())

/** Sends a hello as no page would. Resolves with the first update for which `ends` is true, or with "hung up". */
function greet(
  hello: Partial<HelloMessage>,
  ends: (update: Update) => boolean = () => true,
): Promise<Update | 'hung up'> {
  // `forceNew` gives each call a connection of its own, where the client would otherwise share one
  // per address. Without reconnection, "hung up" is final. The hello may be sent at once: the
  // client keeps it until it is connected.
  const socket = io(backend.url, { transports: ['websocket'], reconnection: false, forceNew: true })
  socket.emit('hello', toJson({ number: 1, language: 'en', subscriptions: [], calls: [], ...hello }))
  // The first event settles the promise. Closing the socket afterwards causes a `disconnect` too,
  // but by then its `resolve` has no effect.
  return new Promise<Update | 'hung up'>((resolve) => {
    socket.on('update', (text: string) => ends(fromJson(text) as Update) && resolve(fromJson(text) as Update))
    socket.on('disconnect', () => resolve('hung up'))
  }).finally(() => socket.close())
}

/**
 * If the connection is ended instead, "hung up" has no `answers`, and reading the first of them
 * throws, so the test fails.
 */
async function firstAnswer(hello: Partial<HelloMessage>) {
  return ((await greet(hello, ({ answers }) => answers.length > 0)) as Update).answers[0]
}

const asked = (length: number, name: string, ...args: unknown[]) =>
  Array.from({ length }, (_, i) => ({ id: i + 1, name, args }))
/**
 * The ids count from 0, so the last of 101 calls to `slow` is `slow100`. The argument is the id
 * that `slow` requires.
 */
const called = (length: number, name: string) =>
  Array.from({ length }, (_, i) => ({ id: `${name}${i}`, name, args: ['a'] }))

test.each<[string, Partial<HelloMessage>]>([
  ['asks for 600 MB', { subscriptions: asked(300, 'long') }],
  ['brings 6,000 subscriptions', { subscriptions: asked(6000, 'short') }],
  [
    'has huge arguments kept',
    { token: 'rob', subscriptions: asked(1, 'short', characters.slice(0, 200_000)) },
  ],
  ['gets what cannot be written', { subscriptions: asked(1, 'unwritable') }],
])('a connection that %s is ended, and no other', async (_what, hello) => {
  // An answer alone would not prove enough, since the page might have connected anew in between.
  // The same id before and after shows that its connection was never ended.
  const { connectionId } = bystander.connection
  expect(await greet(hello)).toBe('hung up')
  expect(await bystander.connection.call('short', [])).toBe('here')
  expect(bystander.connection.connectionId).toBe(connectionId)
})

/** Says what becomes of a connection that sends these messages: it still answers, or was ended. */
async function connect(extraHeaders: Record<string, string>, token?: string, ...said: string[]) {
  const options = { transports: ['websocket'], reconnection: false, forceNew: true, extraHeaders }
  const socket = io(backend.url, options)
  // Made once and used by both greetings: if the connection ends between them, the second one
  // finds this already settled and does not wait for an update.
  const ended = new Promise<string>((resolve) => {
    socket.on('connect_error', () => resolve('refused'))
    socket.on('disconnect', () => resolve('hung up'))
  })
  const greet = () => {
    socket.emit('hello', toJson({ number: 1, token, language: 'en', subscriptions: [], calls: [] }))
    return Promise.race([
      ended,
      new Promise<string>((resolve) => socket.once('update', () => resolve('open'))),
    ])
  }
  let state = await greet()
  for (const text of said) socket.emit('call', text)
  // Messages keep their order, so the second hello comes after what was said. Its update, or the
  // end of the connection, tells how the backend took it.
  if (said.length > 0 && state === 'open') state = await greet()
  return { state, close: () => socket.close() }
}

test('of pages that read nothing, those that leave too much together are ended, and no others', async () => {
  const { connectionId } = bystander.connection
  const { unreadCharacters } = bounds
  // Each page asks for 12 answers, 24,000,000 characters, which is within `updateCharacters` for
  // one update. The three together leave up to 72,000,000, far above this lowered bound.
  bounds.unreadCharacters = 20_000_000
  const destroyed = vi.spyOn(Socket.prototype, 'destroy')
  const deaf = await Promise.all(
    [1, 2, 3].map(async () => {
      const socket = io(backend.url, { transports: ['websocket'], reconnection: false, forceNew: true })
      await new Promise<void>((resolve) => socket.on('connect', resolve))
      const { ws } = socket.io.engine.transport as unknown as { ws: { pause(): void; resume(): void } }
      // Stops reading at this end, so that the updates pile up in the backend.
      ws.pause()
      const subscriptions = asked(12, 'long')
      socket.emit('hello', toJson({ number: 1, token: 'rob', language: 'en', subscriptions, calls: [] }))
      return { socket, ws }
    }),
  )
  // A paused page does not notice that it was cut off. The spy sees it from the backend's side,
  // and only then are the pages resumed to learn of it themselves.
  await until(() => destroyed.mock.calls.length > 0)
  bounds.unreadCharacters = unreadCharacters
  for (const { ws } of deaf) ws.resume()
  await until(() => deaf.some(({ socket }) => socket.disconnected))
  expect(await bystander.connection.call('short', [])).toBe('here')
  expect(bystander.connection.connectionId).toBe(connectionId)
  for (const { socket } of deaf) socket.close()
})

/**
 * Its 1,100,000 characters exceed `receivedSignedOut` (1,048,576), which does not count for
 * somebody signed in.
 */
const million = `{"id":"a","name":"short","args":["${'x'.repeat(1_100_000)}"]}`
// Each text goes over one bound of `keepSimple`: 1000 levels against 200, 400,002 lists against
// 100,000, 700,000 commas against 600,000, and 5000 names against 3000. The small lists contain
// just 400,000 commas and lie two deep, so it is `parts` that stops them. The brackets within a
// text are skipped and count for nothing.
test.each([
  ['brackets in brackets', 'ann', '['.repeat(1000), 'hung up'],
  ['countless small parts', 'ann', `[${'[],'.repeat(400_000)}[]]`, 'hung up'],
  ['numbers by the million', 'ann', `[${'1,'.repeat(700_000)}1]`, 'hung up'],
  ['thousands of names', 'ann', toJson({ ...Array(5000).fill(1) }), 'hung up'],
  ['much from somebody signed in', 'ann', million, 'open'],
  ['much from somebody signed out', undefined, million, 'hung up'],
  ['brackets in a text', undefined, toJson({ text: '['.repeat(1000) }), 'open'],
])('%s', async (_what, token, said, state) => {
  const connection = await connect({}, token, said)
  expect(connection.state).toBe(state)
  connection.close()
})

test('signed-out visitors of one address take no place from those of another, nor from the signed in', async () => {
  const from = (last: number) => ({ 'x-forwarded-for': `9.9.9.9, 10.0.0.${last}` })
  // Awaited before the visitors come: a connection counts as signed out until its hello is
  // handled. Then 20 signed-in and 200 signed-out connections are there, and the next signed-out
  // one finds 200 < 200 false.
  const staff = await Promise.all(Array.from({ length: 20 }, () => connect(from(1), 'ann')))
  const visitors = await Promise.all(Array.from({ length: 200 }, () => connect(from(1))))
  expect((await connect(from(1))).state).toBe('refused')
  const other = await connect(from(2))
  expect([...staff, ...visitors, other].filter(({ state }) => state !== 'open')).toEqual([])
  for (const { close } of [...staff, ...visitors, other]) close()
})

// The numbers are the last part of the address. Eve and rob share one and are counted apart, while
// lea is counted together over two: for the signed in the account matters, for others the address.
test.each([
  ['two accounts have', ['eve', 1], ['rob', 1], 'open'],
  ['an account has', ['lea', 1], ['lea', 2], 'hung up'],
  ['the signed-out visitors of an address have', [undefined, 3], [undefined, 3], 'hung up'],
  ['visitors of two addresses have', [undefined, 5], [undefined, 6], 'open'],
] as const)('what %s is limited together, or not at all', async (_what, one, other, state) => {
  const { held } = bounds
  // Enough for one of these connections, but not for two that are counted together.
  bounds.held = 90_000
  const open = ([token, last]: readonly [string | undefined, number]) =>
    connect({ 'x-forwarded-for': `10.0.1.${last}` }, token)
  const connections = [await open(one), await open(other)]
  bounds.held = held
  expect(connections.map((connection) => connection.state)).toEqual(['open', state])
  for (const { close } of connections) close()
})

// "null" is the text that browsers send for a page without an origin of its own. It is not empty,
// so it is not taken for a program that sends no origin.
test.each([
  ['http://localhost', 'open'],
  ['https://elsewhere.test', 'refused'],
  ['null', 'refused'],
])('a page of %s finds the line %s', async (origin, state) => {
  const connection = await connect({ origin })
  expect(connection.state).toBe(state)
  connection.close()
})

test('subscriptions are counted also when they come one by one', async () => {
  const { connection } = await backend.open()
  for (let i = 0; i <= 5000; i++) connection.subscribe('short', [i])
  await until(() => !connection.connected.value)
  connection.close()
})

test('a page that reads may get more than the bound, bit by bit', async () => {
  // Altogether 40,000,000 characters, more than `updateCharacters`. Each answer is awaited before
  // the next call, so they never wait for the page together.
  for (let i = 0; i < 20; i++) await bystander.connection.call('long', [])
  expect(console.error).not.toHaveBeenCalled()
})

test('a page that sends thousands of messages at once is read bit by bit, and gets all answers', async () => {
  const { connection } = await backend.open('rob')
  // Nothing is awaited until the last call is made, so the backend gets them in a rush.
  const calls = Array.from({ length: 10_000 }, () => connection.call('short', []))
  expect(new Set(await Promise.all(calls))).toEqual(new Set(['here']))
})

test('a long message is read to its end, also where each reading returns only a piece of it', async () => {
  const { read } = Readable.prototype
  // Without a size, at most 10,000 bytes are returned, so 500,000 take at least 50 readings, and
  // the gate has to ask again while something is left. An empty buffer gives `undefined` rather
  // than 0, because `read(0)` has a meaning of its own. Readings with a size stay as they are.
  vi.spyOn(Readable.prototype, 'read').mockImplementation(function (this: Readable, size) {
    return read.call(this, size ?? (Math.min(this.readableLength, 10_000) || undefined)) as unknown
  })
  const answer = await firstAnswer({ language: characters.slice(0, 500_000), calls: called(1, 'about') })
  expect(answer).toMatchObject({ id: 'about0', result: {} })
})

// "40" asks to connect, "42" is an event, "3" answers a ping and "b" begins bytes. With "40" in
// front, a thousand messages are 1001 packets, one too many. The "3" ends the line because no ping
// is open, the list in a list because `oneText` allows a depth of 1, and "kept" because it is a
// second name.
test.each([
  ['a page', ['40', '42["language","\\"es\\""]'], 'open'],
  ['two pages', ['40', '40'], 'ended'],
  [
    'a page with a thousand messages',
    ['40', ...Array<string>(1000).fill('42["language","\\"es\\""]')],
    'ended',
  ],
  ['thousands of pages elsewhere', Array<string>(5000).fill('40/elsewhere,'), 'ended'],
  ['answers that nobody has asked for', ['40', '3'], 'ended'],
  ['bytes', ['40', 'bAAAA'], 'ended'],
  ['lists instead of texts', ['40', '42["call",[]]'], 'ended'],
  ['much that is kept', [`40{"hello":"","kept":"${'x'.repeat(1000)}"}`], 'ended'],
])('a line over which %s comes in one request', async (_what, packets, state) => {
  const address = `${backend.url}/socket.io/?EIO=4&transport=polling`
  // The first character is the packet's type, and the JSON follows it.
  const { sid } = JSON.parse((await (await fetch(address)).text()).slice(1)) as { sid: string }
  // Of two ids the last counts.
  const line = `${address}&sid=another&sid=${sid}`
  // The request itself may break off when the connection is ended, so its failure is ignored. The
  // next request tells what became of the line.
  await fetch(line, { method: 'POST', body: packets.join('\x1e') }).catch(() => {})
  expect((await fetch(line)).ok ? 'open' : 'ended').toBe(state)
})

test('nobody gets answers as scripts', async () => {
  expect((await fetch(`${backend.url}/socket.io/?EIO=4&transport=polling&j=0`)).status).toBe(403)
})

test('a connection that sends more than may wait is ended, and no other', async () => {
  const socket = io(backend.url, { transports: ['polling'], reconnection: false, forceNew: true })
  socket.emit('hello', toJson({ number: 1, token: 'ann', language: 'en', subscriptions: [], calls: [] }))
  // Once the update is there, ann is signed in. Before that, the smaller bound for signed-out
  // bytes could end the connection instead.
  await new Promise((resolve) => socket.once('update', resolve))
  for (let i = 0; i < 400_000; i++) socket.emit('language', '')
  await new Promise((resolve) => socket.on('disconnect', resolve))
  expect(await bystander.connection.call('short', [])).toBe('here')
})

test('lists that are asked for in the request which ends the connection are not kept', async () => {
  const held = vi.spyOn(Held.prototype, 'change')
  const address = `${backend.url}/socket.io/?EIO=4&transport=polling`
  const { sid } = JSON.parse((await (await fetch(address)).text()).slice(1)) as { sid: string }
  const send = (body: string) => fetch(`${address}&sid=${sid}`, { method: 'POST', body }).catch(() => {})
  await send(
    `40${JSON.stringify({ hello: toJson({ number: 1, language: 'en', subscriptions: [], calls: [] }) })}`,
  )
  const lists = asked(10, 'short').map((list) => `42${JSON.stringify(['subscribe', toJson(list)])}`)
  // All in one request: the ten lists pass the check, and the unasked "3" after them ends the
  // connection while they may still wait for their turn.
  await send([...lists, '3'].join('\x1e'))
  await until(() => held.mock.calls.length > 20)
  await bystander.connection.call('short', [])
  const [[holder] = []] = held.mock.calls
  // Other accounts' changes are left out. What this holder took and gave back must add up to 0, or
  // memory would stay counted for a connection that is gone.
  const own = held.mock.calls.filter(([account]) => account === holder)
  expect(own.reduce((sum, [, by]) => sum + by, 0)).toBe(0)
})

test('a connection that has become a web socket is not read while much waits', async () => {
  const { unhandledCharacters } = bounds
  bounds.unhandledCharacters = 2_000_000
  const socket = io(backend.url, { reconnection: false, forceNew: true })
  // No transport is named, so the client begins with requests and changes over. Only then does the
  // gate count through `follow` and the upgraded socket, not from `watch` on.
  await new Promise<void>((resolve) => socket.io.engine.once('upgrade', () => resolve()))
  const answered = new Promise<string>((resolve) => {
    socket.on('update', (text: string) => text.includes('"last"') && resolve('answered'))
    socket.on('disconnect', () => resolve('hung up'))
  })
  socket.emit('hello', toJson({ number: 1, token: 'rob', language: 'en', subscriptions: [], calls: [] }))
  const args = [characters.slice(0, 200_000)]
  // These are 8,000,000 characters, four times what may wait. The backend must pause its reading,
  // not hang up, for "last" to be answered.
  for (let i = 0; i < 40; i++) socket.emit('call', toJson({ id: `busy${i}`, name: 'busy', args }))
  socket.emit('call', toJson({ id: 'last', name: 'short', args: [] }))
  expect(await answered).toBe('answered')
  bounds.unhandledCharacters = unhandledCharacters
  socket.close()
})

test.each([
  ['rob', { id: 1, ready: true, answer: 'here' }],
  [undefined, { id: 1, ready: false, error: 'too-large' }],
])('long arguments are kept only for those who are signed in: %s', async (token, state) => {
  // As JSON, with its quotes, the argument has 2002 characters: just above the bound for the
  // signed out, far below the 100,000 for others. Here the subscription is refused and the
  // connection stays.
  const update = await greet({ token, subscriptions: asked(1, 'short', characters.slice(0, 2000)) })
  expect(update).toMatchObject({ subscriptions: expect.arrayContaining([state]) as unknown })
})

test('only so many slow calls wait at once', async () => {
  // The promises of `slow` never settle, so the first hundred calls keep their places for good.
  // The first answer can only be the refusal of the 101st.
  expect(await firstAnswer({ calls: called(101, 'slow') })).toEqual({
    id: 'slow100',
    error: { reason: 'too-large' },
  })
})

test('an account stores only so much in a day, and takes nothing from others', async () => {
  const plan = (page: TestPage) => page.connection.call('plan', [])
  // Three plans make 450,000,000 and pass. The fourth would make 600,000,000 and is refused,
  // though nothing has really been stored yet.
  for (let i = 0; i < 3; i++) await plan(bystander)
  await expect(plan(bystander)).rejects.toMatchObject({ reason: 'stored-too-much' })
  await plan(await backend.open('rob'))
  await expect(bystander.connection.call('flood', [])).rejects.toMatchObject({ reason: 'stored-too-much' })
  expect(added).toBeLessThan(30)
})

test("the id of a call does not lead to the ids of another account's, nor to the demo's", async () => {
  const idOf = async (token: string) => {
    const answer = await firstAnswer({ token, calls: [{ id: 'demo', name: 'about', args: [] }] })
    return (answer!.result as { id: string }).id
  }
  const ids = [await idOf('ann'), await idOf('rob'), seededIds('demo')()]
  expect(new Set(ids).size).toBe(3)
  // The id depends on nothing but the account and the call's id, so the same call sent twice leads
  // to the same new id.
  expect(ids[0]).toBe(seededIds(seedOf('ann', 'demo'))())
})

test.each([
  ['es', 'es'],
  ['a long text', 'en'],
])('the language %s is taken as %s', async (given, language) => {
  // "es" is padded to length 0, which leaves it as it is. The other text grows to 500,000
  // characters.
  const answer = await firstAnswer({
    language: given.padEnd(given === 'es' ? 0 : 5e5, 'x'),
    calls: called(1, 'about'),
  })
  expect(answer!.result).toMatchObject({ language })
})

// Of the fourth group the upper half stays: 12ab becomes 1200. "::" is filled up with zeros first,
// so that 12cd is the fourth group and not the third. Addresses that begin with "::" stay whole:
// cut to 56 bits, IPv4 visitors written in that way would all count as one.
test.each([
  ['2001:db8:0:12ab:aaaa::1', '2001:db8:0:1200::'],
  ['2001:0DB8::12cd:0:0:0:1', '2001:db8:0:1200::'],
  ['2001:db8::1', '2001:db8:0:0::'],
  ['::ffff:10.0.0.1', '::ffff:10.0.0.1'],
  ['10.0.0.1', '10.0.0.1'],
])('%s counts as %s', (address, network) => expect(networkOf(address)).toBe(network))
