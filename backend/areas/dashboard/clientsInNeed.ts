import { mayAccessPayments, type Client } from '@/records'
import { endOfPlan } from '@/records/clients/planEnd'
import { askedKinds, daysIn, zoneOf } from '@/records/planning'
import type { Selector } from '@/store'
import {
  callersClientsSelector,
  leaderOfCaller,
  clientTableSelector,
  staff,
  staffWho,
  type Staff,
} from '@backend/access'
import { is, query, type ReadContext } from '@backend/engine'
import { cut, limit, pageFields } from './paging'

const page = is.object(pageFields)
const firstPage = { skip: 0, limit: 40 }
const duePage = is.object({
  skip: is.optional(is.whole(), firstPage.skip),
  limit: is.optional(limit, firstPage.limit),
})
const byName = { sort: { 'personalData.name': 1, 'personalData.surname': 1 } } as const

const activeClientsOf = (context: ReadContext & Staff) =>
  context.store.Clients.find(clientTableSelector(context, 'allActiveClients'), byName)

const faceOf = ({ _id, imgId, personalData: { name, surname } }: Client) => ({
  _id,
  imgId,
  personalData: { name, surname },
})

/** The clients whose plan has an end, the earliest end first. */
function withEnd(clients: Client[]) {
  return clients
    .flatMap((client) => {
      const end = endOfPlan(client.subscriptionData)
      return end ? [{ client, end }] : []
    })
    .sort((one, other) => one.end.getTime() - other.end.getTime())
}

function subscriptionRow({ client, end }: { client: Client; end: Date }) {
  const { canceled_at = end, archived } = client.subscriptionData
  return { ...faceOf(client), subscriptionData: { current_period_end: end, canceled_at, archived } }
}

/**
 * The latest task of each service. Scheduled messages and activities that the client has added himself don't count.
 */
const lastTaskOf = {
  Entrenamiento: ({ store }: ReadContext, where: Selector) =>
    store.CalEvents.findOne({ ...where, type: { $in: askedKinds } }, { sort: { date: -1 } }),
  Nutrición: ({ store }: ReadContext, where: Selector) =>
    store.CalEventsNutrition.findOne(where, { sort: { date: -1 } }),
}

type Service = keyof typeof lastTaskOf
const services = Object.keys(lastTaskOf) as Service[]

/**
 * The client's services in which nothing is planned from today on, with the last task of each. A client without
 * chosen services needs a task in only one of them.
 */
function gapsOf(context: ReadContext, client: Client, today: Date) {
  const named = services.filter((service) => client.personalData.services?.includes(service))
  const gaps = (named.length > 0 ? named : services).flatMap((service) => {
    const last = lastTaskOf[service](context, { clientId: client._id, removed: false })?.date
    return last && last >= today ? [] : [{ service, last }]
  })
  return named.length === 0 && gaps.length < services.length ? [] : gaps
}

export const clientsInNeed = {
  /** Clients whose plan will end, the earliest end first. */
  getDueDatesClientStatus: query({
    who: staffWho(mayAccessPayments),
    args: [is.optional(duePage, firstPage)],
    run(context, page) {
      const due = withEnd(activeClientsOf(context)).filter(({ end }) => end > context.now)
      return { dueDateClients: cut(due, page).map(subscriptionRow), total: due.length }
    },
  }),

  /** Clients whose plan has ended, archived clients included, the latest end first. */
  getEndSubsClientStatus: query({
    who: staffWho(mayAccessPayments),
    args: [page],
    run(context, page) {
      const ended = withEnd(context.store.Clients.find(callersClientsSelector(context)))
        .filter(({ end }) => end <= context.now)
        .reverse()
      return { endSubsClients: cut(ended, page).map(subscriptionRow), total: ended.length }
    },
  }),

  /**
   * Clients who have missed tasks within the last month. With the order -1, the client who has completed least comes
   * first.
   */
  getClientsPendingActivities: query({
    who: staff,
    args: [is.oneOf([1, -1]), is.object({ limit })],
    run(context, order, page) {
      const monthOf = ({ subscriptionData }: Client) => subscriptionData.compliance?.month ?? 100
      const behind = activeClientsOf(context)
        .filter((client) => monthOf(client) < 100)
        .sort((one, other) => order * (monthOf(other) - monthOf(one)))
      const clientPendingActivities = cut(behind, page).map((client) => {
        const { week, month } = client.subscriptionData.compliance!
        return { ...faceOf(client), subscriptionData: { compliance: { week, month } } }
      })
      return { clientPendingActivities, total: behind.length }
    },
  }),

  /** Clients without planned tasks, by name. With both filters or none, a gap in one of the services is enough. */
  getClientsWithoutPlanning: query({
    who: staff,
    args: [page, is.partial({ workFilter: is.boolean, nutritionFilter: is.boolean })],
    run(context, page, { workFilter, nutritionFilter }) {
      const today = daysIn(zoneOf(leaderOfCaller(context)), context.now).$gte
      const isWanted = {
        Entrenamiento: workFilter || !nutritionFilter,
        Nutrición: nutritionFilter || !workFilter,
      }
      const found = activeClientsOf(context)
        .map((client) => ({ client, gaps: gapsOf(context, client, today) }))
        .filter(({ gaps }) => gaps.some(({ service }) => isWanted[service]))
      const clientsWithoutPlanning = cut(found, page).map(({ client, gaps }) => {
        const face = faceOf(client)
        const latest = Math.max(...gaps.map(({ last }) => last?.getTime() ?? 0))
        return {
          ...face,
          personalData: { ...face.personalData, services: client.personalData.services },
          noTasks: gaps.map(({ service }) => service),
          lastEvent: latest > 0 ? new Date(latest) : undefined,
          createdAt: client.createdAt,
        }
      })
      return { clientsWithoutPlanning, total: found.length }
    },
  }),
}
