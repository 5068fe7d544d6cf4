/*
 * Builds column definitions that a library's table puts together as it needs. Each entry is a
 * function, so its label is translated when the columns are built and not when the module loads.
 */
import { h } from 'vue'
import type { LibraryItem } from '@/records/library'
import { tableTooltip, type Column } from '@/shell/kit/table'
import { t } from '@/shell/language'
import { dayDashed } from '@/shell/words/dates'
import ItemName from './itemName.vue'

const longestDescription = 300

/** The columns that the libraries' tables have in common. */
export const itemColumns = {
  // `open` gets the whole item on a click; `unnamed` is what shows, and can be clicked, when the
  // name is empty.
  name: <Item extends { name: string }>(open: (item: Item) => unknown, unnamed = ''): Column<Item> => ({
    label: t('library.nutrition.valcontent.NAME'),
    field: 'name',
    formatter: (item) => h(ItemName, { onClick: () => open(item) }, () => item.name || unnamed),
    width: '26%',
  }),

  /** The column of names, each on a single line however long it is. */
  shortName: <Item extends { name: string }>(open: (item: Item) => unknown): Column<Item> => ({
    ...itemColumns.name(open),
    // Replaces only the formatter, so label, field and width still come from `name`.
    formatter: (item) =>
      h(ItemName, { class: 'd-block w-100', onClick: () => open(item) }, () => tableTooltip(item.name)),
  }),

  description: (): Column<{ description?: string }> => ({
    label: t('library.nutrition.programs.DESCRIPTIONWORD'),
    field: 'description',
    // A text of 450 characters shows its first 300 and three dots; an absent one shows as empty.
    formatter: ({ description = '' }) =>
      description.length < longestDescription
        ? description
        : `${description.slice(0, longestDescription)}...`,
    class: 'table-text text-break',
  }),

  owner: (): Column<unknown> => ({
    label: t('library.nutrition.valcontent.OWNER'),
    field: 'ownerName',
    class: 'text-nowrap',
  }),

  createdAt: (): Column<Pick<LibraryItem, 'createdAt'>> => ({
    label: t('library.nutrition.valcontent.CREATIONDATE'),
    field: 'createdAt',
    formatter: ({ createdAt }) => dayDashed(createdAt),
    class: 'text-nowrap',
  }),
}
