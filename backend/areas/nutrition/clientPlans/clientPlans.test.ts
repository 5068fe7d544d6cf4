/*
 * Tests the nutrition plans that a client holds as copies: how they come from the library, a
 * group, an automation or a program, and how they stay independent of their origin. Each test
 * starts with Ann's team, her client Eva and one library plan, "Week" with 60 grams of oats. Name
 * and grams together tell in the expectations which version Eva has, as in "Week 80". The later
 * tests turn on a further rule: a copy from which food was taken out must not be joined by a fresh
 * one that brings the food back. The last test covers clinical data.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { idOfTask } from '@/records/assigning'
import { freshPlan, newMeal, plansOf, type PlanContent } from '@/records/nutrition'
import { tasksOf } from '@/records/programs'
import { placeProgram } from '@backend/areas/assigning/programs'
import { runAutomations } from '@backend/areas/sales/automations/run'
import { dayMs } from '@backend/engine'
import { addLibraryTeam, startTestBackend, type TestPage } from '@backend/testing'
import { programOf } from '@backend/testing/programs'
import { refused } from '@backend/testing/refused'
import { platformEntry } from '../foods/platform'

let backend: Awaited<ReturnType<typeof startTestBackend>>
let ann: TestPage, week: string

/**
 * Oats come first in every plan, and `gramsIn` reads the quantity of that first food. `others`
 * adds foods with the same grams, so leaving them out later makes a version that lacks food.
 */
function plan(name: string, grams = 60, ...others: string[]): PlanContent {
  const foodInTheMeal = ['rolled-oats', ...others].map((food) => platformEntry(food, grams))
  const option = [{ foodInTheMeal, recipes: [] }]
  return { ...freshPlan(1), name, meals: [{ ...newMeal(1, 'Brunch'), option }] }
}
const records = () => backend.service.records
const gramsIn = ({ meals }: PlanContent) => meals[0]!.option[0]!.foodInTheMeal[0]!.valuesQuantity.quantity
/**
 * Read from the store at each call, so it shows the copies as they are after the latest change.
 */
const evas = () => plansOf(records().Clients.get('eva'))
const evasInShort = () => evas().map((one) => `${one.name} ${gramsIn(one)}`)
/**
 * Sends nothing but the plan's id, so name and content have to come from the library.
 */
const give = (_id: string) => ann.call('addNutritionPlanToClient', { _id }, 'eva', false)

beforeEach(async () => {
  backend = await startTestBackend((context) => {
    addLibraryTeam(context)
    // Eva is Ann's client and Carl works with her too. The allergies matter to the last test
    // alone, which expects them to survive an update that doesn't mention them.
    context.store.Clients.insert({
      _id: 'eva',
      createdAt: context.now,
      personalData: { name: 'Eva', surname: 'Gil', email: 'eva@x.test', allergies: ['Gluten', 'kiwi'] },
      subscriptionData: { professionalId: 'ann', collaboratorId: ['carl'] },
    })
  })
  ann = await backend.open('ann')
  // The id of the library plan. A client's first copy of a plan takes over this id, so below it
  // may mean either the plan or Eva's copy, depending on the method called.
  week = await ann.call('addNutritionPlanPrivate', plan('Week'))
})
afterEach(() => backend.stop())

test("a client's copy and the library's plan never change each other", async () => {
  // Eva has no copy yet, so this creates one under the library's id, with 80 grams, while the
  // library keeps its 60.
  await ann.call('updateNutritionPlanToClient', { ...plan('Week', 80), _id: week }, 'eva')
  expect(gramsIn(records().NutritionPlans.get(week)!)).toBe(60)

  await ann.call('updateNutritionPlan', plan('Renamed', 10), week)
  // She has a copy under this id, so giving the changed plan adds nothing and doesn't overwrite
  // hers: "Renamed 10" must not appear.
  await give(week)
  await ann.call('removeNutritionPlan', week)
  expect(evasInShort()).toEqual(['Week 80'])
  expect(evas()[0]!._id).toBe(week)
})

test('a template that is used twice gives two names', async () => {
  // The first save takes the template's id. Those without an id make a new copy each time, and the
  // names are numbered so that the client can tell them apart.
  for (const _id of [week, undefined, undefined])
    await ann.call('updateNutritionPlanToClient', { ...plan('Week'), _id }, 'eva')
  expect(evas().map(({ name }) => name)).toEqual(['Week', 'Week 2', 'Week 3'])
})

