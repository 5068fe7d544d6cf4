import { useResizeObserver } from '@vueuse/core'
import { ref, type Ref } from 'vue'
import { inPixels } from '@/shell/device/screen'

/**
 * Whether to show each row as a card, because there is no room for the columns. Their width is only known once they
 * have been drawn, so it is measured then.
 */
export function useCards(frame: Ref<HTMLElement | null>, table: Ref<HTMLElement | null>): Ref<boolean> {
  const asCards = ref(false)
  let needed = 0

  function measure() {
    const { clientWidth, scrollWidth } = frame.value!
    if (clientWidth === 0) return
    if (!asCards.value) needed = scrollWidth > clientWidth + 1 ? scrollWidth : 0
    asCards.value = clientWidth < Math.max(needed, inPixels(42))
  }
  useResizeObserver([frame, table], measure)

  return asCards
}
