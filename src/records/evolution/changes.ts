import type { MethodContext } from '../method'
import type { Professional } from '../people'
import { dayIn, zoneOf } from '../planning/taskDates'
import type { BodyStats, Check, PhotoSet } from './evolution'
import { checkMeasures } from './limits'
import { recomputeClientMetrics, withoutCheck } from './metrics'

/** The calendar's task that an entry completes, if there is one. */
type TaskId = string | false | null | undefined
type FileId = string | null | undefined

const evolutionOf = ({ store }: MethodContext, clientId: string) =>
  store.Clients.get(clientId)?.evolution ?? {}

/** The day for something that is measured now, in the professional's time zone. */
export const measuredOn = (leader: Professional | undefined, now: Date) =>
  new Date(dayIn(zoneOf(leader), now))

const leaderOf = ({ store }: MethodContext, clientId: string) =>
  store.Professionals.get(store.Clients.get(clientId)!.subscriptionData.professionalId)

/** Newest first; of two on one day the one entered last, for it may be a correction. */
function insertedByDate<Entry extends { date: Date }>(entry: Entry, others: Entry[] = []): Entry[] {
  return [entry, ...others].sort((a, b) => b.date.getTime() - a.date.getTime())
}

export function newBodyStats(
  context: MethodContext,
  clientId: string,
  calEventId: TaskId,
  stats: BodyStats,
  date?: Date | null,
): void {
  const { store, now, newId } = context
  const { checks: earlier, metrics = [] } = evolutionOf(context, clientId)
  checkMeasures(stats, metrics)
  const leader = leaderOf(context, clientId)
  const task = store.CalEvents.get(calEventId || undefined)
  const check: Check = {
    ...stats,
    id: newId(),
    date: date ?? measuredOn(leader, now),
    ...(task && { calEventId: task._id }),
  }
  const checks = insertedByDate(check, earlier)
  store.Clients.update(clientId, {
    'evolution.checks': checks,
    'evolution.metrics': recomputeClientMetrics(metrics, checks, now, zoneOf(leader)),
    'subscriptionData.compliance.lastCalEventCompleted': now,
  })
  const result = task?.type === 'bodyStats' && task.result ? withEarlier(task.result, check) : check
  complete(context, calEventId, { type: 'bodyStats', result })
}

export function removeCheckForClientByCheck(
  context: MethodContext,
  clientId: string,
  { id }: { id: string },
): void {
  removeChecks(context, clientId, (check) => check.id === id)
}

export function removeCheckForClient(context: MethodContext, clientId: string, date: Date): void {
  removeChecks(context, clientId, (check) => check.date.getTime() === date.getTime())
}

/**
 * Removes checks, also from the tasks that asked for them. A task that was answered in parts goes on showing the
 * others.
 */
function removeChecks(context: MethodContext, clientId: string, isMeant: (check: Check) => boolean): void {
  const { store, now } = context
  const { checks = [], metrics = [] } = evolutionOf(context, clientId)
  const removed = checks.filter(isMeant)
  const left = checks.filter((check) => !isMeant(check))
  const cleared = metrics.map((metric) => removed.reduce(withoutCheck, metric))
  store.Clients.update(clientId, {
    'evolution.checks': left,
    'evolution.metrics': recomputeClientMetrics(cleared, left, now, zoneOf(leaderOf(context, clientId))),
  })
  const asked = { $in: removed.flatMap(({ calEventId }) => calEventId ?? []) }
  const showing = { $or: [{ _id: asked }, { 'result.id': { $in: removed.map(({ id }) => id) } }] }
  for (const { _id } of store.CalEvents.find({ clientId, ...showing })) {
    const parts = left.filter(({ calEventId }) => calEventId === _id)
    const result = parts.length > 0 ? parts.reduceRight(withEarlier) : undefined
    store.CalEvents.update(_id, { result, updatedAt: now })
  }
}

export function newPhotosForClient(
  context: MethodContext,
  clientId: string,
  front: FileId,
  side: FileId,
  back: FileId,
  calEventId?: TaskId,
  day?: Date | null,
): void {
  const { store, now, newId } = context
  // A set can be named by its date, so two of one day should differ.
  const date = new Date(new Date(day ?? now).setMilliseconds(now.getMilliseconds()))
  const photo: PhotoSet = {
    id: newId(),
    date,
    ...(front && { front }),
    ...(side && { side }),
    ...(back && { back }),
  }
  store.Clients.update(clientId, {
    'evolution.photos': insertedByDate(photo, evolutionOf(context, clientId).photos),
    'subscriptionData.compliance.lastCalEventCompleted': now,
  })
  const task = store.CalEvents.get(calEventId || undefined)
  // One task may be answered from two devices, with a side each.
  complete(context, calEventId, { photo: { ...(task?.type === 'bodyPhoto' && task.photo), ...photo } })
}

/** The set with the id; without one, all of that date. Answers what it has removed. */
export function removePhotosForClient(
  context: MethodContext,
  { clientId, date, id }: { clientId: string; date?: Date | null; id?: string | null },
): PhotoSet[] {
  const { photos = [] } = evolutionOf(context, clientId)
  const meant = photos.filter((set) => (id ? set.id === id : set.date.getTime() === date?.getTime()))
  context.store.Clients.update(clientId, { 'evolution.photos': photos.filter((set) => !meant.includes(set)) })
  return meant
}

/**
 * Two devices may answer one task in parts: fields that are empty in the new entry are filled from the earlier one.
 */
function withEarlier(earlier: Check, check: Check): Check {
  const said = (values: object = {}) =>
    Object.fromEntries(Object.entries(values).filter(([, value]) => value !== '' && value !== undefined))
  return {
    ...check,
    ...said(earlier),
    ...said(check),
    metrics: { ...said(earlier.metrics), ...said(check.metrics) },
  }
}

function complete({ store, now }: MethodContext, calEventId: TaskId, result: object): void {
  if (!calEventId || !store.CalEvents.get(calEventId)) return
  store.CalEvents.update(calEventId, { ...result, completed: true, removed: false, updatedAt: now })
}
