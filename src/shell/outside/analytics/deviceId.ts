import { randomId } from '@/store'

const key = 'analytics-device'

/** Ties together what is done on this device before and after a log-in. */
export function deviceId(): string {
  if (!localStorage.getItem(key)) localStorage.setItem(key, randomId())
  return localStorage.getItem(key)!
}
