import { isQueueEntry, type LibraryItem } from '@/records/library'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'

interface DeletionWords {
  /** Shown in the question before. */
  warning: string
  /** Shown afterwards. */
  deleted: string
}

/** If the item is a change that waits for review, only the change is deleted, and these words say so. */
export async function deletionWords(item: LibraryItem, usual: DeletionWords): Promise<DeletionWords> {
  const returns = isQueueEntry(item) && (await qvCall('hasApprovedVersion', item._id))
  return returns ? { warning: t('library.APPROVED_RETURNS'), deleted: t('library.CHANGE_DISCARDED') } : usual
}
