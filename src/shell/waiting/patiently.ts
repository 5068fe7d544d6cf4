import { toastFailure } from '@/shell/kit/alerts/toasts'
import { online } from './online'

/**
 * Loads something until it succeeds, with longer and longer pauses, and waits for the connection if it is lost. Only
 * for what the user hasn't asked for, such as a part of a page: after a press, the user should see the error instead.
 */
export async function patiently<Loaded>(load: () => Promise<Loaded>, pauseMs = 500): Promise<Loaded> {
  try {
    return await load()
  } catch (error) {
    console.warn(error)
    // Code that fails twice may not come before the page is reloaded. The user is told once, and decides.
    const isCode = (error as { reason?: string }).reason === 'not-loaded'
    if (isCode && pauseMs === 1000) toastFailure(error)
    await new Promise((resolve) => setTimeout(resolve, pauseMs))
    await online()
    return patiently(load, 2 * pauseMs)
  }
}
