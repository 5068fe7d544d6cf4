import { watch } from 'vue'
import { layers } from '../dialogs/layer'

/**
 * Milliseconds after a press or a new dialog in which nobody can have read what came up. Two presses in a row are
 * closer together than this, and reading a question and finding its button takes longer.
 */
const tooSoon = 500
/**
 * A press this soon after a dropped one (in milliseconds) belongs to the same series, and is dropped too. Somebody
 * who notices that nothing happened and presses again on purpose takes longer.
 */
const inOneGo = 300
/** The largest distance in pixels between two taps at the same spot. */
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
/** The time of the latest press that was dropped. */
let dropped = -Infinity
/** The time when a dialog last opened. On a slow connection that is long after the press that asked for it. */
let cameUp = -Infinity
let isFinger = false

/** The control that was pressed last, even if a tap has not given it the focus. */
export const pressedLast = () => last?.control

/**
 * Drops the second of two quick presses when something new has appeared under the finger. Many people press twice
 * where once is enough, and a dialog or page that the first press has opened must not take the second for its answer.
 * With a mouse, only the second click of a double click is dropped; single clicks always count.
 *
 * A button that gets another purpose, such as "next" in a form with several steps, needs another `key`, so that it
 * counts as new. A button whose second press would empty what people have entered needs the attribute `data-empties`.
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
  // The days of a calendar and things that can be dragged react to these events instead of clicks.
  window.addEventListener('mousedown', dropGrip, { capture: true })
  window.addEventListener('touchstart', dropGrip, { capture: true, passive: true })
  window.addEventListener('input', forgetOnceTyped, { capture: true })
}

function dropIfUnread(event: MouseEvent): void {
  // Presses by keyboard, script or screen reader have `detail` 0, and are always meant.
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
  // Somebody who deletes the rows of a list one by one presses the row that has moved up.
  if (before.list?.contains(control)) return false
  // If the control pressed before is still in its place, this press was meant for its neighbour.
  return controlOf(document.elementFromPoint(before.x, before.y)) !== before.control
}

/** After typing, the next press always counts: somebody who has filled in a field has seen what came up. */
function forgetOnceTyped(event: Event): void {
  if (event instanceof InputEvent) last = undefined
}

function controlOf(element: Element | null): Element | null {
  const control = element?.closest(controls) ?? null
  return control instanceof HTMLLabelElement ? control.control : control
}
