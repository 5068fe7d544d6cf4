import { once } from 'node:events'
import { Worker } from 'node:worker_threads'
import { refuse } from '@/records'
import { SHEET_STYLES } from '@/records/links/sheetStyles'
import { noScriptFrame, type ServiceAccount } from '@/records/outside'

interface Sheet {
  html: string
  /** The text without markup, for mail programs that show none. */
  text: string
}

/** A browser closes all that it opens. The time that cleaning takes grows with the square of the depth. */
const deepest = 200

/** Invented markup can grow when it is cleaned, and the mail is stored. */
const longest = 750_000

function isTooDeep(markup: string): boolean {
  const open: string[] = []
  for (const [, closing, name] of markup.matchAll(/<(\/?)([a-z][a-z\d]*)/gi)) {
    if (!closing && !/^(br|img|hr|input|col|wbr)$/i.test(name!)) open.push(name!)
    else if (closing && name === open.at(-1)) open.pop()
    if (open.length > deepest) return true
  }
  return false
}

/** Cleans a sheet that a browser has sent. The frame of our own tag manager may come before it, and is kept. */
export async function sheetMail(markup: string, tagManager?: ServiceAccount): Promise<Sheet> {
  if (isTooDeep(markup)) refuse('too-large')
  const frame = noScriptFrame(tagManager)
  const sheet = await cleaned(markup)
  if (sheet.html.length > longest) refuse('too-large')
  return markup.startsWith(frame) ? { ...sheet, html: frame + sheet.html } : sheet
}

let cleaner: Worker | undefined

/** Sheets are cleaned one after the other, so the next answer belongs to this sheet. */
async function cleaned(markup: string): Promise<Sheet> {
  cleaner ??= startCleaner()
  cleaner.postMessage({ markup, styles: Object.values(SHEET_STYLES).flat() })
  const [sheet] = (await once(cleaner, 'message')) as [Sheet]
  return sheet
}

function startCleaner(): Worker {
  const worker = new Worker('./backend/areas/workout/sheetCleaner.js', { execArgv: [] })
  worker.once('error', () => (cleaner = undefined))
  // The worker doesn't keep the backend from ending.
  worker.unref()
  return worker
}
