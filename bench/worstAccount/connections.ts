import { once } from 'node:events'
import type { Writable } from 'node:stream'
import { io, Manager, type Socket } from 'socket.io-client'
import { toJson, type Answer, type SubscribeMessage } from '@/store'

/** The proxy's header: without one the visitors would count as this machine, which has fewer limits. */
const extraHeaders = { 'x-forwarded-for': '10.0.0.9' }

/** Sends one request to a connection that can only be reached by requests. */
async function sendTogether(url: string, count: number, packet: string): Promise<void> {
  const address = `${url}/socket.io/?EIO=4&transport=polling`
  const greeting = await (await fetch(address, { headers: extraHeaders })).text()
  const { sid } = JSON.parse(greeting.slice(1)) as { sid: string }
  const body = Array<string>(count).fill(packet).join('\x1e')
  // The backend hangs up before it has read everything.
  await fetch(`${address}&sid=${sid}`, { method: 'POST', headers: extraHeaders, body }).catch(() => {})
}

function connectMany(url: string, greet: (socket: Socket) => void): Promise<Socket[]> {
  const sockets = Array.from({ length: 200 }, async () => {
    const socket = io(url, { transports: ['websocket'], reconnection: false, forceNew: true, extraHeaders })
    greet(socket)
    await new Promise<void>((resolve) => {
      for (const event of ['update', 'disconnect', 'connect_error']) socket.once(event, () => resolve())
    })
    return socket
  })
  return Promise.all(sockets)
}

/**
 * Sends the same message on all lines at once, and waits for an answer or the end of each. It is encoded only once,
 * since this process would take longer for that than the backend for reading it.
 */
async function sendOnAll(lines: Manager[], message: string): Promise<void> {
  const content = Buffer.from(message)
  const head = Buffer.alloc(14)
  // A last part that is text, and has a mask (of zeros) and a length of 64 bits.
  head.set([0x81, 0xff])
  head.writeBigUInt64BE(BigInt(content.length), 2)
  const frame = Buffer.concat([head, content])
  await Promise.all(
    lines.map(({ engine }) => {
      const { ws } = engine.transport as unknown as { ws: { _socket: Writable } }
      ws._socket.write(frame)
      return Promise.race(['data', 'close'].map((event) => once(engine as never, event)))
    }),
  )
}

const empty = Array<object>(33_000).fill({})

/** What somebody without an account might do to the backend. */
export const visitorAttacks: Record<string, (url: string) => Promise<unknown>> = {
  'asks to connect 900,000 times at once': (url) => sendTogether(url, 900_000, '40'),
  'sends four million answers at once': (url) => sendTogether(url, 4_000_000, '3'),
  'has 66 million empty records kept': async (url) => {
    const sockets = await connectMany(url, (socket) => {
      for (let id = 1; id <= 10; id++)
        socket.emit('subscribe', toJson({ id, name: 'nothing', args: [empty] }))
    })
    for (const socket of sockets) socket.close()
  },
  'greets with 900 KB on 190 connections at once': async (url) => {
    // The connections from the address of the other visitors may not have ended yet.
    const elsewhere = { 'x-forwarded-for': '10.0.0.10' }
    const options = {
      transports: ['websocket'],
      autoConnect: false,
      reconnection: false,
      extraHeaders: elsewhere,
    }
    const lines = Array.from({ length: 190 }, () => new Manager(url, options))
    await Promise.all(lines.map((line) => new Promise<unknown>((resolve) => line.open(resolve))))
    const hello = toJson({ number: 1, language: 'x'.repeat(900_000), subscriptions: [], calls: [] })
    await sendOnAll(lines, `40${JSON.stringify({ hello })}`)
    for (const { engine } of lines) engine.close()
  },
}

interface Attacker {
  readonly socket: Socket
  greet(hello: { subscriptions: SubscribeMessage[] }): Promise<void>
  call(name: string, ...args: unknown[]): Promise<Answer | void>
}

const everybody = { _clientList: null, _allClients: true, _table: 'allActiveClients', _findFilters: {} }

/** What an account might do with many connections. */
export const connectionAttacks = {
  async 'sends 2 MB on each of 100 connections at once'(_: Attacker, open: () => Promise<Attacker>) {
    const windows = await Promise.all(Array.from({ length: 100 }, open))
    const call = toJson({ id: 'long', name: 'addNoteNewClient', args: [{ note: 'x'.repeat(2_000_000) }] })
    const lines = windows.map(({ socket }) => socket.io)
    await sendOnAll(lines, `42${JSON.stringify(['call', call])}`)
    for (const { socket } of windows) socket.close()
  },
  async 'follows 20,000 lists on 40 connections, and tags all clients'(
    attacker: Attacker,
    open: () => Promise<Attacker>,
  ) {
    const windows = await Promise.all(Array.from({ length: 40 }, open))
    const searches = (window: number) =>
      Array.from({ length: 500 }, (_, i) => ({
        ...{ id: i + 1, name: 'clientList' },
        args: ['allActiveClients', { _searchClients: `nobody ${window} ${i}` }, { limit: 100, skip: 0 }],
      }))
    await Promise.all(windows.map((window, i) => window.greet({ subscriptions: searches(i) })))
    for (const tag of ['one', 'two'])
      await attacker.call('addMultiTagsClient', { _inputTags: [tag], ...everybody })
    for (const { socket } of windows) socket.close()
  },
}
