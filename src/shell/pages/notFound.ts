import { computed, shallowRef, watch } from 'vue'

/** The path of the open page. The router sets it; importing the router here would make a circle of imports. */
export const openPath = shallowRef('')

let openings = 0
watch(openPath, () => openings++, { flush: 'sync' })

/** The number of the open page. A page that is left and opened again gets a new one, although its path is the same. */
export const pageNumber = () => openings

/** The path of the page that has found nothing to show. */
const empty = shallowRef<string>()

/** Shows the not-found page instead of the open page, or removes it again. The address stays the same. */
export function showNotFoundPage(isMissing = true): void {
  empty.value = isMissing ? openPath.value : undefined
}

export const nothingHere = computed(() => empty.value === openPath.value)
