import type { TablePage } from '@/records'
import { mayDeleteItem, rejectEntry, type ItemToValidate } from '@/records/library'
import { itemsSeenBy, matching, pageFields, pageOf, queueEntry, searchText, staff } from '@backend/access'
import { is, method, query } from '@backend/engine'
import { compare } from '@/store'

const orders = {
  date: ['createdAt'],
  createdAt: ['createdAt'],
  name: ['name'],
  type: ['type'],
  ownerName: ['ownerName'],
}

/** What all kinds have in common; each validates under a name of its own. */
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

  removeItemToValidate: method({ who: staff, args: [queueEntry(mayDeleteItem)], run: rejectEntry }),
}
