import { rememberFocus } from '../focus/places'

/**
 * Puts a text on the clipboard, when somebody has pressed a button for it; false where that is forbidden. By the page's
 * own command, since the clipboard's newer way is closed to pages without https.
 */
export function copyText(text: string): boolean {
  const returnFocus = rememberFocus()
  const field = document.createElement('textarea')
  field.value = text
  // Or phones would unfold their keyboard.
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
