// @vitest-environment happy-dom
import { flushPromises, mount } from '@vue/test-utils'
import { ComboboxRoot } from 'reka-ui'
import { expect, test, vi } from 'vitest'
import { h, nextTick, ref } from 'vue'
import { connection } from '@/shell/live'
import ActionForm from '../forms/actionForm.vue'
import { useAction } from '../forms/useAction'
import DurationInput from './durationInput.vue'
import PriceSlider from './priceSlider.vue'
import SearchBox from './searchBox.vue'
import SearchSelect from './searchSelect.vue'
import TagInput from './tagInput.vue'

// Minutes are capped at 59, so 75 gives 1:59, and letters are dropped from both fields. An empty
// part stays empty instead of becoming 0, so both fields can be cleared. The last column is what
// the fields show after `change`.
test.each([
  ['1', '7', '1:07', ['1', '07']],
  ['1', '75', '1:59', ['1', '59']],
  ['0', '59', '0:59', ['0', '59']],
  ['x2', 'b5', '2:05', ['2', '05']],
  ['2', '', '2:', ['2', '']],
  ['', '', ':', ['', '']],
])('a duration of %s hours and %s minutes is %s', async (hours, minutes, duration, shown) => {
  const input = mount(DurationInput, { props: { modelValue: '3:30' } })
  const [first, second] = input.findAll('input')
  expect([first!.element.value, second!.element.value]).toEqual(['3', '30'])
  await first!.setValue(hours)
  await second!.setValue(minutes)
  // Nothing feeds the event back, so the prop is still 3:30 here. The typed hours must therefore
  // come from the field, not from the prop, to end up beside the minutes.
  expect(input.emitted('update:modelValue')!.at(-1)).toEqual([duration])
  await second!.trigger('change')
  expect([first!.element.value, second!.element.value]).toEqual(shown)
})

// `undefined` stands for no event. A tag is trimmed and put in lower case before it is compared,
// so RUNNING counts as a duplicate: it adds nothing, but the field is emptied. A refused text
// stays in the field to be corrected.
test.each([
  [' Yoga ', ['running', 'yoga'], ''],
  ['RUNNING', undefined, ''],
  ["men's", undefined, "men's"],
])('the tag %j', async (typed, tags, left) => {
  const input = mount(TagInput, { props: { label: 'Tags', modelValue: ['running'] } })
  await input.get('input').setValue(typed)
  await input.get('input').trigger('keydown', { key: 'Enter' })
  expect(input.emitted('update:modelValue')?.at(-1)?.[0]).toEqual(tags)
  expect(input.get('input').element.value).toBe(left)
})

// Decimals are cut off, not rounded: 120.7 gives 120. A point before three digits separates
// thousands, so -1.500 is -1500. Text without a number sends no event, -5000 is the lower limit,
// and 900 above the highest amount of 500 gives the sorted pair.
test.each([
  ['120.7', [120, 500]],
  ['120,50 €', [120, 500]],
  ['-1.500', [-1500, 500]],
  ['abc', undefined],
  ['', undefined],
  ['900', [500, 900]],
  ['-99999', [-5000, 500]],
])('the lowest amount typed as %j', async (typed, range) => {
  const slider = mount(PriceSlider, {
    props: { modelValue: [0, 500] },
    global: { stubs: { SliderRoot: true } },
  })
  await slider.get('input').setValue(typed)
  expect(slider.emitted('update:modelValue')?.at(-1)?.[0]).toEqual(range)
})

test('an amount that is typed leaves the other one alone, also beyond it', async () => {
  // The handler hands each emitted pair back as the prop, as `v-model` would, so the test also
  // covers how the slider reacts to its own value.
  const slider = mount(PriceSlider, {
    props: {
      modelValue: [50, 200] as [number, number],
      'onUpdate:modelValue': (modelValue) => slider.setProps({ modelValue }),
    },
    global: { stubs: { SliderRoot: true } },
  })
  const [lowest, highest] = slider.findAll('input').map(({ element }) => element)
  await slider.findAll('input')[0]!.setValue('300')
  // The pair is sorted, but the fields are not swapped: 300 stays where it was typed, although it
  // is now the higher amount.
  expect([slider.props('modelValue'), lowest!.value, highest!.value]).toEqual([[200, 300], '300', '200'])
  await slider.findAll('input')[1]!.setValue('500')
  expect([slider.props('modelValue'), lowest!.value, highest!.value]).toEqual([[300, 500], '300', '500'])
  // A pair that comes from outside, unlike one that was typed, does rewrite both fields.
  await slider.setProps({ modelValue: [0, 1000] })
  expect([lowest!.value, highest!.value]).toEqual(['0', '1000'])
})

