// @vitest-environment happy-dom
import { enableAutoUnmount, mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nextTick } from 'vue'
import { createMemoryHistory, createRouter } from 'vue-router'
import { Refusal } from '@/records'
import { asUserAction } from '@/shell/acts/acts'
import { applyLanguage } from '@/shell/language'
import { connection } from '@/shell/live'
import { openPath } from '@/shell/pages/notFound'
import { confirmed, quelvoSwal, showDone, type AlertOptions } from './alert'
import { toasts } from './toasts'
import DialogHost from '../dialogs/dialogHost.vue'

// Takes each test's `DialogHost` out of `document.body`, so that `#genericAlert` is not looked up
// among the hosts of earlier tests.
enableAutoUnmount(afterEach)
beforeEach(async () => {
  // The texts must be there before an alert opens, as the first test compares the button with the
  // English "OK".
  await applyLanguage('en')
  connection.settled.value = true
  const routes = [{ path: '/', component: DialogHost }]
  const router = createRouter({ history: createMemoryHistory(), routes })
  mount(DialogHost, { global: { plugins: [router] }, attachTo: document.body })
})

/**
 * Looked up anew on each call, because alerts come and go; null means that none is open.
 */
const alert = () => document.querySelector<HTMLDialogElement>('#genericAlert')
const button = (id: string) => alert()!.querySelector<HTMLButtonElement>(`#${id}`)!
const yes = { text: 'Yes', value: true, closeModal: true }

test('says OK by itself when it is told nothing', async () => {
  const answer = quelvoSwal()
  await nextTick()
  expect(button('confirm').textContent?.trim()).toBe('OK')
  button('confirm').click()
  expect(await answer).toBe(true)
  expect(alert()).toBeNull()
})

test.each<[string, AlertOptions, boolean]>([
  ['without buttons goes by itself', { timer: 1500, buttons: false }, true],
  ['without buttons or timer stays', { buttons: {} }, false],
  ['with buttons waits for one', { timer: 1500, buttons: { confirm: yes } }, false],
])('an alert %s', async (_, options, gone) => {
  // Has to come before `quelvoSwal`, which sets its timer at once; a real timer would not follow
  // `advanceTimersByTime`.
  vi.useFakeTimers()
  void quelvoSwal(options)
  await nextTick()
  expect(alert()).not.toBeNull()
  // 2000 ms is past the 1500 ms timer, so whatever is still open has no timer running. `false` and
  // `{}` both count as no buttons, but only the first row also has a timer.
  vi.advanceTimersByTime(2000)
  await nextTick()
  expect(alert() === null).toBe(gone)
  vi.useRealTimers()
})

test('whoever has gone on to another page is told by a toast, and goes on writing', async () => {
  openPath.value = '/training'
  await asUserAction({ title: 'Finish' }, () => {
    showDone('Saved')
    // The first message comes while the user is still on `/training` and opens as an alert. From
    // here on they have left the page where the action began, so the second becomes a toast,
    // without its `<b>` tags because a toast gets plain text.
    openPath.value = '/chat'
    showDone('Done', 'Your <b>workout</b> is saved.')
  })
  await nextTick()
  expect(alert()!.textContent).toContain('Saved')
  expect(toasts.map(({ text }) => text)).toEqual(['Your workout is saved.'])
})

test('a new alert is left alone by the last one’s timer and closing', async () => {
  vi.useFakeTimers()
  void quelvoSwal({ title: 'Saved', timer: 1500 })
  // Leaves 500 ms on the first timer. The next alert has to clear it, or it would fire while a
  // later alert is open.
  vi.advanceTimersByTime(1000)
  const answer = quelvoSwal({ title: 'Sure?', buttons: { confirm: yes } })
  await nextTick()
  button('confirm').click()
  expect(await answer).toBe(true)
  // This alert has neither buttons nor a timer, so after 5000 ms it can only be gone if something
  // left over from the two before it closed it.
  void quelvoSwal({ title: 'Deleted', buttons: false })
  vi.advanceTimersByTime(5000)
  await nextTick()
  expect(alert()!.textContent).toContain('Deleted')
  vi.useRealTimers()
})

test('a question that is closed, or pushed aside by another alert, means no', async () => {
  const closed = confirmed({ title: 'Delete?' })
  await nextTick()
  alert()!.querySelector<HTMLButtonElement>('.btn-close')!.click()
  expect(await closed).toBe(false)

  const pushedAside = confirmed({ title: 'Delete?' })
  // Opening this alert closes the question without an answer: `answerTo` resolves with
  // `undefined`, which `confirmed` turns into false.
  void quelvoSwal()
  expect(await pushedAside).toBe(false)
})

test('a question stays until its yes is carried out, and after a failure waits for another', async () => {
  // The first run fails and the second succeeds, so one question goes through both outcomes.
  const work = vi.fn().mockRejectedValueOnce(new Refusal('not-found')).mockResolvedValue(undefined)
  const answer = confirmed({ title: 'End the plan?', work })
  await nextTick()
  button('confirm').click()
  await nextTick()
  expect(button('cancel').disabled).toBe(true)
  // The failure is handled asynchronously, so the test polls until the buttons can be used again
  // instead of counting ticks.
  await expect.poll(() => button('cancel').disabled).toBe(false)
  button('confirm').click()
  // The second click arrives while the work is running and must not start it again: one failed run
  // and one successful run make the two calls expected below.
  button('confirm').click()
  expect(await answer).toBe(true)
  expect(work).toHaveBeenCalledTimes(2)
  expect(alert()).toBeNull()
})

test('a form holds back the yes until it is filled in, and hands over what was entered', async () => {
  // Sharing a `name` makes the two radio buttons one field, which is why the answer has a single
  // `when` with the value of the chosen one.
  const radio = { name: 'when', type: 'radio', required: true } as const
  const answer = quelvoSwal({
    buttons: { cancel: { text: 'No' }, confirm: yes },
    form: [
      { ...radio, id: 'now', value: 'now' },
      { ...radio, id: 'later', value: 'later' },
      {
        id: 'month',
        name: 'month',
        type: 'select',
        required: true,
        options: [{ value: 'may', label: 'May' }],
        parentId: 'later',
        parentValue: 'later',
      },
    ],
  })
  // The form is loaded when an alert first needs it.
  const month = await vi.waitUntil(() => document.querySelector<HTMLSelectElement>('#month'), 20_000)
  // Reports which controls can be used after a choice; `cancel` is included because the form must
  // only hold back `confirm`.
  const choose = async (id: string) => {
    document.querySelector<HTMLInputElement>(`#${id}`)!.click()
    await nextTick()
    return {
      month: !month.disabled,
      confirm: !button('confirm').disabled,
      cancel: !button('cancel').disabled,
    }
  }
  expect(month.disabled).toBe(true)
  expect(button('confirm').disabled).toBe(true)
  // `month` is required, but it stays disabled without its parent's value and so doesn't hold back
  // `confirm`.
  expect(await choose('now')).toEqual({ month: false, confirm: true, cancel: true })
  // Nobody picks a month: its only option, `may`, already counts as entered and appears in the
  // answer.
  expect(await choose('later')).toEqual({ month: true, confirm: true, cancel: true })
  button('confirm').click()
  expect(await answer).toEqual({ result: true, formData: { when: 'later', month: 'may' } })
})
