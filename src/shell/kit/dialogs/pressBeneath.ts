import { focusable } from '../focus/places'

/**
 * All events of a press with a mouse. Some elements, such as the days of a calendar, don't react to `click` alone.
 */
const parts = ['pointerdown', 'mousedown', 'pointerup', 'mouseup', 'click']

/** Repeats a press on the element that is now at the same spot, after the dialog that was in the way has closed. */
export function pressBeneath({ clientX, clientY }: MouseEvent): void {
  const target = document.elementFromPoint(clientX, clientY)
  target?.closest<HTMLElement>(focusable)?.focus({ preventScroll: true })
  for (const part of parts) {
    const how = { bubbles: true, cancelable: true, clientX, clientY, pointerType: 'mouse' }
    target?.dispatchEvent(new PointerEvent(part, how))
  }
  if (target instanceof HTMLSelectElement) target.showPicker()
}
