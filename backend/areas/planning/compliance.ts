import type { Readers } from '@/records'
import { complianceDates, complianceOf, dayIn, wasAsked, zoneOf } from '@/records/planning'
import { inRounds, ownClient, signedIn } from '@backend/access'
import { hourMs, is, job, method, type Context } from '@backend/engine'

/** The time zone by which a client's days are counted, which is the professional's. */
export function zoneOfClient(store: Readers, clientId: string): string {
  return zoneOf(store.Professionals.get(store.Clients.get(clientId)?.subscriptionData.professionalId))
}

export function recalculateCompliance({ store, now }: Context, clientId: string): void {
  const zone = zoneOfClient(store, clientId)
  const plan = store.Clients.get(clientId)?.subscriptionData
  const tasks = store.CalEvents.find({ clientId, date: complianceDates(zone, now) })
  const asked = plan ? tasks.filter((task) => wasAsked(plan, task)) : tasks
  const { week, month } = complianceOf(zone, now, asked)
  const before = plan?.compliance
  if (week === before?.week && month === before?.month) return
  store.Clients.update(clientId, {
    'subscriptionData.compliance.week': week,
    'subscriptionData.compliance.month': month,
  })
}

/**
 * Does so for ten clients at a time. Storing a client's compliance also reads that client's vouchers from the disk, so
 * hundreds of clients at once would keep everybody else waiting.
 */
const recalculateMany = inRounds(10, (context, clientIds: string[]) => {
  for (const clientId of clientIds) recalculateCompliance(context, clientId)
})

export const compliance = {
  recalculateComplianceClient: method({
    who: signedIn,
    args: [is.idOf(ownClient)],
    run: recalculateCompliance,
  }),

  /** Runs at each team's midnight: a client who has stopped training must not keep the last good figure. */
  complianceOfNewDay: job({
    every: 'hour',
    run(context) {
      const { store, now } = context
      for (const leader of store.Professionals.find({ 'subscriptionData.teamProfessional': null })) {
        const zone = zoneOf(leader)
        if (dayIn(zone, now) === dayIn(zone, now.getTime() - hourMs)) continue
        const clients = store.Clients.find({ 'subscriptionData.professionalId': leader._id })
        recalculateMany.run(
          context,
          clients.map(({ _id }) => _id),
        )
      }
    },
  }),
  restOfNewDay: recalculateMany.later,
}
