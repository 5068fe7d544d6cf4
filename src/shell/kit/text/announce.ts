import { layers } from '../dialogs/layer'

let region: HTMLElement | undefined

/** Tells a screen reader of something that everybody else sees happen. */
export function announce(text: string): void {
  const spoken = (region ??= Object.assign(document.createElement('div'), { className: 'visually-hidden' }))
  spoken.setAttribute('aria-live', 'polite')
  spoken.textContent = ''
  // Nothing outside an open dialog is read, and only a change to a region that was already there.
  ;(layers.at(-1) ?? document.body).append(spoken)
  setTimeout(() => (spoken.textContent = text), 100)
}
