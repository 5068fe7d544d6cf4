import { randomId } from '@/store'

const key = 'login-device'

/**
 * Proves to the backend that somebody has logged in on this device before. Wrong passwords that others enter
 * elsewhere can then not lock the user out here. The secret stays after a logout, and logs nobody in by itself.
 */
export function deviceSecret(): string | undefined {
  try {
    const secret = localStorage.getItem(key) ?? randomId()
    localStorage.setItem(key, secret)
    return secret
  } catch {
    // Where nothing can be stored, each visit is the first.
    return undefined
  }
}
