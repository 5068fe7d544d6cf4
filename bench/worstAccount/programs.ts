import { setTimeout as pause } from 'node:timers/promises'
import { kindWord } from '@/records/assigning'
import { PROGRAM_LIMITS, type ProgramBody, type ProgramTask } from '@/records/programs'
import { randomId, type Answer } from '@/store'
import { startLogin } from '@backend/areas/accounts/logins'
import { dayMs, minuteMs, type Context } from '@backend/engine'
import { addClientOf, addStaff } from '@backend/testing'

/** What a professional who has just registered can do with programs, on an account of its own. */
let token = ''

export function addNewcomer(context: Context): void {
  addStaff(context, 'newcomer')
  addClientOf(context, 'newcomer', 'sample')
  context.store.Users.update('newcomer', { unconfirmed: true })
  token = startLogin(context, 'newcomer')
}

interface Attacker {
  greet(hello: { token: string }): Promise<void>
  call(name: string, ...args: unknown[]): Promise<Answer | void>
}

const now = new Date()
const stamps = { removed: false, createdAt: now, updatedAt: now }

const bodyStats = () => ({ type: 'bodyStats', title: 'Measures' })

const liveSession = () => ({
  ...{ type: 'liveSession', title: 'Talk' },
  session: {
    ...{ owner: 'newcomer', title: 'Talk', details: '', date: '10:00', duration: 30 },
    ...{ sessionType: 'face2face', joinURL: '', ...stamps },
  },
})

const ownPlan = (planId: string) => (place: number) => ({
  ...{ type: 'nutrition', title: 'Plan' },
  nutritionPlan: { ...plan, _id: planId, description: `The plan of task ${place}` },
})
const plan = {
  ...{ name: 'Plan', description: '', valuesTarget: { fat: 0, carbs: 0, protein: 0, energy: 0 } },
  meals: [{ mealId: 1, selectedOption: 0, option: [{ foodInTheMeal: [], recipes: [] }] }],
}

/** All tasks on one day, or as many on each day as it takes to fill all weeks. */
function largestOf(taskAt: (place: number) => object, onOneDay = false) {
  const days = onOneDay ? 1 : 7 * PROGRAM_LIMITS.weeks
  const tasks = Array.from({ length: PROGRAM_LIMITS.tasks }, (_, place) => {
    return { id: randomId(), updatedAt: now, ...taskAt(place) } as unknown as ProgramTask
  })
  const dayTasks = (day: number) => tasks.filter((_, place) => place % days === day)
  const weeks: ProgramBody['weeks'] = Array.from({ length: Math.ceil(days / 7) }, (_, week) => ({
    id: randomId(),
    weekNumber: week + 1,
    weekDays: Array.from({ length: 7 }, (_, day) => ({
      dayNumber: 7 * week + day + 1,
      dayTasks: dayTasks(7 * week + day),
    })),
  }))
  return { name: 'Largest', description: '', program: { weeks } }
}

async function resultOf(answer: Promise<Answer | void>): Promise<string> {
  const { result, error } = (await answer) ?? {}
  if (typeof result !== 'string') throw new Error(`The attack has failed: ${error?.reason}`)
  return result
}

const give = (attacker: Attacker, programId: string, daysAhead: number) =>
  attacker.call('assignMassiveEvents', {
    ...{ typeEvent: kindWord('program', 'en'), event: { _id: programId } },
    ...{ dateObject: new Date(Date.now() + daysAhead * dayMs), selectedClients: [{ _id: 'sample' }] },
    filterTags: { tags: [], andOr: 'or' },
  })

async function giveLargest(attacker: Attacker, ...about: Parameters<typeof largestOf>): Promise<string> {
  await attacker.greet({ token })
  const programId = await resultOf(attacker.call('addProgramPrivate', largestOf(...about)))
  await give(attacker, programId, 1)
  return programId
}

export const programAttacks: Record<string, (attacker: Attacker) => Promise<unknown>> = {
  'has as many sessions in a programme as it can': (a) => giveLargest(a, liveSession),
  'has them all on one day': (a) => giveLargest(a, liveSession, true),
  'archives their client': (a) =>
    a.greet({ token }).then(() => a.call('archiveClient', { clientId: 'sample' })),
  async 'brings him back, and a minute later he is told'(a) {
    await a.greet({ token })
    await a.call('removeArchiveClient', { clientId: 'sample' })
    await pause(minuteMs + 5000)
  },
  async 'has a nutrition plan of its own for each task'(a) {
    await a.greet({ token })
    const planId = await resultOf(a.call('addNutritionPlanPrivate', plan))
    await giveLargest(a, ownPlan(planId))
  },
  async 'hands out the largest programme until it is refused, and a hundred times more'(a) {
    const programId = await giveLargest(a, bodyStats)
    for (let day = 2; day < 200; day++) await give(a, programId, day)
  },
}