test('a new copy may come hidden; one that he has is shown and hidden by its switch alone', async () => {
  // The same `edited` is sent twice. Its `false` counts when the copy is created, but must not
  // hide the copy again after the switch has shown it.
  const edited = { ...plan('Week', 80), _id: week, userVisibility: false }
  await ann.call('updateNutritionPlanToClient', edited, 'eva')
  expect(evas()[0]!.userVisibility).toBe(false)

  await ann.call('updateNutPlanVisibility', 'eva', week, true)
  await ann.call('updateNutritionPlanToClient', edited, 'eva')
  expect(evas()[0]!.userVisibility).toBe(true)
})

test("another team's plan is not given, and lends no id", async () => {
  const robs = await (await backend.open('rob')).call('addNutritionPlanPrivate', plan('Secret'))
  await refused(give(robs), 'not-found')
  // Content sent with a foreign id is accepted as a new plan, but the copy gets another id, so
  // that it can't pass for a copy of Rob's plan.
  expect(await ann.call('updateNutritionPlanToClient', { ...plan('Own'), _id: robs }, 'eva')).not.toBe(robs)
})

test('the coming days of a plan are hidden with it and go with it, but not what is past or recorded', async () => {
  await give(week)
  await backend.service.run(({ store, now }) => {
    // Offsets in days from now, and whether the client has completed the day. Two entries fall on
    // today, so that being recorded is their only difference.
    const days = { past: [-2, false], today: [0, false], recorded: [0, true], coming: [3, false] } as const
    for (const [_id, [offset, completed]] of Object.entries(days))
      store.CalEventsNutrition.insert({
        ...{ _id, clientId: 'eva', professionalId: 'ann', title: 'Week', createdAt: now, updatedAt: now },
        ...{
          nutritionPlanId: week,
          completed,
          removed: false,
          date: new Date(now.getTime() + offset * dayMs),
        },
        type: 'nutritionPlan',
      })
  })
  await ann.call('updateNutPlanVisibility', 'eva', week, false)
  // Saving new content after hiding must leave the copy hidden.
  await ann.call('updateNutritionPlanToClient', { ...plan('Week', 70), _id: week }, 'eva')
  expect(evas()[0]!.userVisibility).toBe(false)
  const hidden = records().CalEventsNutrition.find({ userVisibility: false })
  // Today counts as coming as long as it isn't completed. The past day and the recorded one keep
  // their visibility.
  expect(hidden.map(({ _id }) => _id).sort()).toEqual(['coming', 'today'])

  await ann.call('removeNutritionPlanToClient', 'eva', week)
  expect(evas()).toEqual([])
  // The same two days survive the removal of the plan, as a record of what has been.
  expect(
    records()
      .CalEventsNutrition.find({ removed: false })
      .map(({ _id }) => _id)
      .sort(),
  ).toEqual(['past', 'recorded'])
})

test("the library gets the client's version, once; a reviewed collaborator's waits in the queue", async () => {
  await ann.call('updateNutritionPlanToClient', { ...plan('Week', 80), _id: week }, 'eva')
  // Carl's copy goes to the queue, so the library still holds one plan, "Week" itself.
  await (await backend.open('carl')).call('duplicateNutritionPlanFromClient', { _id: week }, 'eva')
  expect([records().ItemsToValidate.count({}), records().NutritionPlans.count({})]).toEqual([1, 1])

  // Ann's copy enters the library at once, and Carl's waiting entry doesn't block its name. Her
  // second attempt is refused because "Week - copy" is there by then.
  await ann.call('duplicateNutritionPlanFromClient', { _id: week }, 'eva')
  expect(gramsIn(records().NutritionPlans.findOne({ name: 'Week - copy' })!)).toBe(80)
  await refused(
    ann.call('duplicateNutritionPlanFromClient', { _id: week }, 'eva'),
    'nutritionPlan-already-exists',
  )
})

test('a group gives its plans in order under their names for clients, once, and leaves an adapted copy alone', async () => {
  const rest = await ann.call('addNutritionPlanPrivate', plan('Rest', 30))
  const id = await ann.call('addGroupNutriPlan', [week, rest], 'Two plans', 'Both')
  // One plan stands here twice under two names, and both are to be given. An empty name means that
  // the client sees the plan's own name, here "Week".
  const planes = [
    { id: rest, name: 'Sunday' },
    { id: week, name: '' },
    { id: rest, name: 'Holiday' },
  ]
  await ann.call('updateGroupNutrition', { id, name: 'Three', description: '', planes })
  // Eva has her adapted "Week" before the group comes, so the group has two plans left to give.
  await ann.call('updateNutritionPlanToClient', { ...plan('Week', 80), _id: week }, 'eva')

  await ann.call('addNutritionPlansGroup', id, 'eva')
  await ann.call('addNutritionPlansGroup', id, 'eva')
  expect(evasInShort()).toEqual(['Week 80', 'Sunday 30', 'Holiday 30'])
  // Both "Sunday" and "Holiday" come from `rest`, so they can't both take over its id. Each copy
  // needs its own, as the client's methods find a copy by id.
  expect(new Set(evas().map(({ _id }) => _id)).size).toBe(3)
})

