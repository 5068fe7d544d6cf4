let over: Promise<void> | undefined

/**
 * Settles once no mouse button or finger is down. Whoever presses something leaves the field that he was in: what is
 * then said there must not move away what he is about to press.
 */
export const pressOver = (): Promise<void> | undefined => over

/** A browser's own list of options keeps the release for itself; then a choice or a key shows that it is over. */
const signsOfRelease = ['pointerup', 'pointercancel', 'input', 'keydown']

// Unit tests have no window, and the first page does without a library for this.
globalThis.window?.addEventListener(
  'pointerdown',
  () => {
    const listening = new AbortController()
    over = new Promise((resolve) => {
      function release() {
        listening.abort()
        // The click comes right after the release.
        setTimeout(() => {
          over = undefined
          resolve()
        })
      }
      for (const sign of signsOfRelease)
        window.addEventListener(sign, release, { capture: true, signal: listening.signal })
    })
  },
  { capture: true },
)
