import { Server, type Locker } from '@tus/server'
import { isStaff, largestUpload } from '@/records'
import { randomId } from '@/store'
import { dailyLimit } from '@backend/access'
import type { Context } from '@backend/engine'
import { addressOf } from '@backend/engine/connections/gate'
import type { Handler } from '@backend/engine/connections/server'
import { failureOf } from '@backend/engine/failure'
import type { Service } from '@backend/engine/service'
import type { FileFolder } from './folder'

const mebibyte = 1024 * 1024

/** Each upload counts as at least this many bytes. Otherwise somebody could store any number of empty files. */
const smallestCharge = mebibyte / 10

/** Bytes are counted when an upload begins, because one that is never completed fills the disk too. */
const bytesOfStaff = dailyLimit('uploads', 2000 * mebibyte, 'uploaded-too-much')
const bytesOfClient = dailyLimit('uploads', 250 * mebibyte, 'uploaded-too-much')

/**
 * Anybody can open many accounts. So all accounts of one network whose addresses are not confirmed share this limit.
 */
const bytesOfStrangers = dailyLimit('uploads from', 250 * mebibyte, 'uploaded-too-much')

export function countBytes(context: Context, userId: string, bytes: number, network: string): void {
  const user = context.store.Users.get(userId)
  const ration = isStaff(user) ? bytesOfStaff : bytesOfClient
  ration.use(context, userId, bytes)
  if (user?.unconfirmed) bytesOfStrangers.use(context, network, bytes)
}

/**
 * Takes uploads in pieces. After an interruption the browser asks how much has arrived and sends the rest.
 * `storeFile` then makes a file of the upload.
 */
export function takeUploads(
  folder: FileFolder,
  userOf: (authorization: unknown) => string | undefined,
  service: Pick<Service, 'run' | 'settings'>,
): Handler {
  const server = new Server({
    path: '/upload',
    datastore: folder.uploads,
    locker: oneAtATime(),
    maxSize: largestUpload,
    relativeLocation: true,
    allowedOrigins: [],
    namingFunction: () => randomId(),
    async onUploadCreate({ headers, runtime }, { size = largestUpload }) {
      const userId = userOf(headers.get('authorization')) ?? ''
      const network = runtime?.node ? addressOf(runtime.node.req, service.settings) : ''
      await service.run((context) => {
        context.willStore(size)
        countBytes(context, userId, Math.max(size, smallestCharge), network)
      })
      return { metadata: { userId } }
    },
    onResponseError: (_request, error) => {
      if ('status_code' in error) return undefined
      const { reason } = failureOf('An upload', error)
      // 507 is "Insufficient storage": with this status the browser stops trying.
      return { status_code: reason === 'uploaded-too-much' ? 429 : 507, body: '' }
    },
  })
  return async (request, response) => {
    const [, id] = /^\/upload(?:\/(\w+))?$/.exec(request.url ?? '') ?? []
    const userId = userOf(request.headers.authorization)
    const begins = request.method === 'POST' && !id
    const goesOn = (request.method === 'HEAD' || request.method === 'PATCH') && id !== undefined
    if (userId && (begins || (goesOn && (await folder.uploaderOf(id)) === userId))) {
      await server.handle(request, response)
    } else {
      response.writeHead(userId ? 404 : 401).end()
    }
    return true
  }
}

/**
 * Lets one request at a time work on an upload. When a phone has lost its connection and asks how much has arrived, the
 * backend still waits for the rest of the last piece. So each request asks the one before it to end, and waits until it
 * has. The library's own locker would ask again and again meanwhile, which fills the memory.
 */
function oneAtATime(): Locker {
  /** The newest request for each upload, until it has ended. */
  const newest = new Map<string, { end(): void; ended: Promise<void> }>()
  return {
    newLock(id) {
      let unlock = () => {}
      const ended = new Promise<void>((resolve) => (unlock = resolve))
      const request = { end() {}, ended }
      return {
        async lock(_signal, end) {
          const before = newest.get(id)
          newest.set(id, request)
          const begins = Promise.resolve(before?.ended)
          // The library cuts a request off three seconds after it was asked to end. They are counted from the moment
          // it begins, because a piece that was cut off while it still waited would be refused for good.
          request.end = () => void begins.then(end)
          before?.end()
          await begins
        },
        async unlock() {
          if (newest.get(id) === request) newest.delete(id)
          unlock()
        },
      }
    },
  }
}
