import { once } from 'node:events'
import { createServer, type IncomingMessage, type Server as HttpServer, type ServerResponse } from 'node:http'
import { constants, deflateSync } from 'node:zlib'
import { Server as SocketServer, type Socket } from 'socket.io'
import { fromJson, largestMessage, type SubscribeMessage, type CallMessage, type HelloMessage } from '@/store'
import { bounds, keepSimple, keepWithin, written } from './bounds'
import { addressOf, Gate, idOf } from './gate'
import type { Peer } from './peer'
import { Unread } from './unread'
import type { Service } from '../service'

/** The longest id that a call may have, since the id is kept with the answer. */
const longestId = 40

/** Updates with more characters than this are sent compressed: shorter ones would hardly get smaller. */
const leastPacked = 1000
/**
 * Compressing a megabyte takes four milliseconds, less than writing it did, and nothing is kept for the connection.
 */
const quickly = { level: constants.Z_BEST_SPEED }

/** Answers a web request, or returns false to leave it to the next handler. */
export type Handler = (request: IncomingMessage, response: ServerResponse) => boolean | Promise<boolean>

export interface BackendServer {
  http: HttpServer
  /** Ends every connection; pages come back by themselves when somebody listens again. */
  close(): Promise<void>
}

/** One address for everything: the application's files, uploads, and the connection over which records travel. */
export function createBackendServer(service: Service, handlers: Handler[]): BackendServer {
  const http = createServer((request, response) => {
    respond(handlers, request, response).catch((error: unknown) => {
      console.error(`${request.method} ${request.url} failed:`, error)
      if (!response.headersSent) response.writeHead(500)
      response.end()
    })
  })
  http.maxRequestsPerSocket = bounds.requests
  const { settings } = service
  const gate = new Gate(settings)
  const allUnread = new Unread()
  http.on('connection', (line) => {
    const place = {
      address: line.remoteAddress,
      waiting: () => line.writableLength,
      end: () => line.destroy(),
    }
    line.once('close', allUnread.watch(place))
  })
  // If a connection asks for a web socket where there is none, nobody reads it, and its end would never be noticed. So
  // it is closed, once everything that serves web sockets has had the chance to take it.
  http.on('upgrade', (_request, line) => {
    setImmediate(() => line.listenerCount('data') === 0 && line.destroy())
  })
  const sockets = new SocketServer(http, {
    maxHttpBufferSize: largestMessage,
    serveClient: false,
    allowRequest: (request, decide) => decide(null, gate.admits(request)),
  })
  /** After what has come from the page until now. */
  const endInTurn = (peer: Peer) => peer.later(() => service.disconnect(peer))
  sockets.engine.on('connection', (wire: Socket['conn']) => {
    const address = addressOf(wire.request, settings)
    // Anybody can send a large first message, so that waits for its turn like all others.
    const visitor = service.connect({
      connectionId: idOf(wire),
      address,
      send() {},
      disconnect: () => wire.close(true),
    })
    wire.once('close', () => endInTurn(visitor))
    gate.watch(wire, visitor)
  })
  sockets.engine.use((request: IncomingMessage, _response: unknown, next: () => void) => {
    gate.follow(request)
    next()
  })
  sockets.on('connection', (socket) => {
    let unread = 0
    socket.conn.on('drain', () => (unread = 0))
    const disconnect = () => socket.conn.close(true)
    const end = () => {
      disconnect()
      // Otherwise the page is given half a minute to read what was sent before.
      socket.request.socket.destroy()
    }
    const address = addressOf(socket.request, settings)
    socket.conn.once('close', allUnread.watch({ address, waiting: () => unread, end }))
    const peer = service.connect({
      connectionId: socket.id,
      address,
      *send(update) {
        const text = yield* written(update)
        keepWithin(peer.userId ? 'updateCharacters' : 'updateCharactersSignedOut', (unread += text.length))
        allUnread.add(text.length)
        socket.emit('update', peer.unpacks && text.length > leastPacked ? deflateSync(text, quickly) : text)
      },
      disconnect,
    })
    endInTurn(gate.lead(socket.conn, peer))
    // Anybody may connect and send anything: what has not the right shape is dropped here.
    const hearing =
      <T>(fits: (value: T) => boolean, act: (value: T) => void) =>
      (text: string) => {
        keepWithin('messageCharacters', text.length)
        const value = read(text) as T
        if (fits(value)) act(value)
      }
    const greet = hearing<HelloMessage>(isHello, (hello) => peer.hello(hello))
    const messages = new Map([
      ['hello', greet],
      ['subscribe', hearing<SubscribeMessage>(isAsked, (asked) => peer.subscribe(asked))],
      ['unsubscribe', hearing<number>(isNumber, (id) => peer.unsubscribe(id))],
      ['call', hearing<CallMessage>(isCalled, (call) => peer.call(call))],
      ['language', hearing<string>(isText, (language) => peer.setLanguage(language))],
    ])
    // Messages of no known kind wait for their turn too, or a flood of them would be free.
    socket.onAny((kind: string, text: unknown) => {
      const said = String(text)
      peer.guarded(() => peer.receive(said.length, () => messages.get(kind)?.(said)))
    })
    // Messages that the page sent before it was closed are handled first. The library hands them over in the next tick.
    socket.on('disconnect', () => process.nextTick(() => endInTurn(peer)))
    // The first hello has come with the request to connect. It is deleted there, since the request is kept as long as
    // the connection.
    const { auth } = socket.handshake
    peer.guarded(() => greet(String(auth.hello)))
    delete auth.hello
  })
  return { http, close: () => sockets.close() }
}

/**
 * Keeps other sites from showing ours in a frame: they could lay it under their own page, and have people press what
 * they don't see.
 */
export const ownFrames = "frame-ancestors 'self'"

async function respond(
  handlers: Handler[],
  request: IncomingMessage,
  response: ServerResponse,
): Promise<void> {
  // Requests that come over one connection at once are answered in turn. Until then the response isn't told when the
  // connection ends, so a file that was already opened for it would stay open.
  if (!response.socket) await once(response, 'socket')
  response.setHeader('content-security-policy', ownFrames)
  response.setHeader('x-content-type-options', 'nosniff')
  for (const handle of handlers) if (await handle(request, response)) return
  response.writeHead(404).end()
}

function read(message: string): unknown {
  keepSimple(message)
  try {
    return fromJson(message)
  } catch {
    return undefined
  }
}

const isNumber = (value: unknown) => typeof value === 'number'
const isText = (value: unknown) => typeof value === 'string'
const isNamed = (value: SubscribeMessage | CallMessage) => isText(value?.name) && Array.isArray(value.args)
const isAsked = (value: SubscribeMessage) => isNamed(value) && isNumber(value.id) && value.id > 0
const isCalled = (value: CallMessage) =>
  isNamed(value) &&
  isText(value.id) &&
  value.id.length <= longestId &&
  [value.age, value.heard].every((given) => given === undefined || isNumber(given))
const isHello = (value: HelloMessage) =>
  isNumber(value?.number) &&
  isText(value.language) &&
  Array.isArray(value.subscriptions) &&
  value.subscriptions.every(isAsked) &&
  Array.isArray(value.calls) &&
  value.calls.every(isCalled)
