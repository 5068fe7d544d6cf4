import { createServer } from 'node:net'

/** Goes up with each call, so that two backends that start at the same time get different ports. */
let next = Math.floor(Math.random() * 1000)

/**
 * A port that nobody else takes while a backend restarts. Each process that runs tests has a thousand ports of its own.
 * All lie below 32768: from there on, the system hands out ports for outgoing connections.
 */
export async function freePort(): Promise<number> {
  const testProcess = Number(process.env.VITEST_POOL_ID ?? 0) % 12
  const port = 20_000 + testProcess * 1000 + (next++ % 1000)
  const probe = createServer()
  const isFree = await new Promise<boolean>((resolve) => {
    probe.once('error', () => resolve(false))
    probe.listen(port, 'localhost', () => resolve(true))
  })
  if (!isFree) return freePort()
  await new Promise((resolve) => probe.close(resolve))
  return port
}
