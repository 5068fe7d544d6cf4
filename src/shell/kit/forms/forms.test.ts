// @vitest-environment happy-dom
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { defineComponent, h, ref, Teleport, type VNode } from 'vue'
import type { StoredFile } from '@/records'
import { applyLanguage, t, textsReady } from '@/shell/language'
import { connection } from '@/shell/live'
import { refuse } from '@/store'
import { showDone } from '../alerts/alert'
import { toasts } from '../alerts/toasts'
import { wouldLose } from '../dialogs/leaving'
import { uploadFile } from '../files/uploadFile'
import { useUpload } from '../files/useUpload'
import ActionForm from './actionForm.vue'
import { useChoice } from './field'
import NumberField from './numberField.vue'
import TextField from './textField.vue'
import { useAction, type Action } from './useAction'

// Vitest moves this call above the imports, so `useUpload` gets the mock as well. Nothing is sent,
// and a test decides itself when an upload ends.
vi.mock('../files/uploadFile')

// The connection and the toasts are shared by the whole module, so what one test leaves there
// would reach the next. The toasts are emptied in place because the imported array must stay the
// same one.
beforeEach(async () => {
  connection.settled.value = true
  toasts.length = 0
  // The tests compare messages with their English wording, so the texts must have arrived before a
  // field is drawn.
  await applyLanguage('en')
  await textsReady()
})

/**
 * Calls `useAction` within a component's setup, so that the action belongs to a component that can
 * be unmounted. Mounting runs the setup at once, which is why `action` is set by the time it is
 * returned.
 */
function form(work: () => unknown, content: () => VNode | VNode[]) {
  let action!: Action
  const shown = mount({
    setup() {
      action = useAction(work)
      return () => h(ActionForm, { action }, content)
    },
  })
  return { action, shown }
}

test('a second press does nothing, and after a failure the next one does', async () => {
  // Just the first call fails. Later ones return `undefined`, which counts as success.
  const work = vi
    .fn<() => Promise<void>>()
    .mockRejectedValueOnce(Object.assign(new Error(), { reason: 'not-stored' }))
  const action = useAction(work)
  // Both answers are false for different reasons: the first run fails, and the second is turned
  // away while the first is under way.
  expect(await Promise.all([action.run(), action.run()])).toEqual([false, false])
  expect(work).toHaveBeenCalledOnce()
  expect(await action.run()).toBe(true)
  expect(action.problem).toBe('')
})

test('what was typed is unsaved until its own form saves it, and what is typed too late stays so', async () => {
  // Each start of the work replaces `answer`, so it must be called after the work has begun;
  // before that it does nothing.
  let answer = () => {}
  const pending = () => new Promise<void>((resolve) => (answer = resolve))
  const { action, shown } = form(pending, () => h('input'))
  // `FormChanges` ignores controls that aren't in the document, so the wrapper has to be attached.
  document.body.append(shown.element.parentElement!)
  // `beforeinput` comes while the field is still empty. The noted start is therefore '', from
  // which 'Eva' differs.
  await shown.get('input').trigger('beforeinput')
  await shown.get('input').setValue('Eva')
  // Saving another form must not make this one count as saved.
  void form(pending, () => h('input')).action.run()
  expect(wouldLose(shown.element)).toBe(true)

  const saved = action.run()
  expect(wouldLose(shown.element)).toBe(false)
  // Both works have begun after this, the one of this form last, so `answer` ends the right one.
  await flushPromises()
  answer()
  expect(await saved).toBe(true)
  await new Promise((resolve) => setTimeout(resolve))
  expect(wouldLose(shown.element)).toBe(false)

  const savedAgain = action.run()
  await flushPromises()
  const input = shown.get('input')
  // The field holds 'Eva' now, and 'Eva María' is typed while that is being saved. The save
  // succeeds without it, so the form still has something to lose.
  await input.trigger('beforeinput')
  input.element.value = 'Eva María'
  type(input.element)
  answer()
  expect(await savedAgain).toBe(true)
  await new Promise((resolve) => setTimeout(resolve))
  expect(wouldLose(shown.element)).toBe(true)
  shown.unmount()
})

