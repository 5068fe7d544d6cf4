import { shallowRef } from 'vue'

/**
 * Title and back function of a page that sets its own. On a phone, the bar shows them instead of the page's heading.
 */
export const pageTop = shallowRef<{ title: string; back(): unknown }>()
