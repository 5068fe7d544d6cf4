import { computed, shallowRef } from 'vue'

/** The router sets it, and cannot be asked from here: it brings the layout that reads this file. */
export const openPath = shallowRef('')

/** The address under which a page has found nothing to show. */
const empty = shallowRef<string>()

/** Puts the not-found page in the place of the page that is open, or takes it away again; the address stays. */
export function showNotFoundPage(isMissing = true): void {
  empty.value = isMissing ? openPath.value : undefined
}

export const nothingHere = computed(() => empty.value === openPath.value)
