import { shallowReactive } from 'vue'
import { reasonText } from './reasonText'

type ToastLook = 'success' | 'danger' | 'info'

export interface Toast {
  id: number
  text: string
  look: ToastLook
}

export const toasts = shallowReactive<Toast[]>([])

let shown = 0

/** A short message that goes by itself. */
export function toast(text: string, look: ToastLook = 'info'): void {
  const same = toasts.find((toast) => toast.text === text)
  if (same) removeToast(same)
  toasts.push({ id: ++shown, text, look })
}

/** Tells people why something did not work. */
export function toastFailure(error: unknown): void {
  toast(reasonText(error), 'danger')
}

export function removeToast(toast: Toast): void {
  const place = toasts.indexOf(toast)
  if (place !== -1) toasts.splice(place, 1)
}
