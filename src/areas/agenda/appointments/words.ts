import { computed } from 'vue'
import type { Audience, BookingWindow } from '@/records/agenda'
import { replicas, useSubscription } from '@/shell/live'
import { getDayWeek } from '@/shell/words/calendarNames'
import { dateBrief as formatDay } from '@/shell/words/dates'

/** An offer counts its days from Monday. */
export const dayName = (position: number) => getDayWeek()[(position + 1) % 7]!

export const windowText = ({ startDate, endDate }: BookingWindow['dates']) =>
  `${formatDay(startDate)} - ${formatDay(endDate)}`

/** Of the tags that the team still has. */
export function useTagNames(audience: () => Audience) {
  useSubscription(() => ['clientTags'])
  return computed(() => {
    const { tags } = audience()
    return Array.isArray(tags) ? tags.flatMap((id) => replicas.Tags.get(id)?.name ?? []) : []
  })
}
