import { computed, shallowRef } from 'vue'
import { router } from './router'

/** The address under which a page has found nothing to show. */
const empty = shallowRef<string>()

/** Puts the not-found page in the place of the page that is open; the address stays. */
export function showNotFoundPage(): void {
  empty.value = router.currentRoute.value.path
}

export const nothingHere = computed(() => empty.value === router.currentRoute.value.path)
