import { chosenTimeZone } from '@/records'
import type { StaffContext } from '@backend/access'

/** The clocks by which the caller writes an offer's hours; nothing as long as nobody knows where he is. */
export const zoneOfAuthor = ({ store, professional, team }: StaffContext) =>
  chosenTimeZone(store.Professionals.get(team)) ?? professional.lastTimeZone
