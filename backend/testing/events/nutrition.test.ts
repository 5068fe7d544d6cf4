import { formsOf } from '@/records/forms'
import {
  entryOf,
  freshPlan,
  isShownToClient,
  newMeal,
  planOf,
  plansOf,
  withQuantity,
  type Meal,
  type PlanContent,
} from '@/records/nutrition'
import { addTask, moveTask, replaceTask, type ProgramBody } from '@/records/programs'
import type { Automation } from '@/records/sales'
import { placeProgram } from '@backend/areas/assigning/programs'
import { runAutomations } from '@backend/areas/sales/automations/run'
import { programOf } from '../programs'
import { eva, expectAfterwards, shop } from './world'

const entry = (_id: string, name: string, grams: number) => {
  const values = { energy: 380, carbs: 60, protein: 13, fat: 7 }
  return withQuantity(entryOf({ _id, name, type: 'specific', ...values }, 'en'), grams)
}

/** The meal can also be eaten without the egg, which is in its second option. */
function plan(name: string, grams: number, hasEgg = true): PlanContent {
  const oats = entry('oats', 'Oats', grams)
  const options = hasEgg ? [[oats], [oats, entry('egg', 'Egg', 50)]] : [[oats]]
  const option = options.map((foodInTheMeal) => ({ foodInTheMeal, recipes: [] }))
  return { ...freshPlan(1), name, meals: [{ ...newMeal(1, 'Brunch'), option }] }
}

function gramsOf(held: PlanContent | undefined): string {
  const [{ option }] = held!.meals as [Meal]
  const { quantity } = option[0]!.foodInTheMeal[0]!.valuesQuantity
  return option.length > 1 ? `${quantity}` : `${quantity}, no egg`
}

/** What she is to eat on the days that stand on her calendar. */
const menu = () =>
  shop.backend.service.records.CalEventsNutrition.find({ removed: false }, { sort: { date: 1 } }).map(
    ({ title, nutritionPlanId }) => `${title} ${gramsOf(planOf(eva(), nutritionPlanId))}`,
  )

const inDays = (count: number) => new Date(Date.parse('2042-03-10T11:00Z') + count * 86_400_000)

/** For all days given, in one series. */
async function schedule(nutritionPlanId: string, series: string, on: number[]) {
  const about = { type: 'nutritionPlan', title: '', clientId: eva()._id, nutritionPlanId } as const
  const repeated = { repeatNutrition: series, daysRepeat: 'L,M hasta 30/03/2042' }
  for (const day of on)
    await shop.ann.call('addEventNutritionToClient', { ...about, ...repeated, date: inDays(day) })
}

/** As a tag, a plan or a product does. */
const giveBy = (automation: Partial<Automation>) =>
  shop.backend.service.run((context) => {
    const automations = [automation] as Automation[]
    runAutomations(context, eva(), { _id: 'offer', team: 'ann', automations })
  })

const save = (
  grams: number,
  { hasEgg = true, ...about }: { _id?: string; name?: string; hasEgg?: boolean } = {},
) => shop.ann.call('updateNutritionPlanToClient', { ...plan('Cut', grams, hasEgg), ...about }, eva()._id)

const takeEggOut = (_id: string, name = 'Cut') => save(1, { _id, name, hasEgg: false })

/** Ann's library has a plan with 60 g, and a program with that plan on its first day and a version with 30 g on its third. */
async function offerCut() {
  const { ann, backend } = shop
  const _id = await ann.call('addNutritionPlanPrivate', plan('Cut', 60))
  const task = { type: 'nutrition', title: 'Cut', nutritionPlanId: _id } as const
  const own = (grams: number) => ({ ...task, nutritionPlan: { ...plan('Cut', grams), _id } })
  const content = programOf(1, [
    [1, task],
    [3, own(30)],
  ])
  const programId = await ann.call('addProgramPrivate', content)
  const { id } = content.program.weeks[0]!.weekDays[2]!.dayTasks[0]! as { id: string }
  async function update(change: (program: ProgramBody, now: Date) => ProgramBody) {
    await backend.moveClock({ minutes: 5 })
    const program = change(content.program, backend.service.clock.now())
    await ann.call('updateProgram', { ...content, program }, programId, true)
  }
  const moved = (program: ProgramBody) => moveTask(program, id, { dayNumber: 5, index: 0 })
  return {
    _id,
    follow: (day = '2042-03-11') =>
      backend.service.run((context) => placeProgram(context, programId, [eva()._id], day)),
    /** The third day becomes the fifth. */
    moveDay: () => update(moved),
    /** The third day gets 40 g and becomes the fifth, and the plan is added on the sixth. */
    changeProgram: () =>
      update((program, now) => addTask(moved(replaceTask(program, id, own(40), now)), 6, own(50), now)),
  }
}

