import { assignedTypeOf, type AssignedItem } from '@/records/assigning'
import type { LibraryItem, LibraryKind } from '@/records/library'
import { openDialog } from '@/shell/kit'

export { warningOnAssigning, warningOnPlans } from './programWarnings'

const propsOf = (item: LibraryItem, kind: LibraryKind) => ({
  item: item as AssignedItem,
  type: assignedTypeOf(kind)!,
})

/** Hands an item of the library to many clients. */
export const assign = (item: LibraryItem, kind: LibraryKind) =>
  openDialog(() => import('./viewAsignmentModal.vue'), propsOf(item, kind))

/** Takes it back from them. */
export const unassign = (item: LibraryItem, kind: LibraryKind) =>
  openDialog(() => import('./viewUnAsignmentModal.vue'), propsOf(item, kind))
