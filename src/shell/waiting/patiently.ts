import { toastFailure } from '@/shell/kit/alerts/toasts'
import { online } from './online'

let isReloadOffered = false

/**
 * Loads something until it succeeds, with longer and longer pauses, and waits for the connection if it is lost. Only
 * for what the user hasn't asked for, such as a part of a page: after a press, the user should see the error instead.
 */
export async function patiently<Loaded>(load: () => Promise<Loaded>, pauseMs = 500): Promise<Loaded> {
  try {
    return await load()
  } catch (error) {
    console.warn(error)
    // After the fourth failure, the part may not come before the page is reloaded. The user is offered that only once.
    if (pauseMs > 2000 && !isReloadOffered && (error as { button?: unknown }).button) {
      isReloadOffered = true
      toastFailure(error, true)
    }
    await new Promise((resolve) => setTimeout(resolve, pauseMs))
    await online()
    return patiently(load, 2 * pauseMs)
  }
}
