import { chosenTimeZone, type Professional } from '@/records'
import { isTimeZone } from '@/records/figures/timeZones'
import { zoneOf } from '@/records/planning'
import { leaderOfCaller } from '@backend/access'
import { atStart, type Context, type ReadContext } from '@backend/engine'

/** The time zone from which somebody has last opened the application. */
export function visitedFrom({ store }: ReadContext, userId: string | undefined): string | undefined {
  const zone = String(store.Activity.findOne({ userId: userId ?? '' }, { sort: { createdAt: -1 } })?.timeZone)
  return isTimeZone(zone) ? zone : undefined
}

/**
 * The time zone of the caller's screen, which travels with the device unless the leader has chosen a zone. It tells
 * which day a screen means by "2031-03-04"; everything else uses the studio's zone (`zoneOf`).
 */
export function zoneOnScreen(context: ReadContext): string {
  const leader = leaderOfCaller(context)
  return chosenTimeZone(leader) || visitedFrom(context, context.user?._id) || zoneOf(leader)
}

/**
 * Offers without a time zone use that of the studio. Call it before the studio's zone
 * changes, so that they keep their hours.
 */
export function keepHours({ store }: Context, leader: Professional): void {
  for (const { _id } of store.Appointments.find({ team: leader._id, timeZone: null }))
    store.Appointments.update(_id, { timeZone: zoneOf(leader) })
}

/**
 * For studios that were opened before their time zone was stored: takes the one from
 * which the leader has come most often.
 */
export const missingHomes = atStart(({ store }) => {
  const missing = { 'subscriptionData.teamProfessional': null, homeTimeZone: null }
  for (const { _id, userId } of store.Professionals.find(missing)) {
    const visits = new Map<string, number>()
    for (const { timeZone } of store.Activity.find({ userId }))
      visits.set(String(timeZone), (visits.get(String(timeZone)) ?? 0) + 1)
    const [home] = [...visits.keys()].filter(isTimeZone).sort((a, b) => visits.get(b)! - visits.get(a)!)
    if (home) store.Professionals.update(_id, { homeTimeZone: home })
  }
})
