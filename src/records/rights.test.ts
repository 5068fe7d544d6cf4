/*
 * Checks that `chatWithAll` lets a professional whose `withAll` is 'no' chat only with clients
 * assigned to them, that 'yes' or no setting opens every chat, and that `nobody` gets none.
 */
import { expect, test } from 'vitest'
import type { Client, Professional } from './people'
import { chatWithAll, nobody } from './rights'

test.each([
  ['no', ['somebody else'], false],
  ['no', ['me'], true],
  ['yes', [], true],
  [undefined, undefined, true],
])(
  'who writes to all clients (%s) and whom the client is assigned to (%j) open the chat: %s',
  (withAll, collaboratorId, open) => {
    const professional = { _id: 'me', preferences: { chat: { withAll } } } as Professional
    const client = { subscriptionData: { collaboratorId } } as Client
    expect(chatWithAll({ ...nobody, professional }, client)).toBe(open)
    expect(chatWithAll(nobody, client)).toBe(false)
  },
)
