import { randomId } from '@/store'

const key = 'analytics-device'

/** A random id of this device. It connects the events before and after a log-in. */
export function deviceId(): string {
  if (!localStorage.getItem(key)) localStorage.setItem(key, randomId())
  return localStorage.getItem(key)!
}
