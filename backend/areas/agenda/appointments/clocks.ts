import { chosenTimeZone, type Professional } from '@/records'
import type { StaffContext } from '@backend/access'
import type { Context } from '@backend/engine'

/** The clocks by which the caller writes an offer's hours; nothing as long as nobody knows where he is. */
export const zoneOfAuthor = ({ store, professional, team }: StaffContext) =>
  chosenTimeZone(store.Professionals.get(team)) ?? professional.lastTimeZone

/** Offers without a zone go by the clocks of who leads the team. Before these change, the offers are told which they were. */
export function keepHours({ store }: Context, leader: Professional, nextZone: string): void {
  const timeZone = chosenTimeZone(leader) ?? leader.lastTimeZone ?? nextZone
  for (const { _id } of store.Appointments.find({ team: leader._id, timeZone: null }))
    store.Appointments.update(_id, { timeZone })
}
