import { computed, onScopeDispose, shallowReactive } from 'vue'

const pages = shallowReactive(new Set<{ bar: boolean; footer: boolean }>())

/** True while the open page hides the bar at the top of a phone. */
export const fullPage = computed(() => [...pages].some((page) => !page.bar))
export const footerHidden = computed(() => [...pages].some((page) => !page.footer))

/**
 * Gives the page the whole screen of a phone for as long as its component lives. The bar above it is hidden unless
 * `bar` is true, and the tabs below it unless `footer` is true.
 */
export function useFullPage({ bar = false, footer = false } = {}): void {
  const page = { bar, footer }
  pages.add(page)
  onScopeDispose(() => pages.delete(page))
}
