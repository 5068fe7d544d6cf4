// @vitest-environment happy-dom
import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import DateField from './dateField.vue'
import { dayByKey, weeksOfMonth } from './month'
import { readDay } from './typedDay'

// Without a latest year, two digits are refused, since the year may still be incomplete. Both
// separators have to be the same, which rules out "5/1.2025", and the day has to exist: 29
// February does in 2024 but not in 2025.
test.each([
  ['05/01/2025', '2025-01-05'],
  ['5.1.2025', '2025-01-05'],
  [' 29022024 ', '2024-02-29'],
  ['29/02/2025', undefined],
  ['31/04/2025', undefined],
  ['12/13/2025', undefined],
  ['5/1/25', undefined],
  ['5/1.2025', undefined],
  ['tomorrow', undefined],
])('%j is the day %s', (typed, day) => {
  expect(readDay(typed)).toBe(day)
})

// 1 June 2025 is a Sunday, so the first week begins six days earlier, on 26 May. 1 February 2027
// is a Monday, and no day of January is shown before it.
test.each([
  ['2025-06-30', '2025-05-26'],
  ['2027-02-01', '2027-02-01'],
])('the month of %s is shown from %s', (day, monday) => {
  expect(weeksOfMonth(day)[0]![0]).toBe(monday)
})

// Home and End stay within the week from Monday to Sunday: 30 March 2025 is a Sunday, so Home goes
// back six days. Page keys end on the last day of a shorter month, and with Shift they move by a
// year.
test.each([
  ['2025-03-31', 'ArrowRight', false, '2025-04-01'],
  ['2025-03-30', 'Home', false, '2025-03-24'],
  ['2025-03-31', 'End', false, '2025-04-06'],
  ['2025-03-31', 'PageUp', false, '2025-02-28'],
  ['2024-02-29', 'PageDown', true, '2025-02-28'],
  ['2025-03-31', 'a', false, undefined],
])('from %s %s leads to another day', (day, key, shiftKey, next) => {
  expect(dayByKey(day, { key, shiftKey })).toBe(next)
})

test('a field holds a day only once it is whole, and says what is wrong with it', async () => {
  // The handler plays the parent's part and hands each new day back as a prop, as `v-model` would.
  const field = mount(DateField, {
    props: {
      modelValue: '2025-01-05',
      max: '2025-06-30',
      'onUpdate:modelValue': (day: string) => field.setProps({ modelValue: day }),
    },
    global: { stubs: { DayPicker: true } },
  })
  const input = field.get('input')
  const type = async (text: string) => {
    await input.setValue(text)
    // Setting the value only fires `input`; `change` is what the browser sends once the typing is
    // finished.
    await input.trigger('change')
    return [field.props('modelValue'), input.element.value, input.element.checkValidity()]
  }
  expect(input.element.value).toBe('05/01/2025')
  // An unreadable text empties the model but stays in the field, so that it can be corrected.
  expect(await type('5/1/202')).toEqual(['', '5/1/202', false])
  // A day after `max` is still passed on and rewritten, but the field is invalid.
  expect(await type('1.7.2025')).toEqual(['2025-07-01', '01/07/2025', false])
  expect(await type('30062025')).toEqual(['2025-06-30', '30/06/2025', true])
  // 2092 would be too late, so 92 means 1992, whereas 24 can mean 2024.
  expect(await type('14.3.92')).toEqual(['1992-03-14', '14/03/1992', true])
  expect(await type('14.3.24')).toEqual(['2024-03-14', '14/03/2024', true])
  // Emptying the model from outside clears the text as well, and an empty field is valid here.
  await field.setProps({ modelValue: '' })
  expect([input.element.value, input.element.checkValidity()]).toEqual(['', true])
})