test('a failure is told once: at its field, in its form, or in a toast when the form is gone', async () => {
  let reason = 'too-large'
  const { action, shown } = form(
    () => refuse(reason),
    () => h(TextField, { label: 'Name', reasons: ['too-large'] }),
  )
  // Returns the tags of the alerts on show, which tell the places apart: a SPAN belongs to the
  // field, a DIV to the form.
  const told = async () => {
    await action.run()
    await flushPromises()
    return shown.findAll('[role=alert]').map((alert) => alert.element.tagName)
  }
  expect(await told()).toEqual(['SPAN'])
  // The field doesn't list this reason, so the form has to show it.
  reason = 'not-stored'
  expect(await told()).toEqual(['DIV'])
  expect(toasts).toEqual([])
  shown.unmount()
  await action.run()
  expect(toasts).toHaveLength(1)
})

/**
 * Stands for a control that isn't the browser's own: a click on it sends no `input` event, so it
 * reports through `useChoice`.
 */
const Chip = defineComponent(() => {
  const choose = useChoice()
  return () => h('button', { onClick: () => choose(1) })
})

/**
 * Sends an `input` event without changing the value. A trusted one still counts as a change:
 * `FormChanges` notes `undefined` as the start of a text field, and '' differs from that. The flag
 * is read-only on events, so it is defined anew on this one.
 */
function type(input: Element, isTrusted = true): void {
  const event = new Event('input', { bubbles: true })
  Object.defineProperty(event, 'isTrusted', { value: isTrusted })
  input.dispatchEvent(event)
}

interface LateEntry {
  enter?(form: Element): void
  /** It is entered after the press, but before the page has reached the backend. */
  isInTime?: boolean
  staysOpen?: boolean
}

// The last column says whether a message is expected after the form has closed. The entry comes
// while the form is being sent, and it must be the user's own, too late for the work and not in a
// search.
test.each<[string, LateEntry, boolean]>([
  ['typed', {}, true],
  ['chosen', { enter: (form) => form.querySelector('button')!.click() }, true],
  ['typed before the work has begun', { isInTime: true }, false],
  ['typed in a form that stays open', { staysOpen: true }, false],
  ['typed in a search', { enter: (form) => type(form.querySelector('[type=search]')!) }, false],
  ['filled in by a script', { enter: (form) => type(form.querySelector('input')!, false) }, false],
])('whether a form that closes tells that something wasn’t sent: %s', async (_, entry, isTold) => {
  const { enter = (form) => type(form.querySelector('input')!), isInTime, staysOpen } = entry
  let answer = () => {}
  const work = async () => {
    await new Promise<void>((resolve) => (answer = resolve))
    showDone('Perfect!', undefined, 0)
  }
  const { action, shown } = form(work, () => [h('input'), h('input', { type: 'search' }), h(Chip)])
  async function send(meanwhile = () => {}) {
    // An unsettled connection holds the work back, so `meanwhile` runs before it has begun.
    // Otherwise the work is already waiting for its answer by then.
    connection.settled.value = !isInTime
    const sent = action.run()
    await flushPromises()
    meanwhile()
    connection.settled.value = true
    // Lets work that was held back begin, so that `answer` is its resolver.
    await flushPromises()
    answer()
    return sent
  }

  expect(await send(() => enter(shown.element))).toBe(true)
  // The form outlives a turn of the timer here, and the second run then sends the late entry, so
  // nothing is left to tell.
  if (staysOpen) await new Promise((resolve) => setTimeout(resolve))
  if (staysOpen) await send()
  shown.unmount()
  await new Promise((resolve) => setTimeout(resolve))
  expect(toasts.map(({ text }) => text)).toEqual(isTold ? [t('kit.draft.ENTERED_SINCE')] : [])
})

test.each([
  ['arrives', true, [['photo']]],
  ['fails', false, []],
])('saving waits for a file of its own form that %s', async (_, arrives, saved) => {
  let finish!: () => void
  vi.mocked(uploadFile).mockReturnValue(
    new Promise((resolve, reject) => {
      finish = () => (arrives ? resolve({ _id: 'photo' } as StoredFile) : reject(new Error()))
    }),
  )
  const file = ref<string>()
  // The upload starts in the setup of a component within the form. `useUpload` notes that
  // component, which links the upload to this form. A failed upload gives `undefined` instead of
  // rejecting.
  const Picker = defineComponent(() => {
    void useUpload()
      .upload('Images', new File([], 'photo.png'), {})
      .then((stored) => (file.value = stored?._id))
    return () => null
  })
  const save = vi.fn<(file?: string) => void>()
  const saving = form(
    () => save(file.value),
    () => h(Picker),
  ).action.run()

  // A form without an upload of its own isn't held up by the one under way.
  expect(
    await form(
      () => {},
      () => h('p'),
    ).action.run(),
  ).toBe(true)
  expect(save).not.toHaveBeenCalled()
  finish()
  expect(await saving).toBe(arrives)
  expect(save.mock.calls).toEqual(saved)
})

