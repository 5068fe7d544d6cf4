export interface TextPiece {
  text: string
  /** Set where the text is a web address. */
  address?: string
}

/** Cuts what somebody wrote at its web addresses, so that they can be shown as links and the rest as the text it is. */
export function linkify(text: string): TextPiece[] {
  const address = /\b(?:https?|ftp|file):\/\/[-\w\p{sc=Latin}+&@#/%?=~|!:,.;]*[-\w\p{sc=Latin}+&@#/%=~|]/giu
  const pieces: TextPiece[] = []
  let end = 0
  for (const { 0: found, index } of text.matchAll(address)) {
    if (index > end) pieces.push({ text: text.slice(end, index) })
    pieces.push({ text: found, address: found })
    end = index + found.length
  }
  if (end < text.length) pieces.push({ text: text.slice(end) })
  return pieces
}

/** A typed text that is put into markup. */
export function escaped(text: string): string {
  return text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`)
}

/** Whether a typed address may become a link: anything but http and https could run code. */
export function isWebAddress(text: string): boolean {
  return isDomain(/^https?:\/\/([^\s/?#]+)([/?#]\S*)?$/i.exec(text)?.[1])
}

/**
 * Whether there is a dot inside the name. This is a step of its own because a single pattern for the whole address
 * would start again at each of many dots.
 */
export const isDomain = (host = '') => host.slice(1, -1).includes('.')

/** What somebody has typed as a link, ready to open. People also copy addresses without their beginning. */
export function webAddressOf(typed = ''): string | undefined {
  const text = typed.trim()
  // An e-mail address or "mailto:" is no page.
  const address = /^[^/:@]+(\/|$)/.test(text) ? `https://${text}` : text
  return isWebAddress(address) ? address : undefined
}

/** Something was typed as a link, and is none. */
export const isBadLink = (typed: string) => typed.trim() !== '' && !webAddressOf(typed)
