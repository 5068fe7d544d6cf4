/*
 * Words what can be done with an agenda item that is moved or resized: a title, rows of facts, and
 * choices that each carry a `MoveChoice` value. `wordsOfDrop` works from a new date,
 * `wordsOfResize` from a new length in minutes. Both ask `seriesMarkOf` whether the item belongs
 * to a series, which decides the choices of the one and the label of the other.
 */
import { endOf, seriesMarkOf, type AgendaKind, type KindAndItem, type MoveChoice } from '@/records/agenda'
import type { Choice } from '@/shell/kit'
import { written } from '@/shell/kit/calendar'
import { t } from '@/shell/language'
import { clockAt, dateSlashed, formatHour } from '@/shell/words/dates'
import { dateWithinSentence } from '@/shell/words/localTexts'

export interface MoveWords {
  title: string
  facts: [label: string, value: string][]
  choices: Choice<MoveChoice>[]
}

const say = (key: string, values?: object) => t(`modals.moveAgendaEvent.${key}`, values)

const keysOfKind = {
  liveSession: { title: 'MOVESESSION', single: 'MOVESINGLESESSION' },
  calEventProf: { title: 'MOVECALEVENTPROF', single: 'MOVESINGLEEVENT' },
  reminder: { title: 'MOVEREMINDER', single: 'MOVESINGLEREMINDER' },
  privateEvent: { title: 'MOVEPRIVATEEVENT', single: 'MOVESINGLEPRIVATEEVENT' },
}

/**
 * Completes keys such as `MOVERECURRENT…`, `DUPLICATE…` and `UPDATE…`. Meetings, reminders and
 * private events share the EVENT texts there.
 */
const noun = (kind: AgendaKind) => (kind === 'liveSession' ? 'SESSION' : 'EVENT')

/**
 * An item without a duration shows its start alone.
 */
function hoursOf(date: Date, duration: number): string {
  const [start, end] = [formatHour(date), formatHour(endOf({ date, duration }))]
  return duration > 0 ? say('DURATION', { start, end }) : say('DURATIONSHORT', { start })
}

/**
 * Names the old and the new time by what differs: by the date or, on the same day, by the hour. Weekdays get the hour
 * if they are the same.
 */
export function wordsOfDrop({ kind, item }: KindAndItem, date: Date): MoveWords {
  const both = [item.date, date]
  const sameDay = dateSlashed(item.date) === dateSlashed(date)
  const sameWeekday = clockAt(item.date).day() === clockAt(date).day()
  // From 3 March 10:00 to 3 March 12:00 these are the two hours; to 5 March they are the two
  // dates.
  const [originDate, newDate] = both.map((start) => (sameDay ? formatHour(start) : dateSlashed(start)))
  // The series choice speaks of weekdays. From a Monday at 10:00 to the next Monday at 12:00, the
  // bare names would be equal, so the hours tell them apart.
  const [originDay, newDateDay] = both.map((start) => {
    const weekday = dateWithinSentence(written(clockAt(start), 'dddd'))
    return sameWeekday ? `${weekday} (${formatHour(start)})` : weekday
  })
  // Only a session with participants gets the hint about its clients on the duplicate choice.
  const isBooked = kind === 'liveSession' && item.participants.length > 0
  const choices: Choice<MoveChoice>[] = [
    { value: 'moveEvent', label: say(keysOfKind[kind].single, { originDate, newDate }) },
    {
      value: 'updateRecurrent',
      label: say(`MOVERECURRENT${noun(kind)}`, { originDay, newDateDay }),
      hint: t('agenda.calendar.SERIES_MOVES'),
    },
    {
      value: 'duplicateEvent',
      label: say(`DUPLICATE${noun(kind)}`, { originDate, newDate }),
      hint: isBooked ? say('DUPLICATED_SESSION_CLIENTS_INFO') : undefined,
    },
  ]
  // The series choice is built for every item and filtered out here if the item has no series
  // mark.
  return {
    title: say(keysOfKind[kind].title),
    facts: [
      [say('ORIGIN'), `${originDate} ${hoursOf(item.date, item.duration)}`],
      [say('DESTINATION'), `${newDate} ${hoursOf(date, item.duration)}`],
    ],
    choices: choices.filter(({ value }) => value !== 'updateRecurrent' || seriesMarkOf(kind, item)),
  }
}

export function wordsOfResize({ kind, item }: KindAndItem, minutes: number): MoveWords {
  const [hours, rest] = [Math.floor(minutes / 60), minutes % 60]
  // Parts that are zero drop out: 95 minutes give "1h" and "35" with the word for minutes, 120
  // give just "2h".
  const parts = [hours > 0 && `${hours}h`, rest > 0 && `${rest} ${t('profileprof.edit.metrics.MINUTES')}`]
  const length = parts.filter(Boolean).join(' ')
  const label = t(seriesMarkOf(kind, item) ? 'agenda.calendar.RESIZE_ONLY' : 'agenda.calendar.RESIZE', {
    length,
  })
  // The new end is counted from the stored start, which a resize leaves alone.
  return {
    title: say(`UPDATE${noun(kind)}`),
    facts: [[t('agenda.calendar.NEW_END'), formatHour(endOf({ date: item.date, duration: minutes }))]],
    choices: [{ value: 'changeDurationSingle', label }],
  }
}
