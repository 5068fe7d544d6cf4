import { endOf, type LiveSession } from '@/records/agenda'
import { clockIn, dayText } from '@/records/figures/dates'
import { offsetIn, zoneName } from '@/records/figures/timeZones'
import { zoneOf } from '@/records/planning'
import { languageOf, wordsIn, type Language } from '@/texts'
import { grammarOf } from '@/texts/grammar'
import { visitedFrom } from '@backend/areas/accounts/whereabouts'
import type { Context } from '@backend/engine'

interface Reader {
  userId?: string
  language: string
}

/** A session for a mail. One that has been moved also names the date on which people still expect it. */
export interface MailedSession extends LiveSession {
  knownDate?: Date
}

/** Goes between two titles within the quotation marks that a subject puts around them. */
const betweenTitles = { en: '”, “', es: '», «', de: '“, „' }

/** A mail names no more sessions than this, so that a weekly class of a whole year still fits. */
const mostNamed = 60

const previously = { en: 'previously', es: 'antes', de: 'bisher' }

const further = {
  en: (count: number) => `and ${count} more`,
  es: (count: number) => `y ${count} más`,
  de: (count: number) => `und ${count} weitere`,
}

/**
 * The words for sessions in a mail. `day`, `hour` and `end` are those of the first session, and `knownDay` and
 * `knownHour` those from before it was moved. `sessions` has a line for each, with its day, hour and title and what
 * `detailOf` adds; if they are very many, the last line says how many more there are.
 */
export function sessionWords(
  context: Context,
  reader: Reader,
  sessions: MailedSession[],
  { detailOf, withEnd }: { detailOf?: (session: LiveSession) => string; withEnd?: boolean } = {},
) {
  const language = languageOf(reader.language) ?? 'en'
  const inOrder = sessions.toSorted((a, b) => a.date.getTime() - b.date.getTime())
  const first = inOrder[0]!
  const titles = [...new Set(inOrder.map(({ title }) => title))]
  const studio = zoneOf(context.store.Professionals.get(first.team))
  const zones = { studio, own: visitedFrom(context, reader.userId) ?? studio }
  const knownTimeOf = ({ knownDate, ...session }: MailedSession) =>
    knownDate && timeFor(zones, language, { ...session, date: knownDate })
  const lines = inOrder.slice(0, mostNamed).map((session) => {
    const { day, hour, span } = timeFor(zones, language, session)
    const known = knownTimeOf(session)
    const formerDay = known && known.day !== day ? `${known.day}, ` : ''
    const detail = known ? `${previously[language]}: ${formerDay}${known.hour}` : detailOf?.(session)
    return `${day}, ${withEnd ? span : hour}: ${session.title}${detail ? ` (${detail})` : ''}`
  })
  if (inOrder.length > mostNamed) lines.push(wordsIn(language, further)(inOrder.length - mostNamed))
  const known = knownTimeOf(first)
  return {
    ...timeFor(zones, language, first),
    knownDay: known?.day,
    knownHour: known?.hour,
    first,
    count: sessions.length,
    title: titles.join(betweenTitles[language]),
    titles: titles.join(', '),
    sessions: lines.join('\n'),
  }
}

/**
 * The time of a session in person is given in the studio's time zone, and that of one online in the reader's, who may
 * be anywhere. The zone is named if the two differ.
 */
function timeFor({ studio, own }: { studio: string; own: string }, language: Language, session: LiveSession) {
  const { date, sessionType } = session
  const zone = sessionType === 'online' ? own : studio
  const differs = offsetIn(studio, date.getTime()) !== offsetIn(own, date.getTime())
  const written = grammarOf(language).hour
  const withZone = (hours: string) =>
    differs ? `${written(hours)} (${zoneName(zone, language, date)})` : written(hours)
  const clock = clockIn(zone, date)
  const [start, end] = [clock, clockIn(zone, endOf(session))].map((time) => time.format('HH:mm'))
  return {
    day: dayText(language, clock),
    hour: withZone(start!),
    end: written(end!),
    span: withZone(`${start}–${end}`),
  }
}
