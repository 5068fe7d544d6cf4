import { randomId } from '@/store'

const key = 'login-device'

/**
 * Shows the backend that somebody has logged in on this device before: then nobody else's wrong passwords can keep him out
 * here. It stays when he logs out, and opens nothing by itself.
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
