import { shallowReactive } from 'vue'
import { reasonText } from './reasonText'

type ToastLook = 'success' | 'danger' | 'info'

export interface Toast {
  id: number
  text: string
  look: ToastLook
  /** With something to press it stays until it is closed. */
  button?: ToastButton
}

interface ToastButton {
  text: string
  press(): void
}

export const toasts = shallowReactive<Toast[]>([])

let shown = 0

/** A short message that goes by itself. */
export function toast(text: string, look: ToastLook = 'info', button?: ToastButton): void {
  takeBackToast(text)
  toasts.push({ id: ++shown, text, look, button })
}

/** What it says no longer holds. */
export function takeBackToast(text: string): void {
  const told = toasts.find((toast) => toast.text === text)
  if (told) removeToast(told)
}

/** Tells people why something did not work. */
export function toastFailure(error: unknown): void {
  toast(reasonText(error), 'danger')
}

export function removeToast(toast: Toast): void {
  const place = toasts.indexOf(toast)
  if (place !== -1) toasts.splice(place, 1)
}
