import { computed, onScopeDispose, shallowReactive } from 'vue'

const pages = shallowReactive(new Set<{ bar: boolean; footer: boolean }>())

/** True while a page on screen wants the whole phone for itself. */
export const fullPage = computed(() => [...pages].some((page) => !page.bar))
export const footerHidden = computed(() => [...pages].some((page) => !page.footer))

/**
 * Gives the page the whole screen of a phone for as long as its component lives: no bar above it unless `bar` is true,
 * and no tabs below unless `footer` is.
 */
export function useFullPage({ bar = false, footer = false } = {}): void {
  const page = { bar, footer }
  pages.add(page)
  onScopeDispose(() => pages.delete(page))
}
