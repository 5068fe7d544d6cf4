import { watch } from 'vue'
import type { Records } from '@/records'
import { same, type Plain } from '@/store'
import { appEvents } from './live'

export const E_APP_EVENTS = {
  STRIPE_INVOICE_REFRESH: 'stripe.invoice.refresh',
  DASHBOARD_DRAWER_CLOSE: 'dashboard.drawer.close',
} as const

interface AppEvent {
  event: string
  payload?: unknown
  updatedAt?: Date
}

type Listener = (event: AppEvent) => void

/** Passes events, from the backend or from another part of the screen, to the functions that listen for them. */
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

export function passOnAppEvents(): void {
  watch(
    () => appEvents.find(),
    (now, before = []) => newsOf(now, before).forEach((event) => qvLayout.emitEvent(event)),
  )
}

/** New events complete. Of changed records only the changed fields, and only if `event` itself has changed. */
export function newsOf(now: Records['appEvents'][], before: Records['appEvents'][]): AppEvent[] {
  const known = new Map<string, Plain>(before.map((event) => [event._id, { ...event }]))
  return now
    .map(({ _id, ...fields }) =>
      Object.fromEntries(
        Object.entries(fields).filter(([name, value]) => !same(known.get(_id)?.[name], value)),
      ),
    )
    .filter((news): news is Plain & AppEvent => 'event' in news)
}
