import { WebSocket as Line, XHR } from 'socket.io-client'

declare global {
  interface Window {
    /** What the start page has opened (`scripts/pagesWithFiles.ts`), and has heard on it. */
    openedLine?: { socket: WebSocket; heard: MessageEvent[] }
  }
}

/** Opening a line takes two ways there and back, for which the first one doesn't wait until the scripts are there. */
class OpenedLine extends Line {
  override createSocket(...address: Parameters<Line['createSocket']>): WebSocket {
    const { openedLine } = window
    delete window.openedLine
    if (!openedLine || openedLine.socket.readyState > WebSocket.OPEN) return super.createSocket(...address)
    const { socket, heard } = openedLine
    // Whoever asks for it listens from now on, and has missed this.
    if (socket.readyState === WebSocket.OPEN)
      queueMicrotask(() => {
        socket.onopen!(new Event('open'))
        for (const message of heard) socket.onmessage!(message)
      })
    return socket
  }
}

/** Polling is for the few networks that let nothing else through. */
export const transports = [OpenedLine, XHR]
