import { chosenTimeZone, type Client } from '@/records'
import { isTimeZone } from '@/records/figures/timeZones'
import { zoneOf } from '@/records/planning'
import type { ReadContext } from '@backend/engine'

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
