import type { Server } from 'node:http'
import { servePages } from './engine/connections/pages'
import type { Handler } from './engine/connections/server'
import { CannotStart } from './engine/failure'
import { readSettings } from './settings'
import { startBackend } from './start'

// Warnings and errors get a timestamp, because logs are often read days later.
for (const level of ['warn', 'error'] as const) {
  const say = console[level]
  console[level] = (...words: unknown[]) => say(new Date().toISOString(), ...words)
}

try {
  await start()
} catch (error) {
  console.error(error instanceof CannotStart ? error.message : error)
  process.exit(1)
}

async function start(): Promise<void> {
  const settings = readSettings(process.env)
  let pages = servePages(['dist', 'dist-before'], settings.outside.open)
  const backend = await startBackend(settings, (request, response) => pages(request, response))
  if (process.argv.includes('--dev')) pages = await serveSources(backend.http)
  console.log(`Open ${backend.url}`)

  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    // `on`, not `once`: a second signal, as when a whole group of processes is ended, must not kill the process while
    // it is still stopping.
    process.on(signal, async () => {
      await backend.stop()
      backend.service.close()
      process.exit(0)
    })
  }
}

/** For development: serves the pages from the sources, so that they follow every edit. */
async function serveSources(http: Server): Promise<Handler> {
  const { createServer } = await import('vite')
  const vite = await createServer({ server: { middlewareMode: true, hmr: { server: http } }, appType: 'spa' })
  return (request, response) => {
    vite.middlewares(request, response)
    return true
  }
}
