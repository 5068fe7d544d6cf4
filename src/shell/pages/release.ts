import { shallowRef } from 'vue'
import { takeBackToast, toast, toastFailure } from '@/shell/kit'
import { t } from '@/shell/language'
import { connection } from '@/shell/live'

const triedKey = 'reloaded-for'

/** Why not even the first page could be loaded. */
export const nothingToShow = shallowRef<unknown>()

/**
 * A page that was open while a new release came may ask for files that are gone: loading the address anew brings the
 * release's own. Where that has just been tried, or cannot help, people are told instead.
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

/** Code that does not come says why. Where a newer release has taken its place, only people know when to load that. */
export function watchMissingCode(): void {
  window.addEventListener('vite:preloadError', ({ payload }) => {
    const isOffline = !connection.connected.value
    Object.assign(payload, { reason: isOffline ? 'no-connection' : 'not-loaded' })
    if (!isOffline) offerNewRelease().catch(console.error)
  })
}

async function offerNewRelease(): Promise<void> {
  const answer = await fetch('/index.html', { cache: 'no-store' })
  const ownScript = document.querySelector('script[type=module][src]')!.getAttribute('src')!
  if (!answer.ok || (await answer.text()).includes(ownScript)) return
  takeBackToast(t('errors.not-loaded'))
  toast(t('frame.newVersion.TEXT'), 'info', {
    text: t('frame.newVersion.LOAD'),
    press: () => location.reload(),
  })
}
