import { shallowRef } from 'vue'
import { toastFailure } from '@/shell/kit'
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
