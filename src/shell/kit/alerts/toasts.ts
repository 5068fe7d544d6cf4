import { shallowReactive } from 'vue'
import { reasonText } from './reasonText'

type ToastLook = 'success' | 'danger' | 'info'

export interface Toast {
  id: number
  text: string
  look: ToastLook
  /** With something to press it stays until it is closed. */
  button?: ToastButton
  stays?: boolean
}

interface ToastButton {
  text: string
  press(): void
}

export const toasts = shallowReactive<Toast[]>([])

let shown = 0

/** A short message that goes by itself. */
export function toast(text: string, look: ToastLook = 'info', button?: ToastButton): void {
  show({ text, look, button })
}

/** One that remains until it is closed. */
export function toastForGood(text: string, look: ToastLook = 'success'): void {
  show({ text, look, stays: true })
}

function show(toast: Omit<Toast, 'id'>): void {
  takeBackToast(toast.text)
  toasts.push({ id: ++shown, ...toast })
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
