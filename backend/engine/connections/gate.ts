import type { IncomingMessage } from 'node:http'
import { isIPv6 } from 'node:net'
import type { Readable } from 'node:stream'
import type { Socket } from 'socket.io'
import type { Settings } from '@backend/settings'
import { bounds, keepSimple, keepWithin, OutOfBounds } from './bounds'
import type { Peer } from './peer'

type Wire = Socket['conn']
type Known = Pick<Settings, 'behindProxy' | 'rootUrl'>

/**
 * The network address of a visitor. Of the addresses in the header only the last comes from the proxy: the visitor
 * may have made up those before it.
 */
export function addressOf(
  { headers, socket }: Pick<IncomingMessage, 'headers' | 'socket'>,
  { behindProxy }: Known,
): string {
  const seen = behindProxy ? String(headers['x-forwarded-for'] ?? '').split(',') : []
  return networkOf(seen.at(-1)?.trim() || (socket.remoteAddress ?? ''))
}

/** Shortens an IPv6 address to its first 56 bits: somebody who has one address often has all that begin like it. */
export function networkOf(address: string): string {
  if (!isIPv6(address) || address.startsWith('::')) return address
  const [before = [], after = []] = address.split('::').map((part) => part.split(':').filter(Boolean))
  const between = Array.from({ length: Math.max(0, 8 - before.length - after.length) }, () => '0')
  const groups = [...before, ...between, ...after].slice(0, 4)
  const kept = [0xffff, 0xffff, 0xffff, 0xff00]
  return `${groups.map((group, place) => (parseInt(group, 16) & kept[place]!).toString(16)).join(':')}::`
}

/** This machine itself, or a proxy on it that does not pass on the visitors' addresses. */
export const isLocal = (address: string) => /^(::ffff:)?127\.|^::1$/.test(address)

/** A connection, and what has come over it. */
interface Line {
  wire: Wire
  peer: Peer
  bytes: number
  /** How many requests to connect it has sent. */
  greetings: number
  /** How many times it was asked whether it is still there, and has not answered yet. */
  pings: number
}

/** Decides who may connect, and ends a connection that sends what no page would, before any of it is read. */
export class Gate {
  /** By the id of the connection. */
  private readonly lines = new Map<string, Line>()
  private readonly origin: string

  constructor(private readonly settings: Known) {
    this.origin = new URL(settings.rootUrl).origin
  }

  admits(request: IncomingMessage): boolean {
    // No page asks for answers as scripts. What comes over such a connection is encoded, and could not be counted.
    const asksForScripts = parametersOf(request).j !== undefined
    return !asksForScripts && this.isFromHere(request) && this.hasRoomFor(addressOf(request, this.settings))
  }

  /**
   * Refuses pages of other sites, which would connect from within their visitor's network. Programs that are no
   * browser send no origin, and are let in.
   */
  private isFromHere({ headers: { origin, host } }: IncomingMessage): boolean {
    return !origin || [`http://${host}`, `https://${host}`, this.origin].includes(origin)
  }

  private hasRoomFor(address: string): boolean {
    if (isLocal(address)) return true
    const there = [...this.lines.values()].filter(
      ({ wire }) => addressOf(wire.request, this.settings) === address,
    )
    const signedOut = there.filter(({ peer }) => !peer.userId)
    return there.length < bounds.connections && signedOut.length < bounds.connectionsSignedOut
  }

  /** `peer` stands for the page until it has asked to connect. */
  watch(wire: Wire, peer: Peer): void {
    const line: Line = { wire, peer, bytes: 0, greetings: 0, pings: 0 }
    this.lines.set(idOf(wire), line)
    wire.once('close', () => this.lines.delete(idOf(wire)))
    wire.on('packetCreate', ({ type }: Packet) => type === 'ping' && line.pings++)
    wire.on('packet', (packet: Packet) => this.guarded(line, () => checkPacket(line, packet)))
    if (wire.transport.name === 'websocket') this.count(line, wire.request.socket)
  }

  /** From now on, `peer` stands for the page. Returns the one that did until now. */
  lead(wire: Wire, peer: Peer): Peer {
    const line = this.lines.get(idOf(wire))!
    const former = line.peer
    line.peer = peer
    return former
  }

  /** Watches a request of a connection while it arrives: taking it apart could need seconds, and all the memory. */
  follow(request: IncomingMessage): void {
    const line = this.lines.get(parametersOf(request).sid ?? '')
    if (!line) return
    if (request.method === 'POST') this.count(line, request, betweenPackets)
    else if (request.headers.upgrade) this.count(line, request.socket)
  }

  /**
   * Reads what comes when it is the page's turn, because a large message takes long to decode. Counts it, and how often
   * it contains `separator`.
   */
  private count(line: Line, source: Readable, separator?: number): void {
    let packets = 1
    const read = () => {
      source.read()
      // Since Node.js 26 this reads only the first piece of what has arrived. The rest is read in the page's next turn,
      // because reading everything at once would keep other accounts waiting.
      if (source.readableLength > 0 && !source.destroyed) line.peer.later(read)
    }
    source.on('readable', () => line.peer.later(read))
    source.on('data', (chunk: Buffer) => {
      this.guarded(line, () => {
        line.bytes += chunk.length
        if (!line.peer.userId) keepWithin('receivedSignedOut', line.bytes)
        if (separator === undefined) return
        for (let at = chunk.indexOf(separator); at !== -1; at = chunk.indexOf(separator, at + 1))
          keepWithin('packets', ++packets)
      })
      // After the connection was ended, more would be read until the other side hangs up.
      if (!this.lines.has(idOf(line.wire))) source.destroy()
    })
  }

  /** Ends the connection if the check fails. */
  private guarded({ wire }: Line, check: () => void): void {
    try {
      check()
    } catch (error) {
      const why = (error as OutOfBounds).message
      console.error(`A connection from ${addressOf(wire.request, this.settings)} is ended:`, why)
      wire.close(true)
    }
  }
}

interface Packet {
  type: string
  data?: unknown
}

/** The character between the packets of one request. */
const betweenPackets = 0x1e

/**
 * The parameters of the request's address, as the library has read them: whoever names two connections must not have
 * one counted and the other used.
 */
const parametersOf = (request: IncomingMessage) =>
  (request as unknown as { _query: { sid?: string; j?: string } })._query

/** The library's types hide the id, by which later requests name their connection. */
export const idOf = (wire: Wire) => (wire as unknown as { id: string }).id

/**
 * A page asks to connect once, and says everything else in one text each, which is read when it is the page's turn. It
 * also answers when it is asked whether it is still there.
 */
function checkPacket(line: Line, { type, data = '' }: Packet): void {
  if (type === 'pong' && line.pings-- > 0) return
  if (type !== 'message' || typeof data !== 'string') throw new OutOfBounds('it sends what no page does')
  if (data.startsWith('0') && ++line.greetings > 1) throw new OutOfBounds('it asks to connect again')
  keepSimple(data, oneText)
}

const oneText = { depth: 1, parts: 1, values: 1, names: 1 }
