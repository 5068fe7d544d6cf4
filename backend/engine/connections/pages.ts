import { createHash } from 'node:crypto'
import { existsSync, readFileSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import { extname, join, normalize } from 'node:path'
import type { OutsideServices } from '@/records/outside'
import { ownFrames, type Handler } from './server'

const types: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.mp3': 'audio/mpeg',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.txt': 'text/plain; charset=utf-8',
  '.webmanifest': 'application/manifest+json',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
}

interface Page {
  body: Buffer
  /** Compressed by the build, so that no visitor waits for it. */
  small?: Buffer
  headers: Record<string, string>
}

/**
 * Serves the built application. The files of the build before stay available, so that a page that is open while a new
 * release arrives can still load the rest of itself.
 */
export function servePages(folders: string[], services: OutsideServices = {}): Handler {
  const known = new Map<string, Promise<Page | undefined>>()
  const startPageOf = startPagesIn(folders[0]!)
  return async (request, response) => {
    if (request.method !== 'GET' && request.method !== 'HEAD') return false
    const path = normalize(`/${decodedPath(request.url ?? '/')}`)
    // An address of the application itself has no file: its start page reads the address.
    const ownName = extname(path) in types ? path : startPageOf(path)
    const name = ownName ?? '/index.html'
    let page = known.get(name)
    if (!page) {
      page = load(folders, name, services)
      if (await page) known.set(name, page)
    }
    const found = await page
    if (!found) return false
    const small = /\bbr\b/.test(String(request.headers['accept-encoding'])) ? found.small : undefined
    // The page says in words that there is nothing here; others learn it by the status.
    response.writeHead(ownName ? 200 : 404, { ...found.headers, ...(small && { 'content-encoding': 'br' }) })
    response.end(request.method === 'HEAD' ? undefined : (small ?? found.body))
    return true
  }
}

/**
 * Finds the start page for an address. The build writes one for each page, which names that page's files
 * (`scripts/pagesWithFiles.ts`).
 */
function startPagesIn(folder: string): (path: string) => string | undefined {
  const file = join(folder, 'pages.json')
  const table: [string, string][] = existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : []
  const pages = table
    // As in the router, a word goes before a parameter.
    .toSorted(([one], [other]) => one.split(':').length - other.split(':').length)
    .map(([path, name]) => ({ name, pattern: new RegExp(`^${path.replace(/:\w+/g, '[^/]+')}/?$`, 'i') }))
  return (path) => pages.find(({ pattern }) => pattern.test(path))?.name
}

function decodedPath(url: string): string {
  try {
    return decodeURIComponent(url.split('?')[0]!)
  } catch {
    return '/'
  }
}

/**
 * Allows scripts that are files or stand in the page as it was built, but none within what somebody has written. The
 * card field, videos and services bring theirs from hosts of their own choice, and a phone app's plug-ins evaluate
 * texts.
 */
function policyOf(page: string, { tagManager, ...others }: OutsideServices): string {
  const hashes = Array.from(page.matchAll(/<script>(.*?)<\/script>/gs), ([, script]) => {
    return `'sha256-${createHash('sha256').update(script!).digest('base64')}'`
  })
  const hosts = Object.values({ tagManager, ...others }).flatMap((service) =>
    typeof service === 'object' && 'url' in service ? new URL(service.url).origin : [],
  )
  // The tag manager puts scripts into the page. Browsers ignore 'unsafe-inline' if a hash stands beside it.
  const inPage = tagManager ? ["'unsafe-inline'"] : hashes
  const scripts = ["'self'", "'unsafe-eval'", 'https:', ...new Set(hosts), ...inPage].join(' ')
  return `script-src ${scripts}; object-src 'none'; base-uri 'self'; ${ownFrames}`
}

async function load(folders: string[], name: string, services: OutsideServices): Promise<Page | undefined> {
  const file = folders.map((folder) => join(folder, name)).find((path) => existsSync(path))
  if (!file) return undefined
  const body = await readFile(file)
  return {
    body,
    small: existsSync(`${file}.br`) ? await readFile(`${file}.br`) : undefined,
    headers: {
      'content-type': types[extname(file)]!,
      vary: 'accept-encoding',
      ...(extname(file) === '.html' && { 'content-security-policy': policyOf(body.toString(), services) }),
      // Built files carry their content's hash in their name.
      'cache-control': name.startsWith('/assets/') ? 'public, max-age=31536000, immutable' : 'no-cache',
    },
  }
}
