import purify from 'dompurify'

/** Markup without anything that could act: the only way to `v-html`. */
export function sanitised(markup: string): string {
  return purify.sanitize(markup, {
    USE_PROFILES: { html: true },
    ADD_ATTR: ['target'],
    FORBID_TAGS: ['style', 'form'],
    FORBID_ATTR: ['style'],
  })
}
