import type { ComputedRef } from 'vue'
import type { Records } from '@/records'
import type { LibraryItem, LibraryKind } from '@/records/library'
import { lastKnown, useSubscription } from '@/shell/live'

/**
 * The current version of an item that is being edited, including what others have saved since. It is followed from
 * the review queue into the library once it is approved, and the other way round.
 */
export function asStored<K extends LibraryKind, Item extends Records[K] | undefined>(
  kind: K,
  opened: Item,
): ComputedRef<Item> {
  // A food of the external database has no owner and is in none of our lists, so there is nothing to subscribe to.
  const item = opened as LibraryItem | undefined
  const { answer } = useSubscription(() => (item?.owner ? ['itemToOpen', kind, item._id] : undefined))
  return lastKnown(() => answer.value as Item | null | undefined, opened)
}