expectAfterwards([
  [
    'food is taken out of a client’s copies of the plans of her program, and the program is changed',
    'her days move with it, and none brings that food back',
    async () => {
      const { follow, changeProgram } = await offerCut()
      await follow()
      for (const { _id, name } of plansOf(eva())) await takeEggOut(_id, name)
      await changeProgram()
      return shop.backend.service.records.CalEventsNutrition.find(
        { removed: false },
        { sort: { date: 1 } },
      ).map(({ date, nutritionPlanId }) => `${date.getUTCDate()}: ${gramsOf(planOf(eva(), nutritionPlanId))}`)
    },
    ['11: 1, no egg', '15: 1, no egg', '16: 1, no egg'],
  ],
  [
    'food is taken out of a plan before a client gets it and put back later, and her program brings its own version',
    'she follows her copy on all days',
    async () => {
      const { _id, follow, changeProgram } = await offerCut()
      await takeEggOut(_id)
      await save(2, { _id })
      await follow()
      const before = menu()
      await changeProgram()
      return [before, menu(), plansOf(eva()).length]
    },
    [['Cut 2', 'Cut 2'], ['Cut 2', 'Cut 2', 'Cut 2'], 1],
  ],
  [
    'a client’s copy that lacks food is hidden once it is over, and later a program brings a version of that plan',
    'she sees her copy again, on the days of the program',
    async () => {
      const { _id, follow } = await offerCut()
      await takeEggOut(_id)
      await shop.ann.call('updateNutPlanVisibility', eva()._id, _id, false)
      await follow()
      const days = shop.backend.service.records.CalEventsNutrition.find({ removed: false })
      return [isShownToClient(planOf(eva(), _id)!), days.map(({ userVisibility }) => userVisibility)]
    },
    [true, [true, true]],
  ],
  [
    'amounts are changed in a client’s copy of a plan, and her program has that plan and a version of its own',
    'she gets the version as it is, and for the plan she follows her copy',
    async () => {
      const { _id, follow } = await offerCut()
      await save(70, { _id })
      await follow()
      return menu()
    },
    ['Cut 70', 'Cut 2 30'],
  ],
  [
    'a program’s version is changed for one client, whose day is then moved, and hidden before she gets the program again',
    'she follows the changed version, and sees it',
    async () => {
      const { follow, moveDay } = await offerCut()
      await follow()
      const { _id } = plansOf(eva())[1]!
      await save(25, { _id, name: 'Eva’s' })
      await moveDay()
      await shop.ann.call('updateNutPlanVisibility', eva()._id, _id, false)
      await follow('2042-03-18')
      return [...menu(), isShownToClient(planOf(eva(), _id)!)]
    },
    ['Cut 60', 'Eva’s 25', 'Cut 60', 'Eva’s 25', true],
  ],
  [
    'a plan is taken back from all clients and given to them again, and food had been taken out of one client’s copy',
    'she still has that copy',
    async () => {
      const { ann, backend } = shop
      const { _id } = await offerCut()
      await takeEggOut(_id)
      await ann.call('addNutritionPlanToClient', { _id }, shop.clientOf('tom')._id, false)
      const about = { type: 'nutritionPlan', libraryEventId: _id, date: backend.service.clock.now() } as const
      const everybody = { clientsId: [], inverseSearch: true, selectedTags: [] }
      await ann.call('removeClientCalEvents', { ...about, ...everybody })
      await ann.call('addNutritionPlanToClient', { _id }, eva()._id, false)
      return [plansOf(shop.clientOf('tom')).length, plansOf(eva()).map(gramsOf)]
    },
    [0, ['1, no egg']],
  ],
  [
    'a coach changes a plan for his client’s day of rest, and chooses the plan itself for the day after',
    'she trains by the one and rests by the other',
    async () => {
      const { ann } = shop
      const { _id } = await offerCut()
      const give = async () => (await ann.call('addNutritionPlanToClient', { _id }, eva()._id, false))!
      await schedule(await give(), 'first', [1])
      await schedule(await save(20, { name: 'Rest' }), 'rest', [2])
      await schedule(await give(), 'second', [3])
      return menu()
    },
    ['Cut 60', 'Rest 20', 'Cut 60'],
  ],
  [
    'a client gets a plan by a group and by an automation, after food was taken out of her renamed copy',
    'she has only that copy',
    async () => {
      const { ann } = shop
      const { _id } = await offerCut()
      await takeEggOut(_id, 'Eva’s')
      const group = await ann.call('addGroupNutriPlan', [_id], 'Summer', 'All')
      await ann.call('addNutritionPlansGroup', group, eva()._id)
      await giveBy({ type: 'groupNutrition', groupId: [_id, group] })
      return plansOf(eva()).map(({ name }) => name)
    },
    ['Eva’s'],
  ],
  [
    'food is taken out of the only copy of a plan that a client has, which is a program’s version, and a group has that plan',
    'the group doesn’t bring the food back',
    async () => {
      const { ann } = shop
      const { _id, follow } = await offerCut()
      await follow()
      await ann.call('removeNutritionPlanToClient', eva()._id, _id)
      await takeEggOut(plansOf(eva())[0]!._id, 'Eva’s')
      const group = await ann.call('addGroupNutriPlan', [_id], 'Summer', 'All')
      await ann.call('addNutritionPlansGroup', group, eva()._id)
      return plansOf(eva()).map(gramsOf)
    },
    ['1, no egg'],
  ],
  [
    'a plan is adapted for two days of a program, and once more while a client follows it',
    'she reads on each day what the program says, and keeps no former version',
    async () => {
      const { ann, backend } = shop
      const _id = await ann.call('addNutritionPlanPrivate', plan('Cut', 60))
      const task = { type: 'nutrition', title: 'Cut', nutritionPlanId: _id } as const
      const own = (grams: number) => ({ ...task, nutritionPlan: { ...plan('Cut', grams), _id } })
      const content = programOf(1, [
        [1, own(30)],
        [2, task],
        [3, own(30)],
      ])
      const programId = await ann.call('addProgramPrivate', content)
      await backend.service.run((context) => placeProgram(context, programId, [eva()._id], '2042-03-11'))
      const before = menu()

      await backend.moveClock({ minutes: 5 })
      let { program } = content
      for (const day of [0, 2]) {
        const { id } = program.weeks[0]!.weekDays[day]!.dayTasks[0]! as { id: string }
        program = replaceTask(program, id, own(20), backend.service.clock.now())
      }
      await ann.call('updateProgram', { ...content, program }, programId, true)
      await backend.moveClock({ minutes: 5 })
      return [before, menu(), plansOf(eva()).length]
    },
    [['Cut 2 30', 'Cut 60', 'Cut 2 30'], ['Cut 2 20', 'Cut 60', 'Cut 2 20'], 2],
  ],
  [
    'a day of a program is copied on a client’s calendar, one of them by an older version, and the program is changed',
    'the day and its copies stay',
    async () => {
      const { ann, backend } = shop
      const { follow, changeProgram } = await offerCut()
      await follow()
      const { CalEventsNutrition } = backend.service.records
      const day = CalEventsNutrition.findOne({ nutritionPlanId: plansOf(eva())[0]!._id })!
      await backend.moveClock({ minutes: 1 })
      await ann.call('duplicateCalEventByDate', day._id, inDays(2), true)
      await backend.service.run(({ store, now }) =>
        store.CalEventsNutrition.insert({ ...day, _id: 'older', date: inDays(3), createdAt: now }),
      )
      await changeProgram()
      return menu()
    },
    ['Cut 60', 'Cut 60', 'Cut 60', 'Cut 2 40', 'Cut 3 50'],
  ],
  [
    'a client’s plan is scheduled for days on which it stands already',
    'it stands there once, and goes with the series that came last',
    async () => {
      const { ann } = shop
      const planId = await ann.call('updateNutritionPlanToClient', plan('Cut', 60), eva()._id)
      await schedule(planId, 'march', [1, 2])
      await schedule(planId, 'april', [2, 3])
      const before = menu().length
      await ann.call('removeRepeatEventNutritionToClient', 'march', eva()._id)
      return [before, menu().length]
    },
    [3, 2],
  ],
  [
    'a client buys a plan that lies prepared and hidden among hers',
    'she sees it',
    async () => {
      const { ann } = shop
      const _id = await ann.call('addNutritionPlanPrivate', plan('Race', 60))
      await ann.call('addNutritionPlanToClient', { _id }, eva()._id, false)
      await ann.call('updateNutPlanVisibility', eva()._id, _id, false)
      await giveBy({ type: 'groupNutrition', groupId: [_id] })
      return plansOf(eva()).map(isShownToClient)
    },
    [true],
  ],
  [
    'a client loses a tag and gets it back',
    'she isn’t sent again what she still has to answer',
    async () => {
      const { ann } = shop
      const formId = (await ann.call('addFormQuestions', {
        name: 'Habits',
        questions: [{ question: 'Sleep?' }],
      }))!
      for (let times = 0; times < 2; times++) await giveBy({ type: 'autoForm', formId: [formId] })
      return formsOf(eva()).length
    },
    1,
  ],
])
