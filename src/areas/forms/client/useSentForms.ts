/*
 * Derives a page of a client's questionnaires from three inputs: the client, the pager and the
 * filter kept in the session. The whole list is filtered and sorted here and then cut, so turning
 * a page asks the backend for nothing.
 */
import { computed, watch } from 'vue'
import { Session } from '@/realtime'
import { getRegex, type Client } from '@/records'
import { passesFormsFilter, type ClientFormsFilter } from '@/records/clients/formsFilter'
import { formsOf, sortedForms, type SentForm } from '@/records/forms'
import { dayIn } from '@/records/planning'
import { usePager } from '@/shell/kit/table'
import { analyticsTrack } from '@/shell/tracking'
import { getTimeZone } from '@/shell/words/dates'
import { TRACKING_EVENTS } from '../tracking'

/**
 * Adds the key to the session's own interface, which gives get and set below their type.
 */
declare module '@/realtime/session' {
  interface SessionKeys {
    /** Stays while people go from one client to the next. */
    filterFormsOptions: ClientFormsFilter
  }
}

export interface SentFormRow {
  _id: string
  form: SentForm
}

const newestFirst = { createdAt: 1 } as const

/** A client's questionnaires in pages of ten: filtered, searched and sorted. */
export function useSentForms(client: () => Client) {
  const pager = usePager({ limit: 10, sort: newestFirst })

  const filter = computed({
    get: () => Session.get('filterFormsOptions'),
    set(chosen) {
      Session.set('filterFormsOptions', chosen)
      // The new list may be shorter than the page that was open.
      pager.page = 1
    },
  })

  watch(
    () => pager.search,
    (search_query) => {
      // A new search drops the column that the user had sorted by.
      pager.sort = newestFirst
      analyticsTrack(TRACKING_EVENTS.clients.form.PRO_CLIENTS_FORMS_SEARCH, {
        search_query,
        source: location.href,
      })
    },
  )

  const passes = (form: SentForm) =>
    getRegex(pager.search).test(form.name) &&
    (!filter.value || passesFormsFilter(form, filter.value, (moment) => dayIn(getTimeZone(), moment)))

  const rows = computed(() => {
    // Sorts by the first column only; the sort must never be an empty object.
    const [column, order] = Object.entries(pager.sort)[0]!
    const found = sortedForms(formsOf(client()).filter(passes), column, order)
    const page = found.slice(pager.skip, pager.skip + pager.limit)
    // The total is counted before the cut: of 23 found, a skip of 20 leaves 3 items and a total of
    // 23.
    return { items: page.map((form): SentFormRow => ({ _id: form.id, form })), total: found.length }
  })

  return { pager, filter, rows }
}
