import { DetailedError, Upload } from 'tus-js-client'
import {
  checkFile,
  headLength,
  mayScaleDown,
  mediaType,
  Refusal,
  type FileCollection,
  type FileMeta,
  type StoredFile,
} from '@/records'
import { connection, qvCall } from '@/shell/live'
import { online } from '@/shell/waiting/online'
import { uploads } from '../dialogs/leaving'
import { scaledDown } from './scaledDown'

/** Proxies accept requests of this size (in bytes) by default. */
const chunkSize = 1024 * 1024

/** Tries again for about ten minutes, at least every five seconds: a closed laptop or a tunnel may take a while. */
const retryDelays = Array.from({ length: 120 }, (_, attempt) => Math.min(attempt * 1000, 5000))

/** The HTTP status "Insufficient Storage". Trying again wouldn't help. */
const diskFull = 507

const reasons: Record<number, string> = { [diskFull]: 'disk-full', 429: 'uploaded-too-much' }

/**
 * Uploads a file in pieces; a photo is scaled down first. After an interruption the upload continues where it was, even
 * after a reload if the same file is chosen again. Rejects with a `reason`. Files that are too large or of the wrong
 * type are refused before anything is sent.
 */
export async function uploadFile(
  collection: FileCollection,
  file: File,
  meta: FileMeta,
  onProgress?: (share: number) => void,
  signal?: AbortSignal,
): Promise<StoredFile> {
  const mime = mediaType(new Uint8Array(await file.slice(0, headLength).arrayBuffer()))
  checkFile(collection, meta.type, { name: file.name, size: file.size, mime })
  const underWay = Symbol()
  uploads.add(underWay)
  try {
    const sent = mayScaleDown(collection, meta.type) ? await scaledDown(file, mime) : file
    const uploadId = await send(sent, onProgress, signal)
    // After an interruption, the connection for remote calls may need longer than the upload to return.
    await online()
    signal?.throwIfAborted()
    return await qvCall('storeFile', collection, uploadId, file.name, meta)
  } finally {
    uploads.delete(underWay)
  }
}

function send(
  file: File,
  onProgress: ((share: number) => void) | undefined,
  signal: AbortSignal | undefined,
): Promise<string> {
  return new Promise((resolve, reject) => {
    const upload = new Upload(file, {
      endpoint: '/upload',
      headers: { authorization: `Bearer ${connection.token}` },
      chunkSize,
      retryDelays,
      removeFingerprintOnSuccess: true,
      onShouldRetry: (error) => {
        const status = statusOf(error)
        return status < 400 || status === 409 || (status >= 500 && status !== diskFull)
      },
      onProgress: (sent, total) => onProgress?.(total === 0 ? 1 : sent / total),
      onSuccess: () => resolve(upload.url!.split('/').at(-1)!),
      onError: (error) => reject(new Refusal(reasons[statusOf(error)] ?? 'upload-failed')),
    })
    signal?.addEventListener('abort', () => {
      void upload.abort()
      reject(signal.reason)
    })
    if (signal?.aborted) return reject(signal.reason)
    void upload.findPreviousUploads().then(([begun]) => {
      if (begun) upload.resumeFromPreviousUpload(begun)
      upload.start()
    })
  })
}

/** The HTTP status of the answer; 0 if there was none. */
function statusOf(error: Error): number {
  return (error instanceof DetailedError && error.originalResponse?.getStatus()) || 0
}
