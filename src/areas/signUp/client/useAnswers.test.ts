// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { effectScope, nextTick } from 'vue'
import type { Professional } from '@/records'
import { readLink } from './link'
import { useAnswers } from './useAnswers'

/** The page is opened, or loaded again. */
function open(preferences: object) {
  const professional = { _id: 'max', personalData: {}, preferences } as unknown as Professional
  return effectScope().run(() => useAnswers({ professional, link: readLink({}) }))!
}

test('who comes back after the professional has changed his units and questions goes on with what was typed', async () => {
  const first = open({ signUpQuestions: { askWeight: true, askHeight: true } })
  // Without accepted terms the watcher would store null, and the second opening would find
  // nothing.
  Object.assign(first.answers, { terms: true, weight: 70 })
  first.step.value = 'height'
  await nextTick()

  const { answers, units, step } = open({
    metrics: { imperialSystem: true },
    signUpQuestions: { askWeight: true, askHeight: false, includePARQ: true },
  })
  expect([answers.weight, units.weight]).toEqual([70, 'kg'])
  // Each step needs its own tick. In one tick the watcher would see account change straight to
  // gender, and it goes back to the stored step only on leaving password.
  step.value = 'password'
  await nextTick()
  step.value = 'gender'
  await nextTick()
  // The stored step, height, is no longer asked, so q1 replaces the gender just set.
  expect(step.value).toBe('q1')
})
