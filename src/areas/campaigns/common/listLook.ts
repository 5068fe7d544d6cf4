/*
 * Builds the parts that the campaign lists have in common: a coloured status badge, and the
 * settings for search, pager and empty rows. A list passes in its own words for the wide search
 * field and for having no rows, and gets back a piece of table configuration to merge with its
 * columns. The screen size decides the rest.
 */
import { h } from 'vue'
import { isLargeScreen } from '@/shell/device/screen'
import type { TableConfiguration } from '@/shell/kit/table'
import { t } from '@/shell/language'

/**
 * Only the three shared parts of the table's configuration, so that a list still has to supply the
 * others itself. The row type asks for no more than an _id, which keeps the look independent of
 * what a row holds.
 */
type ListLook = Pick<TableConfiguration<{ _id: string }>, 'search' | 'pagination' | 'placeholders'>

/**
 * The status becomes part of the class name, so a new status needs a matching chip-status style.
 * The text is passed as a child and is therefore drawn as text, not read as HTML.
 */
export const chip = (status: string, text: string) =>
  h('span', { class: `badge chip-status-${status}` }, text)

/** Search, pager and the words for no rows, alike in both lists of the dashboard. */
export function listLook(widePlaceholder: string, firstRow: string): ListLook {
  // Read once for each call, so that placeholder, debounce and pager are chosen for the same
  // screen size.
  const isWide = isLargeScreen()
  // On a wide screen debounce is true, which leaves the delay to the table; on a narrow one it is
  // the number 1500. Likewise pagerFromRows is 5 on a narrow screen and left undefined on a wide
  // one.
  return {
    search: {
      placeholder: isWide ? widePlaceholder : t('clients.table.SEARCHCLIENTBASIC'),
      debounce: isWide || 1500,
    },
    pagination: { copy: 'clients.table.SHOWEDSINCETOTAL', pagerFromRows: isWide ? undefined : 5 },
    placeholders: { noResults: t('clients.table.NORESULTS'), firstRow },
  }
}
