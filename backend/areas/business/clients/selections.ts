import { asWritten, isActiveClient, type Client } from '@/records'
import type { EvolutionSeries, FunnelStatus } from '@/records/business'
import { planStanding, type PlanStanding } from '@/records/clients/standing'
import { askedKinds, daysIn, zoneOf } from '@/records/planning'
import { isWithin, type Asking, type Span } from '../period'

/** A present client, or what is stored of a deleted one. */
export type Member = Client & { removedAt?: Date }

/** In percent, over a month. */
const lowCompliance = 50

const isLead = ({ status }: Member) => status === 'lead'

export const archivedOn = ({ subscriptionData: { archived, archivedAt, updatedAt } }: Member) =>
  archived ? (archivedAt ?? updatedAt) : undefined

/** When a client was archived within a span, if he was still archived at its end. Leads don't count. */
export function archivedWithin(member: Member, span: Span): Date | undefined {
  return absencesAt(span.$lt, member).find((from) => isWithin(span, from) && from >= member.createdAt)
}

/** The absences of a client that include a moment, each by the day on which he was archived. */
function absencesAt(moment: Date, member: Member): Date[] {
  const since = archivedOn(member)
  const over = (member.subscriptionData.absences ?? []).filter(({ until }) => until >= moment)
  return [...over.map(({ from }) => from), ...(since ? [since] : [])].filter((from) => from < moment)
}

export const leftOn = (member: Member) => archivedOn(member) ?? member.removedAt

/**
 * All clients and leads that the team has ever had. A lead is not counted as a client: he counts from the day on
 * which he becomes one. Otherwise months that are over would change afterwards.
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

/**
 * Who was invited by e-mail and hasn't signed up, listed like the clients whom the team has added. They have no record
 * yet, and so no id.
 */
const invitedOf = ({ store, team }: Asking): Member[] =>
  store.Guests.find({ professionalId: team, type: 'client', enrolledAt: null }).map((guest) => ({
    _id: '',
    createdAt: guest.createdAt,
    personalData: { name: asWritten(guest.name), surname: asWritten(guest.surname), email: guest.email },
    subscriptionData: { professionalId: team },
  }))

export type Members = ReturnType<typeof membersOf>

const isDeleted = ({ removedAt }: Member, { $lt }: Span) => removedAt !== undefined && removedAt < $lt

export const inSeries: Record<EvolutionSeries, (member: Member, span: Span) => boolean> = {
  new: ({ createdAt }, span) => isWithin(span, createdAt),
  /** The clients who were active at the end of the span. */
  total: (member, span) =>
    member.createdAt < span.$lt && !isDeleted(member, span) && !absencesAt(span.$lt, member).length,
  archived: (member, span) => !isDeleted(member, span) && !!archivedWithin(member, span),
  removed: ({ removedAt }, span) => isWithin(span, removedAt),
}

/**
 * The day of the last task that was planned for a client. Scheduled messages and activities that the client has added
 * himself don't count.
 */
export function lastPlanned({ store }: Asking, clientId: string): Date | undefined {
  const latest = { sort: { date: -1 } } as const
  const task = store.CalEvents.findOne({ clientId, removed: false, type: { $in: askedKinds } }, latest)?.date
  const meals = store.CalEventsNutrition.findOne({ clientId, removed: false }, latest)?.date
  if (!task || !meals) return task ?? meals
  return meals > task ? meals : task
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

/**
 * The clients with a status. For the archived and the deleted the span counts; all others are counted as they are
 * today.
 */
export function withStatus(context: Asking, members: Members, status: FunnelStatus, span: Span): Member[] {
  const { leads, active, clients } = members
  const standing = (wanted: PlanStanding) =>
    active.filter(({ subscriptionData }) => planStanding(subscriptionData, context.now) === wanted)
  const selections: Record<FunnelStatus, () => Member[]> = {
    leadsClients: () => leads,
    noRegisteredClientsCount: () => [
      ...active.filter(({ subscriptionData }) => subscriptionData.pendingInvitation),
      ...invitedOf(context),
    ],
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
