// @vitest-environment happy-dom
import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import { h, nextTick } from 'vue'
import { createMemoryHistory, createRouter } from 'vue-router'
import { Refusal } from '@/records'
import DialogHost from '@/shell/kit/dialogs/dialogHost.vue'
import { applyLanguage } from '@/shell/language'
import { connection } from '@/shell/live'
import ActsNotice from './actsNotice.vue'

test.each([
  ['outcome-unknown', /^Sending the results of “Legs”\s*We can’t tell/],
  ['gone-meanwhile', /weren’t sent(?!.*still on this device)/s],
  ['changed-meanwhile', /weren’t sent.*still on this device/s],
])('a workout’s results that were refused as %s', async (reason, told) => {
  await applyLanguage('en')
  connection.settled.value = true
  const routes = [{ path: '/', component: DialogHost }]
  const router = createRouter({ history: createMemoryHistory(), routes })
  const screen = mount(() => [h(DialogHost), h(ActsNotice)], {
    global: { plugins: [router] },
    attachTo: document.body,
  })
  const act = { title: 'Legs', to: 'legs' }
  connection.calls.late.push({ name: 'setWorkoutResults', act, error: new Refusal(reason) })
  await nextTick()
  expect(document.querySelector('#genericAlert')!.textContent!.trim()).toMatch(told)
  screen.unmount()
})
