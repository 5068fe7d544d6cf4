import { assignedKinds, type AssignedItem, type AssignedType } from '@/records/assigning'
import { taskDate, zoneOf } from '@/records/planning'
import { tasksOf, type Program } from '@/records/programs'
import { job, lettersOf, type Context, type ReadContext } from '@backend/engine'
import { trackAssignment } from '@backend/outside/tracking'
import { followersOf } from './followers'
import { handlingOf, type From, type Order } from './kinds'
import { updateAssignments } from './updating'

/**
 * What is to be done for many clients. Much of it is cut into rounds of whole clients, which are stored as jobs in the
 * transaction of the call: others are answered in between, and a backend that is killed goes on where it was.
 */
export type Errand = { type: AssignedType; itemId: string } & (
  { do: 'give'; order: Order } | { do: 'take'; from: From } | { do: 'update' }
)

/** Some ten milliseconds of work. */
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

/** What a task takes beside what it is made of. */
const taskLetters = 2000

/** About how many tasks it changes for each client, and how many letters it adds. */
function weightOf(context: ReadContext, errand: Errand): { tasks: number; letters: number } {
  const item = itemOf(context, errand)
  const isProgram = errand.type === 'program'
  const single = errand.do === 'give' ? errand.order.dates.length : 1
  const placed = isProgram ? tasksOf((item as Program).program).length : single
  const copies = lettersOf(item) * (isProgram ? 1 : placed)
  return {
    tasks: placed * (errand.do === 'update' ? 2 : 1),
    letters: errand.do === 'take' ? 0 : placed * taskLetters + copies,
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
  // A job of its own, so that the program is free again also after a round that has failed.
  context.schedule(errandEnds, errand.itemId, new Date(context.now.getTime() + 1), errand)
}

/** A program is not edited or handed out meanwhile, and its row says how far the work has got. */
function showProgress({ store }: Context, { type, itemId }: Errand, progressMessage?: string): void {
  if (type !== 'program') return
  store.Programs.update(itemId, { runningProcess: progressMessage && { inProgress: true, progressMessage } })
}

const errandRound = job({
  prompt: true,
  run(context, errand: Errand, clientIds: string[], progress: string) {
    carryOut(context, errand, clientIds)
    if (context.store.Programs.get(errand.itemId)?.runningProcess) showProgress(context, errand, progress)
  },
})

const errandEnds = job({ run: (context, errand: Errand) => showProgress(context, errand) })

export const errands = { errandRound, errandEnds }

/** `placeProgram` for any number of clients. */
export function handOutProgram(context: Context, program: Program, clientIds: string[], day: string): void {
  const zone = zoneOf(context.store.Professionals.get(program.team))
  const order = {
    zone,
    dates: [taskDate(zone, 'workout', day)],
    by: context.professional?._id ?? program.team,
  }
  runErrand(context, { do: 'give', type: 'program', itemId: program._id, order }, clientIds)
}

/** After a program has been changed. */
export function updateFollowers(context: Context, programId: string): void {
  const followers = followersOf(context, context.store.Programs.get(programId)!)
  runErrand(
    context,
    { do: 'update', type: 'program', itemId: programId },
    followers.map(({ _id }) => _id),
  )
}
