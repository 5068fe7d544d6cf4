import { shallowRef } from 'vue'

/** The name and the way back of a page that has its own: on a phone the bar shows them in the heading's place. */
export const pageTop = shallowRef<{ title: string; back(): unknown }>()
