/*
 * Runs the plan and group methods against a test backend, called by three signed-in users, and
 * checks both the answers and the stored records. The backend and its records are shared by all
 * the tests, so plans from earlier tests are still there in later ones. For that reason each test
 * works with plan names of its own.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { freshPlan, newMeal, type PlanContent } from '@/records/nutrition'
import { addLibraryTeam, startTestBackend, type TestPage } from '@backend/testing'
import { platformEntry } from '../foods/platform'

let backend: Awaited<ReturnType<typeof startTestBackend>>
let ann: TestPage, carl: TestPage, rob: TestPage

beforeAll(async () => {
  backend = await startTestBackend(addLibraryTeam)
  ;[ann, carl, rob] = [await backend.open('ann'), await backend.open('carl'), await backend.open('rob')]
})
afterAll(() => backend.stop())

/**
 * A valid plan with one meal and one option, a single portion of olive oil. Its energy depends on
 * the grams alone, which makes the totals easy to predict.
 */
function plan(name: string, gramsOfOil = 10): PlanContent {
  const option = [{ foodInTheMeal: [platformEntry('olive-oil', gramsOfOil)], recipes: [] }]
  return { ...freshPlan(1), name, meals: [{ ...newMeal(1, 'Brunch'), option }] }
}
/**
 * Reads the record itself, past the access rules that the calls apply.
 */
const stored = (id: string) => backend.service.records.NutritionPlans.get(id)!
/**
 * A call that succeeds gives undefined, so a test expecting a reason fails instead of passing
 * unnoticed.
 */
const refusal = (call: Promise<unknown>) => call.then(undefined, ({ reason }: { reason: string }) => reason)

test('totals and the energy objective are worked out from what is sent', async () => {
  // The energy of 1 is sent to show that it is not kept: 4 × 100 + 4 × 200 + 9 × 50 = 1650. Carbs
  // come as text, which is accepted too.
  const valuesTarget = { fat: 50, carbs: '200', protein: 100, energy: 1 }
  const id = await ann.call('addNutritionPlanPrivate', { ...plan('Oily'), valuesTarget })
  expect(stored(id)).toMatchObject({ valuesPlan: { currentEnergy: '88.40' }, valuesTarget: { energy: 1650 } })
})

test.each([
  ['no name', { name: ' ' }],
  ['no meal', { meals: [] }],
  ['two meals of one id', { meals: [newMeal(1, 'a'), newMeal(1, 'b')] }],
  ['a selected option that is not there', { meals: [{ ...newMeal(1, 'a'), selectedOption: 1 }] }],
])('a plan with %s is refused', async (_, odd) => {
  // Each case replaces one part of an otherwise valid plan, so the refusal can only come from that
  // part.
  const sent = { ...plan('Odd'), ...odd }
  expect(await refusal(ann.call('addNutritionPlanPrivate', sent))).toBe('invalid-argument')
})

test("a collaborator reads the professional's plan but cannot change it, and his own waits for review", async () => {
  const id = await ann.call('addNutritionPlanPrivate', plan('Hers'))
  expect(await carl.call('getNutriPlanById', id)).toMatchObject({ name: 'Hers' })
  await expect(carl.call('updateNutritionPlanReturnValidation', plan('His'), id)).rejects.toThrow()
  await expect(carl.call('removeNutritionPlan', id)).rejects.toThrow()

  const entry = await carl.call('addNutritionPlanToValidate', plan('His'))
  // Until it is validated, even its author gets null for the plan.
  expect(await carl.call('getNutriPlanById', entry._id)).toBeNull()
  await ann.call('validateNutritionPlan', entry._id)
  expect(await carl.call('getNutriPlanById', entry._id)).toMatchObject({ name: 'His', owner: 'carl' })
})

test('a plan has one copy under the same name', async () => {
  const id = await ann.call('addNutritionPlanPrivate', plan('Twice'))
  const copy = await ann.call('duplicateNutritionPlan', id)
  expect(stored(copy.id)).toMatchObject({ name: 'Twice - copy', meals: stored(id).meals })
  // The second copy would be called "Twice - copy" as well. Removing the first one from the
  // library frees the name again.
  expect(await refusal(ann.call('duplicateNutritionPlan', id))).toBe('nutritionPlan-already-exists')
  await ann.call('removeNutritionPlan', copy.id)
  expect(await ann.call('duplicateNutritionPlan', id)).toMatchObject({ name: 'Twice - copy' })
})

test('plans are sorted by their energy as numbers, and grouped in the order given', async () => {
  // The energies are 1768, 44.2 and 884. Compared as text, in falling order, 884 would come first
  // and 1768 last, so the expected order of 200, 100 and 5 proves that numbers are compared.
  for (const grams of [200, 5, 100]) await rob.call('addNutritionPlanPrivate', plan(`Oil ${grams}`, grams))
  const asked = { _str: 'oil', _limit: 20, _sort: { 'valuesPlan.currentEnergy': -1 } } as const
  const ids = (await rob.subscribe('allNutritionPlans', asked)).state.pages!.nutritionPlans!
  const group = await rob.call('addGroupNutriPlan', ids, 'Three oily days', 'For winter')
  expect(backend.service.records.GroupsPlanNutri.get(group)).toMatchObject({
    name: 'Three_oily_days',
    team: 'rob',
    planes: ['Oil 200', 'Oil 100', 'Oil 5'].map((name, place) => ({ id: ids[place], name })),
  })
  // The plans belong to rob's library, so ann cannot put them in a group.
  await expect(ann.call('addGroupNutriPlan', ids, 'Not hers', 'At all')).rejects.toThrow()
})

test('plans are found by words of their name and their description', async () => {
  const id = await ann.call('addNutritionPlanPrivate', { ...plan('Race week'), description: 'Little fibre' })
  // One word stands in the description and the other in the name, and the case differs from what
  // was stored.
  const { state } = await ann.subscribe('allNutritionPlans', { _str: 'FIBRE race', _limit: 5 })
  expect(state.pages?.nutritionPlans).toEqual([id])
})
