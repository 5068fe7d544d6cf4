// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { finishPaidSignUp, whilePaying } from './checkoutSession'
import { unfinished } from './client/unfinished'

test('until the next page has come, whoever reloads is told that he may have paid', async () => {
  const left = { professionalId: 'marta', step: 'height', answers: { name: 'Ana' } } as const
  unfinished.value = left
  await whilePaying(async () => {
    // No form is in the session, so this returns at once and the mark stays.
    finishPaidSignUp()
    expect(unfinished.value).toEqual({ ...left, isPaying: true })
    return false
  })
  // False means that no next page came: the answers are kept and only the mark is taken back.
  expect(unfinished.value).toEqual({ ...left, isPaying: false })
  await whilePaying(async () => true)
  expect(unfinished.value).toBeNull()
})
