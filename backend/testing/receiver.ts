import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { text } from 'node:stream/consumers'

/**
 * A server that takes the place of outside services. Each has a first folder of its own in the address. It serves
 * `scripts` and stores what is sent to it.
 */
export async function startReceiver(scripts: Record<string, string> = {}) {
  const requests: { path: string; authorization?: string; data: unknown }[] = []
  const failing = new Set<string>()
  const http = createServer(async (request, response) => {
    const path = request.url!
    const service = path.split('/')[1]!
    const body = await text(request)
    if (request.method !== 'OPTIONS') {
      const json = body.startsWith('data=') ? new URLSearchParams(body).get('data') : body
      requests.push({ path, authorization: request.headers.authorization, data: json && JSON.parse(json) })
    }
    if (failing.has(service)) return void response.destroy()
    response.writeHead(200, { 'access-control-allow-origin': '*', 'access-control-allow-headers': '*' })
    response.end(scripts[service])
  })
  await new Promise<void>((resolve) => http.listen(0, 'localhost', resolve))
  return {
    url: `http://localhost:${(http.address() as AddressInfo).port}`,
    requests,
    /** The services that break off the connection. */
    failing,
    /** What was sent to addresses that begin with `path`. */
    got: <Data>(path: string) =>
      requests.filter((one) => one.path.startsWith(path)).map(({ data }) => data as Data),
    stop() {
      http.closeAllConnections()
      http.close()
    },
  }
}

export type Receiver = Awaited<ReturnType<typeof startReceiver>>
