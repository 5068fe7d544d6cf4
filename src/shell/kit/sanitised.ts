import purify from 'dompurify'

/** Markup without anything that could act: the only way to `v-html`. */
export function sanitised(markup: string): string {
  return purify.sanitize(markup, { USE_PROFILES: { html: true }, ADD_ATTR: ['target'] })
}

/** A typed text that is put into markup. */
export function escaped(text: string): string {
  return text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`)
}
