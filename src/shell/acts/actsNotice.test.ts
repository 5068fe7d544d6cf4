// @vitest-environment happy-dom
import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import { h, nextTick } from 'vue'
import { createMemoryHistory, createRouter } from 'vue-router'
import { Refusal } from '@/records'
import { toasts } from '@/shell/kit/alerts/toasts'
import DialogHost from '@/shell/kit/dialogs/dialogHost.vue'
import { applyLanguage } from '@/shell/language'
import { connection } from '@/shell/live'
import ActsNotice from './actsNotice.vue'

// Each row pairs a reason for refusal with a pattern for the alert. The first pattern is anchored
// at the start, so the heading must come before the explanation. In the second, the negative
// lookahead demands that nothing is said about entries kept on the device, which the third
// requires. The `s` flag lets the dot cross line breaks.
test.each([
  ['outcome-unknown', /^Sending the results of “Legs”\s*We can’t tell/],
  ['gone-meanwhile', /weren’t sent(?!.*still on this device)/s],
  ['changed-meanwhile', /weren’t sent.*still on this device/s],
])('a workout’s results that were refused as %s', async (reason, told) => {
  // The patterns are English, so the language has to be set before anything is rendered.
  await applyLanguage('en')
  connection.settled.value = true
  const routes = [{ path: '/', component: DialogHost }]
  const router = createRouter({ history: createMemoryHistory(), routes })
  // The alert is looked up through `document`, which finds only attached elements, hence
  // `attachTo`.
  const screen = mount(() => [h(DialogHost), h(ActsNotice)], {
    global: { plugins: [router] },
    attachTo: document.body,
  })
  const act = { title: 'Legs', to: 'legs' }
  connection.calls.late.push({ name: 'setWorkoutResults', act, error: new Refusal(reason) })
  await nextTick()
  expect(document.querySelector('#genericAlert')!.textContent!.trim()).toMatch(told)
  // Takes the attached elements out of the document again, so that the next row finds its own
  // alert.
  screen.unmount()
})

test('a purchase that is only prepared isn’t told as done, and one that is paid is', async () => {
  await applyLanguage('en')
  const screen = mount(ActsNotice)
  // Returns the texts of all toasts so far, not only of the newest. The second expectation
  // therefore also shows that the first purchase left none behind.
  const told = async (name: string, result: unknown) => {
    connection.calls.late.push({ name, act: { title: 'Buy Gold' }, result })
    await nextTick()
    return toasts.map(({ text }) => text)
  }
  expect(await told('createPaymentIntent', { client_secret: 'secret' })).toEqual([])
  expect(await told('createSubscriptionIntent', 'active')).toEqual(['Done after all: Buy Gold'])
  screen.unmount()
})
