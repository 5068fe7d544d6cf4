import { fullName, getRegex, type Client } from '@/records'
import { activityTypes, isNutritionActivity, type RecentTask } from '@/records/dashboard'
import { clientsOf, searchText, staff } from '@backend/access'
import { dayMs, is, job, query, type ReadContext } from '@backend/engine'
import { cut, pageFields } from '../paging'

const keptDays = 90

const filters = is.object({
  clients: is.oneOf(['allClients', 'assignClients']),
  /** None is all. */
  types: is.list(is.oneOf(activityTypes), activityTypes.length),
})

export const recentActivity = {
  /** The latest first. Each word of the search must stand in the client's name or in the title. */
  getRecentTasks: query({
    who: staff,
    args: [is.object({ filters, search: searchText, ...pageFields })],
    run(context, { filters, search, ...page }) {
      const { store, team, professional } = context
      const assigned = filters.clients === 'assignClients' && {
        'subscriptionData.collaboratorId': professional._id,
      }
      const clients = new Map(
        store.Clients.find({ ...clientsOf(context), ...assigned }).map((client) => [client._id, client]),
      )
      const fits = searchFor(search)
      const found = store.recentTasks
        .find({ professionalId: team }, { sort: { createdAt: -1 } })
        .filter(({ type, clientId, text }) => {
          const client = clients.get(clientId)
          return client && (filters.types.length === 0 || filters.types.includes(type)) && fits(client, text)
        })
      return {
        recentTasks: cut(found, page).map((entry) => rowOf(context, entry, clients.get(entry.clientId)!)),
        total: found.length,
      }
    },
  }),

  /** What is older stays on the calendars. */
  dropOldActivity: job({
    every: 'day',
    run({ store, now }) {
      const old = store.recentTasks.find({ createdAt: { $lt: new Date(now.getTime() - keptDays * dayMs) } })
      for (const { _id } of old) store.recentTasks.remove(_id)
    },
  }),
}

function searchFor(search: string): (client: Client, text: string) => boolean {
  const words = search.split(/\s+/).flatMap((word) => (word ? [getRegex(word)] : []))
  return ({ personalData: { name, surname } }, text) =>
    words.every((word) => word.test(text) || word.test(name) || word.test(surname))
}

function rowOf({ store }: ReadContext, { professionalId: _team, ...entry }: RecentTask, client: Client) {
  const tasks = isNutritionActivity(entry.type) ? store.CalEventsNutrition : store.CalEvents
  // Where the task stands now: it may have been moved.
  return { ...entry, client: fullName(client), imgId: client.imgId, date: tasks.get(entry.calEventId)?.date }
}
