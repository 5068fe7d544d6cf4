import { offersToClients, refuse, type Client } from '@/records'
import {
  forEachGirth,
  newBodyStats,
  newPhotosForClient,
  photoSides,
  removeCheckForClient,
  removeCheckForClientByCheck,
  removePhotosForClient,
  type PhotoSide,
} from '@/records/evolution'
import { daysIn, executionDay, zoneOf, type CalendarEvent, type TaskOf } from '@/records/planning'
import { leaderOfCaller, ownClient, pastDay, signedIn, staff } from '@backend/access'
import { insertRecentTask } from '@backend/areas/dashboard/recentActivity/entries'
import { awardAchievements } from '@backend/areas/planning/achievements'
import { mayRecordTask } from '@backend/areas/planning/visible'
import { followTasks, restateTask } from '@backend/areas/planning/writing'
import { is, method, type Context } from '@backend/engine'
import { metricValue } from './metrics'

/** A client's whole record is sent at once, so the lists in it need a limit: this is one entry a day for years. */
const mostEntries = 2000

const bodyStats = is.partial({
  ...forEachGirth(() => is.either([is.number(), is.exactly('')])),
  metrics: is.dictionary(metricValue),
})

const task = is.optional(is.either([is.exactly(false), is.id]))

const dayOfEntry = is.optional(is.transformed(is.date, pastDay))

const photo = is.optional(is.id)

/** Checks and photos, which the client enters as well as those who look after him. */
export const entries = {
  newBodyStats: method({
    who: signedIn,
    args: [ownClient, task, bodyStats, dayOfEntry],
    run(context, client, askedBy, stats, date) {
      const { checks = [], metrics: known = [] } = client.evolution ?? {}
      if (checks.length >= mostEntries) refuse('too-many-entries')
      checkTask(context, client, askedBy)
      const calEventId = askedBy || emptiedTask(context, client, 'bodyStats', date)
      const his = Object.entries(stats.metrics ?? {}).filter(([id]) =>
        known.some((metric) => metric.id === id),
      )
      newBodyStats(context, client._id, calEventId, { ...stats, metrics: Object.fromEntries(his) }, date)
      if (calEventId) followTasks(context, [{ _id: calEventId, clientId: client._id }])
      if (context.client) report(context, client, 'bodyStats', calEventId)
      awardAchievements(context, client._id, 'bodyStats', checks.length + 1)
    },
  }),

  removeCheckForClientByCheck: method({
    who: signedIn,
    args: [is.idOf(ownClient), is.object({ id: is.id })],
    run: removeCheckForClientByCheck,
  }),

  removeCheckForClient: method({
    who: staff,
    args: [is.idOf(ownClient), is.date],
    run: removeCheckForClient,
  }),

  newPhotosForClient: method({
    who: signedIn,
    args: [ownClient, photo, photo, photo, task, dayOfEntry],
    run(context, client, front, side, back, askedBy, date) {
      const sets = client.evolution?.photos?.length ?? 0
      if (sets >= mostEntries) refuse('too-many-entries')
      const files = [front, side, back].filter(Boolean).map((id) => context.store.Images.get(id)?.meta)
      if (files.length === 0) refuse('invalid-argument')
      if (files.some((meta) => meta?.type !== 'bodyPhoto' || meta.clientId !== client._id))
        refuse('not-found')
      checkTask(context, client, askedBy)
      const calEventId = askedBy || emptiedTask(context, client, 'bodyPhoto', date)
      newPhotosForClient(context, client._id, front, side, back, calEventId, date)
      if (calEventId) followTasks(context, [{ _id: calEventId, clientId: client._id }])
      report(context, client, 'bodyPhoto', calEventId)
      awardAchievements(context, client._id, 'bodyPhoto', sets + 1)
    },
  }),

  /**
   * Also removes the pictures, except those that another set of the client still has: the same photos may have been
   * saved twice. A task still shows its pictures, unless the client has removed them himself.
   */
  removePhotosForClient: method({
    who: signedIn,
    args: [is.object({ clientId: is.idOf(ownClient), date: is.optional(is.date), id: is.optional(is.id) })],
    run(context, which) {
      const { store } = context
      const { clientId } = which
      const removed = removePhotosForClient(context, which)
      const otherSets = store.Clients.get(clientId)?.evolution?.photos ?? []
      const kept = otherSets.flatMap((set) => photoSides.map((side) => set[side]))
      for (const set of removed)
        for (const side of photoSides) {
          if (!set[side] || kept.includes(set[side])) continue
          const showing = store.CalEvents.find({ clientId, [`photo.${side}`]: set[side] })
          if (context.client) for (const task of showing) takeOut(context, task, side)
          if (context.client || showing.length === 0) store.Images.remove(set[side])
        }
    },
  }),
}

function takeOut(context: Context, task: CalendarEvent, side: PhotoSide): void {
  const photo = { ...(task as TaskOf<'bodyPhoto'>).photo, [side]: undefined }
  const isEmpty = photoSides.every((other) => !photo[other])
  restateTask(context, task, isEmpty ? { photo: undefined } : { [`photo.${side}`]: undefined })
}

function report(context: Context, client: Client, type: 'bodyStats' | 'bodyPhoto', taskId?: string | false) {
  const task = context.store.CalEvents.get(taskId || undefined)
  insertRecentTask(context, { clientId: client._id, type, text: task?.title ?? '', calEventId: task?._id })
}

/**
 * The task of the entry's day from which the earlier entry was deleted. It is still ticked, so what is entered anew
 * belongs there, where the coach looks for it.
 */
function emptiedTask(
  context: Context,
  { _id: clientId }: Client,
  type: 'bodyStats' | 'bodyPhoto',
  date = context.now,
): string | undefined {
  const zone = zoneOf(leaderOfCaller(context))
  const emptied = { completed: true, removed: false, result: null, photo: null }
  const day = daysIn(zone, executionDay(zone, date))
  return context.store.CalEvents.findOne({ clientId, type, date: day, ...emptied })?._id
}

/** A client whose progress is hidden from him can enter only what a task asks for. */
function checkTask(context: Context, client: Client, calEventId: string | false | undefined): void {
  if (!calEventId) {
    if (context.client && !offersToClients(leaderOfCaller(context), 'evolution')) refuse('progress-hidden')
    return
  }
  const task = context.store.CalEvents.get(calEventId)
  if (!mayRecordTask(context, task) || task.clientId !== client._id) refuse('not-found')
}
