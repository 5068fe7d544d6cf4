import { useResizeObserver } from '@vueuse/core'
import { ref, type Ref } from 'vue'
import { inPixels } from '@/shell/device/screen'

/** Whether each row is a card, for want of room for the columns. How wide they are shows only when they are drawn. */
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
