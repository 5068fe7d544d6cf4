/*
 * Answers the team leader's questions about how many clients there are: a snapshot with indicators
 * and funnel groups, a series with one number per day, and a count of demo clients. Snapshot and
 * series load the members once per call and then filter them in memory with the selections that
 * the client lists use too, so a number and the list behind it follow the same rules.
 */
import { evolutionSeries, funnel, type FunnelStatus, type GroupCounts } from '@/records/business'
import { callersClientsSelector, ownAccount, teamLeader } from '@backend/access'
import { dayMs, is, query } from '@backend/engine'
import { sumOf } from '../arithmetic'
import { daysOf, periodFields, spanOf } from '../period'
import { inSeries, leftOn, membersOf, withStatus, type Member } from './selections'

const uncut = { ...periodFields, limit: is.ignored<number>(), skip: is.ignored<number>() }

/** How many days clients stay on average. For clients who are still there, the days up to now count. */
function averageStay(clients: Member[], now: Date): number {
  // An archived client's stay ends with the archiving, even if he was deleted later. A leaving
  // date before `createdAt` counts as 0 days instead of shortening the sum.
  const stays = sumOf(clients, (one) => Math.max(0, (leftOn(one) ?? now).getTime() - one.createdAt.getTime()))
  // Stays of 10 and 21 days give 15.5, rounded to 16. Without clients the result is 0, not a
  // division by zero.
  return clients.length && Math.round(stays / clients.length / dayMs)
}

export const clientCounts = {
  'professional.getCountDemoClients': query({
    who: teamLeader,
    args: [ownAccount],
    run: (context) =>
      context.store.Clients.count({ ...callersClientsSelector(context), 'personalData.demo': true }),
  }),

  countAllKpis: query({
    who: teamLeader,
    args: [is.object(uncut)],
    run(context, asked) {
      const members = membersOf(context)
      const { active, clients } = members
      const span = spanOf(context, asked)
      // Without `from`, so the archived and the deleted of the funnel are counted from the
      // beginning up to `to`, not just within the asked period.
      const ever = spanOf(context, { to: asked.to })
      const group = (statuses: readonly FunnelStatus[]): GroupCounts => {
        const counts = statuses.map((one) => [one, withStatus(context, members, one, ever).length] as const)
        // The total adds up the counts, so a client with two statuses of one group is in it twice.
        return { ...Object.fromEntries(counts), total: sumOf(counts, ([, count]) => count) }
      }
      // New clients include those who have left since, while usual ones must still be active. The
      // two therefore needn't add up to `totalClients`.
      return {
        indicators: {
          totalClients: active.length,
          newClientsCount: clients.filter((client) => inSeries.new(client, span)).length,
          usualClientsCount: active.filter(({ createdAt }) => createdAt < span.$gte).length,
          averagePermanenceTimeCount: averageStay(clients, context.now),
        },
        contacted: group(funnel.contacted),
        waiting: group(funnel.waiting),
        actives: group(funnel.actives),
        inRisk: group(funnel.inRisk),
        finalized: group(funnel.finalized),
      }
    },
  }),

  countEvolutionOfClients: query({
    who: teamLeader,
    args: [is.object({ ...uncut, type: is.oneOf(evolutionSeries) })],
    run(context, asked) {
      const { clients } = membersOf(context)
      // Each day serves as a span of its own, so `total` is the state at the end of that day.
      const rows = daysOf(context, asked).map((day) => ({
        date: day.date,
        groupRows: { total: clients.filter((client) => inSeries[asked.type](client, day)).length },
      }))
      return { rows }
    },
  }),
}
