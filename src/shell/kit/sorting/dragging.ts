import sortables from 'sortablejs'
import { move, shownLists } from './lists'

/** Lets users drag the items of a list. The returned function ends this. */
export function startDragging(element: HTMLElement, { group, whole }: { group?: string; whole?: boolean }) {
  let following: Node | null = null

  const sortable = sortables.create(element, {
    group,
    draggable: '>.sort-item',
    handle: whole ? undefined : '.sort-handle',
    filter: '.sort-item-locked, input, textarea, select',
    preventOnFilter: false,
    animation: matchMedia('(prefers-reduced-motion: reduce)').matches ? 0 : 150,
    swapThreshold: 0.65,
    // An item from another list also finds its place when the pointer is at the middle of an item. The two halves
    // overlap a little, since otherwise the line between them belongs to neither.
    invertedSwapThreshold: 1.1,
    // The browser's own dragging looks different in each browser, and is missing in some phone apps.
    forceFallback: true,
    fallbackTolerance: 4,
    fallbackClass: 'sort-item-lifted',
    ghostClass: 'sort-item-gap',
    // A finger that moves at once is scrolling, so an item has to be held for a moment first.
    delay: whole ? 200 : 0,
    delayOnTouchOnly: true,
    touchStartThreshold: 6,
    onChoose: ({ item }) => (following = item.nextSibling),
    onStart: ({ item }) => showChoicesOf(item, sortables.ghost),
    onEnd({ item, to, oldDraggableIndex = 0, newDraggableIndex = 0 }) {
      // The element is put back where it was drawn. The change of the data then moves it.
      element.insertBefore(item, following?.parentNode === element ? following : element.lastChild)
      const [source, target] = [shownLists.get(element), shownLists.get(to)]
      if (source && target) move(source, oldDraggableIndex, target, newDraggableIndex)
    },
  })
  return () => sortable.destroy()
}

/** Copies the chosen options to the clone that follows the pointer: a cloned `<select>` shows its first option. */
function showChoicesOf(item: HTMLElement, clone: HTMLElement | null): void {
  const originals = item.querySelectorAll('select')
  clone
    ?.querySelectorAll('select')
    .forEach((select, place) => (select.selectedIndex = originals[place]!.selectedIndex))
}
