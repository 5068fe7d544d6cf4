import { fileAddress } from '@/records'
import type { LibraryDocument } from '@/records/forms'
import { openUrlMobileDesktop } from '@/shell/device/phone'
import { replicas, useSubscription } from '@/shell/live'

export const openFile = (docId: string) => openUrlMobileDesktop(fileAddress('Documents', docId))

/** The files behind the team's documents. */
export function useStoredFiles() {
  useSubscription(() => ['docsForTrainer'])
  const fileOf = ({ docId }: LibraryDocument) => replicas.Documents.get(docId)
  return { fileOf, open: (document: LibraryDocument) => fileOf(document) && openFile(document.docId) }
}
