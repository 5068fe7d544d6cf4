/*
 * Runs a real `Connection` against a socket.io server in the same process and checks what the
 * store shows, what the backend is asked and how calls settle. `line` starts one server and one
 * page. A test plays the backend through the two callbacks, which hear hellos and calls, and
 * through `send`, which pushes updates. `device` adds a shared fake storage, so that several pages
 * can follow one another on it. Whatever has to be closed or restored goes into `closing`, which
 * is emptied after each test.
 */
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { deflateSync } from 'node:zlib'
import { Server, type Socket } from 'socket.io'
import { afterEach, describe, expect, it, vi } from 'vitest'
import {
  fromJson,
  Store,
  toJson,
  type CallMessage,
  type Doc,
  type HelloMessage,
  type Refusal,
  type Update,
} from '@/store'
import { Connection, type UserAction } from '.'

const closing: (() => unknown)[] = []
// `splice(0)` empties the list while handing it over, so nothing is closed twice. The order is
// that of pushing: a connection closes before its server and does not try to reconnect.
afterEach(() => closing.splice(0).forEach((close) => close()))

/** A page and a backend that answers as the test wants it to. */
async function line(
  hearHello: (hello: HelloMessage) => void,
  hearCall: (call: CallMessage) => void = () => {},
) {
  const http = createServer()
  const server = new Server(http)
  let socket!: Socket
  server.on('connection', (connected) => {
    socket = connected
    const hear = (text: string) => hearHello(fromJson(text) as HelloMessage)
    socket.on('hello', hear)
    // A connection's first hello travels in the handshake, later ones as `hello` events. Both go
    // through `hear`, so a test sees them in one sequence.
    hear(socket.handshake.auth.hello as string)
    socket.on('call', (text: string) => hearCall(fromJson(text) as CallMessage))
  })
  // Port 0 lets the system pick a free port. The address can be read only once the server listens,
  // so `url` has to be built after this.
  await new Promise<void>((resolve) => http.listen(0, 'localhost', resolve))
  const store = new Store()
  const things = store.collection<Doc & { name?: string; size?: number }>('things')
  const simulate = ({ args }: CallMessage) => things.update('one', { name: args[0] })
  const url = `http://localhost:${(http.address() as AddressInfo).port}`
  const secrets = new Set(['changePassword'])
  const connection = new Connection({ url, store, simulate, secrets })
  closing.push(
    () => connection.close(),
    () => server.close(),
  )
  // Nothing is awaited after this, so the caller holds `send` before the first hello can come in
  // over the network. That is why the callbacks may use it.
  connection.open('en')
  // `receive` goes through all three lists, so those that a test leaves out are sent empty. `pack`
  // can turn the text into compressed bytes.
  const send = (update: Partial<Update>, pack = (text: string): string | Buffer => text) =>
    socket.emit('update', pack(toJson({ records: [], subscriptions: [], answers: [], ...update })))
  // Closing the underlying connection looks like a network failure, after which the client
  // reconnects by itself. A proper disconnect by the server would stop it from doing so.
  return { connection, things, send, cut: () => socket.conn.close() }
}

/**
 * `number` has to repeat that of the newest hello, otherwise the page drops the update.
 */
const welcome = (number: number) => ({ number, userId: 'eva', connectionId: '' })
/**
 * For checks that something does not happen: polling would succeed at once and prove nothing.
 */
const aMoment = () => new Promise((resolve) => setTimeout(resolve, 30))

it('shows nothing of what still comes for the login before', async () => {
  const greetings: number[] = []
  const { connection, things, send } = await line(({ number }) => {
    greetings.push(number)
    if (number === 1) send({ welcome: welcome(1) })
  })
  await expect.poll(() => connection.connected.value).toBe(true)
  void connection.login('token')
  await expect.poll(() => greetings).toEqual([1, 2])
  // Hello 2 is out, so an answer to hello 1 is outdated. `answeredHello` stays 1 while `lastHello`
  // is 2, which also drops the next update, though it has no welcome.
  send({ welcome: welcome(1), records: [['things', 'one', { name: 'One', size: 1 }]] })
  send({ records: [['things', 'one', { size: 2 }]] })
  await aMoment()
  expect(things.all()).toEqual([])
  send({ welcome: welcome(2), records: [['things', 'one', { name: 'One', size: 3 }]] })
  await expect.poll(() => things.all()).toEqual([{ _id: 'one', name: 'One', size: 3 }])
})

