/*
 * Creates, lists and removes announcements from the words of a command line. A new one has its
 * title, links and last day checked before the insert, so a refused command stores nothing. Its
 * texts are spread over the languages at that point, so the record holds a string for each
 * language code.
 */
import { parseArgs } from 'node:util'
import { isAnnouncementLink } from '@/records'
import { languages } from '@/texts'
import { dayMs, type Context } from '@backend/engine'

const usage = `npm run announce -- <command>

  banner --title … --text …   a strip above the pages; --pages clients,agenda names the only ones.
                              Only the newest banner counts: pages that it leaves out show none
  card --title … --text …     a card on the home page, in place of its side column
      --button … --link …     a button, and the web address that it opens
      --until 2030-01-31      its last day, in UTC
      --title-es, --text-de   and so on: that part in one language
  list                        all announcements, with their ids
  remove <id>`

const parts = ['title', 'text', 'button', 'link']
/**
 * Adds one option per part and language, such as --title-es, beside the plain --title.
 */
const names = [
  'until',
  'pages',
  ...parts,
  ...parts.flatMap((part) => languages.map((code) => `${part}-${code}`)),
]
/**
 * parseArgs is strict unless told otherwise, so a misspelt option throws instead of being dropped.
 */
const options = Object.fromEntries(names.map((name) => [name, { type: 'string' } as const]))

/** Commands with which the operator announces something to all professionals. */
export function runAnnounceCommand(context: Context, [command, ...args]: string[]): string {
  const { Campaigns } = context.store
  if (command === 'banner' || command === 'card') return announce(context, command, args)
  if (command === 'list') {
    const lines = Campaigns.all().map(({ _id, type, endDate, title }) =>
      [_id, type, endDate ? `ends ${endDate.toISOString()}` : 'no end', title?.en].join('  '),
    )
    return lines.join('\n') || 'There are no announcements'
  }
  if (command !== 'remove') throw new Error(usage)
  const [id = ''] = args
  if (!Campaigns.get(id)) throw new Error(`There is no announcement "${id}"`)
  Campaigns.remove(id)
  return 'Removed'
}

function announce({ store, newId, now }: Context, type: string, args: string[]): string {
  const { values } = parseArgs({ args, options })
  // With --title New --title-es Nueva, es gets "Nueva" and the other languages "New". A part that
  // is not given becomes an empty string.
  const inLanguages = (part: string) =>
    Object.fromEntries(languages.map((code) => [code, values[`${part}-${code}`] ?? values[part] ?? '']))
  // The plain --title is required even where each language has its own, since it is the fallback.
  if (!values.title) throw new Error(usage)

  const [button, linkbutton] = [inLanguages('button'), inLanguages('link')]
  // Checked per language: with --button-es alone, only es needs a link, from --link-es or --link.
  if (languages.some((code) => button[code] && !isAnnouncementLink(linkbutton[code])))
    throw new Error('A button needs a --link that begins with https:// or http://')
  // The end is the midnight after the last day: 2030-01-31 gives 2030-02-01T00:00Z, so that whole
  // day still counts.
  const endDate = values.until ? new Date(Date.parse(`${values.until}T00:00Z`) + dayMs) : undefined
  // An unreadable day gives an invalid date, for which each comparison is false. The negated form
  // catches it; `endDate <= now` would let it through.
  if (endDate && !(endDate > now)) throw new Error('--until needs a day that is not over, like 2030-01-31')

  const _id = newId()
  const texts = { title: inLanguages('title'), text: inLanguages('text'), button, linkbutton }
  store.Campaigns.insert({ _id, type, createdAt: now, endDate, routes: values.pages?.split(','), ...texts })
  return `Announced as ${_id}`
}
