import { reactive, shallowReactive } from 'vue'
import type { FileMeta, StoredFile } from '@/records'
import { reasonText, toast, toastFailure } from '@/shell/kit'
import { t } from '@/shell/language'
import { uploadFile } from '../files/uploadFile'

interface FileUnderWay {
  id: symbol
  to: string
  name: string
  /** From 0 to 1. */
  share: number
  cancel(): void
}

const filesUnderWay = shallowReactive(new Set<FileUnderWay>())

export const filesUnderWayTo = (to: string) => [...filesUnderWay].filter((file) => file.to === to)

/** The name by which a message or post refers to its file. */
export const postedName = ({ _id, extension }: StoredFile) => (extension ? `${_id}.${extension}` : _id)

/**
 * Uploads a picture or video and posts it, also if the user opens another page meanwhile. A failure is shown as a
 * toast.
 */
export async function sendFile(
  to: string,
  file: File,
  meta: FileMeta,
  post: (stored: StoredFile) => Promise<unknown>,
): Promise<void> {
  const upload = new AbortController()
  const underWay = reactive({ id: Symbol(), to, name: file.name, share: 0, cancel: () => upload.abort() })
  filesUnderWay.add(underWay)
  try {
    const stored = await uploadFile('Images', file, meta, (share) => (underWay.share = share), upload.signal)
    if (!upload.signal.aborted) await post(stored).catch(toastFailure)
  } catch (error) {
    if (!upload.signal.aborted) toast(`${t('library.documents.ERROR')}: ${reasonText(error)}`, 'danger')
  } finally {
    filesUnderWay.delete(underWay)
  }
}
