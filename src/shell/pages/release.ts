import { shallowRef } from 'vue'
import { takeBackToast, toast, toastFailure } from '@/shell/kit'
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
 * Adds a `reason` to the error when code can't be loaded. If there is a newer release, the user is offered to load
 * it, and decides when.
 */
export function watchMissingCode(): void {
  window.addEventListener('vite:preloadError', ({ payload }) => {
    if (!connection.connected.value) return void Object.assign(payload, { reason: 'no-connection' })
    // Browsers such as Chromium 150 don't request a lost script again until the page is reloaded. Lost styles come
    // at the next try; their error is no `TypeError`.
    const button = payload instanceof TypeError ? reloadButton() : undefined
    Object.assign(payload, { reason: 'not-loaded', button })
    offerNewRelease().catch(console.error)
  })
}

async function offerNewRelease(): Promise<void> {
  const answer = await fetch('/index.html', { cache: 'no-store' })
  const ownScript = document.querySelector('script[type=module][src]')!.getAttribute('src')!
  if (!answer.ok || (await answer.text()).includes(ownScript)) return
  takeBackToast(t('errors.not-loaded'))
  toast(t('frame.newVersion.TEXT'), 'info', reloadButton())
}

const reloadButton = () => ({ text: t('frame.newVersion.LOAD'), press: reload })

/** Without a connection, a reload would take away a page that works without one, such as a workout. */
async function reload(): Promise<void> {
  const signal = AbortSignal.timeout(5000)
  const answer = await fetch('/index.html', { cache: 'no-store', signal }).catch(() => undefined)
  if (answer?.ok) location.reload()
  else toast(t('errors.no-connection'), 'danger')
}
