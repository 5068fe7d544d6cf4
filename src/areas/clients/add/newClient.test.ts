// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { trainersOf } from './newClient'

// The columns are the title, the chosen ids, the team with its leader first, the user's own id,
// and the expected trainers.
test.each([
  ['a professional alone', [], ['ann'], 'ann', ['ann']],
  ['a professional who leaves it open', [], ['ann', 'carl'], 'ann', []],
  ['a professional who chooses', ['carl'], ['ann', 'carl'], 'ann', ['carl']],
  ['a collaborator', [], ['ann', 'carl', 'dora'], 'carl', ['carl']],
  ['a collaborator who adds a colleague', ['dora'], ['ann', 'carl', 'dora'], 'carl', ['dora', 'carl']],
])('who looks after the new client of %s', (_who, chosen, team, me, trainers) => {
  // `toEqual` compares the order too: the user's id follows the chosen ones.
  expect(trainersOf(chosen, team, me)).toEqual(trainers)
})
