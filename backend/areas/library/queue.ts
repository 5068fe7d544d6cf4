import type { TablePage } from '@/records'
import {
  kindOfEntry,
  libraryKinds,
  mayDeleteItem,
  maySeeItem,
  rejectEntry,
  type ItemToValidate,
  type LibraryItem,
  type LibraryKind,
} from '@/records/library'
import {
  itemsSeenBy,
  leaderOfStaff,
  matching,
  pageFields,
  pageOf,
  queueEntry,
  searchText,
  staff,
} from '@backend/access'
import { is, method, query } from '@backend/engine'
import { compare } from '@/store'

const orders = {
  date: ['createdAt'],
  createdAt: ['createdAt'],
  name: ['name'],
  type: ['type'],
  ownerName: ['ownerName'],
}

/** The methods that all kinds of items in review share. Approving an item has a method of its own for each kind. */
export const queue = {
  allItemsToValidate: query({
    who: staff,
    args: [
      is.object({
        search: searchText,
        limit: pageFields.limit,
        toSkip: is.optional(is.whole(), 0),
        sort: pageFields.sort,
      }),
    ],
    run(context, { search, toSkip, ...page }): TablePage<ItemToValidate> {
      const { limit, skip, sort } = pageOf({ ...page, skip: toSkip }, orders)
      const [[field, direction]] = Object.entries(sort) as [[keyof ItemToValidate, 1 | -1]]
      const shown = (entry: ItemToValidate) =>
        field === 'name' && typeof entry.name !== 'string' ? entry.name.default : entry[field]
      const found = context.store.ItemsToValidate.find({
        ...itemsSeenBy(context),
        $and: matching(search, ['name', 'name.default']),
      }).toSorted((a, b) => compare(shown(a), shown(b)) * direction)
      return { items: found.slice(skip, skip + limit), total: found.length }
    },
  }),

  /** The item that an editor opens: the version in review, if there is one, or else the library's item. */
  itemToOpen: query({
    who: staff,
    args: [is.oneOf(Object.keys(libraryKinds) as LibraryKind[]), is.id],
    run(context, kind, id): LibraryItem | null {
      const entry = context.store.ItemsToValidate.get(id)
      const found = entry && kindOfEntry(entry) === kind ? entry : context.store[kind].get(id)
      const item = found as LibraryItem | undefined
      return item && !item.removed && maySeeItem(context, item, leaderOfStaff(context)) ? item : null
    },
  }),

  /** Whether the library still has an approved version, which is shown again when the entry in review is deleted. */
  hasApprovedVersion: query({
    who: staff,
    args: [queueEntry(maySeeItem)],
    run: ({ store }, entry) => !!store[kindOfEntry(entry)!].get(entry._id),
  }),

  removeItemToValidate: method({ who: staff, args: [queueEntry(mayDeleteItem)], run: rejectEntry }),
}
