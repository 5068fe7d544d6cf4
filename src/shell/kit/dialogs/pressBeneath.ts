import { focusable } from '../focus/places'

/** What a press with a mouse consists of; a calendar's days, say, hear no clicks. */
const parts = ['pointerdown', 'mousedown', 'pointerup', 'mouseup', 'click']

/** Presses what lies at the same spot now, as if what has just gone from there had never been in the way. */
export function pressBeneath({ clientX, clientY }: MouseEvent): void {
  const target = document.elementFromPoint(clientX, clientY)
  target?.closest<HTMLElement>(focusable)?.focus({ preventScroll: true })
  for (const part of parts) {
    const how = { bubbles: true, cancelable: true, clientX, clientY, pointerType: 'mouse' }
    target?.dispatchEvent(new PointerEvent(part, how))
  }
  if (target instanceof HTMLSelectElement) target.showPicker()
}
