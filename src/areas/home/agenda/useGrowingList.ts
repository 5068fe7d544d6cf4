import { useEventListener } from '@vueuse/core'
import { ref } from 'vue'

const [first, more] = [10, 5]
/** How much may be left below the window, in pixels. */
const reserve = 1000

/** How many groups a list shows: more whenever its reader gets further down than ever before, and near its end. */
export function useGrowingList(isFull: (limit: number) => boolean) {
  const limit = ref(first)
  let grownAt = 0

  useEventListener(window, 'scroll', grow, { passive: true })

  function grow(): void {
    const { scrollHeight, scrollTop, clientHeight } = document.documentElement
    const isNearEnd = scrollHeight - scrollTop < Math.max(reserve, clientHeight * 1.25)
    if (!isNearEnd || scrollTop <= grownAt || !isFull(limit.value)) return
    limit.value += more
    grownAt = scrollTop
  }

  return limit
}
