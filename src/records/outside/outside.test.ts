/*
 * Checks what the CRM and the support chat get of a professional. Each case lays its own fields
 * over one minimal record, so a key in the result comes either from that record or from the case.
 */
import { expect, test } from 'vitest'
import type { Professional } from '../people/professional'
import { crmProfileOf, supportProfileOf } from '.'

/**
 * The spread is shallow: a `subscriptionData` in `more` replaces the whole empty one.
 */
const coach = (more: object) =>
  ({
    _id: 'coach',
    userId: 'account',
    createdAt: new Date(5000),
    personalData: { name: 'Ana', surname: 'Gil', email: 'ana@x.test' },
    subscriptionData: {},
    preferences: {},
    ...more,
  }) as Professional

const cameBy = (utmSources: object) => coach({ subscriptionData: { utmSources } })

test('the CRM gets no key without a value, and the marks of an advertisement only with its source', () => {
  const plain = {
    firstname: 'Ana',
    lastname: 'Gil',
    email: 'ana@x.test',
    user_id: 'account',
    created_at: 5000,
  }
  expect(crmProfileOf(cameBy({ utm_medium: 'video' }))).toStrictEqual(plain)
  // The term is in the record, but the CRM profile doesn't ask for it.
  expect(crmProfileOf(cameBy({ utm_source: 'ads', utm_medium: 'video', utm_term: 'yoga' }))).toStrictEqual({
    ...plain,
    pexo_utm_source: 'ads',
    pexo_utm_medium: 'video',
  })
})

// A purchase date of 1500 ms becomes 1.5 seconds, and is sent only where a course list exists,
// even an empty one.
test.each([
  [{}, 'pexoclub', false],
  [{ pexoClub: { active: '1' } }, 'pexoclub', true],
  [{ pexoClub: { active: true } }, 'pexoclub', true],
  [{ academyData: { academyCourses: [{ id: 'a' }, { id: 'b' }] } }, 'academy_courses', 'a;b;'],
  [{ academyData: { academyCourses: [], purchaseDate: new Date(1500) } }, 'academy_purchase_date', 1.5],
  [{ academyData: { purchaseDate: new Date(1500) } }, 'academy_purchase_date', undefined],
  [{ subscriptionData: { utmSources: { utm_term: 'yoga' } } }, 'pexo_utm_term', 'yoga'],
  [{ paymentsData: { stripe_user_id: '' } }, 'stripe_connect', undefined],
])('the support chat sees %j as %s: %s', (more, key, value) => {
  expect(supportProfileOf(coach(more))[key]).toBe(value)
})
