/*
 * Sorts sample names by the outcome of `checkName`: accepted unchanged, or refused for one of two
 * reasons.
 */
import { expect, test } from 'vitest'
import { refuse } from '@/records'
import { checkName } from './names'

const reasonFor = (name: string) => {
  try {
    // The refusal for a changed name is caught below too, so 'changed' comes back as a reason and
    // fails the comparison.
    return checkName(name) === name ? 'taken' : refuse('changed')
  } catch (error) {
    return (error as { reason?: string }).reason
  }
}

test.each([
  [
    'taken',
    [
      'M.Carmen Gil',
      'J.R.R. Tolkien',
      'St.Gallen Fit',
      'Dr. med. Ana',
      'Studio 2.0',
      'Miquel Vogel',
      'Qué bien',
    ],
  ],
  [
    'name-with-address',
    [
      'log in again at evil-login.ai/x',
      't.co/x',
      'EVIL.Support',
      'evil。com',
      'a.xn--p1ai',
      'www.evil',
      'ftp://x',
    ],
  ],
  ['name-of-service', ['Quelvo Support', 'My QUELVÓ', 'Que1v0', 'Qu\u200belvo']],
])('%s: %j', (reason, names) => {
  // Comparing whole lists shows every wrong name of a group in one failure.
  expect(names.map(reasonFor)).toEqual(names.map(() => reason))
})
