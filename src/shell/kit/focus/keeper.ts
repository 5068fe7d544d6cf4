import { START_LOCATION, type Router } from 'vue-router'
import { layers } from '../dialogs/layer'
import { focusNear, placesOf } from './places'

/** What had the focus last, and around what it stood. */
let last: Element
let places: ReturnType<typeof placesOf> = []
/** Whoever points finds his place again by himself, and a field that got the focus would bring up a phone's keyboard. */
let isPointing = false
let isTabbing = false
/** Another page has been opened, or nothing is left of this one; its heading may come later. */
let awaitsHeading = false

/**
 * Whoever works with keys or a screen reader is lost when what had the focus disappears: he would begin again at the
 * top. So the focus goes to what stands there now, and with another page to its heading, which also reads it aloud.
 * A screen that knows a better place gives the focus itself.
 */
export function keepFocus(router: Router): void {
  document.addEventListener('focusin', ({ target }) => {
    last = target as Element
    places = placesOf(last)
    // Browsers leave what lies half beyond the edge of its row there.
    if (isTabbing) last.scrollIntoView({ block: 'nearest', inline: 'nearest' })
  })
  // On the way from one element to the next nothing has it, and a hint that closes changes the page just then.
  document.addEventListener('blur', ({ relatedTarget }) => relatedTarget && (places = []), { capture: true })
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

/** What is still there has been left for the browser's own buttons. */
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