test('a search without accents finds people, and leaves ticked whom it hides', async () => {
  const items = [
    { id: 'a', name: 'José Pérez' },
    { id: 'b', name: 'Ana' },
  ]
  const box = mount(SearchBox, { props: { items, modelValue: ['b'] } })
  await box.get('[type=search]').setValue(' jose ')
  expect(box.findAll('label').map((label) => label.text())).toEqual(['José Pérez'])
  await box.get('[type=checkbox]').setValue(true)
  // Ana is hidden by the search, yet her id is kept, and the new one is added after it.
  expect(box.emitted('update:modelValue')!.at(-1)).toEqual([['b', 'a']])
})

// With `most` at 2, picking b after c and a drops c, the oldest choice. The list closes whenever
// the limit is reached, so one choice leaves it open.
test.each([
  ['closes with the last that there may be', ['a'], ['a', 'b'], ['a', 'b'], false],
  ['stays open for more', [], ['a'], ['a'], true],
  ['puts one too many in the place of the first', ['c', 'a'], ['c', 'a', 'b'], ['a', 'b'], false],
])('a list of choices %s', async (_, modelValue, picked, chosen, open) => {
  const items = ['a', 'b', 'c'].map((id) => ({ id, name: id }))
  const select = mount(SearchSelect, { props: { label: '', noResults: '', items, most: 2, modelValue } })
  const list = select.getComponent(ComboboxRoot)
  list.vm.$emit('update:open', true)
  list.vm.$emit('update:modelValue', picked)
  // The new `open` reaches the inner list only with the next render.
  await nextTick()
  expect(select.emitted('update:modelValue')).toEqual([[chosen]])
  expect(list.props()).toMatchObject({ open })
})

// Text left in the field is resolved on submit. Blanks choose nothing and don't prevent saving,
// and a whole name counts in any case. A name that fits two items, or only part of one, stops the
// form.
test.each([
  ['nothing', ' ', [], true],
  ['a whole name', ' ana ruiz', ['ana'], true],
  ['a name of two people', 'Eva', [], false],
  ['part of a name', 'An', [], false],
])('%s that stands in a list of choices when its form is submitted', async (_, typed, chosen, saves) => {
  const items = [
    { id: 'ana', name: 'Ana Ruiz' },
    { id: 'eva1', name: 'Eva' },
    { id: 'eva2', name: 'Eva' },
  ]
  // This state is shared by the whole module and isn't reset here, so it stays true for the test
  // below.
  connection.settled.value = true
  const picked = ref<string[]>([])
  const saved = vi.fn<(ids: string[]) => void>()
  const form = mount(
    {
      setup() {
        // `picked` is read when the action runs, so a choice made during the submit is included.
        const action = useAction(() => saved(picked.value))
        const choice = () =>
          h(SearchSelect, {
            ...{ label: 'Client', noResults: '', items, modelValue: picked.value },
            'onUpdate:modelValue': (ids: string[]) => (picked.value = ids),
          })
        return () => h(ActionForm, { action }, choice)
      },
    },
    { attachTo: document.body },
  )
  await form.get('input').setValue(typed)
  await form.get('form').trigger('submit')
  await flushPromises()
  // An empty list means that the action never ran, which differs from one call with no ids.
  expect(saved.mock.calls).toEqual(saves ? [[chosen]] : [])
  // The form is attached to the page, so it would otherwise still be there in the next test.
  form.unmount()
})

test.each([
  ['a list of choices', SearchSelect],
  ['a box to tick in', SearchBox],
])('in %s what is deleted is chosen no longer, and somebody hears of it', async (_, input) => {
  const items = ['a', 'b'].map((id) => ({ id, name: id }))
  // The cast only lets one call mount either component; the props used are the same for both.
  const choice = mount(input as typeof SearchSelect, {
    props: { label: '', noResults: '', items, modelValue: ['a', 'b'] },
  })
  // Both items were there at first, so taking away the first is a deletion that the component can
  // notice.
  await choice.setProps({ items: items.slice(1) })
  expect(choice.emitted('update:modelValue')).toEqual([[['b']]])
  expect(choice.find('[role=alert]').exists()).toBe(true)
})
