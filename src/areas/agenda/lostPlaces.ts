import type { LiveSession } from '@/records/agenda'
import { now } from '@/shell/clock'
import { t } from '@/shell/language'

/** For the question before sessions are deleted: how many bookings that cancels. Past sessions don't count. */
export function textOfLostPlaces(sessions: Pick<LiveSession, 'date' | 'participants'>[]): string {
  const count = sessions
    .filter(({ date }) => date > now())
    .reduce((sum, { participants }) => sum + participants.length, 0)
  return count > 0 ? t('agenda.LOST_PLACES', { count }) : ''
}
