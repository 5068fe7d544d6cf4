import { lookup } from 'node:dns/promises'
import { request } from 'node:https'
import { BlockList } from 'node:net'

const patienceMs = 10_000

const inside = new BlockList()
for (const network of [
  ...['0.0.0.0/8', '10.0.0.0/8', '100.64.0.0/10', '127.0.0.0/8'],
  ...['169.254.0.0/16', '172.16.0.0/12', '192.0.0.0/24', '192.168.0.0/16'],
  ...['198.18.0.0/15', '224.0.0.0/3'],
]) {
  const [start, bits] = network.split('/')
  inside.addSubnet(start!, Number(bits))
}

/**
 * Posts JSON to an address that somebody has typed in, and returns the response's status. The request can't reach
 * this machine or its network: the host is looked up only once, and redirections are not followed.
 */
export async function postToPublicHost(url: URL, headers: object, body: object): Promise<number> {
  const { address } = await lookup(url.hostname, { family: 4 })
  if (inside.check(address)) throw new Error(`${url.hostname} is not a public host.`)
  return new Promise((resolve, reject) => {
    const options = {
      method: 'POST',
      hostname: address,
      servername: url.hostname,
      headers: { ...headers, host: url.host, 'content-type': 'application/json' },
      signal: AbortSignal.timeout(patienceMs),
    }
    request(url, options, (answer) => {
      resolve(answer.statusCode ?? 0)
      answer.destroy()
    })
      .on('error', reject)
      .end(JSON.stringify(body))
  })
}
