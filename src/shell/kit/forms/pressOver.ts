let over: Promise<void> | undefined

/**
 * Settles once no mouse button or finger is down. Pressing a button also leaves the field that had the focus. A
 * message shown there at once would move the button away before the press is finished, so such messages wait for
 * this.
 */
export const pressOver = (): Promise<void> | undefined => over

/**
 * The browser's own list of a `<select>` sends no `pointerup`; there an `input` or a key shows that the press is
 * over.
 */
const signsOfRelease = ['pointerup', 'pointercancel', 'input', 'keydown']

// Some unit tests have no window.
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
