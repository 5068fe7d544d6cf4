import sanitize from 'sanitize-html'
import { refuse } from '@/records'
import { SHEET_STYLES } from '@/records/links/sheetStyles'
import { noScriptFrame, type ServiceAccount } from '@/records/outside'

/** Words, lengths and colours; nothing that could load or run. */
const plainValue = /^(?:[\w #%.,"-]|rgba?\([\d .,]*\))*$/

const allowed: sanitize.IOptions = {
  allowedTags: [...sanitize.defaults.allowedTags, 'img'],
  allowedAttributes: { '*': ['style', 'colspan', 'rowspan'], a: ['href'], img: ['src', 'alt'] },
  allowedSchemes: ['http', 'https'],
  allowProtocolRelative: false,
  allowedStyles: {
    '*': Object.fromEntries(
      Object.values(SHEET_STYLES)
        .flat()
        .map((name) => [name, [plainValue]]),
    ),
  },
}

const entities: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"' }

/** A browser closes all that it opens. The time that cleaning takes grows with the square of the depth. */
const deepest = 200

function isTooDeep(markup: string): boolean {
  const open: string[] = []
  for (const [, closing, name] of markup.matchAll(/<(\/?)([a-z][a-z\d]*)/gi)) {
    if (!closing && !/^(br|img|hr|input|col|wbr)$/i.test(name!)) open.push(name!)
    else if (closing && name === open.at(-1)) open.pop()
    if (open.length > deepest) return true
  }
  return false
}

/**
 * A sheet from a browser, cleaned, and its words for mail programs that show no markup. Our own tag manager's frame may
 * stand before it.
 */
export function sheetMail(markup: string, tagManager?: ServiceAccount): { html: string; text: string } {
  if (isTooDeep(markup)) refuse('too-large')
  const frame = noScriptFrame(tagManager)
  const sheet = sanitize(markup, allowed)
  const text = sheet
    .replace(/<(h\d|strong|tr|br|div|p|li)\b[^<>]*>/g, '\n')
    .replace(/<[^<>]*>/g, ' ')
    .split('\n')
    .map((line) => line.trim())
    .filter(Boolean)
    .join('\n')
    .replace(/&(lt|gt|amp|quot);/g, (_, name: string) => entities[name]!)
  return { html: markup.startsWith(frame) ? frame + sheet : sheet, text }
}
