import type { IncomingMessage } from 'node:http'
import { isIPv6 } from 'node:net'
import type { Socket } from 'socket.io'
import type { Settings } from '@backend/settings'
import { bounds, keepSimple, keepWithin, type OutOfBounds } from './bounds'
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

/** Shortens an IPv6 address to its network: somebody who has one address has 2^64 of them, which begin alike. */
export function networkOf(address: string): string {
  if (!isIPv6(address) || address.startsWith('::')) return address
  const [before = [], after = []] = address.split('::').map((part) => part.split(':').filter(Boolean))
  const between = Array.from({ length: Math.max(0, 8 - before.length - after.length) }, () => '0')
  const groups = [...before, ...between, ...after].slice(0, 4)
  return `${groups.map((group) => parseInt(group, 16).toString(16)).join(':')}::`
}

/** This machine itself, or a proxy on it that does not pass on the visitors' addresses. */
const isLocal = (address: string) => /^(::ffff:)?127\.|^::1$/.test(address)

/** Decides who may connect, and ends a connection that sends too much before any of it is read. */
export class Gate {
  /** By connection. There is no peer yet for one that has only just been opened. */
  private readonly peers = new Map<Wire, Peer | undefined>()
  private readonly origin: string

  constructor(private readonly settings: Known) {
    this.origin = new URL(settings.rootUrl).origin
  }

  admits(request: IncomingMessage): boolean {
    return this.isFromHere(request) && this.hasRoomFor(addressOf(request, this.settings))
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
    const there = [...this.peers].filter(([{ request }]) => addressOf(request, this.settings) === address)
    const signedOut = there.filter(([, peer]) => !peer?.userId)
    return there.length < bounds.connections && signedOut.length < bounds.connectionsSignedOut
  }

  watch(wire: Wire): void {
    let heard = 0
    this.peers.set(wire, undefined)
    wire.once('close', () => this.peers.delete(wire))
    wire.on('packet', ({ data }: { data?: unknown }) => {
      if (typeof data !== 'string') return
      try {
        if (!this.peers.get(wire)?.userId) keepWithin('receivedSignedOut', (heard += data.length))
        keepSimple(data)
      } catch (error) {
        const why = (error as OutOfBounds).message
        console.error(`A connection from ${addressOf(wire.request, this.settings)} is ended:`, why)
        wire.close(true)
      }
    })
  }

  lead(wire: Wire, peer: Peer): void {
    this.peers.set(wire, peer)
  }
}