// What counts is the form that the field belongs to, not where it is drawn. A wrong amount stops
// the save unless its input lies in another form, here `#search`.
test.each([
  ['in the form', true, 'form', false],
  ['in the form but drawn elsewhere', true, 'body', false],
  ['in a row beside the form', false, 'body', false],
  ['in a search of its own', false, 'search', true],
])('an amount that is no number, %s', async (_, isWithin, place, saves) => {
  const work = vi.fn<() => void>()
  // The target of the Teleport must exist before the component is mounted.
  document.body.innerHTML = '<form id="search"></form>'
  const field = h(Teleport, { to: place === 'search' ? '#search' : 'body', disabled: place === 'form' }, [
    h(NumberField, { label: 'Amount', modelValue: 1, 'onUpdate:modelValue': () => {} }),
  ])
  const shown = mount(
    {
      setup: () => {
        const action = useAction(work)
        // The field is drawn once, either in the form's slot or beside the form; the other place
        // gets `false`, which draws nothing.
        return () => [h(ActionForm, { action }, () => isWithin && field), !isWithin && field]
      },
    },
    { attachTo: document.body },
  )
  const input = shown.getComponent(NumberField).get('input')
  const save = async () => {
    await shown.getComponent(ActionForm).trigger('submit')
    await flushPromises()
  }
  await input.setValue('80-90')
  await save()
  expect(work).toHaveBeenCalledTimes(saves ? 1 : 0)
  // A save that is held back also moves the focus to the faulty input.
  expect(document.activeElement === input.element).toBe(!saves)
  await input.setValue('80')
  await save()
  expect(work).toHaveBeenCalledTimes(saves ? 2 : 1)
  shown.unmount()
})

// Columns: what is typed, the number passed on, and the message. A number that breaks a limit is
// still passed on: '301' gives 301 along with its objection. In '1.500' the point is a decimal
// one, so the value is 1.5 with three decimals typed.
test.each([
  ['72,5', 72.5, ''],
  [' .5 ', 0.5, ''],
  ['0', 0, ''],
  ['', undefined, 'This is required.'],
  ['1e3', undefined, 'Enter a number.'],
  ['72,5 KG', 72.5, ''],
  ['72.5kilos', 72.5, ''],
  ['72 g', undefined, 'Enter a number.'],
  ['kg', undefined, 'Enter a number.'],
  ['80-90', undefined, 'Enter a number.'],
  ['1.500', 1.5, 'Too many decimals: 2 at most.'],
  ['-1', -1, 'Enter 0 or more.'],
  ['301', 301, 'Enter 300 or less.'],
])('the number "%s" is %s', async (typed, number, objection) => {
  const limits = { unit: 'kg', unitWords: ['kilos'], max: 300, required: true }
  const field = mount(NumberField, { props: { label: 'Weight', modelValue: 80, ...limits } })
  const input = field.find('input')
  await input.setValue(typed)
  await flushPromises()
  expect(field.emitted('update:modelValue')!.at(-1)).toEqual([number])
  expect(input.element.validationMessage).toBe(objection)
  // Without the label and the unit, the message is all the text that remains.
  expect(field.text().replace(/Weight|kg/g, '')).toBe(objection)
})

// A unit may also come from the label, as 'km' in brackets or 'day' for 'days'. Other words of the
// label, such as 'a' or 'month', aren't taken for one.
test.each([
  ['Strecke (km)', '5,2 km', 5.2],
  ['Number of days', '90 Days', 90],
  ['Number of days', '1 day', 1],
  ['Messages a month', '20 a', undefined],
  ['Messages a month', '2 month', undefined],
  ['Week 2', '12', 12],
])('the number field "%s" reads "%s" as %s', async (label, typed, number) => {
  const field = mount(NumberField, { props: { label } as never })
  await field.find('input').setValue(typed)
  // For an unreadable text this expects no event at all, since the value was `undefined` from the
  // start. In the test above, 80 had to be replaced.
  expect(field.emitted('update:modelValue')?.at(-1)).toEqual(number && [number])
})