test('a group gives its plan beside another of that name, unless food was taken out of either', async () => {
  const rest = await ann.call('addNutritionPlanPrivate', plan('Rest', 30, 'almonds'))
  const groups: string[] = []
  for (const planes of [
    [
      { id: rest, name: 'Sunday' },
      { id: rest, name: 'Monday' },
    ],
    [{ id: week, name: 'Monday' }],
  ]) {
    // A group is created from ids alone; the names for clients are set by the update. Pushing the
    // id twice makes `giveEachTwice` give each group two times in a row.
    const id = await ann.call('addGroupNutriPlan', [week], 'Group', 'Days')
    await ann.call('updateGroupNutrition', { id, name: 'Group', description: '', planes })
    groups.push(id, id)
  }
  async function giveEachTwice() {
    for (const id of groups) await ann.call('addNutritionPlansGroup', id, 'eva')
    return evasInShort()
  }
  // The two copies called "Monday" come from different plans, so both are given. The second round
  // adds nothing.
  expect(await giveEachTwice()).toEqual(['Sunday 30', 'Monday 30', 'Monday 60'])

  // This is the "Monday" made from `rest`. Saving it without almonds turns it into a copy from
  // which food was taken out.
  const { _id } = evas()[1]!
  await ann.call('updateNutritionPlanToClient', { ...plan('Monday', 20), _id }, 'eva')
  // "Sunday" and the other "Monday" have the ids of their library plans and are removed by them.
  // The copy without almonds has an id of its own and stays.
  for (const other of [rest, week]) await ann.call('removeNutritionPlanToClient', 'eva', other)
  // With 40 grams in the library, a copy given anew from `rest` would be recognised in the result.
  await ann.call('updateNutritionPlan', plan('Rest', 40, 'almonds'), rest)
  // "Sunday" would come from the same plan as the cut copy, and the second group's plan would have
  // its name. Neither is given.
  expect(await giveEachTwice()).toEqual(['Monday 20'])
})

test("a group takes no other team's plan, and goes on giving its own when they are deleted", async () => {
  const robs = await (await backend.open('rob')).call('addNutritionPlanPrivate', plan('Secret'))
  const id = await ann.call('addGroupNutriPlan', [week], 'One', 'Alone')
  const planes = [{ id: robs, name: '' }]
  // The refused update must leave the group as it was, with `week` in it, which the next steps
  // rely on.
  await refused(ann.call('updateGroupNutrition', { id, name: 'One', description: '', planes }), 'not-found')
  // The plan leaves the library, but the group goes on giving it from the deleted record.
  await ann.call('removeNutritionPlan', week)
  await ann.call('addNutritionPlansGroup', id, 'eva')
  expect(evasInShort()).toEqual(['Week 60'])
  await ann.call('updateGroupNutrition', { id, name: 'One', description: '', planes: [] })
  await refused(ann.call('addNutritionPlansGroup', id, 'eva'), 'group-without-plans')
})

test("an automation gives the team's plans and groups, also what has been deleted, and passes over the rest", async () => {
  const robs = await (await backend.open('rob')).call('addNutritionPlanPrivate', plan('Secret'))
  const rest = await ann.call('addNutritionPlanPrivate', plan('Rest', 30))
  const group = await ann.call('addGroupNutriPlan', [rest], 'One', 'Alone')
  const gone = await ann.call('addNutritionPlanPrivate', plan('Gone'))
  await ann.call('removeNutritionPlan', gone)
  const race = await ann.call('addNutritionPlanPrivate', plan('Race', 90))
  // Inserted directly, because the test needs a group with this very id. The automation below
  // refers to it as "Group - Race week".
  await backend.service.run(({ store }) =>
    store.GroupsPlanNutri.insert({
      ...store.GroupsPlanNutri.get(group)!,
      _id: 'Race_week_ann',
      planes: [{ id: race, name: '' }],
    }),
  )
  // Rob's plan and "no-such" are passed over without stopping the rest. The others arrive in the
  // order of the list, a group's plans in the group's place, so "Race 90" comes last.
  await backend.service.run((context) =>
    runAutomations(context, context.store.Clients.get('eva')!, {
      _id: 'offer',
      team: 'ann',
      automations: [
        { type: 'groupNutrition', groupId: [robs, week, 'no-such', gone, group, 'Group - Race week'] },
      ],
    }),
  )
  expect(evasInShort()).toEqual(['Week 60', 'Gone 60', 'Rest 30', 'Race 90'])
})

