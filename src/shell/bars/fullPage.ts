import { computed, onScopeDispose, shallowReactive } from 'vue'

const pages = shallowReactive(new Set<{ footer: boolean }>())

/** True while a page on screen wants the whole phone for itself. */
export const fullPage = computed(() => pages.size > 0)
export const footerHidden = computed(() => [...pages].some((page) => !page.footer))

/**
 * Gives the page the whole screen of a phone for as long as its component lives: no bar above it and, unless `footer` is
 * true, no tabs below.
 */
export function useFullPage({ footer = false } = {}): void {
  const page = { footer }
  pages.add(page)
  onScopeDispose(() => pages.delete(page))
}
