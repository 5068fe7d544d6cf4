import { shallowRef } from 'vue'
import { takeBackToast, toast, toastFailure } from '@/shell/kit'
import { toasts } from '@/shell/kit/alerts/toasts'
import { t } from '@/shell/language'
import { connection } from '@/shell/live'

const triedKey = 'reloaded-for'

/** The error because of which not even the first page could be loaded. */
export const nothingToShow = shallowRef<unknown>()

/**
 * Reloads the page once when its code can't be loaded. After a new release, a page that was still open may ask for
 * files that no longer exist; a reload brings the new ones. If that was just tried, or there is no connection, the
 * error is shown instead.
 */
export function reloadOnce(address: string, error: unknown, isFirst: boolean): void {
  console.error(error)
  if (!connection.connected.value || sessionStorage.getItem(triedKey) === address) {
    if (isFirst) nothingToShow.value = error
    else toastFailure(error)
    return
  }
  sessionStorage.setItem(triedKey, address)
  location.assign(address)
}

export function forgetReload(): void {
  sessionStorage.removeItem(triedKey)
  nothingToShow.value = undefined
}

/**
 * Adds a `reason` to the error when code can't be loaded. The user is offered a reload, and decides when: a browser such
 * as Chromium 150 doesn't request a script again that it couldn't get, until the page is reloaded.
 */
export function watchMissingCode(): void {
  window.addEventListener('vite:preloadError', ({ payload }) => {
    const isOffline = !connection.connected.value
    Object.assign(payload, { reason: isOffline ? 'no-connection' : 'not-loaded' })
    if (!isOffline) offerReload().catch(console.error)
  })
}

async function offerReload(): Promise<void> {
  const answer = await fetch('/index.html', { cache: 'no-store' })
  const ownScript = document.querySelector('script[type=module][src]')!.getAttribute('src')!
  if (!answer.ok) return
  const isOutdated = !(await answer.text()).includes(ownScript)
  const text = t(isOutdated ? 'frame.newVersion.TEXT' : 'errors.not-loaded')
  if (isOutdated) takeBackToast(t('errors.not-loaded'))
  // Parts of a page are tried again and again, and each time they fail.
  if (toasts.some((shown) => shown.text === text && shown.button)) return
  toast(text, 'info', { text: t('frame.newVersion.LOAD'), press: reload })
}

/** Without a connection, a reload would take away a page that works without one, such as a workout. */
function reload(): void {
  if (connection.connected.value) location.reload()
  else toast(t('errors.no-connection'), 'danger')
}
