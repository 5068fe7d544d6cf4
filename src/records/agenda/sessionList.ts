import type { Selector } from '@/store'
import { attendanceUntil } from './bookings'
import {
  asksForVoucher,
  noSessionChoices,
  sessionSelector,
  type SessionChoices,
  type YesOrNo,
} from './filter'
import type { LiveSession } from './items'

/** The filter of the sessions list as it is sent: a flag for each ticked box, and one for each pair that is answered. */
export interface SessionListOptions {
  colabs: string[]
  tags?: string[]
  categorySession?: string[]
  face2face?: boolean
  online?: boolean
  session?: boolean
  live?: boolean
  public?: boolean
  useVoucher?: boolean
  recurring?: boolean
}

function answered(name: string, ticked: string[]) {
  const [yes, no] = [ticked.includes('yes'), ticked.includes('no')]
  return yes === no ? {} : { [name]: yes }
}

export function sessionListOptions(colabs: string[], choices: SessionChoices): SessionListOptions {
  const { venues, sources, types, bookable, tags, voucher, series } = choices
  const flags = [...venues, ...(venues.includes('online') ? sources : [])]
  return {
    colabs,
    ...(bookable.includes('tags') && { tags: tags.map(({ _id }) => _id) }),
    ...(types.length > 0 && { categorySession: types.map(({ _id }) => _id) }),
    ...Object.fromEntries(flags.map((flag) => [flag, true])),
    ...answered('public', bookable),
    ...(asksForVoucher(choices) && answered('useVoucher', voucher)),
    ...answered('recurring', series),
  }
}

const pair = (answer: boolean | undefined): YesOrNo[] =>
  answer === undefined ? ['yes', 'no'] : [answer ? 'yes' : 'no']

/** Each condition means what it means on the calendar. `tags` are the records of those that the options name. */
export function sessionListSelector(options: SessionListOptions, tags: SessionChoices['tags']): Selector[] {
  const conditions: Partial<SessionChoices>[] = [
    {
      venues: (['face2face', 'online'] as const).filter((venue) => options[venue]),
      sources: (['session', 'live'] as const).filter((source) => options[source]),
      types: (options.categorySession ?? []).map((_id) => ({ _id, name: { default: '' } })),
      bookable: pair(options.public),
      voucher: pair(options.useVoucher),
      series: pair(options.recurring),
    },
    options.tags ? { bookable: ['tags'], tags } : {},
  ]
  return conditions.map((choices) => sessionSelector({ ...noSessionChoices(), ...choices }))
}

export function sessionFigures(sessions: LiveSession[], now: Date) {
  const sum = (count: (session: LiveSession) => number | boolean | undefined) =>
    sessions.reduce((total, session) => total + Number(count(session) ?? 0), 0)
  const attendance = attendanceUntil(now, sessions)
  return {
    total: sessions.length,
    participantsPercent: attendance.percent,
    assistanceNumber: attendance.attended,
    participantsNumber: attendance.booked,
    face2face: sum(({ sessionType }) => sessionType === 'face2face'),
    online: sum(({ sessionType }) => sessionType === 'online'),
    booked: sum(({ participants }) => participants.length),
    canceled: sum(({ participantsLog }) => participantsLog.filter(({ canceled }) => canceled).length),
    bonus: sum(({ useVoucher }) => useVoucher),
    queue: sum(({ clientsQueue }) => clientsQueue.length),
  }
}

export type SessionFigures = ReturnType<typeof sessionFigures>

/** What a calendar counts of its sessions and meetings. Meetings only add to the total. */
export function calendarFigures(sessions: LiveSession[], meetings: number, now: Date) {
  const { total, queue, booked, canceled, ...attendance } = sessionFigures(sessions, now)
  // Only what clients book themselves counts here, although a place that the team gives can cost a session too.
  const redeemed = sessions
    .filter(({ useVoucher }) => useVoucher)
    .flatMap(({ participantsLog }) => participantsLog)
    .filter((booking) => booking.bookedBy === 'client' && !booking.canceled)
  return {
    total: total + meetings,
    queue,
    attendance: `${attendance.participantsPercent}%`,
    attended: `(${attendance.assistanceNumber}/${attendance.participantsNumber})`,
    booked,
    canceled,
    redeemed: redeemed.length,
  }
}

export type CalendarFigures = ReturnType<typeof calendarFigures>
