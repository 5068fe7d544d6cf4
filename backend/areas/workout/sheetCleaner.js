// Plain Node, as a thread of its own: cleaning a long sheet takes up to seconds, in which nobody else would be answered.
import { parentPort } from 'node:worker_threads'
import sanitize from 'sanitize-html'

/** Words, lengths and colours; nothing that could load or run. */
const plainValue = /^(?:[\w #%.,"-]|rgba?\([\d .,]*\))*$/

const entities = { lt: '<', gt: '>', amp: '&', quot: '"' }

parentPort.on('message', ({ markup, styles }) => {
  const html = sanitize(markup, {
    allowedTags: [...sanitize.defaults.allowedTags, 'img'],
    allowedAttributes: { '*': ['style', 'colspan', 'rowspan'], a: ['href'], img: ['src', 'alt'] },
    allowedSchemes: ['http', 'https'],
    allowProtocolRelative: false,
    allowedStyles: { '*': Object.fromEntries(styles.map((name) => [name, [plainValue]])) },
  })
  parentPort.postMessage({ html, text: wordsOf(html) })
})

function wordsOf(html) {
  return html
    .replace(/<(h\d|strong|tr|br|div|p|li)\b[^<>]*>/g, '\n')
    .replace(/<[^<>]*>/g, ' ')
    .split('\n')
    .map((line) => line.trim())
    .filter(Boolean)
    .join('\n')
    .replace(/&(lt|gt|amp|quot);/g, (_, name) => entities[name])
}
