import type { IncomingMessage, ServerResponse } from 'node:http'
import { callerOf, type Caller } from '@/records'
import { hourMs } from '@backend/engine'
import type { Handler } from '@backend/engine/connections/server'
import type { Service } from '@backend/engine/service'
import { awardBackgroundPath, sendAwardBackground } from './awardBackground'
import { sendFile } from './downloads'
import { FileFolder } from './folder'
import { userOfTicket } from './tickets'
import { takeUploads } from './uploads'

export { files } from './stored'
export { keepDrawing } from './pictures'

/** Sets a cookie for pictures and sounds, since their HTML elements can't send a login token. */
const accessPath = '/cdn/storage/access'
const yearSeconds = 365 * 24 * 60 * 60

type Logins = Pick<Service, 'records' | 'userOfToken' | 'isLocked'>

/** Takes uploads, and sends files to everybody who may see them. */
export function filesHandler(
  service: Logins & Pick<Service, 'clock' | 'run' | 'settings'>,
  dataDir: string,
): Handler {
  const { records } = service
  const folder = new FileFolder(dataDir)
  const uploads = takeUploads(folder, (authorization) => userOf(service, bearer(authorization)), service)
  const tidy = () => folder.tidy(isStored, service.clock.isDoubted()).catch(console.error)
  // Tidies up at the start too: a backup may have brought back records whose files were put aside.
  void tidy()
  setInterval(tidy, hourMs).unref()

  return async (request, response) => {
    const url = request.url ?? ''
    if (/^\/upload(\/|$)/.test(url)) return uploads(request, response)
    if (!url.startsWith('/cdn/storage/')) return false
    if (url.split('?')[0] === awardBackgroundPath) sendAwardBackground(url, response)
    else if (request.method === 'GET' || request.method === 'HEAD') {
      return sendFile(folder, records, callerOf(records, readerOf(request)), request, response)
    } else if (url === accessPath) giveAccess(request, response)
    else response.writeHead(405).end()
    return true
  }

  function readerOf(request: IncomingMessage): string | undefined {
    const holder = userOfTicket(request.url!, service.clock.now())
    return holder && !service.isLocked(holder) ? holder : userOf(service, cookie(request))
  }

  /** POST sets the cookie for a login token, DELETE removes it. */
  function giveAccess(request: IncomingMessage, response: ServerResponse): void {
    const token = request.method === 'POST' ? bearer(request.headers.authorization) : undefined
    const known = token && userOf(service, token) !== undefined
    const [value, age] = known ? [token, yearSeconds] : ['', 0]
    const rules = ['Path=/cdn/storage', `Max-Age=${age}`, 'HttpOnly', 'SameSite=Lax']
    if (request.headers.origin?.startsWith('https:')) rules.push('Secure')
    response.setHeader('set-cookie', [`${cookieName(request)}=${value}`, ...rules].join('; '))
    response.writeHead(request.method === 'POST' && !known ? 401 : 204).end()
  }

  function isStored(id: string): boolean {
    return [records.Images, records.Documents, records.VoiceNotes].some(
      (files) => files.get(id) !== undefined,
    )
  }
}

export function callerByCookie(service: Logins, request: IncomingMessage): Caller {
  return callerOf(service.records, userOf(service, cookie(request)))
}

/** The login of a deleted account lasts for a while, but opens nothing here. */
function userOf(service: Logins, token: string | undefined): string | undefined {
  const userId = service.userOfToken(token)
  return service.isLocked(userId) ? undefined : service.records.Users.get(userId)?._id
}

function bearer(authorization: unknown): string | undefined {
  return /^Bearer ([\w-]+)$/.exec(String(authorization))?.[1]
}

/**
 * The port is part of the name, because browsers send cookies to all ports of a host: two backends on one machine
 * would overwrite each other's.
 */
function cookieName(request: IncomingMessage): string {
  return `files-${request.socket.localPort}`
}

function cookie(request: IncomingMessage): string | undefined {
  const name = cookieName(request)
  const pairs = (request.headers.cookie ?? '').split('; ').map((pair) => pair.split('='))
  return pairs.find(([key]) => key === name)?.[1]
}
