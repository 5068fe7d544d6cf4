import { getCurrentScope, onScopeDispose } from 'vue'

/**
 * Returns a function that runs a callback after a pause. A newer call cancels the one before, as with every key typed
 * in a search field. When the component is removed, the waiting callback is cancelled.
 */
export function useDelay(): (callback: () => void, milliseconds?: number) => void {
  let timer: ReturnType<typeof setTimeout> | undefined
  if (getCurrentScope()) onScopeDispose(() => clearTimeout(timer))
  return (callback, milliseconds) => {
    clearTimeout(timer)
    timer = setTimeout(callback, milliseconds)
  }
}
