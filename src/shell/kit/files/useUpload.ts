import { getCurrentInstance, onScopeDispose, ref } from 'vue'
import type { FileCollection, FileMeta, StoredFile } from '@/records'
import { reasonText } from '@/shell/kit'
import { t } from '@/shell/language'
import { uploadsUnderWay } from '../forms/uploadsUnderWay'
import { uploadFile } from './uploadFile'

/**
 * Uploads one file at a time for a component that shows the progress. The upload is cancelled when the component is
 * removed, and the actions of the components around it wait for the upload.
 */
export function useUpload() {
  /** From 0 to 1; `undefined` while no file is being uploaded. */
  const progress = ref<number>()
  /** The error message if the last upload failed; empty otherwise. */
  const failure = ref('')
  /** Only the reason, without "could not be uploaded", for components with their own message. */
  const reason = ref('')
  let current: AbortController | undefined
  const component = getCurrentInstance()

  function upload(collection: FileCollection, file: File, meta: FileMeta): Promise<StoredFile | undefined> {
    const sent = send(collection, file, meta)
    const underWay = { by: component, arrived: sent.then(Boolean) }
    uploadsUnderWay.add(underWay)
    return sent.finally(() => uploadsUnderWay.delete(underWay))
  }

  async function send(
    collection: FileCollection,
    file: File,
    meta: FileMeta,
  ): Promise<StoredFile | undefined> {
    const mine = new AbortController()
    current?.abort()
    current = mine
    failure.value = reason.value = ''
    progress.value = 0
    try {
      const stored = await uploadFile(
        collection,
        file,
        meta,
        (share) => (progress.value = share),
        mine.signal,
      )
      return mine.signal.aborted ? undefined : stored
    } catch (error) {
      if (mine.signal.aborted) return undefined
      reason.value = reasonText(error)
      failure.value = `${t('library.documents.ERROR')}: ${reason.value}`
      return undefined
    } finally {
      if (current === mine) progress.value = undefined
    }
  }

  function cancel(): void {
    current?.abort()
    progress.value = undefined
  }

  onScopeDispose(cancel)
  return { progress, failure, reason, upload, cancel }
}
