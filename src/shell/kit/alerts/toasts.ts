import { shallowReactive } from 'vue'
import { reasonText } from './reasonText'

type ToastLook = 'success' | 'danger' | 'info'

export interface Toast {
  id: number
  text: string
  look: ToastLook
  button?: ToastButton
  /** Whether the toast stays until it is closed. */
  stays?: boolean
}

interface ToastButton {
  text: string
  press(): void
}

export const toasts = shallowReactive<Toast[]>([])

let shown = 0

/** Shows a short message. It disappears by itself, unless it has a button. */
export function toast(text: string, look: ToastLook = 'info', button?: ToastButton): void {
  show({ text, look, button, stays: button !== undefined })
}

/** Shows a message that stays until it is closed. */
export function toastForGood(text: string, look: ToastLook = 'success'): void {
  show({ text, look, stays: true })
}

function show(toast: Omit<Toast, 'id'>): void {
  takeBackToast(toast.text)
  toasts.push({ id: ++shown, ...toast })
}

/** Removes the toast with this text, because what it says is no longer true. */
export function takeBackToast(text: string): void {
  const told = toasts.find((toast) => toast.text === text)
  if (told) removeToast(told)
}

/** Shows the reason of an error in a toast, with the `button` of the error if it has one. */
export function toastFailure(error: unknown, stays = false): void {
  const button = (error as { button?: ToastButton } | undefined)?.button
  show({ text: reasonText(error), look: 'danger', button, stays })
}

export function removeToast(toast: Toast): void {
  const place = toasts.indexOf(toast)
  if (place !== -1) toasts.splice(place, 1)
}
