/*
 * Builds the paged lists of clients that stand behind the counts. Each entry joins a selection, by
 * funnel status or by series, with a function that shapes one row. `finder` makes a query of the
 * two: it works out the span, selects, sorts, cuts out the page and shapes only the rows on it.
 * Every request reads the members afresh, so nothing is shared between calls.
 */
import { fullName } from '@/records'
import type { EvolutionSeries, FunnelStatus } from '@/records/business'
import { pageFields, teamLeader } from '@backend/access'
import { is, query } from '@backend/engine'
import { pageFrom, spanOf, type Asking, type Span } from '../period'
import {
  archivedOn,
  archivedWithin,
  inSeries,
  lastPlanned,
  membersOf,
  withStatus,
  type Member,
} from './selections'

/**
 * `to` is required, but `from` may be missing, which leaves the span open at its start.
 */
const request = is.object({
  ...pageFields,
  from: is.optional(is.date),
  to: is.date,
  component: is.ignored(),
  type: is.ignored(),
})

function rowOf(member: Member) {
  const { _id, imgId, status, createdAt, removedAt, personalData, subscriptionData: plan } = member
  const { name, surname, email } = personalData
  const { plan_name, ended_at, current_period_end, archived, compliance } = plan
  // For an archived client this is the day of the archiving; otherwise the last change of the
  // plan, or else its start.
  const updatedAt = archivedOn(member) ?? plan.updatedAt ?? plan.start_date
  return {
    _id,
    client: fullName(member),
    imgId,
    imageId: imgId,
    status,
    createdAt,
    removedAt,
    personalData: { name, surname, email },
    subscriptionData: { plan_name, ended_at, current_period_end, archived, compliance, updatedAt },
  }
}

const { compare } = new Intl.Collator()

/** A query for one page of clients, sorted by name or, if asked for, by the day on which they came. */
function finder<Row>(
  select: (context: Asking, span: Span) => Member[],
  row: (member: Member, context: Asking) => Row,
) {
  return query({
    who: teamLeader,
    args: [request],
    run(context, asked) {
      // Without a sort by day the direction is 0, the first part of the comparison is 0 too, and
      // the name decides. With 1 or -1 the name only settles ties.
      const direction = asked.sort?.createdAt ?? 0
      const found = select(context, spanOf(context, asked)).toSorted(
        (one, other) =>
          direction * (one.createdAt.getTime() - other.createdAt.getTime()) ||
          compare(fullName(one), fullName(other)),
      )
      // `total` is the number before the page is cut, so a caller can tell how many pages there
      // are. Rows are shaped after the cut, which spares the two event lookups per client of
      // `lastPlanned` for everyone not on the page.
      return { result: pageFrom(found, asked).map((member) => row(member, context)), total: found.length }
    },
  })
}

const having = (status: FunnelStatus) => (context: Asking, span: Span) =>
  withStatus(context, membersOf(context), status, span)

/**
 * For `total` only the end of the span matters; the other series ask what happened within it.
 */
const ofSeries = (series: EvolutionSeries) => (context: Asking, span: Span) =>
  membersOf(context).clients.filter((client) => inSeries[series](client, span))

/**
 * The clients who were archived within the span, with the day on which that happened, also if they are active again.
 */
function archivedClients(context: Asking, span: Span): Member[] {
  return ofSeries('archived')(context, span).map((member) => {
    // Found for each of them, since the series has just filtered by the same call and span. Both
    // fields are set because `rowOf` reads `archivedAt` for who is archived now and `updatedAt`
    // for who is back. The member is copied, so the stored day isn't changed.
    const archivedAt = archivedWithin(member, span)
    return { ...member, subscriptionData: { ...member.subscriptionData, archivedAt, updatedAt: archivedAt } }
  })
}

/**
 * The status lists here show clients as they are today, whatever span is asked for; the evolution
 * lists depend on it.
 */
export const clientFinders = {
  findStatusLeadsClients: finder(having('leadsClients'), rowOf),
  findStatusNoRegisteredClients: finder(having('noRegisteredClientsCount'), (member) => {
    // These rows are flat, with name and e-mail at the top level, because guests and added clients
    // share one list.
    const { _id, personalData, imageId, createdAt } = rowOf(member)
    // Whom the team has added gets no e-mail until somebody invites him, and that day isn't stored.
    return { _id, ...personalData, imageId, updatedAt: _id ? undefined : createdAt }
  }),
  findStatusNotScheduledPlanClients: finder(having('notScheduledPlanClientsCount'), (member, context) => ({
    ...rowOf(member),
    lastEvent: lastPlanned(context, member._id),
  })),
  findStatusPendingToInitClients: finder(having('pendingToInitClientsCount'), rowOf),
  findStatusNotSuscribedClients: finder(having('notSuscribedClientsCount'), rowOf),
  findStatusSuscribedClients: finder(having('suscribedClientsCount'), rowOf),
  findStatusCanceledClients: finder(having('canceledClientsCount'), rowOf),
  findStatusEndedClients: finder(having('endedClientsCount'), rowOf),
  findStatusPayErrorClients: finder(having('payErrorClientsCount'), rowOf),
  findStatusPendingComplianceClients: finder(having('pendingComplianceClientsCount'), rowOf),

  findEvolutionNewClients: finder(ofSeries('new'), rowOf),
  findEvolutionUsualClients: finder(ofSeries('total'), rowOf),
  findEvolutionArchivedClients: finder(archivedClients, rowOf),
  findEvolutionRemovedClients: finder(ofSeries('removed'), rowOf),
}
