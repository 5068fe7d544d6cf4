import { watch } from 'vue'
import type { MethodName, Methods } from '@/records'
import { inDoubt } from '@/shell/acts/doubt'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { rememberFocus } from '../focus/places'

let overlay: HTMLDialogElement | undefined
let returnFocus: (() => void) | undefined

/** Puts the busy indicator into the page, once. */
export function initializeQuelvoLoading(): HTMLDialogElement {
  if (overlay) return overlay
  overlay = document.createElement('dialog')
  overlay.className = 'quelvoLoading'
  overlay.innerHTML = '<span class="loading-dots"><i></i><i></i><i></i></span>'
  // Escape must not close it.
  for (const event of ['keydown', 'cancel'])
    overlay.addEventListener(event, (event) => event.preventDefault())
  document.body.append(overlay)
  return overlay
}

/** Covers the page until the next `stopLoading()`, no matter how often this was called before. */
export function startLoading(): void {
  const overlay = initializeQuelvoLoading()
  overlay.ariaLabel = t('kit.LOADING')
  if (overlay.open || inDoubt.value.length > 0) return
  returnFocus = rememberFocus()
  overlay.showModal()
}

export function stopLoading(): void {
  if (!overlay?.open) return
  overlay.close()
  returnFocus?.()
}

/** An action without an answer may stay so for long, if the connection is lost: the page must be usable meanwhile. */
watch(inDoubt, ({ length }) => length > 0 && stopLoading())

/** Calls a remote method and covers the page with the busy indicator until the answer comes. */
export async function callWhileLoading<M extends MethodName>(
  method: M,
  ...args: Parameters<Methods[M]>
): Promise<ReturnType<Methods[M]>> {
  startLoading()
  try {
    return await qvCall(method, ...args)
  } finally {
    stopLoading()
  }
}
