import { WebSocket as Line, XHR } from 'socket.io-client'

declare global {
  interface Window {
    /** What the start page has opened (`scripts/pagesWithFiles.ts`), has said about us, and has heard. */
    openedLine?: { socket: WebSocket; said?: string; heard: MessageEvent[] }
  }
}

let said: string | undefined

/** What the start page has told the backend about us on the line that is in use now; answered once. */
export function saidByStartPage(): string | undefined {
  const once = said
  said = undefined
  return once
}

/**
 * Opening a line takes two ways there and back, and the first records another one. None of them waits until the scripts
 * are there.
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
    // Whoever asks for it listens from now on, and has missed this.
    if (socket.readyState === WebSocket.OPEN)
      queueMicrotask(() => {
        socket.onopen!(new Event('open'))
        for (const message of heard) socket.onmessage!(message)
      })
    return socket
  }

  /** The request to connect, which comes first, has gone out with the greeting. */
  override doWrite(...[packet, data]: Parameters<Line['doWrite']>): void {
    if (!this.isGreeted) super.doWrite(packet, data)
    this.isGreeted = false
  }
}

/** Polling is for the few networks that let nothing else through. */
export const transports = [OpenedSocket, XHR]
