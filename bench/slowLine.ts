import { once } from 'node:events'
import { connect, createServer, type AddressInfo, type Socket } from 'node:net'
import { setTimeout as pause } from 'node:timers/promises'

/** The speed of a device's connection. */
export interface Speed {
  megabits: number
  /** The time of a round trip. */
  milliseconds: number
}

/** The number of bytes that are passed on at a time, so that parallel downloads share the connection. */
const pieceSize = 4096

/**
 * A proxy in front of the backend that is as slow as a phone's connection. All sockets to one proxy share its speed.
 */
export async function slowLineTo(backend: string, { megabits, milliseconds }: Speed) {
  let freeAt = 0

  async function ask(page: Socket, far: Socket): Promise<void> {
    // Opening a connection takes a round trip as well.
    const opened = pause(milliseconds)
    for await (const asked of page) {
      await opened
      setTimeout(() => far.write(asked), milliseconds / 2)
    }
  }

  async function answer(page: Socket, far: Socket): Promise<void> {
    for await (const answered of far as AsyncIterable<Buffer>) {
      for (let from = 0; from < answered.length; from += pieceSize) {
        const piece = answered.subarray(from, from + pieceSize)
        freeAt = Math.max(freeAt, performance.now()) + (piece.length * 8) / (megabits * 1000)
        await pause(freeAt - performance.now())
        setTimeout(() => page.write(piece), milliseconds / 2)
      }
    }
  }

  const server = createServer((page) => {
    const far = connect(Number(new URL(backend).port), 'localhost')
    const end = () => [page, far].forEach((one) => one.destroy())
    Promise.race([ask(page, far), answer(page, far)]).then(end, end)
  }).listen(0, 'localhost')
  await once(server, 'listening')
  const url = `http://localhost:${(server.address() as AddressInfo).port}`
  return { url, close: () => server.close() }
}
