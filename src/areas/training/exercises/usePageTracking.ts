/*
 * Reports to analytics what the user does on the exercise page: the visit itself, then searches,
 * choices of tags and changes of page. One watcher waits for loading to end, so that the number of
 * results can be sent along, and compares with what was last reported. The other follows the page
 * number and needs no results. Call it during the component's setup, so that both watchers stop
 * with the component.
 */
import { watch, type Ref } from 'vue'
import { checkSameContentArray } from '@/records'
import type { Pager } from '@/shell/kit/table'
import { analyticsTrack } from '@/shell/tracking'
import type { ExerciseSearch } from './search/useExerciseSearch'
import { TRACKING_EVENTS } from './tracking'

/** A search or a choice of tags is told once its results are there. */
export function usePageTracking(pager: Pager, search: ExerciseSearch, loading: Ref<boolean>): void {
  const events = TRACKING_EVENTS.library.exercises
  // The last state that was reported. It starts with the tags already chosen, so the first load
  // sends no tag event for them.
  let told = { text: '', tags: search.filter.tags }

  analyticsTrack(events.PRO_library_physical_activity_exercises_page_view)

  // While loading, the getter returns false; afterwards it returns a new object, which triggers
  // the callback even if text and tags are the same. The comparisons with `told` then decide what
  // is sent. After a search for "squat" only the search event goes out, and a mere reload sends
  // nothing.
  watch(
    () => !loading.value && { text: pager.search, tags: search.filter.tags },
    (shown) => {
      if (!shown) return
      const { text, tags } = shown
      const results = search.total
      if (text !== told.text) {
        analyticsTrack(events.PRO_library_physical_activity_exercises_search, { search_term: text, results })
      }
      if (!checkSameContentArray(tags, told.tags)) {
        analyticsTrack(events.PRO_library_physical_activity_exercises_filter_by_tag, {
          selected_tags: tags,
          number_of_tags: tags.length,
          results,
        })
      }
      // Set only after loading has ended, so changes made during one load are compared with the
      // last reported state and told once.
      told = shown
    },
    { flush: 'post' },
  )

  // The getter builds a new array each time, so a change of any of the three values gets here.
  // Only a page change with the same text and the same filter object counts: from page 1 to 2 is
  // sent, but from 3 back to 1 because of a new search is not. The filter is compared by identity,
  // which works because `narrow` replaces the whole object.
  watch(
    () => [pager.page, pager.search, search.filter] as const,
    ([target_page, text, filter], [current_page, textBefore, filterBefore]) => {
      // A narrower list begins at its first page by itself.
      if (target_page === current_page || text !== textBefore || filter !== filterBefore) return
      analyticsTrack(events.PRO_library_physical_activity_exercises_navigate_page, {
        current_page,
        target_page,
      })
    },
  )
}
