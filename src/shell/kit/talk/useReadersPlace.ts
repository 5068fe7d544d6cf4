import { useMutationObserver, useResizeObserver } from '@vueuse/core'
import { onMounted, ref, type ShallowRef } from 'vue'

/** So near the end, in pixels, a reader still wants to see what comes next. */
const nearEnd = 48

/**
 * Keeps a reader at the end while he is there, and otherwise on the item that he is reading, whatever is added or taken
 * away around it. Not every browser does that by itself, and none at the very top.
 */
export function useReadersPlace(
  window: Readonly<ShallowRef<HTMLElement | null>>,
  items: Readonly<ShallowRef<HTMLElement | null>>,
) {
  const atEnd = ref(true)
  /** The first items in sight, with where they stood: the very first may be the one that goes. */
  let marks: { item: HTMLElement; top: number }[] = []
  let scrolledTo = 0

  /** To be called when it has scrolled. */
  function note(): void {
    const { scrollTop, scrollHeight, clientHeight } = window.value!
    // Our own scrolling is told late, when there may be more below already.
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
