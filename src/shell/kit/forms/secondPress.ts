import { watch } from 'vue'
import { layers } from '../dialogs/layer'

/** Longer than between two presses in a row, shorter than anybody needs to read a question and find its button. */
const tooSoon = 500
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

/** The latest press, with the control that stood there when the pressing began. */
let last: Press | undefined
/** When a dialog came up last: on a slow line long after the press that asked for it. */
let cameUp = -Infinity

/**
 * Many people press twice where once is enough. A question or a page that the first press has brought under the
 * finger must not take the second for its answer, so a press counts only on what stood there when the pressing began.
 *
 * A button that is given another purpose, as the one that ends each step of a form, needs another `key` for that.
 */
export function dropSecondPresses(): void {
  watch(
    () => layers.length,
    (now, before) => {
      if (now > before) cameUp = performance.now()
    },
    { flush: 'sync' },
  )
  window.addEventListener('click', dropIfUnread, { capture: true })
  window.addEventListener('input', forgetOnceTyped, { capture: true })
}

function dropIfUnread(event: MouseEvent): void {
  // Keys, scripts and screen readers press without a pointer, and mean what they press.
  if (event.detail === 0) return
  const { timeStamp: time, clientX: x, clientY: y } = event
  const control = controlOf(event.target as Element)
  const isSecond =
    last && time - Math.max(last.time, cameUp) < tooSoon && Math.hypot(x - last.x, y - last.y) < spot
  if (isSecond && isNew(control, last!)) {
    event.preventDefault()
    event.stopImmediatePropagation()
    last!.time = time
  } else last = { time, x, y, control, list: control?.closest('ul, ol, table') }
}

function isNew(control: Element | null, before: Press): boolean {
  // Whoever empties a list presses on what moves up.
  if (control === before.control || before.list?.contains(control)) return false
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