it('takes compressed updates and others in their order, and none of a line that is gone', async () => {
  const greetings: HelloMessage[] = []
  const { connection, things, send, cut } = await line((hello) => greetings.push(hello))
  await expect.poll(() => greetings.length).toBe(1)
  expect(greetings[0]!.unpacks).toBe(true)
  const seen: unknown[] = []
  things.watch({}, undefined, ([change]) => seen.push(change!.after?.size))
  // The name is as long as `size` says, so the large updates take time to unpack, and a small
  // plain one could overtake them if `arrive` did not queue them.
  const large = (size: number): Partial<Update> => ({
    records: [['things', 'one', { size, name: 'x'.repeat(size) }]],
  })
  send({ welcome: welcome(1) }, deflateSync)
  send(large(300_000), deflateSync)
  send(large(1))
  send(large(200_000), deflateSync)
  send(large(2))
  await expect.poll(() => seen).toEqual([300_000, 1, 200_000, 2])

  // The line is cut right behind this update. Had it been applied after all, 400,000 would stand
  // before the 5 in `seen`.
  send(large(400_000), deflateSync)
  cut()
  await expect.poll(() => greetings.length).toBe(2)
  send({ welcome: welcome(2), ...large(5) })
  await expect.poll(() => things.get('one')?.size).toBe(5)
  expect([connection.connected.value, seen.slice(4)]).toEqual([true, [5]])
})

it('greets again when somebody has signed out, or gone to another page, before the line was open', async () => {
  const greetings: HelloMessage[] = []
  const { connection } = await line((hello) => {
    greetings.push(hello)
    // The server hears the hello before the page knows that it is connected. The `subscribe`
    // message is therefore dropped, and the `connect` handler has to notice the difference and
    // greet again.
    if (greetings.length === 1) connection.subscribe('things')
  })
  await expect.poll(() => greetings.map(({ subscriptions }) => subscriptions.length)).toEqual([0, 1])
})

it('greets once when somebody signs out before the page has noticed that its line died in its sleep', async () => {
  const greetings: number[] = []
  const { connection, send } = await line(({ number }) => {
    greetings.push(number)
    send({ welcome: { ...welcome(number), userId: undefined } })
  })
  await expect.poll(() => connection.connected.value).toBe(true)
  // The clock jumps ten minutes ahead, so the library finds the ping overdue at the next message
  // and gives up the line.
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 600_000)
  closing.push(() => vi.restoreAllMocks())
  connection.logout()
  await expect.poll(() => greetings.length).toBe(2)
  await aMoment()
  // Number 2 was the hello of `logout`. It was buffered for the next connection and cleared on
  // disconnect, and the new handshake carried number 3.
  expect(greetings).toEqual([1, 3])
})

it('tells what is gone from what was never allowed', async () => {
  const one = ['things', 'one', { name: 'One' }] as const
  let answers = true
  const { connection, send, cut } = await line(
    ({ number }) => send({ welcome: welcome(number), records: [[...one]] }),
    ({ id }) => answers && send({ answers: [{ id, error: { reason: 'not-allowed' } }] }),
  )
  // Gives the reason of the refusal as a plain value, so that expected refusals can be compared in
  // a list.
  const reasonFor = (_id: string, act?: UserAction) =>
    connection.call('remove', [{ _id }], act).catch(({ reason }: Refusal) => reason)
  const reasons = () => Promise.all(['one', 'two'].map((id) => reasonFor(id)))
  await expect.poll(() => connection.settled.value).toBe(true)
  expect(await reasons()).toEqual(['not-allowed', 'not-allowed'])
  // The removal puts `one` among the ids that are gone, so the same refusal now reads differently.
  // `two` was never on this page. When `one` comes back below, its id is taken off again.
  send({ records: [['things', 'one', null]] })
  expect(await reasons()).toEqual(['gone-meanwhile', 'not-allowed'])
  send({ records: [[...one]] })
  expect(await reasons()).toEqual(['not-allowed', 'not-allowed'])

  // An action that was started before the connection was lost was allowed then. So was a message written meanwhile.
  answers = false
  const before = reasonFor('two', { title: 'Remove' })
  await aMoment()
  cut()
  await expect.poll(() => connection.connected.value).toBe(false)
  answers = true
  // `to` lets this call be made without a connection. It counts as allowed because it has waited,
  // and `before` because it is sent a second time, though the page never had `two`.
  const meanwhile = reasonFor('two', { title: 'Hello', to: 'talk' })
  expect(await Promise.all([before, meanwhile])).toEqual(['gone-meanwhile', 'gone-meanwhile'])
  expect(await reasonFor('two', { title: 'Remove' })).toBe('not-allowed')
})

