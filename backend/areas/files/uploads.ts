import { Server } from '@tus/server'
import { largestUpload } from '@/records'
import { randomId } from '@/store'
import type { Handler } from '@backend/engine/server'
import type { FileFolder } from './folder'

/**
 * Takes files in pieces; whoever was interrupted asks how much has arrived and sends the rest. What becomes of the
 * bytes is decided by the method that makes a file of them.
 */
export function takeUploads(
  folder: FileFolder,
  userOf: (authorization: unknown) => string | undefined,
): Handler {
  const server = new Server({
    path: '/upload',
    datastore: folder.uploads,
    maxSize: largestUpload,
    relativeLocation: true,
    allowedOrigins: [],
    namingFunction: () => randomId(),
    onUploadCreate: async ({ headers }) => ({
      metadata: { userId: userOf(headers.get('authorization')) ?? null },
    }),
    onResponseError: (_request, error) => {
      if ('status_code' in error) return undefined
      console.error('An upload could not be written; is the disk full?', error)
      // "Insufficient storage": whoever sends stops trying.
      return { status_code: 507, body: '' }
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
