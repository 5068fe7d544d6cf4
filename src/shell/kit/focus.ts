/**
 * Notes where the focus is and gives it back later. An entry of a menu is gone by then, so its menu's button stands in
 * for it.
 */
export function rememberFocus(): () => void {
  const active = document.activeElement
  const menu = active?.closest('[role=menu]')
  const opener = menu ? document.getElementById(menu.getAttribute('aria-labelledby') ?? '') : active
  return () => {
    if (opener instanceof HTMLElement && opener.isConnected) opener.focus({ preventScroll: true })
  }
}
