import { watch } from 'vue'
import { analyticsTrack } from '@/shell/tracking'
import { useDelay } from '@/shell/waiting/delay'

/** Reports what is searched for, once it has stood for a second. */
export function trackSearch(event: string, search: () => string): void {
  const delay = useDelay()
  watch(search, (search_query) => delay(() => search_query && analyticsTrack(event, { search_query }), 1000))
}
