import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { text } from 'node:stream/consumers'

/** Stands in for outside services, each under a first folder of its own: it hands out `scripts`, and keeps what is posted. */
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
    /** The services that hang up. */
    failing,
    /** What has been posted to addresses that begin so. */
    got: <Data>(path: string) =>
      requests.filter((one) => one.path.startsWith(path)).map(({ data }) => data as Data),
    stop() {
      http.closeAllConnections()
      http.close()
    },
  }
}

export type Receiver = Awaited<ReturnType<typeof startReceiver>>
