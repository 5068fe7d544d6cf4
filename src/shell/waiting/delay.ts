import { getCurrentScope, onScopeDispose } from 'vue'

/**
 * Gives the caller a `delay` of his own: what it is handed runs after a pause, unless it is handed something newer
 * before, as with every key in a search field. A page that is left waits for nothing any more.
 */
export function useDelay(): (callback: () => void, milliseconds?: number) => void {
  let timer: ReturnType<typeof setTimeout> | undefined
  if (getCurrentScope()) onScopeDispose(() => clearTimeout(timer))
  return (callback, milliseconds) => {
    clearTimeout(timer)
    timer = setTimeout(callback, milliseconds)
  }
}
