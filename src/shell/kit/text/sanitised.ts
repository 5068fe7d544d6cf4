import purify from 'dompurify'

/** Removes everything from HTML that could run code. Every text for `v-html` has to pass through this function. */
export function sanitised(markup: string): string {
  return purify.sanitize(markup, {
    USE_PROFILES: { html: true },
    ADD_ATTR: ['target'],
    FORBID_TAGS: ['style', 'form'],
    FORBID_ATTR: ['style'],
  })
}
