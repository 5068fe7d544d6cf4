import { fullName, getRegex, hasRole } from '@/records'
import { activityTypes, isNutritionActivity, type RecentTask } from '@/records/dashboard'
import type { Selector } from '@/store'
import { callersClientsSelector, matching, searchText, staff, type Staff } from '@backend/access'
import { dayMs, is, job, query, type ReadContext } from '@backend/engine'
import { pageFields } from '../paging'

const keptDays = 90

const filters = is.object({
  clients: is.oneOf(['allClients', 'assignClients']),
  /** An empty list means all types. */
  types: is.list(is.oneOf(activityTypes), activityTypes.length),
})

export const recentActivity = {
  /** The latest first. Each word of the search must be in the client's name or in the title. */
  getRecentTasks: query({
    who: staff,
    args: [is.object({ filters, search: searchText, ...pageFields })],
    run(context, { filters, search, ...page }) {
      const { recentTasks } = context.store
      const where = {
        professionalId: context.team,
        ...(filters.types.length > 0 && { type: { $in: filters.types } }),
        $and: [...whoseShown(context, filters.clients), ...searched(context, search)],
      }
      const rows = recentTasks.find(where, { sort: { createdAt: -1 }, ...page })
      return { recentTasks: rows.map((entry) => rowOf(context, entry)), total: recentTasks.count(where) }
    },
  }),

  /** Deletes old entries. The tasks themselves stay on the calendars. */
  dropOldActivity: job({
    every: 'day',
    run({ store, now }) {
      const old = store.recentTasks.find({ createdAt: { $lt: new Date(now.getTime() - keptDays * dayMs) } })
      for (const { _id } of old) store.recentTasks.remove(_id)
    },
  }),
}

const ofClients = ({ store }: ReadContext, where: Selector) => ({
  clientId: { $in: store.Clients.find(where).map(({ _id }) => _id) },
})

/** Whose activities are shown. A collaborator only sees those of the clients assigned to him, whatever he chooses. */
function whoseShown(context: ReadContext & Staff, choice: string): Selector[] {
  if (choice === 'allClients' && hasRole(context.user, 'professional')) return []
  const assigned = { 'subscriptionData.collaboratorId': context.professional._id }
  return [ofClients(context, { ...callersClientsSelector(context), ...assigned })]
}

function searched(context: ReadContext & Staff, search: string): Selector[] {
  return search
    .split(/\s+/)
    .filter(Boolean)
    .map((word) => {
      const named = matching(word, ['personalData.name', 'personalData.surname'])
      return {
        $or: [
          ofClients(context, { ...callersClientsSelector(context), $and: named }),
          { text: getRegex(word) },
        ],
      }
    })
}

function rowOf({ store }: ReadContext, { professionalId: _team, ...entry }: RecentTask) {
  const client = store.Clients.get(entry.clientId)!
  const tasks = isNutritionActivity(entry.type) ? store.CalEventsNutrition : store.CalEvents
  // The task's present date, since it may have been moved.
  return { ...entry, client: fullName(client), imgId: client.imgId, date: tasks.get(entry.calEventId)?.date }
}