test('of the copies in an older folder, those count as lacking food from which it was taken', async () => {
  const withNuts = (name: string) => plan(name, 60, 'almonds')
  const add = (name: string) => ann.call('addNutritionPlanPrivate', withNuts(name))
  // All three library plans contain almonds, while the copies made below have oats alone.
  const [cut, gotNuts, saved] = [await add('Cut'), await add('Got nuts since'), await add('Saved since')]
  // A version of the plan that exists only in the program's task. It has almonds, unlike the
  // library's "Week", although it carries the same id.
  const own = { ...withNuts('Version'), _id: week }
  const version = { type: 'nutrition', title: 'Version', nutritionPlanId: week, nutritionPlan: own } as const
  const programId = await ann.call('addProgramPrivate', programOf(1, [[1, version]]))
  await backend.service.run(({ store, now }) => {
    const later = new Date(now.getTime() + dayMs)
    const copy = (_id: string, grams: number, updatedAt = now, adapted = false) => ({
      ...plan(_id, grams),
      ...{ _id, createdAt: now, updatedAt, adapted },
    })
    // Clears the team's mark, so that the restart below goes through its copies.
    store.Professionals.update('ann', { marksPlansLackingFood: undefined })
    // These two library plans are newer than their copies. A difference may then come from a
    // change in the library and not from food taken out.
    for (const _id of [gotNuts, saved]) store.NutritionPlans.update(_id, { updatedAt: later })
    // "Cut" lacks the almonds of a plan that hasn't changed since, so it counts as lacking food.
    // The copy of `gotNuts` doesn't, because almonds may have come into the library's plan later.
    const unchanged = [copy(cut, 60), copy(gotNuts, 60)]
    // `week` has fewer grams but no food missing. "version" lacks the almonds of the program's
    // version. `saved` is marked as adapted, so it counts although its library plan is newer.
    const changed = [copy(week, 20, later), copy('version', 60, later), copy(saved, 60, now, true)]
    store.Clients.update('eva', { 'nutrition.plan': [...unchanged, ...changed] })
    const [task] = tasksOf(store.Programs.get(programId)!.program)
    // The link between the copy "version" and its origin: the day names the program and the task
    // in which the full version is found.
    store.CalEventsNutrition.insert({
      ...{ _id: 'day', type: 'nutritionPlan', title: 'Week', clientId: 'eva', professionalId: 'ann' },
      ...{ date: now, createdAt: now, updatedAt: now, completed: false, removed: false },
      ...{ nutritionPlanId: 'version', programOrigin: programId, programTaskId: idOfTask(task!) },
    })
  })
  await backend.restart()
  expect(evas().map(({ lacksFood }) => lacksFood)).toEqual([true, false, false, true, true])

  await backend.service.run((context) => placeProgram(context, programId, ['eva'], '2042-03-11'))
  // The program's version has almonds, which Eva's copy lacks, so placing the program again must
  // not add a sixth plan.
  expect(evas()).toHaveLength(5)
})

test('clinical data leave allergies that are not sent, and take only known activity factors', async () => {
  // Allergies are left out on purpose: a missing field must leave the stored list alone and not
  // empty it.
  const data = {
    clientId: 'eva',
    gender: 'female',
    height: 165,
    injuries: 'Knee',
    activityFactor: 'ACTIVE_4',
  } as const
  await ann.call('updateClinicalData', data)
  // The height is kept under `evolution`, the other fields under `personalData`.
  expect(records().Clients.get('eva')).toMatchObject({
    evolution: { height: 165 },
    personalData: {
      gender: 'female',
      injuries: 'Knee',
      activityFactor: 'ACTIVE_4',
      allergies: ['Gluten', 'kiwi'],
    },
  })
  await refused(
    ann.call('updateClinicalData', { ...data, activityFactor: 'SUPER_ACTIVE_4' }),
    'invalid-argument',
  )
})
