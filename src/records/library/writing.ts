import { refuse, type Collection, type Plain } from '@/store'
import type { MethodContext } from '../method'
import { fullName } from '../people'
import { teamOf } from '../people/rights'
import {
  aboutKind,
  kindOfEntry,
  type ItemOf,
  type ItemToValidate,
  type LibraryItem,
  type LibraryKind,
} from './kinds'

/**
 * These functions write items, in the browser and on the backend. They check no rights: their callers have done so.
 */
type Writing = Pick<MethodContext, 'store' | 'now' | 'newId' | 'user' | 'professional' | 'client'>

const shelfOf = ({ store }: Writing, kind: LibraryKind) => store[kind] as unknown as Collection<LibraryItem>

function madeBy(context: Writing) {
  const { professional, now } = context
  return {
    owner: professional!._id,
    ownerName: fullName(professional),
    team: teamOf(context)!,
    public: false,
    removed: false,
    createdAt: now,
    updatedAt: now,
  }
}

/** An item's still image belongs to its link, so a new link removes it. */
function changes({ now }: Writing, before: object, fields: object): Plain {
  const isOtherLink = 'url' in fields && fields.url !== (before as Plain).url
  return { ...(isOtherLink && { thumbnailUrl: undefined }), ...fields, updatedAt: now }
}

function waiting(kind: LibraryKind, item: object) {
  const { entryTypes } = aboutKind(kind)
  const type =
    entryTypes.length === 1 ? entryTypes[0] : entryTypes.find((type) => type === (item as Plain).type)
  return { type: type ?? refuse('invalid-argument'), validated: false }
}

/** Also makes copies: whatever the fields say of id, owner and dates is replaced. */
export function addItem<K extends LibraryKind>(context: Writing, kind: K, fields: object): ItemOf<K> {
  const item = { ...fields, ...madeBy(context), _id: context.newId() } as ItemOf<K>
  shelfOf(context, kind).insert(item)
  return item
}

export function changeItem<K extends LibraryKind>(
  context: Writing,
  kind: K,
  id: string,
  fields: object,
): ItemOf<K> {
  const shelf = shelfOf(context, kind)
  shelf.update(id, changes(context, shelf.get(id)!, fields))
  return shelf.get(id) as ItemOf<K>
}

export function removeItem(context: Writing, kind: LibraryKind, id: string): void {
  shelfOf(context, kind).update(id, { removed: true, updatedAt: context.now })
}

export function addEntry(context: Writing, kind: LibraryKind, fields: object): ItemToValidate {
  const entry = {
    ...fields,
    ...madeBy(context),
    ...waiting(kind, fields),
    _id: context.newId(),
  } as ItemToValidate
  context.store.ItemsToValidate.insert(entry)
  return entry
}

export function changeEntry(context: Writing, id: string, fields: object): ItemToValidate {
  const { ItemsToValidate } = context.store
  const entry = ItemsToValidate.get(id)!
  ItemsToValidate.update(id, {
    ...changes(context, entry, fields),
    ...waiting(kindOfEntry(entry)!, { ...entry, ...fields }),
  })
  return ItemsToValidate.get(id)!
}

/** The item leaves the library just as it was, so that a rejection can bring it back; its changed copy waits. */
export function sendBackToQueue(
  context: Writing,
  kind: LibraryKind,
  id: string,
  fields: object,
): ItemToValidate {
  const { ItemsToValidate } = context.store
  const shelf = shelfOf(context, kind)
  const item = shelf.get(id)!
  shelf.update(id, { removed: true })
  if (!ItemsToValidate.get(id))
    ItemsToValidate.insert({ ...item, ...madeBy(context), ...waiting(kind, item) } as ItemToValidate)
  return changeEntry(context, id, fields)
}

/** A changed item still belongs to the person who made it. */
export function acceptEntry<K extends LibraryKind>(
  context: Writing,
  kind: K,
  entry: ItemToValidate,
): ItemOf<K> {
  const shelf = shelfOf(context, kind)
  const { validated: _, type, ...fields } = entry
  const { owner, ownerName, createdAt } = shelf.get(entry._id) ?? entry
  const ownType = aboutKind(kind).entryTypes.length > 1 && { type }
  const item = { ...fields, ...ownType, owner, ownerName, createdAt, updatedAt: context.now } as ItemOf<K>
  context.store.ItemsToValidate.remove(entry._id)
  shelf.remove(entry._id)
  shelf.insert(item)
  return item
}

export function rejectEntry(context: Writing, entry: ItemToValidate): void {
  context.store.ItemsToValidate.remove(entry._id)
  const kind = kindOfEntry(entry)
  const shelf = kind && shelfOf(context, kind)
  if (shelf?.get(entry._id)) shelf.update(entry._id, { removed: false })
}
