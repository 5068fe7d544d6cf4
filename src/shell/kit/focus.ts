/** Notes what has the focus, and gives it back later. */
export function rememberFocus(): () => void {
  const opener = openerOf(document.activeElement)
  return () => {
    if (opener instanceof HTMLElement && opener.isConnected) opener.focus({ preventScroll: true })
  }
}

/** An entry of a menu is gone by then; the button that opened the menu stands in for it. */
function openerOf(active: Element | null): Element | null {
  const popup = active?.closest('[data-reka-popper-content-wrapper] > [aria-labelledby]')
  return popup ? openerOf(document.getElementById(popup.getAttribute('aria-labelledby')!)) : active
}
