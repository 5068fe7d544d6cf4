import { WebSocket as Line, XHR } from 'socket.io-client'

declare global {
  interface Window {
    /**
     * Set by the inline script of the start page (`scripts/pagesWithFiles.ts`): the socket that it has opened, the
     * content of the hello that it has sent (`said`), and all messages that have arrived (`heard`).
     */
    openedLine?: { socket: WebSocket; said?: string; heard: MessageEvent[] }
  }
}

let said: string | undefined

/**
 * The content of the hello that the start page has sent on the current connection. Only the first call returns it.
 */
export function saidByStartPage(): string | undefined {
  const once = said
  said = undefined
  return once
}

/**
 * Connecting takes two round trips, and the first records take a third. The inline script of the start page begins
 * while the other scripts still load. This class takes over its socket and hands on what has arrived meanwhile.
 */
class OpenedSocket extends Line {
  private isGreeted = false

  override createSocket(...address: Parameters<Line['createSocket']>): WebSocket {
    const { openedLine } = window
    delete window.openedLine
    if (!openedLine || openedLine.socket.readyState > WebSocket.OPEN) return super.createSocket(...address)
    const { socket, heard } = openedLine
    said = openedLine.said
    this.isGreeted = said !== undefined
    // The library listens to the socket only from now on, so the events that it has missed are repeated.
    if (socket.readyState === WebSocket.OPEN)
      queueMicrotask(() => {
        socket.onopen!(new Event('open'))
        for (const message of heard) socket.onmessage!(message)
      })
    return socket
  }

  /** Skips the first message, the request to connect, if the start page has already sent it with the hello. */
  override doWrite(...[packet, data]: Parameters<Line['doWrite']>): void {
    if (!this.isGreeted) super.doWrite(packet, data)
    this.isGreeted = false
  }
}

/** Polling is for the few networks that let no other connection through. */
export const transports = [OpenedSocket, XHR]
