import { isQueueEntry, type LibraryItem } from '@/records/library'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'

/** What is lost with an item: of a change that waits for review, only the change. */
export async function deleteWarning(item: LibraryItem, usual: string): Promise<string> {
  const returns = isQueueEntry(item) && (await qvCall('hasApprovedVersion', item._id))
  return returns ? t('library.APPROVED_RETURNS') : usual
}
