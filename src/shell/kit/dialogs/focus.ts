const focusable = 'a[href], button:enabled, input:enabled, select:enabled, textarea:enabled'

/** Notes what has the focus, and gives it back later; what is gone by then, as a deleted row, leaves it to its neighbour. */
export function rememberFocus(): () => void {
  const opener = openerOf(document.activeElement)
  const places = [...placesAround(opener)]
  return () => {
    for (const place of places) {
      const target = place === opener ? opener : place.querySelector(focusable)
      if (!place.isConnected || !(target instanceof HTMLElement)) continue
      target.focus({ preventScroll: true })
      return
    }
  }
}

/** An entry of a menu is gone by then; the button that opened the menu stands in for it. */
function openerOf(active: Element | null): Element | null {
  const popup = active?.closest('[data-reka-popper-content-wrapper] > [aria-labelledby]')
  return popup ? openerOf(document.getElementById(popup.getAttribute('aria-labelledby')!)) : active
}

/** The nearest first, on the same page or in the same dialog. */
function* placesAround(element: Element | null): Generator<Element> {
  for (let place = element; place && !place.matches('body, main, dialog'); place = place.parentElement!) {
    yield place
    if (place.nextElementSibling) yield place.nextElementSibling
    if (place.previousElementSibling) yield place.previousElementSibling
  }
}
