import {
  firstSlot,
  type Appointment,
  type AvailabilityDay,
  type BookingWindow,
  type OfferedLength,
} from '@/records/agenda'
import { clockIn, momentIn } from '@/records/figures/dates'
import { dayIn, daysIn } from '@/records/planning'
import { emptyForm, sessionFields, sessionFormOf, type WizardForm } from '../../wizard/form'

/** An offer, stored or not. */
export type ShownOffer = Omit<Appointment, '_id' | 'team' | 'active' | 'removed' | 'createdAt'>

/** A length while it is chosen: minutes from the list, or "mine" with a number in a unit. */
export interface LengthForm {
  choice?: number | 'mine'
  typed?: number
  unit: 'minutes' | 'hours'
}

/** The second step. The first and the third are those of a session. */
export interface HoursForm {
  mode: BookingWindow['type']
  days?: number
  /** "YYYY-MM-DD" */
  firstDay: string
  lastDay: string
  duration: LengthForm
  /** The breaks before and after an appointment; nothing while they are switched off. */
  before?: LengthForm
  after?: LengthForm
  week: AvailabilityDay[]
}

export interface AppointmentOfferForm {
  session: WizardForm
  hours: HoursForm
}

export const presetLengths = [15, 20, 30, 45, 50, 60, 75, 90, 120]
export const presetBuffers = [5, 10, 15, 20, 30, 45, 60]

export const noLength = (): LengthForm => ({ unit: 'minutes' })

export function emptyAppointmentOfferForm(
  owner: string,
  dayName: (position: number) => string,
): AppointmentOfferForm {
  const week = Array.from({ length: 7 }, (_, position) => ({
    position,
    name: dayName(position),
    selected: true,
    slots: [firstSlot()],
  }))
  return {
    session: emptyForm('liveSession', owner),
    hours: { mode: 'nextDays', days: 30, firstDay: '', lastDay: '', duration: noLength(), week },
  }
}

function lengthFormOf({ number, prev = 'minutes', type }: OfferedLength): LengthForm {
  if (type === 'preset') return { ...noLength(), choice: number }
  return { choice: 'mine', typed: prev === 'hours' ? number / 60 : number, unit: prev }
}

/** An interval that has ended is not carried over. */
export function appointmentOfferFormOf(offer: ShownOffer, zone: string, now: Date): AppointmentOfferForm {
  const { owner, title, details = '', sessionType, location = '', date } = offer
  const [firstDay, lastDay] = [dayIn(zone, date.dates.startDate), dayIn(zone, date.dates.endDate)]
  const keepsInterval = date.type === 'datesInterval' && lastDay >= dayIn(zone, now)
  return {
    session: {
      ...emptyForm('liveSession', owner),
      ...{ title, details, sessionType, location },
      ...sessionFormOf({ ...offer, source: offer.sessionSource, public: true }),
    },
    hours: {
      mode: date.type,
      days: date.days,
      ...(keepsInterval ? { firstDay, lastDay } : { firstDay: '', lastDay: '' }),
      duration: lengthFormOf(offer.duration),
      before: offer.durationBefore && lengthFormOf(offer.durationBefore),
      after: offer.durationAfter && lengthFormOf(offer.durationAfter),
      week: offer.slots.map((day) => ({ ...day, slots: day.slots.map((slot) => ({ ...slot })) })),
    },
  }
}

/** In a length that the professional has typed, only the whole number counts. */
export function lengthOf(form: LengthForm | undefined): OfferedLength | undefined {
  if (form?.choice !== 'mine')
    return form?.choice ? { number: form.choice, prev: 'minutes', type: 'preset' } : undefined
  const number = Math.trunc(form.typed ?? 0) * (form.unit === 'hours' ? 60 : 1)
  return number > 0 ? { number, prev: form.unit, type: 'mine' } : undefined
}

/** If no days were chosen, the interval is today. */
export function windowOf({ mode, days = 0, firstDay, lastDay }: HoursForm, zone: string, now: Date) {
  if (mode === 'nextDays') {
    const endDate = momentIn(zone, clockIn(zone, now).add(days, 'day'))
    return { type: mode, days, dates: { startDate: now, endDate } } satisfies BookingWindow
  }
  const first = firstDay || dayIn(zone, now)
  const { $gte, $lt } = daysIn(zone, first, lastDay || first)
  return {
    type: mode,
    dates: { startDate: $gte, endDate: new Date($lt.getTime() - 1) },
  } satisfies BookingWindow
}

/** The offer that a completed form describes. */
export function appointmentOfferOf(
  { session, hours }: AppointmentOfferForm,
  zone: string,
  now: Date,
): ShownOffer {
  const { public: _public, limit: _limit, ...held } = sessionFields(session)
  const [durationBefore, durationAfter] = [lengthOf(hours.before), lengthOf(hours.after)]
  return {
    ...held,
    type: 'appointment',
    title: session.title.trim(),
    owner: session.owner,
    details: session.details,
    categorySession: session.categorySession!,
    date: windowOf(hours, zone, now),
    duration: lengthOf(hours.duration)!,
    ...(durationBefore && { durationBefore }),
    ...(durationAfter && { durationAfter }),
    slots: hours.week,
  }
}