it('takes back what it has shown early when the backend refuses, and keeps what others have changed', async () => {
  const calls: CallMessage[] = []
  const { connection, things, send } = await line(
    () => send({ welcome: welcome(1), records: [['things', 'one', { name: 'One', size: 1 }]] }),
    (call) => calls.push(call),
  )
  await expect.poll(() => things.get('one')?.name).toBe('One')
  const first = connection.call('rename', ['Two'])
  const second = connection.call('rename', ['Three'])
  await expect.poll(() => calls.length).toBe(2)
  expect(things.get('one')).toMatchObject({ name: 'Three', size: 1 })
  // Both simulations are undone, which gives One again, then size 2 is applied, and only the first
  // call is simulated anew: Two with size 2.
  send({
    records: [['things', 'one', { size: 2 }]],
    answers: [{ id: calls[1]!.id, error: { reason: 'no' } }],
  })
  await expect(second).rejects.toMatchObject({ reason: 'no' })
  expect(things.get('one')).toMatchObject({ name: 'Two', size: 2 })
  // The record has to come with the answer: an answered call is no longer simulated, so without it
  // the name would fall back to One.
  send({ records: [['things', 'one', { name: 'Two' }]], answers: [{ id: calls[0]!.id, result: 'done' }] })
  expect(await first).toBe('done')
  expect(things.get('one')).toMatchObject({ name: 'Two', size: 2 })
})

it('asks anew for a subscription that has failed, for all who share it', async () => {
  const { connection, send } = await line(({ number }) => send({ welcome: welcome(number) }))
  await expect.poll(() => connection.connected.value).toBe(true)
  const first = connection.subscribe('things')
  // Copied now, because the shared state object gets its new id in place.
  const failed = first.state.id
  send({ subscriptions: [{ id: failed, ready: false, error: 'unexpected' }] })
  await expect.poll(() => first.state.error).toBe('unexpected')

  const { state } = connection.subscribe('things')
  expect(state.id).not.toBe(failed)
  send({ subscriptions: [{ id: state.id, ready: true }] })
  // The first subscriber did nothing, yet its state recovers, since both hold the same object.
  await expect.poll(() => first.state).toMatchObject({ ready: true, error: undefined })
})

