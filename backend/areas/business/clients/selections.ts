import { isActiveClient, type Client } from '@/records'
import type { EvolutionSeries, FunnelStatus } from '@/records/business'
import { planStanding, type PlanStanding } from '@/records/clients/standing'
import { askedKinds, daysIn, zoneOf } from '@/records/planning'
import { isWithin, type Asking, type Span } from '../period'

/** A client of today, or what has stayed of a deleted one. */
export type Member = Client & { removedAt?: Date }

/** In percent, over a month. */
const lowCompliance = 50

const isLead = ({ status }: Member) => status === 'lead'

export const archivedOn = ({ subscriptionData: { archived, archivedAt, updatedAt } }: Member) =>
  archived ? (archivedAt ?? updatedAt) : undefined

/** When he went into the archive within a span, if he was still there at its end. As a lead he left nobody. */
export function archivedWithin(member: Member, span: Span): Date | undefined {
  return absencesAt(span.$lt, member).find((from) => isWithin(span, from) && from >= member.createdAt)
}

/** When whoever was in the archive at a moment had gone there. */
function absencesAt(moment: Date, member: Member): Date[] {
  const since = archivedOn(member)
  const over = (member.subscriptionData.absences ?? []).filter(({ until }) => until >= moment)
  return [...over.map(({ from }) => from), ...(since ? [since] : [])].filter((from) => from < moment)
}

export const leftOn = (member: Member) => archivedOn(member) ?? member.removedAt

/**
 * Everybody who has ever been with the team. A lead is no client yet, so none comes or goes with him: he comes on the day on
 * which he is made a client, or months that are over would have had one more.
 */
export function membersOf({ store, team }: Asking) {
  const ofTeam = { 'subscriptionData.professionalId': team }
  const present: Member[] = store.Clients.find(ofTeam)
  const referrals = new Map(store.ReferredClients.find({ team }).map((one) => [one.referedClientId, one]))
  const sinceHeIsClient = (member: Member) => {
    const { createdAt: referred, activatedAt } = referrals.get(member._id) ?? {}
    const cameAsLead = referred && activatedAt && referred <= member.createdAt
    return cameAsLead ? { ...member, createdAt: activatedAt } : member
  }
  const clients = [...present, ...store.RemovedClients.find(ofTeam)]
    .filter((member) => !isLead(member))
    .map(sinceHeIsClient)
  return {
    leads: present.filter(isLead),
    active: clients.filter((member) => !member.removedAt && isActiveClient(member)),
    clients,
  }
}

export type Members = ReturnType<typeof membersOf>

const isDeleted = ({ removedAt }: Member, { $lt }: Span) => removedAt !== undefined && removedAt < $lt

export const inSeries: Record<EvolutionSeries, (member: Member, span: Span) => boolean> = {
  new: ({ createdAt }, span) => isWithin(span, createdAt),
  /** Those who were there at its end. */
  total: (member, span) =>
    member.createdAt < span.$lt && !isDeleted(member, span) && !absencesAt(span.$lt, member).length,
  archived: (member, span) => !isDeleted(member, span) && !!archivedWithin(member, span),
  removed: ({ removedAt }, span) => isWithin(span, removedAt),
}

/** The day of the last thing that was planned for him. A scheduled message or his own run is no planning. */
export function lastPlanned({ store }: Asking, clientId: string): Date | undefined {
  const latest = { sort: { date: -1 } } as const
  const task = store.CalEvents.findOne({ clientId, removed: false, type: { $in: askedKinds } }, latest)?.date
  const meals = store.CalEventsNutrition.findOne({ clientId, removed: false }, latest)?.date
  return task && meals && meals > task ? meals : (task ?? meals)
}

function withNothingAhead({ store, professional, now }: Asking, clients: Member[]): Member[] {
  const ahead = { removed: false, date: { $gte: daysIn(zoneOf(professional), now).$gte } }
  const first = { sort: { date: 1 } } as const
  return clients.filter(
    ({ _id: clientId }) =>
      !store.CalEvents.findOne({ clientId, ...ahead, type: { $in: askedKinds } }, first) &&
      !store.CalEventsNutrition.findOne({ clientId, ...ahead }, first),
  )
}

/** Who has a status. Only the archived and the deleted go by a period; all others are counted as they are today. */
export function withStatus(context: Asking, members: Members, status: FunnelStatus, span: Span): Member[] {
  const { leads, active, clients } = members
  const standing = (wanted: PlanStanding) =>
    active.filter(({ subscriptionData }) => planStanding(subscriptionData, context.now) === wanted)
  const selections: Record<FunnelStatus, () => Member[]> = {
    leadsClients: () => leads,
    noRegisteredClientsCount: () =>
      active.filter(({ subscriptionData }) => subscriptionData.pendingInvitation),
    notScheduledPlanClientsCount: () => withNothingAhead(context, active),
    pendingToInitClientsCount: () => standing('notStarted'),
    notSuscribedClientsCount: () => standing('guest'),
    suscribedClientsCount: () => standing('running'),
    canceledClientsCount: () => standing('ending'),
    endedClientsCount: () => standing('ended'),
    payErrorClientsCount: () => standing('unpaid'),
    pendingComplianceClientsCount: () =>
      active.filter(({ subscriptionData }) => (subscriptionData.compliance?.month ?? 100) < lowCompliance),
    archivedClientsCount: () => clients.filter((member) => inSeries.archived(member, span)),
    removedClientsCount: () => clients.filter((member) => inSeries.removed(member, span)),
  }
  return selections[status]()
}
