/*
 * Checks over raw TCP connections that the server lets go of connections and files once the other
 * side leaves. Both tests share one server, whose single handler streams a large file for
 * `/download` and leaves other addresses to the closing 404. Each file it opens goes into a shared
 * list, from which the second test reads whether all were closed.
 */
import { once } from 'node:events'
import { createReadStream, type ReadStream } from 'node:fs'
import type { Server } from 'node:http'
import { connect, type AddressInfo } from 'node:net'
import { pipeline } from 'node:stream/promises'
import { afterAll, beforeAll, expect, it } from 'vitest'
import { startTestBackend, until } from '@backend/testing'
import { createBackendServer } from './server'

/** What the downloads have opened. */
const files: ReadStream[] = []
let backend: Awaited<ReturnType<typeof startTestBackend>>
let http: Server

beforeAll(async () => {
  backend = await startTestBackend()
  const server = createBackendServer(backend.service, [
    (request, response) => {
      if (request.url !== '/download') return false
      // Node's own program is larger than what a connection takes without being read.
      const file = createReadStream(process.execPath)
      files.push(file)
      // The pipeline closes the file when the response breaks off, and then rejects. The test
      // causes that on purpose, so the rejection is swallowed here.
      pipeline(file, response).catch(() => {})
      return true
    },
  ])
  http = server.http
  // Port 0 lets the system pick a free one, which `send` reads back from the server.
  await new Promise<void>((resolve) => http.listen(0, 'localhost', resolve))
})
afterAll(async () => {
  http.close()
  await backend.stop()
})

/** A connection over which these bytes are sent at once. */
function send(text: string) {
  const line = connect((http.address() as AddressInfo).port, 'localhost')
  line.on('error', () => {})
  line.write(text)
  return line
}
const openConnections = () =>
  new Promise<number>((resolve, reject) => {
    http.getConnections((error, count) => (error ? reject(error) : resolve(count)))
  })
const get = (path: string, ...headers: string[]) =>
  [`GET ${path} HTTP/1.1`, 'Host: localhost', ...headers, '', ''].join('\r\n')

it('closes a connection that asks for a web socket where there is none', async () => {
  const line = send(get('/nowhere', 'Connection: Upgrade', 'Upgrade: websocket'))
  await once(http, 'upgrade')
  // As long as nobody reads this, the end of the connection isn't noticed.
  line.end('more')
  await expect.poll(openConnections).toBe(0)
})

it('answers several requests over one connection in turn, and closes all files when it ends', async () => {
  let answers = ''
  const line = send(get('/one') + get('/other'))
  line.on('data', (text) => (answers += String(text)))
  // Two answers cut the text into three pieces, so 3 means that both requests were answered.
  await until(() => answers.split('404 Not Found').length === 3)
  line.destroy()

  // Five requests arrive in one write, so later ones are still waiting for their turn when the
  // connection is destroyed.
  const left = send(get('/download').repeat(5))
  await until(() => files.length > 0)
  left.destroy()
  await until(() => files.every((file) => file.closed))
})
