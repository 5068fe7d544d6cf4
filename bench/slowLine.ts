import { once } from 'node:events'
import { connect, createServer, type AddressInfo, type Socket } from 'node:net'
import { setTimeout as pause } from 'node:timers/promises'

/** What somebody's device gets of the network. */
export interface Speed {
  megabits: number
  /** There and back. */
  milliseconds: number
}

/** So much goes at a time, so that what loads side by side shares the line. */
const pieceSize = 4096

/** A way to the backend that is as slow as a phone's. All connections of one line share it. */
export async function slowLineTo(backend: string, { megabits, milliseconds }: Speed) {
  let freeAt = 0

  async function ask(page: Socket, far: Socket): Promise<void> {
    // Opening a connection is a way there and back as well.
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
