import { fullName, type Professional } from '@/records'
import { libraryKinds, type LibraryItem, type LibraryKind } from '@/records/library'
import type { Collection } from '@/store'
import type { Context } from '@backend/engine'

const shelves = [...(Object.keys(libraryKinds) as LibraryKind[]), 'ItemsToValidate'] as const

/**
 * After a member has changed his name, updates it in all items that he has made: lists show, sort and search by it.
 */
export function followOwner({ store }: Pick<Context, 'store'>, member: Professional): void {
  const ownerName = fullName(member)
  const outdated = { owner: member._id, ownerName: { $ne: ownerName } }
  for (const name of shelves) {
    const shelf = store[name] as unknown as Collection<LibraryItem>
    for (const { _id } of shelf.find(outdated)) shelf.update(_id, { ownerName })
  }
}
