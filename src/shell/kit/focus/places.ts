export const focusable = 'a[href], button, input, select, textarea, summary, [tabindex="0"]'

/** An element, and between what it stands. */
interface Place {
  element: Element
  parent: Element
  before: Element | null
  after: Element | null
}

/** What stood around the focus when a dialog was opened: once it is gone, that is what is nearest. */
const openers = new WeakMap<Element, Place[]>()

export function openedFrom(dialog: Element, opener: Place[]): void {
  openers.set(dialog, opener)
}

/** The element and whatever it lies in, and beyond a dialog what has opened it; the nearest first. */
export function placesOf(element: Element | null): Place[] {
  const places: Place[] = []
  let place = openerOf(element)
  while (place?.parentElement && !place.matches('body, main, dialog')) {
    const { parentElement: parent, previousElementSibling: before, nextElementSibling: after } = place
    places.push({ element: place, parent, before, after })
    place = parent
  }
  return places.concat((place && openers.get(place)) ?? [])
}

/** An entry of a menu is gone by then; the button that opened the menu stands in for it. */
function openerOf(active: Element | null): Element | null {
  const popup = active?.closest('[data-reka-popper-content-wrapper] > [aria-labelledby]')
  return popup ? openerOf(document.getElementById(popup.getAttribute('aria-labelledby')!)) : active
}

/**
 * Gives the focus to the first place, to what has replaced it, or to its neighbour; false when nothing is left of them.
 * What holds the page's heading is no neighbour: its first button says less about what is there now.
 */
export function focusNear(places: Place[], options?: FocusOptions): boolean {
  for (const { element, parent, before, after } of places) {
    const following = before?.isConnected ? before.nextElementSibling : parent.firstElementChild
    for (const candidate of [element.isConnected ? element : (namesake(element) ?? following), after, before])
      if (candidate?.isConnected && !candidate.querySelector('h1') && focusWithin(candidate, options))
        return true
  }
  return false
}

/** What is drawn anew somewhere else says by `data-focus-name` that it is the same. */
function namesake(element: Element): Element | null {
  const name = element.getAttribute('data-focus-name')
  return name === null ? null : document.querySelector(`[data-focus-name="${CSS.escape(name)}"]`)
}

function focusWithin(place: Element, options?: FocusOptions): boolean {
  for (const target of [place, ...place.querySelectorAll(focusable)]) {
    if (!(target instanceof HTMLElement) || target.matches(':disabled')) continue
    target.focus(options)
    // What can't be seen doesn't take it.
    if (document.activeElement === target) return true
  }
  return false
}

/** Notes what has the focus, and gives it back later; what is gone by then, as a deleted row, leaves it to its neighbour. */
export function rememberFocus(): () => void {
  const places = placesOf(document.activeElement)
  return () => void focusNear(places, { preventScroll: true })
}
