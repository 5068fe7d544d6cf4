import { watch } from 'vue'
import type { Doc } from '@/store'
import { same } from '@/store'
import { appEvents } from './live'

export const E_APP_EVENTS = {
  STRIPE_INVOICE_REFRESH: 'stripe.invoice.refresh',
  DASHBOARD_DRAWER_CLOSE: 'dashboard.drawer.close',
} as const

export interface AppEvent {
  event: string
  payload?: unknown
  updatedAt?: Date
}

type Listener = (event: AppEvent) => void

/** What happens elsewhere and concerns whoever listens: a signal of the backend, or of another part of the screen. */
export const qvLayout = {
  eventListeners: new Map<string, Listener[]>(),

  addEventListener(eventName: string, listener: Listener): void {
    this.eventListeners.set(eventName, [...(this.eventListeners.get(eventName) ?? []), listener])
  },

  removeEventListener(eventName: string, listener: Listener): void {
    const others = this.eventListeners.get(eventName)?.filter((other) => other !== listener)
    if (others) this.eventListeners.set(eventName, others)
  },

  emitEvent(event: AppEvent): void {
    for (const listener of this.eventListeners.get(event.event) ?? []) listener(event)
  },
}

/** Passes on what the backend reports: new events whole, of changed ones what has changed. */
export function passOnAppEvents(): void {
  watch(
    () => appEvents.find(),
    (now, before) => {
      const known = new Map((before ?? []).map((event) => [event._id, event]))
      for (const event of now) {
        const news = difference(event, known.get(event._id))
        if ('event' in news) qvLayout.emitEvent(news as AppEvent)
      }
    },
  )
}

function difference<T extends Doc>({ _id, ...fields }: T, before: T | undefined): Partial<Omit<T, '_id'>> {
  const changed = Object.entries(fields).filter(
    ([name, value]) => !before || !same(before[name as keyof T], value),
  )
  return Object.fromEntries(changed) as Partial<Omit<T, '_id'>>
}
