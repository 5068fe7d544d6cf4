import type { ComputedRef } from 'vue'
import type { Records } from '@/records'
import { isQueueEntry, type LibraryKind } from '@/records/library'
import { lastKnown, replicas } from '@/shell/live'

/** An item while it is being edited, with what others save; an entry of the queue as it was opened. */
export const asStored = <K extends LibraryKind, Item extends Records[K] | undefined>(
  kind: K,
  opened: Item,
): ComputedRef<Item> =>
  lastKnown(
    () => (opened && !isQueueEntry(opened) ? (replicas[kind].get(opened._id) as Item) : undefined),
    opened,
  )
