import { watch } from 'vue'
import { layers } from '../dialogs/layer'

/** Longer than between two presses in a row, shorter than anybody needs to read a question and find its button. */
const tooSoon = 500
/** Between presses that only go on: whoever means to press again, having not been heard, takes longer. */
const inOneGo = 300
/** How far, in pixels, a finger strays between two taps. */
const spot = 30

const controls = 'a, button, input, select, textarea, label, summary, [role=button], [role=option], dialog'

interface Press {
  time: number
  x: number
  y: number
  control: Element | null
  list: Element | null | undefined
}

/** The latest press that counted, with the control that stood there. */
let last: Press | undefined
/** When the latest that didn't count was made. */
let dropped = -Infinity
/** When a dialog came up last: on a slow line long after the press that asked for it. */
let cameUp = -Infinity
let isFinger = false

/** What was pressed last, also where a finger's press gives it no focus. */
export const pressedLast = () => last?.control

/**
 * Many people press twice where once is enough. A question or a page that the first press has brought under the
 * finger must not take the second for its answer. Of a mouse that is only the second click of a double click, which
 * says so itself: whoever clicks once is fast, and means it.
 *
 * A button that is given another purpose, as the one that ends each step of a form, needs another `key` for that. One
 * whose second press empties what people have entered has the attribute `data-empties`.
 */
export function dropSecondPresses(): void {
  watch(
    () => layers.length,
    (now, before) => {
      if (now > before) cameUp = performance.now()
    },
    { flush: 'sync' },
  )
  window.addEventListener('pointerdown', ({ pointerType }) => (isFinger = pointerType !== 'mouse'), {
    capture: true,
  })
  window.addEventListener('click', dropIfUnread, { capture: true })
  // A calendar's days and whatever can be dragged hear no clicks.
  window.addEventListener('mousedown', dropGrip, { capture: true })
  window.addEventListener('touchstart', dropGrip, { capture: true, passive: true })
  window.addEventListener('input', forgetOnceTyped, { capture: true })
}

function dropIfUnread(event: MouseEvent): void {
  // Keys, scripts and screen readers press without a pointer, and mean what they press.
  if (event.detail === 0) return
  const { timeStamp: time, clientX: x, clientY: y } = event
  if (isUnread(event, event)) {
    event.preventDefault()
    event.stopImmediatePropagation()
    dropped = time
  } else {
    const control = controlOf(event.target as Element)
    last = { time, x, y, control, list: control?.closest('ul, ol, table') }
  }
}

function dropGrip(event: MouseEvent | TouchEvent): void {
  const pointer = 'touches' in event ? event.touches[0] : event
  if (pointer && isUnread(event, pointer)) event.stopImmediatePropagation()
}

function isUnread({ timeStamp, target, detail }: UIEvent, { clientX, clientY }: MouseEvent | Touch): boolean {
  if (!isFinger && detail < 2) return false
  if (!last) return false
  const isRead = timeStamp - Math.max(last.time, cameUp) >= tooSoon
  if (isRead && timeStamp - dropped >= inOneGo) return false
  return Math.hypot(clientX - last.x, clientY - last.y) < spot && isNew(controlOf(target as Element), last)
}

function isNew(control: Element | null, before: Press): boolean {
  if (control === before.control) return !!control?.hasAttribute('data-empties')
  // Whoever empties a list presses on what moves up.
  if (before.list?.contains(control)) return false
  // Beside a control that still stands where it was pressed, its neighbour is meant.
  return controlOf(document.elementFromPoint(before.x, before.y)) !== before.control
}

/** Whoever has filled in a field has seen what came up. */
function forgetOnceTyped(event: Event): void {
  if (event instanceof InputEvent) last = undefined
}

function controlOf(element: Element | null): Element | null {
  const control = element?.closest(controls) ?? null
  return control instanceof HTMLLabelElement ? control.control : control
}
