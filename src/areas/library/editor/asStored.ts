import type { ComputedRef } from 'vue'
import type { Records } from '@/records'
import type { LibraryItem, LibraryKind } from '@/records/library'
import { lastKnown, useSubscription } from '@/shell/live'

/**
 * An item while it is being edited, with what others save, whichever lists still hold it. What was opened in the review
 * queue becomes the library's item once it is approved, and the other way round.
 */
export function asStored<K extends LibraryKind, Item extends Records[K] | undefined>(
  kind: K,
  opened: Item,
): ComputedRef<Item> {
  // A food of the external database is nobody's, and known to no list of ours.
  const item = opened as LibraryItem | undefined
  const { answer } = useSubscription(() => (item?.owner ? ['itemToOpen', kind, item._id] : undefined))
  return lastKnown(() => answer.value as Item | null | undefined, opened)
}
