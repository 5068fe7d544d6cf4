// @vitest-environment happy-dom
import { mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { h, ref, shallowRef } from 'vue'
import { nobody, type Caller } from '@/records'
import { entryOf, withMeasure, withQuantity, type FoodEntry } from '@/records/nutrition'
import { applyLanguage } from '@/shell/language'
import { countedIn } from '../amounts'
import FoodList from './foodList.vue'

/**
 * A shallowRef, so that replacing the caller as a whole is noticed by a mounted list; a change
 * inside the object wouldn't be.
 */
const caller = shallowRef<Caller>(nobody)
// Vitest hoists this call above the imports, so the factory must read `caller` only when the
// function is called. The rest of the module stays real.
vi.mock('@/shell/live', async (original) => ({ ...(await original<object>()), caller: () => caller.value }))

// A caller set by useOunces would otherwise remain for the next test. English is needed because
// texts such as "Remove Oats" are looked up.
beforeEach(async () => {
  caller.value = nobody
  await applyLanguage('en')
})

function useOunces(): void {
  const professional = { preferences: { metrics: { imperialSystem: true } } }
  caller.value = { ...nobody, user: { roles: ['professional'] }, professional } as Caller
}

/**
 * The values are for 100 g, which is also the amount that the entry starts with.
 */
const oats = entryOf(
  { _id: 'oats', name: 'Oats', type: 'specific', energy: 380, protein: 13, carbs: 58, fat: 7, fiber: 10 },
  'en',
)

/**
 * Mounts the list with its changes fed back as the new model, as v-model does. `values` is a
 * function because an edit can replace the entry, and it needs at least one row.
 */
function listOf(...given: FoodEntry[]) {
  const entries = ref(given)
  const edits: string[] = []
  const list = mount(() =>
    h(FoodList, {
      modelValue: entries.value,
      'onUpdate:modelValue': (changed) => (entries.value = changed),
      onEdit: (kind) => edits.push(kind),
    }),
  )
  return { list, entries, edits, input: list.get('input'), values: () => entries.value[0]!.valuesQuantity }
}

// 60 g of oats have 380 × 0.6 = 228 kcal. An emptied field stays empty, and three inputs and a
// blur add up to one edit.
test('the figures follow every key, and the change is told once', async () => {
  const { list, input, edits } = listOf(oats)
  await input.setValue('')
  expect(input.element.value).toBe('')
  for (const typed of ['6', '60']) await input.setValue(typed)
  expect(list.text()).toContain('228 kcal')
  await input.trigger('blur')
  expect(edits).toEqual(['quantity'])
})

// 100 g are shown as 3.5 oz, and 2 oz are 2 × 28.35 = 56.7 g. Typing 3.5 again must give 100 g and
// not 3.5 × 28.35 = 99.225 g, or the rounded number would alter the plan.
test('ounces are stored as grams, and the number that was shown changes nothing', async () => {
  useOunces()
  const { input, values } = listOf(oats)
  expect(input.element.value).toBe('3.5')
  await input.setValue('2')
  expect(values()).toMatchObject({ quantity: 56.7, energy: 215.46 })
  await input.setValue('3.5')
  expect(values().quantity).toBe(100)
})

// A quarter of an 80 g cup is 20 g, so 380 × 0.2 = 76 kcal. The comma is accepted as a decimal
// sign.
test('a count of measures is never converted', async () => {
  useOunces()
  const { input, values } = listOf(withQuantity(withMeasure(oats, { name: 'Cup', value: 80 }), 2))
  expect(input.element.value).toBe('2')
  await input.setValue('0,25')
  expect(values()).toMatchObject({ quantity: 0.25, energy: 76 })
})

// 56.7 g show as 2 oz and so become 2 cups: 160 g with 608 kcal. Back in ounces the 2 remains,
// stored as 56.7 g.
test('another measure keeps the number that is shown, also where that is ounces', () => {
  useOunces()
  const cups = countedIn(withQuantity(oats, 56.7), { name: 'Cup', value: 80 })
  expect(cups.valuesQuantity).toMatchObject({ quantity: 2, energy: 608 })
  expect(countedIn(cups, { name: 'Ounces', value: 'grams' }).valuesQuantity.quantity).toBe(56.7)
})

// Both buttons have the same label, so the index picks the second row. The first must remain with
// its 100 g.
test('of two rows of one food the clicked one goes', async () => {
  const { list, entries } = listOf(oats, { ...withQuantity(oats, 30), _id: 'again' })
  await list.findAll('[aria-label="Remove Oats"]')[1]!.trigger('click')
  expect(entries.value).toEqual([oats])
})
