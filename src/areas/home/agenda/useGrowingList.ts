import { useEventListener } from '@vueuse/core'
import { ref } from 'vue'

const [first, more] = [10, 5]
/** How much may be left below the window, in pixels. */
const reserve = 1000

/**
 * How many groups a list shows: more whenever its reader gets further down than ever before, and near its end. The
 * number is kept in the browser's history, so that Back finds the list as long as it was left.
 */
export function useGrowingList(isFull: (limit: number) => boolean) {
  const limit = ref<number>(history.state?.shownGroups ?? first)
  let grownAt = 0

  useEventListener(window, 'scroll', grow, { passive: true })

  function grow(): void {
    const { scrollHeight, scrollTop, clientHeight } = document.documentElement
    const isNearEnd = scrollHeight - scrollTop < Math.max(reserve, clientHeight * 1.25)
    if (!isNearEnd || scrollTop <= grownAt || !isFull(limit.value)) return
    limit.value += more
    grownAt = scrollTop
    history.replaceState({ ...history.state, shownGroups: limit.value }, '')
  }

  return limit
}
