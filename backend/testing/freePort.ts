import { createServer } from 'node:net'

/** Counted on, so that two backends that start at the same time don't get the same port. */
let tried = Math.floor(Math.random() * 1000)

/**
 * A port that stays free while a backend restarts. Each process that runs tests has ports of its own, and all lie below
 * 32768: from there on, the system hands out ports for outgoing connections.
 */
export async function freePort(): Promise<number> {
  const runner = Number(process.env.VITEST_POOL_ID ?? 0) % 12
  const port = 20_000 + runner * 1000 + (tried++ % 1000)
  const probe = createServer()
  const isFree = await new Promise<boolean>((resolve) => {
    probe.once('error', () => resolve(false))
    probe.listen(port, 'localhost', () => resolve(true))
  })
  if (!isFree) return freePort()
  await new Promise((resolve) => probe.close(resolve))
  return port
}
