// @vitest-environment happy-dom
import { enableAutoUnmount, flushPromises, mount } from '@vue/test-utils'
import { afterEach, expect, test, vi } from 'vitest'
import { h } from 'vue'
import { goBackHere, staysOnBack } from '../dialogs/leaving'
import { StepForm, type Step } from '.'

vi.mock('@/shell/reached', () => ({ reached: async () => {} }))
enableAutoUnmount(afterEach)

/**
 * Mounts a form whose first step has one required input, empty at first, while the second has no
 * fields and so nothing that could be invalid. `start` names the step shown first.
 */
function open(passes?: Step['passes'], start?: string) {
  const finish = vi.fn()
  const steps = [
    { name: 'you', title: 'You', passes },
    { name: 'goal', title: 'Goal' },
  ]
  const form = mount(StepForm, {
    props: { steps, finish, modelValue: start },
    slots: { you: () => h('input', { required: true }) },
  })
  // Both steps stay rendered and the inactive one is only hidden, so the visible section is found
  // by its `display` style.
  const shown = () =>
    form
      .findAll('section')
      .find(({ element }) => element.style.display !== 'none')!
      .text()
  const goOn = () => form.trigger('submit').then(flushPromises)
  return { form, finish, shown, goOn }
}

test('a step is left once its fields are valid and its check has answered, however often one presses', async () => {
  // Assigned only once `passes` runs, so `answer` may not be called before a valid step was
  // submitted.
  let answer!: (passed: boolean) => void
  const passes = vi.fn(() => new Promise((resolve) => (answer = resolve)))
  const { form, finish, shown, goOn } = open(passes)
  await goOn()
  expect(passes).not.toHaveBeenCalled()
  // `leaving` is reported before the fields are checked, so even this refused attempt counts.
  expect(form.emitted('leaving')).toEqual([['you', 'goal']])

  await form.get('input').setValue('Eva')
  await goOn()
  await goOn()
  expect([shown(), passes.mock.calls.length]).toEqual(['You', 1])
  answer(true)
  await flushPromises()
  expect([shown(), finish.mock.calls.length]).toEqual(['Goal', 0])
  await goOn()
  expect(finish).toHaveBeenCalledOnce()
})

// Only the first call uses `check`. Later calls of the mock return undefined, which passes because
// `advance` stops only on false or a failure.
test.each([
  ['says no', () => false],
  ['fails', () => Promise.reject(new Error('offline'))],
])('a step whose check %s stays, and can be tried again', async (_, check) => {
  const { form, shown, goOn } = open(vi.fn().mockImplementationOnce(check))
  await form.get('input').setValue('Eva')
  await goOn()
  expect(shown()).toBe('You')
  await goOn()
  expect(shown()).toBe('Goal')
})

test('going back leads to the step before, and from the first one away', async () => {
  const { shown } = open(undefined, 'goal')
  expect(staysOnBack()).toBe(true)
  goBackHere()
  await flushPromises()
  expect([shown(), staysOnBack()]).toEqual(['You', false])
})

// `jump` checks the steps from the current one up to the target. Going from 1 back to 0 leaves
// that slice empty, so nothing can refuse it.
test('a header leads ahead only past valid steps, and back at any time', async () => {
  const { form, shown } = open()
  await form.setProps({ headers: true })
  const choose = (place: number) => form.findAll('.step-headers button')[place]!.trigger('click')
  await choose(1)
  expect(shown()).toBe('You')
  await form.get('input').setValue('Eva')
  await choose(1)
  expect(shown()).toBe('Goal')
  await choose(0)
  expect(shown()).toBe('You')
})

// Starting on the last step skips the empty input of the first. `advance` looks through all steps
// before it finishes, finds `you` invalid and shows it instead.
test('finishing leads back to a step that still lacks something', async () => {
  const { finish, shown, goOn } = open(undefined, 'goal')
  await goOn()
  expect([shown(), finish.mock.calls.length]).toEqual(['You', 0])
})
