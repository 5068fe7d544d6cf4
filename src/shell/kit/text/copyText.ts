import { rememberFocus } from '../focus/places'

/**
 * Copies a text to the clipboard. It only works after a press, and returns false if the browser refuses. It uses the
 * old `execCommand`, because the newer clipboard API isn't available on pages without https.
 */
export function copyText(text: string): boolean {
  const returnFocus = rememberFocus()
  const field = document.createElement('textarea')
  field.value = text
  // Otherwise phones would open their keyboard.
  field.readOnly = true
  field.className = 'position-fixed top-0 opacity-0'
  // Nothing outside an open dialog can be selected.
  const place = document.activeElement?.closest('dialog') ?? document.body
  place.append(field)
  field.select()
  const isCopied = document.execCommand('copy')
  field.remove()
  returnFocus()
  return isCopied
}
