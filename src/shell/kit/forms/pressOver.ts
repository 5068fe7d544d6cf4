let over: Promise<void> | undefined

/**
 * Settles once no mouse button or finger is down. Whoever presses something leaves the field that he was in: what is
 * then said there must not move away what he is about to press.
 */
export const pressOver = (): Promise<void> | undefined => over

window.addEventListener(
  'pointerdown',
  () => {
    over = new Promise((resolve) => {
      // The click comes right after the release.
      const release = () =>
        setTimeout(() => {
          over = undefined
          resolve()
        })
      for (const end of ['pointerup', 'pointercancel'])
        window.addEventListener(end, release, { capture: true, once: true })
    })
  },
  { capture: true },
)
