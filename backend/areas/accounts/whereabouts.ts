import { chosenTimeZone, type Client, type Professional } from '@/records'
import { isTimeZone } from '@/records/figures/timeZones'
import { zoneOf } from '@/records/planning'
import type { Context, ReadContext } from '@backend/engine'

/** The time zone from which somebody has last opened the application. */
export function visitedFrom({ store }: ReadContext, userId: string | undefined): string | undefined {
  const zone = String(store.Activity.findOne({ userId: userId ?? '' }, { sort: { createdAt: -1 } })?.timeZone)
  return isTimeZone(zone) ? zone : undefined
}

/** The clocks that a client reads on his screen, and so in his mails: those his professional has chosen, or his own device's. */
export function zoneShownToClient(context: ReadContext, client: Client): string {
  const leader = context.store.Professionals.get(client.subscriptionData.professionalId)
  return chosenTimeZone(leader) || visitedFrom(context, client.userId) || zoneOf(leader)
}

/** Offers without a zone go by the clocks of who leads the team. Before these change, the offers are told which they were. */
export function keepHours({ store }: Context, leader: Professional, nextZone: string): void {
  const timeZone = chosenTimeZone(leader) ?? leader.lastTimeZone ?? nextZone
  for (const { _id } of store.Appointments.find({ team: leader._id, timeZone: null }))
    store.Appointments.update(_id, { timeZone })
}