describe('what somebody has set off', () => {
  const act = { title: 'Refund' }

  /** A device with its storage, and a backend on which `ana` and `ben` sign in by their names. */
  async function device() {
    const stored = new Map<string, string>()
    const storage = {
      getItem: (key: string) => stored.get(key) ?? null,
      // As in a browser, a stored key is also a property of the storage object, so listing the
      // properties finds it. The text itself comes from `getItem`.
      setItem: (key: string, value: string) => void Object.assign(storage, { [key]: stored.set(key, value) }),
      removeItem: (key: string) => void (stored.delete(key) && Reflect.deleteProperty(storage, key)),
    }
    vi.stubGlobal('localStorage', storage)
    // Every lock is free: they are released when a page ends, and here all pages belong to one process.
    vi.stubGlobal('navigator', { locks: { request: (_key: string, held: () => unknown) => held() } })
    closing.push(() => vi.unstubAllGlobals())
    const asked: CallMessage[] = []
    const open = async (userId: string) => {
      // The token doubles as the user id: whoever logs in with `ana` is `ana`. All pages of a
      // device write their calls into the one list `asked`.
      const page = await line(
        ({ number, token }) => page.send({ welcome: { number, userId: token, connectionId: '' } }),
        (call) => asked.push(call),
      )
      await expect.poll(() => page.connection.connected.value).toBe(true)
      await page.connection.login(userId)
      return page
    }
    return { stored, asked, open }
  }

  it('is asked again under its id when the line is back, and is the same call when it is set off again', async () => {
    const { asked, open } = await device()
    const { connection, send, cut } = await open('ana')
    const first = connection.call('refund', [5], act)
    await expect.poll(() => asked.length).toBe(1)
    // Five seconds exceed `retryAfterMs`, so the equal call below counts as a retry and shares the
    // first one's answer. The call with 6 has other arguments and is sent.
    vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 5000)
    closing.push(() => vi.restoreAllMocks())
    const again = connection.call('refund', [5], act)
    void connection.call('refund', [6], act)
    await expect.poll(() => asked.length).toBe(2)
    cut()
    await expect.poll(() => connection.connected.value).toBe(false)
    // Without `to` an action may not wait for a connection, so 7 is refused at once and is missing
    // from what is asked later.
    await expect(connection.call('refund', [7], act)).rejects.toMatchObject({ reason: 'no-connection' })
    await expect.poll(() => asked.length).toBe(4)
    expect(asked.map(({ args }) => args[0])).toEqual([5, 6, 5, 6])
    expect(asked[2]).toMatchObject({ id: asked[0]!.id, age: expect.any(Number) })
    send({ answers: [{ id: asked[0]!.id, result: 'done', changed: true }] })
    expect(await Promise.all([first, again])).toEqual(['done', 'done'])
    // A late success is reported because it is marked as `changed`, and once, although two callers
    // were waiting.
    expect(connection.calls.late).toEqual([{ name: 'refund', act, result: 'done' }])
    expect(connection.calls.unanswered()).toMatchObject([{ args: [6] }])
  })

  it('outlives the page, for nobody but him, and without a secret', async () => {
    const { stored, asked, open } = await device()
    const page = await open('ana')
    for (const name of ['refund', 'changePassword']) void page.connection.call(name, [name], act)
    // Has no `act`, so it is not stored and ends with its page.
    void page.connection.call('question', [])
    await expect.poll(() => asked.length).toBe(3)
    page.connection.close()
    expect([...stored.values()].join()).not.toContain('changePassword')

    // Otherwise the next page would start signed in as `ana` and take over her calls before `ben`
    // logs in.
    stored.delete('login-token')
    const ben = await open('ben')
    await aMoment()
    expect([asked.length, ben.connection.calls.unanswered()]).toEqual([3, []])

    const { connection, send } = await open('ana')
    // Three calls were asked before, and just one more comes: the refund, under its old id. The
    // password change and the question are not repeated.
    await expect.poll(() => asked.length).toBe(4)
    expect(asked[3]).toMatchObject({ id: asked[0]!.id, name: 'refund' })
    send({ answers: [{ id: asked[0]!.id, error: { reason: 'too-late' } }] })
    await expect.poll(() => connection.calls.late).toMatchObject([{ act, error: { reason: 'too-late' } }])
    expect([...stored.keys()].filter((key) => key.startsWith('outbox'))).toEqual([])
  })

  it('comes in its order from a page that was closed without a connection, also after days, and once', async () => {
    const { stored, asked, open } = await device()
    const texts = ['one', 'two', 'three', 'four']
    let days = 0
    const { now } = Date
    // The clock keeps running, moved ahead by whole days, so a test can let days pass between two
    // pages.
    vi.spyOn(Date, 'now').mockImplementation(() => now() + days * 864e5)
    closing.push(() => vi.restoreAllMocks())
    const askedAnew = async () => {
      asked.length = 0
      stored.delete('login-token')
      const page = await open('ana')
      await expect.poll(() => asked.length).toBe(4)
      expect(asked.map(({ args }) => args[0])).toEqual(texts)
      return { page, areOld: asked.map(({ age }) => age! > 864e5) }
    }

    const { connection } = await open('ana')
    connection.close()
    // The closed page still knows its user, so these calls are stored as unsent. They are made
    // within moments, yet `newSentAt` gives them rising times, which keep their order.
    for (const text of texts) void connection.call('say', [text], { title: text, to: 'talk' })
    // Browsers list what they store by its key, and the keys of calls are random.
    for (const [key, json] of [...stored].reverse()) {
      localStorage.removeItem(key)
      localStorage.setItem(key, json)
    }
    days = 3
    const first = await askedAnew()
    // An unsent call gets a new `sentAt` when it is first sent, so after three days its age is
    // still about zero.
    expect(first.areOld).toEqual(texts.map(() => false))
    // The answers are lost: from now on the calls may have been carried out, and the backend has to know their age.
    first.page.connection.close()
    days = 5
    // Sent on day 3 and repeated on day 5, the calls keep their stored time and are about two days
    // old.
    expect((await askedAnew()).areOld).toEqual(texts.map(() => true))
  })
})
