/*
 * Puts an offer's weekday positions and booking window into words; position 6 wraps round to index
 * 0 of `getDayWeek`, which is Sunday.
 */
import type { BookingWindow } from '@/records/agenda'
import { getDayWeek } from '@/shell/words/calendarNames'
import { dateBrief as formatDay } from '@/shell/words/dates'

/** An offer counts its days from Monday. */
export const dayName = (position: number) => getDayWeek()[(position + 1) % 7]!

export const windowText = ({ startDate, endDate }: BookingWindow['dates']) =>
  `${formatDay(startDate)} - ${formatDay(endDate)}`
