import type { Audience, ItemBase, LiveSession } from './items'
import type { SessionTypeChoice } from './sessionTypes'
import type { AvailabilityDay } from './week'

/** `number` is in minutes, whatever unit was typed (`prev`). */
export interface OfferedLength {
  number: number
  prev?: 'minutes' | 'hours'
  type: 'preset' | 'mine'
}

export interface BookingWindow {
  type: 'nextDays' | 'datesInterval'
  days?: number
  /** Fixed when the offer is saved, also for "the next days". An interval ends with the end of its last day. */
  dates: { startDate: Date; endDate: Date }
}

/** Hours in which clients book a session of their own. Its `date` and `duration` are not those of an item. */
export interface Appointment
  extends
    Omit<ItemBase, 'date' | 'duration' | 'allDay'>,
    Audience,
    Pick<LiveSession, 'sessionType' | 'url' | 'joinURL' | 'location' | 'image' | 'useVoucher'> {
  type: 'appointment'
  categorySession: SessionTypeChoice
  sessionSource?: LiveSession['source']
  active: boolean
  date: BookingWindow
  duration: OfferedLength
  durationBefore?: OfferedLength
  durationAfter?: OfferedLength
  /** Seven, from Monday. */
  slots: AvailabilityDay[]
  /** The time zone in which the hours were written, wherever their author travels. Older offers use the team's. */
  timeZone?: string
}

export const OFFER_LIMITS = { days: 730, minutes: 24 * 60, slotsADay: 24, ofATeam: 500 }

export const isExpiredOffer = ({ date }: Pick<Appointment, 'date'>, now: Date) => date.dates.endDate < now

/** The current ones, active before inactive; then those that have ended. Among equals the newest first. */
export function orderedOffers(offers: Appointment[], now: Date): Appointment[] {
  const rank = (offer: Appointment) => (isExpiredOffer(offer, now) ? 2 : offer.active ? 0 : 1)
  return offers.toSorted((a, b) => rank(a) - rank(b) || b.createdAt.getTime() - a.createdAt.getTime())
}
