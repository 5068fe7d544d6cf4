/*
 * Checks the pure parts of the client's sign-up: what is read from a link, which steps are asked,
 * and how measures are converted on their way in and out.
 */
import { expect, test } from 'vitest'
import { parseQuery } from 'vue-router'
import { answersOf, recordOf, unitsOf, type Answers } from './answers'
import { askedSteps } from './askedSteps'
import { kindOfLink, readLink } from './link'

const ana: Answers = {
  name: ' Ana ',
  surname: 'Gil',
  email: 'ana@x.test',
  terms: true,
  password: '',
  birthdate: '',
  parQ: [],
}
const [metric, imperial] = [unitsOf(false), unitsOf(true)]

// A name counts only together with an email, and tags only in the bracketed form, so `tags=gold`
// is ignored. The product `invitation` is no plan, yet the visit is counted as one with sales.
test.each([
  ['tags=gold&name=Ana', 'link', { tags: [], name: '' }],
  [
    'email=a@x.test&name=ANA LU&surname=McGil',
    'link_invitation_withouth_sales',
    { name: 'Ana Lu', surname: 'McGil' },
  ],
  ['tags%5B0%5D=a%20b&tags%5B1%5D=c&product=p1', 'link', { tags: ['a b', 'c'], planId: 'p1' }],
  ['email=Ana%40X.test&name=Ana', 'link_invitation_withouth_sales', { email: 'ana@x.test', name: 'Ana' }],
  ['email=a%40x.test&product=invitation', 'link_invitation_with_sales', { planId: undefined }],
  ['mgmCampaing=c&mgmclient=e', 'link', { mgmCampaign: 'c', mgmClient: 'e' }],
])('the link ?%s', (query, kind, said) => {
  const link = readLink(parseQuery(query))
  expect(link).toMatchObject(said)
  expect(kindOfLink(link)).toBe(kind)
})

// The objective step needs the preference and at least one objective: without a text it is
// dropped, as in the third case.
test.each([
  [{}, 'account password age'],
  [{ includePARQ: true }, 'account password age q1 q2 q3'],
  [{ askObjective: true, askHeight: true }, 'account password age height'],
  [{ askObjective: true, objective2: 'Run', askGender: true }, 'account password gender objective age'],
])('asking %o', (questions, names) => {
  expect(
    askedSteps(questions)
      .map(({ name }) => name)
      .join(' '),
  ).toBe(names)
})

test('pounds and feet are sent as kilograms and centimetres', () => {
  // Feet are decimal, not feet and inches: 5.6 × 30.48 gives 170.688 cm.
  const { weight, height } = recordOf({ ...ana, weight: 225, height: 5.6 }, imperial)
  expect([weight, height]).toEqual([expect.closeTo(102.0582, 6), expect.closeTo(170.688, 3)])
  // Measures typed in metric units are sent as strings, and an empty one stays undefined.
  expect(recordOf({ ...ana, weight: 80.6 }, metric)).toMatchObject({
    name: 'Ana',
    weight: '80.6',
    height: undefined,
  })
})

test('what the professional has entered is shown in his units, and comes back unchanged', () => {
  const known = { weight: 70, height: 175 }
  const shown = answersOf(known, imperial)
  expect(shown).toMatchObject({ weight: 154.32, height: 5.74, gender: '' })
  // 175 cm is shown as 5.74 ft, which would convert back to about 174.96; since it is unchanged,
  // the stored 175 is sent.
  expect(recordOf({ ...ana, ...shown }, imperial, known)).toMatchObject(known)
  expect(answersOf(known, metric)).toMatchObject(known)
})
