import { escaped } from '@/records'
import { t } from '@/shell/language'

interface LostPlaces {
  /** How many bookings are cancelled. */
  count: number
  /** The names of the clients who can't be told, since they haven't opened the application yet. */
  untold: string[]
}

/** For the question before sessions are deleted, perhaps `withLater` ones of their series. */
export function textOfLostPlaces({ count, untold }: LostPlaces, withLater = false): string {
  if (count === 0) return ''
  const lost = t(withLater ? 'agenda.LOST_WITH_LATER' : 'agenda.LOST_PLACES', { count })
  const names = escaped(untold.join(', '))
  return `${lost} ${names ? t('agenda.NOT_TOLD', { names }) : t('agenda.TOLD', { count })}`
}
