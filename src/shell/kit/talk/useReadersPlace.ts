import { useMutationObserver, useResizeObserver } from '@vueuse/core'
import { onMounted, ref, type ShallowRef } from 'vue'

/** Within this distance from the end, in pixels, the list follows new entries. */
const nearEnd = 48

/**
 * Keeps the scroll position when items are added or removed. At the end of the list, the newest item stays visible;
 * elsewhere, the items that the user is reading don't move. Not all browsers do that by themselves, and none at the
 * very top.
 */
export function useReadersPlace(
  window: Readonly<ShallowRef<HTMLElement | null>>,
  items: Readonly<ShallowRef<HTMLElement | null>>,
) {
  const atEnd = ref(true)
  /** The first three visible items with their position. There are several, because the first may be removed. */
  let marks: { item: HTMLElement; top: number }[] = []
  let scrolledTo = 0

  /** Notes the new position. To be called after each scroll event. */
  function note(): void {
    const { scrollTop, scrollHeight, clientHeight } = window.value!
    // The event for scrolling done by this function's `keep` comes late, when there may already be new items below.
    if (scrollTop !== scrolledTo) atEnd.value = scrollHeight - scrollTop - clientHeight < nearEnd
    scrolledTo = scrollTop
    const all = [...items.value!.children] as HTMLElement[]
    const first = all.findIndex((item) => item.offsetTop + item.offsetHeight > scrollTop)
    marks = all.slice(first, first + 3).map((item) => ({ item, top: item.offsetTop }))
  }

  function keep(): void {
    if (!window.value) return
    const mark = marks.find(({ item }) => item.isConnected)
    if (atEnd.value) window.value.scrollTop = window.value.scrollHeight
    else if (mark && mark.item.offsetTop !== mark.top)
      window.value.scrollTop += mark.item.offsetTop - mark.top
    scrolledTo = window.value.scrollTop
    note()
  }

  function toEnd(): void {
    atEnd.value = true
    keep()
  }

  onMounted(keep)
  useMutationObserver(items, keep, { childList: true })
  useResizeObserver(window, keep)
  useResizeObserver(items, keep)
  return { atEnd, note, toEnd }
}
