import { layers } from '../dialogs/layer'

let region: HTMLElement | undefined

/** Lets a screen reader say a text, for a change that other users can see. */
export function announce(text: string): void {
  const spoken = (region ??= Object.assign(document.createElement('div'), { className: 'visually-hidden' }))
  spoken.setAttribute('aria-live', 'polite')
  spoken.textContent = ''
  // Screen readers ignore everything outside an open dialog, and only read changes of an element that already exists.
  ;(layers.at(-1) ?? document.body).append(spoken)
  setTimeout(() => (spoken.textContent = text), 100)
}
