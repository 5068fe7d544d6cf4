import { computed, shallowRef } from 'vue'

/** The path of the open page. The router sets it; importing the router here would make a circle of imports. */
export const openPath = shallowRef('')

/** The path of the page that has found nothing to show. */
const empty = shallowRef<string>()

/** Shows the not-found page instead of the open page, or removes it again. The address stays the same. */
export function showNotFoundPage(isMissing = true): void {
  empty.value = isMissing ? openPath.value : undefined
}

export const nothingHere = computed(() => empty.value === openPath.value)
