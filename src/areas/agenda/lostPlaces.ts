import { escaped } from '@/records'
import { t } from '@/shell/language'

interface LostPlaces {
  /** How many bookings are cancelled. */
  count: number
  /** How many clients have these bookings. */
  clients: number
  /** The names of the clients who can't be told, since they haven't opened the application yet. */
  untold: string[]
  /** How many sessions of vouchers are given back for classes that are over. */
  returned?: number
}

/** For the question before sessions are deleted, perhaps `withLater` ones of their series. */
export function textOfLostPlaces(
  { count, clients, untold, returned }: LostPlaces,
  withLater = false,
): string {
  const back = returned ? t('agenda.RETURNED', { count: returned }) : ''
  if (count === 0) return back
  const lost = t(withLater ? 'agenda.LOST_WITH_LATER' : 'agenda.LOST_PLACES', { count })
  const names = escaped(untold.join(', '))
  return `${lost} ${names ? t('agenda.NOT_TOLD', { names }) : t('agenda.TOLD', { count: clients })} ${back}`
}
