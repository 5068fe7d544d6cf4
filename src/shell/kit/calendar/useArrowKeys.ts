import { useEventListener } from '@vueuse/core'
import type { ShallowRef } from 'vue'

/** Left and right lead through all items, up and down through those of the same weekday. */
const steps: Record<string, number> = { ArrowLeft: -1, ArrowUp: -1, ArrowRight: 1, ArrowDown: 1 }

/**
 * Lets the arrow keys move between the items. The Tab key reaches only one of them, so that it soon leaves the
 * calendar.
 */
export function useArrowKeys(grid: Readonly<ShallowRef<HTMLElement | null>>): void {
  const items = () => [...grid.value!.querySelectorAll<HTMLElement>('[role=button][tabindex]')]

  useEventListener(grid, 'focusin', ({ target }) => {
    const all = items()
    if (all.includes(target as HTMLElement)) for (const item of all) item.tabIndex = item === target ? 0 : -1
  })

  useEventListener(grid, 'keydown', (event) => {
    const all = items()
    const from = all.find((item) => item === event.target)
    const step = steps[event.key]
    if (!from || !step) return
    event.preventDefault()
    const isUpright = event.key === 'ArrowUp' || event.key === 'ArrowDown'
    const way = isUpright ? all.filter((item) => isBelow(item, from)) : all
    way[way.indexOf(from) + step]?.focus()
  })
}

/** Whether two items overlap horizontally, so that one stands above the other. */
function isBelow(item: HTMLElement, other: HTMLElement): boolean {
  const [one, two] = [item.getBoundingClientRect(), other.getBoundingClientRect()]
  return one.left < two.right && two.left < one.right
}
