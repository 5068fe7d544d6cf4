import type { Server } from 'node:http'
import { servePages } from './engine/connections/pages'
import type { Handler } from './engine/connections/server'
import { readSettings } from './settings'
import { startBackend } from './start'

const settings = readSettings(process.env)
let pages = servePages(['dist', 'dist-before'], settings.outside.open)
const backend = await startBackend(settings, (request, response) => pages(request, response))
if (process.argv.includes('--dev')) pages = await serveSources(backend.http)
console.log(`Open ${backend.url}`)

for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.once(signal, () => {
    backend.service.close()
    process.exit(0)
  })
}

/** While developing, pages come straight from the sources and follow every edit. */
async function serveSources(http: Server): Promise<Handler> {
  const { createServer } = await import('vite')
  const vite = await createServer({ server: { middlewareMode: true, hmr: { server: http } }, appType: 'spa' })
  return (request, response) => {
    vite.middlewares(request, response)
    return true
  }
}
