export const focusable = 'a[href], button, input, select, textarea, summary, [tabindex="0"]'

/** An element with its parent and its neighbours. */
interface Place {
  element: Element
  parent: Element
  before: Element | null
  after: Element | null
}

/** For each dialog, the places around the element that had the focus when it was opened. The focus returns there. */
const openers = new WeakMap<Element, Place[]>()

export function openedFrom(dialog: Element, opener: Place[]): void {
  openers.set(dialog, opener)
}

/**
 * The element and all elements around it, the nearest first. Within a dialog, the places around its opener follow.
 */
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

/**
 * The element itself or, for an entry of a menu, the button that opened the menu: the entry disappears with its menu.
 */
function openerOf(active: Element | null): Element | null {
  const popup = active?.closest('[data-reka-popper-content-wrapper] > [aria-labelledby]')
  return popup ? openerOf(document.getElementById(popup.getAttribute('aria-labelledby')!)) : active
}

/**
 * Gives the focus to the first place that still exists, to the element that has replaced it, or to its neighbour.
 * Returns false if there is none. An element with the page's heading is skipped: the heading itself is then the
 * better place.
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

/** Finds an element that has been drawn anew in another place, by its attribute `data-focus-name`. */
function namesake(element: Element): Element | null {
  const name = element.getAttribute('data-focus-name')
  return name === null ? null : document.querySelector(`[data-focus-name="${CSS.escape(name)}"]`)
}

function focusWithin(place: Element, options?: FocusOptions): boolean {
  for (const target of [place, ...place.querySelectorAll(focusable)]) {
    if (!(target instanceof HTMLElement) || target.matches(':disabled')) continue
    target.focus(options)
    // Invisible elements don't take the focus.
    if (document.activeElement === target) return true
  }
  return false
}

/**
 * Remembers the focused element, and returns a function that gives the focus back. If the element is gone by then,
 * for example a deleted row, its neighbour gets the focus.
 */
export function rememberFocus(): () => void {
  const places = placesOf(document.activeElement)
  return () => void focusNear(places, { preventScroll: true })
}
