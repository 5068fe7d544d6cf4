/*
 * Checks how sent questionnaires are sorted and dated, and which clients see a library document.
 * The sorting cases share one list, whose own order decides ties; the visibility cases each lay
 * their fields over a common client and document.
 */
import { expect, test } from 'vitest'
import type { Client } from '../people'
import { clientSees, getSendedDate, sortedForms, type LibraryDocument, type SentForm } from '.'

const sent = (name: string, createdAt?: string, answeredAt?: string): SentForm => ({
  id: name,
  _id: name,
  name,
  questions: [],
  createdAt: createdAt ? new Date(createdAt) : undefined,
  formCompleted: !!answeredAt,
  formCompletedDate: answeredAt ? new Date(answeredAt) : undefined,
})

const forms = [
  sent('b', '2025-01-01', '2025-03-01'),
  sent('Á', '2025-02-01', '2025-02-02'),
  sent('d'),
  sent('c', '2025-04-01'),
]

// Equal forms keep their input order, hence d before c among the unanswered. The order -1 puts the
// open forms first but still has the latest answer ahead, so b stays before Á.
test.each([
  ['createdAt', 1, 'c Á b d'],
  ['createdAt', -1, 'd b Á c'],
  ['name', 1, 'Á b c d'],
  ['formCompleted', 1, 'b Á d c'],
  ['formCompletedDate', -1, 'd c b Á'],
])('by %s in order %i: %s', (column, order, names) => {
  expect(
    sortedForms(forms, column, order)
      .map(({ name }) => name)
      .join(' '),
  ).toBe(names)
})

test('an old copy shows the day of its answer as the day of sending', () => {
  expect(getSendedDate(sent('a', '2023-05-31', '2023-06-10'))).toEqual(new Date('2023-06-10'))
  // The limit itself, midnight UTC on 1 June 2023, is no longer "before", so `createdAt` is kept.
  expect(getSendedDate(sent('a', '2023-06-01', '2023-06-10'))).toEqual(new Date('2023-06-01'))
})

test.each([
  [true, { visibleAllClients: true }, {}],
  [false, { visibleAllClients: false }, {}],
  [false, { visibleAllClients: [] }, {}],
  [true, { visibleAllClients: ['silver', 'gold'] }, {}],
  [false, { visibleAllClients: ['silver'] }, {}],
  [true, { visibleAllClients: false }, { documentAccess: { guide: true } }],
  [false, { visibleAllClients: true }, { documentAccess: { guide: false } }],
  [false, { visibleAllClients: true, removed: true }, { documentAccess: { guide: true } }],
  [false, { visibleAllClients: true, team: 'rival' }, {}],
  [true, { visibleAllClients: true }, { subscriptionData: { professionalId: 'coach', archived: true } }],
])('seen: %s, the document %j by the client %j', (isSeen, document, client) => {
  // A row's `subscriptionData` replaces the whole object, so it has to repeat `professionalId`.
  const eva = { tags: ['gold'], subscriptionData: { professionalId: 'coach' }, ...client } as Client
  expect(clientSees(eva, { _id: 'guide', team: 'coach', ...document } as LibraryDocument)).toBe(isSeen)
})
