import { assignedKinds, type AssignedItem, type AssignedType } from '@/records/assigning'
import { taskDate, zoneOf } from '@/records/planning'
import { tasksOf, type Program } from '@/records/programs'
import { job, charactersOf, type Context, type ReadContext } from '@backend/engine'
import { trackAssignment } from '@backend/outside/tracking'
import { followersOf } from './followers'
import { handlingOf, type From, type Order } from './kinds'
import { charactersOfTask } from './tasks'
import { updateAssignments } from './updating'

/**
 * Work that is to be done for many clients. If it is much, it is split into rounds of some clients each, which are
 * stored as jobs in the transaction of the call. So other calls are answered between the rounds, and a backend that
 * was killed goes on where it stopped.
 */
export type Errand = { type: AssignedType; itemId: string } & (
  { do: 'give'; order: Order } | { do: 'take'; from: From } | { do: 'update' }
)

/** The limits of one round, which takes some ten milliseconds. */
const tasksInARound = 200
const lettersInARound = 1_000_000
const mostClientsInARound = 40

const itemOf = ({ store }: ReadContext, { type, itemId }: Errand) =>
  store[assignedKinds[type].from].get(itemId) as AssignedItem | undefined

function carryOut(context: Context, errand: Errand, clientIds: string[]): void {
  const item = itemOf(context, errand)
  if (!item) return
  const clients = clientIds.flatMap((id) => context.store.Clients.get(id) ?? [])
  const { give, take } = handlingOf(errand.type)
  if (errand.do === 'give') return give(context, item, clients, errand.order)
  for (const client of clients) {
    if (errand.do === 'take') take(context, item, client, errand.from)
    else updateAssignments(context, item as Program, client)
  }
}

/** Estimates for one client how many tasks are changed and how many characters are stored. */
function weightOf(context: ReadContext, errand: Errand): { tasks: number; letters: number } {
  const item = itemOf(context, errand)
  const isProgram = errand.type === 'program'
  const single = errand.do === 'give' ? errand.order.dates.length : 1
  const placed = isProgram ? tasksOf((item as Program).program).length : single
  const copies = charactersOf(item) * (isProgram ? 1 : placed)
  return {
    tasks: placed * (errand.do === 'update' ? 2 : 1),
    letters: errand.do === 'take' ? 0 : placed * charactersOfTask + copies,
  }
}

export function runErrand(context: Context, errand: Errand, clientIds: string[]): void {
  const { tasks, letters } = weightOf(context, errand)
  const fitting = Math.floor(Math.min(tasksInARound / tasks, lettersInARound / letters))
  const size = Math.max(1, Math.min(fitting, mostClientsInARound))
  const all = clientIds.length
  if (errand.do === 'give') trackAssignment(context, errand.type, all)
  if (all <= size) return carryOut(context, errand, clientIds)

  context.willStore(letters * all)
  const key = context.newId()
  for (let done = 0; done < all; done += size) {
    const round = clientIds.slice(done, done + size)
    context.schedule(
      errandRound,
      `${key} ${done}`,
      context.now,
      errand,
      round,
      `${done + round.length} / ${all}`,
    )
  }
  showProgress(context, errand, `0 / ${all}`)
  // The end is a job of its own, so that the program is unlocked also if a round has failed.
  context.schedule(errandEnds, errand.itemId, new Date(context.now.getTime() + 1), errand)
}

/**
 * Shows in the program's row how far the work has got. While this is set, the program can't be edited or assigned.
 */
function showProgress({ store }: Context, { type, itemId }: Errand, progressMessage?: string): void {
  if (type !== 'program') return
  store.Programs.update(itemId, { runningProcess: progressMessage && { inProgress: true, progressMessage } })
}

const errandRound = job({
  rightAfterCall: true,
  run(context, errand: Errand, clientIds: string[], progress: string) {
    carryOut(context, errand, clientIds)
    if (context.store.Programs.get(errand.itemId)?.runningProcess) showProgress(context, errand, progress)
  },
})

const errandEnds = job({ run: (context, errand: Errand) => showProgress(context, errand) })

export const errands = { errandRound, errandEnds }

/** Assigns a program to any number of clients, in rounds if they are many. */
export function handOutProgram(context: Context, program: Program, clientIds: string[], day: string): void {
  const zone = zoneOf(context.store.Professionals.get(program.team))
  const order = {
    zone,
    dates: [taskDate(zone, 'workout', day)],
    by: context.professional?._id ?? program.team,
  }
  runErrand(context, { do: 'give', type: 'program', itemId: program._id, order }, clientIds)
}

/** Brings the calendars of all clients who follow a program up to date after it was changed. */
export function updateFollowers(context: Context, programId: string): void {
  const followers = followersOf(context, context.store.Programs.get(programId)!)
  runErrand(
    context,
    { do: 'update', type: 'program', itemId: programId },
    followers.map(({ _id }) => _id),
  )
}
