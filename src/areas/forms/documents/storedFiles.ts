import { fileAddress } from '@/records'
import type { LibraryDocument } from '@/records/forms'
import { isCordova, openUrlMobileDesktop } from '@/shell/device/phone'
import { toastFailure } from '@/shell/kit'
import { qvCall, replicas, useSubscription } from '@/shell/live'

/** The phone's browser, which the app opens, is not signed in: it needs an address that identifies the user. */
export function openFile(docId: string): void {
  if (isCordova()) qvCall('documentAddress', docId).then(openUrlMobileDesktop, toastFailure)
  else openUrlMobileDesktop(fileAddress('Documents', docId))
}

/** The files behind the team's documents. */
export function useStoredFiles() {
  useSubscription(() => ['docsForTrainer'])
  const fileOf = ({ docId }: LibraryDocument) => replicas.Documents.get(docId)
  return { fileOf, open: (document: LibraryDocument) => fileOf(document) && openFile(document.docId) }
}
