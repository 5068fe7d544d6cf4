import type { Dayjs } from 'dayjs'
import type { Appointment } from '../agenda/appointments'
import type { AvailabilitySlot } from '../agenda/week'
import { clockIn, momentIn } from '../figures/dates'
import type { BookingPreferences } from '../settings/preferences'
import { isBookingOpen } from './sessions'

export interface Span {
  start: Date
  end: Date
}

type Hours = Pick<Appointment, 'date' | 'duration' | 'durationBefore' | 'durationAfter' | 'slots'>

/** What a client gets of an offer. */
export type OfferForClient = Omit<Appointment, 'url' | 'joinURL' | 'team' | 'removed' | 'createdAt'>

export interface Circumstances {
  /** The time zone of the offer's hours. */
  zone: string
  /** When the offer's owner has something else to do. */
  taken: Span[]
  preferences: BookingPreferences
  now: Date
}

const after = (moment: Date, minutes: number) => new Date(moment.getTime() + minutes * 60_000)

export const buffersOf = ({ durationBefore, durationAfter }: Hours) => ({
  before: durationBefore?.number ?? 0,
  after: durationAfter?.number ?? 0,
})

/** The time for which an appointment keeps its owner busy, with its buffers. */
export const spanOf = (date: Date, minutes: number, buffers = { before: 0, after: 0 }): Span => ({
  start: after(date, -buffers.before),
  end: after(date, minutes + buffers.after),
})

export const overlap = (one: Span, other: Span) => one.start < other.end && other.start < one.end

/**
 * The first and the last moment at which an appointment may begin. All of the last day counts, whatever hour is
 * stored as the offer's end.
 */
export function bookableSpan(
  { date: { dates } }: Hours,
  { zone, preferences, now }: Omit<Circumstances, 'taken'>,
): Span {
  const endOfDay = (time: number, days = 0) =>
    momentIn(zone, clockIn(zone, time).add(days, 'day').endOf('day'))
  const [end, inAWeek] = [endOfDay(dates.endDate.getTime() - 1), endOfDay(now.getTime(), 7)]
  return {
    start: dates.startDate > now ? dates.startDate : now,
    end: preferences.bookSince === 'week' && inAWeek < end ? inAWeek : end,
  }
}

/** The starts that can be booked, in order; with `within`, only those from its start to its end. */
export function freeSlots(offer: Hours, circumstances: Circumstances, within?: Span): Date[] {
  const { zone, taken, preferences, now } = circumstances
  const spans = [bookableSpan(offer, circumstances), ...(within ? [within] : [])]
  const first = Math.max(...spans.map(({ start }) => start.getTime()))
  const last = Math.min(...spans.map(({ end }) => end.getTime()))

  const starts: Date[] = []
  const lastDay = clockIn(zone, last)
  for (let day = clockIn(zone, first).startOf('day'); !day.isAfter(lastDay); day = day.add(1, 'day')) {
    const { selected, slots } = offer.slots[(day.day() + 6) % 7]!
    if (selected) starts.push(...slots.flatMap((slot) => startsIn(offer, zone, day, slot)))
  }

  const isFree = (date: Date) => {
    const wanted = spanOf(date, offer.duration.number, buffersOf(offer))
    return !taken.some((other) => overlap(wanted, other))
  }
  return starts
    .filter((date) => date.getTime() >= first && date.getTime() <= last)
    .filter((date) => isBookingOpen(preferences, { date }, now) && isFree(date))
    .sort((a, b) => a.getTime() - b.getTime())
}

/** People book round times: 50 minutes are offered every hour, and not at ten to. */
function stepOf(offer: Hours): number {
  const { before, after } = buffersOf(offer)
  const minutes = before + offer.duration.number + after
  const grid = minutes > 30 ? 15 : 5
  return Math.ceil(minutes / grid) * grid
}

const minutesOf = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3))

/** The appointment lies within the slot; its buffers need not. */
function startsIn(offer: Hours, zone: string, day: Dayjs, { start, end }: AvailabilitySlot): Date[] {
  const closes = momentIn(zone, day.add(minutesOf(end), 'minute'))
  const starts: Date[] = []
  for (let minute = minutesOf(start); minute < minutesOf(end); minute += stepOf(offer)) {
    const clock = day.add(minute, 'minute')
    const date = momentIn(zone, clock)
    const isSkippedByTheClocks = !clockIn(zone, date).isSame(clock)
    if (!isSkippedByTheClocks && after(date, offer.duration.number) <= closes) starts.push(date)
  }
  return starts
}
