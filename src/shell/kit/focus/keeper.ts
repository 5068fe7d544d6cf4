import { START_LOCATION, type Router } from 'vue-router'
import { layers } from '../dialogs/layer'
import { focusNear, placesOf } from './places'

/** The element that had the focus last, and its surroundings. */
let last: Element
let places: ReturnType<typeof placesOf> = []
/**
 * True after a press with mouse or finger. The focus is then left alone: such users see where they are, and on a
 * phone a field with the focus would open the keyboard.
 */
let isPointing = false
let isTabbing = false
/** True while the heading of a new page should get the focus as soon as it has been drawn. */
let awaitsHeading = false

/**
 * Keeps the focus in place for people who use a keyboard or a screen reader. When the focused element disappears,
 * browsers would begin again at the top of the page. So the focus goes to what is now in its place and, after a
 * change of page, to the new heading, which a screen reader then reads aloud. A screen that knows a better place can
 * set the focus itself.
 */
export function keepFocus(router: Router): void {
  document.addEventListener('focusin', ({ target }) => {
    last = target as Element
    places = placesOf(last)
    // Browsers don't scroll to a focused element that is half visible at the edge of a scrolling row.
    if (isTabbing) last.scrollIntoView({ block: 'nearest', inline: 'nearest' })
  })
  // While the focus moves to another element, no element has it for a moment. A tooltip that closes just then changes
  // the page, which must not look as if the focus had been lost.
  document.addEventListener(
    'blur',
    ({ relatedTarget }) => {
      if (relatedTarget) places = []
    },
    { capture: true },
  )
  for (const type of ['keydown', 'pointerdown']) window.addEventListener(type, goOn, { capture: true })
  router.afterEach((to, from, failure) => {
    if (!failure && from !== START_LOCATION && to.path !== from.path) awaitsHeading = true
  })
  new MutationObserver(settle).observe(document.body, {
    childList: true,
    subtree: true,
    attributeFilter: ['disabled'],
  })
}

function goOn(event: Event): void {
  isPointing = event.type === 'pointerdown'
  isTabbing = event instanceof KeyboardEvent && event.key === 'Tab'
  awaitsHeading = false
}

function settle(): void {
  const active = document.activeElement ?? document.body
  if (awaitsHeading) awaitsHeading = !active.closest('main, dialog') && !focusHeading({ preventScroll: true })
  else if (!isPointing && places.length > 0 && active.matches('body, :disabled') && isGone(last))
    awaitsHeading = !focusNear(places) && !focusHeading()
}

/**
 * Whether an element can no longer have the focus. If it still could, the user has moved to the browser's own
 * buttons.
 */
function isGone(element: Element): boolean {
  return !element.checkVisibility() || element.matches(':disabled')
}

function focusHeading(options?: FocusOptions): boolean {
  const heading = layers.at(-1) ?? document.querySelector<HTMLElement>('main h1')
  if (!heading) return false
  heading.tabIndex = -1
  heading.focus(options)
  return document.activeElement === heading
}
