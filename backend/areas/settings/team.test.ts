/*
 * Starts one backend, filled with two small teams, and questions it through pages opened for a
 * visitor or a named account, checking what each may see. Queries are tried with `call` and
 * publications with `subscribe`, whose results arrive in the page's own `records`. All tests share
 * that backend, so the steps and announcements that one test writes are still there for those
 * after it.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import type { Context } from '@backend/engine'
import { addStaff, startTestBackend } from '@backend/testing'

let backend: Awaited<ReturnType<typeof startTestBackend>>

beforeAll(async () => (backend = await startTestBackend(fill)))
afterAll(() => backend.stop())

/** Ann leads Carl and has invited Gus; Rob leads Rita. Accounts are named like the people. */
function fill(context: Context) {
  // Ids and subdomains follow from the names. `staff('carl', 'ann')` gives `carl-record` with the
  // leader `ann-record` and the subdomain `studio-of-ann`; `staff('ann')` has no leader and gets
  // that same subdomain.
  const staff = (name: string, leader?: string) =>
    addStaff(context, name, {
      _id: `${name}-record`,
      leader: leader && `${leader}-record`,
      personalData: {
        name,
        surname: 'X',
        email: `${name}@x.test`,
        subdomain: 'studio-of-' + (leader ?? name),
        activeCampaign: { URL: 'https://x.test', key: 'secret-key' },
      },
      paymentsData: { stripe_user_id: `acct-${name}`, access_token: 'secret-token' },
    })
  // Carl goes in before Ann and shares her subdomain, so a lookup that did not leave out
  // collaborators could come upon his record first.
  staff('carl', 'ann')
  staff('ann')
  staff('rob')
  staff('rita', 'rob')
  context.store.Guests.insert({
    _id: 'gus',
    type: 'collaborator',
    professionalId: 'ann-record',
    name: 'gus',
    surname: 'X',
    email: 'gus@x.test',
    createdAt: context.now,
    url: '',
  })
}

test.each([
  ['exposedProfessionalBySubdomain', 'studio-of-ann'],
  ['profesionalExposedForGuest', 'gus'],
])('%s shows a visitor the public side of one professional, and no secret', async (publication, about) => {
  const page = await backend.open()
  await page.subscribe(publication, about)
  const shown = page.records.Professionals.all()
  // The lengths of the arrays must agree, so Carl's record, with the same subdomain, would make
  // this fail. Further fields of Ann's record would pass here, which is why the next check
  // searches the whole text.
  expect(shown).toMatchObject([
    { _id: 'ann-record', personalData: { name: 'ann', subdomain: 'studio-of-ann' } },
  ])
  expect(JSON.stringify(shown)).not.toMatch(/secret|acct/)
})

test('the public side can be asked for in several ways, and a collaborator has none', async () => {
  const [visitor, carl] = [await backend.open(), await backend.open('carl')]
  const answers = [
    await visitor.call('professional.getPublicProfessionalBySubdomain', 'studio-of-ann'),
    await visitor.call('professional.getPublicProfessionalById', 'ann-record'),
    await visitor.call('professional.getPublicProfessionalByUserId', 'ann'),
    await carl.call('professional.getPublicProfessionalByCollabUserId', 'carl'),
  ]
  expect(answers.map((one) => one?._id)).toEqual(Array(4).fill('ann-record'))
  expect(JSON.stringify(answers)).not.toMatch(/secret|acct/)
  // Carl's record exists, as the next call shows, but the filter on leaders leaves it out, so the
  // answer is the same as for an unknown id.
  expect(await visitor.call('professional.getPublicProfessionalById', 'carl-record')).toBeUndefined()
  expect(await carl.call('professional.getCollaboratorsByUserId', 'carl', 'ann-record')).toMatchObject([
    { _id: 'carl-record' },
  ])
})

// Each row is a list of arguments, so the last one passes an array that holds a real subdomain,
// not the text itself. None of the four may make `subscribe` fail: the page just stays empty.
test.each([[''], [undefined], [{ length: 1 }], [['studio-of-ann']]])(
  'no professional belongs to the subdomain %j',
  async (subdomain) => {
    const page = await backend.open()
    await page.subscribe('exposedProfessionalBySubdomain', subdomain)
    expect(page.records.Professionals.size).toBe(0)
  },
)

test('a buyer learns where to pay, and nothing that opens the account', async () => {
  const page = await backend.open()
  expect(await page.call('professional.getPaymentsInfoById', 'ann-record')).toEqual({
    paymentsData: { stripe_user_id: 'acct-ann' },
  })
})

test.each([
  ['ann', ['carl']],
  ['carl', ['carl']],
  ['rob', ['rita']],
  [undefined, []],
])('%s sees the collaborators of the own team only', async (account, names) => {
  const page = await backend.open(account)
  await page.subscribe('colleagues')
  const shown = page.records.Professionals.all()
  expect(shown.map(({ personalData }) => personalData.name)).toEqual(names)
  expect(JSON.stringify(shown)).not.toMatch(/secret|acct/)
})

test('a professional’s first steps are marked once, and are nobody else’s', async () => {
  const [ann, carl] = [await backend.open('ann'), await backend.open('carl')]
  // `addClient` is sent twice, with another step in between, so the list must neither gain a
  // second entry nor change its order.
  await ann.call('updateVerticalSteps', 'addClient')
  await ann.call('updateVerticalSteps', 'addCol')
  await ann.call('updateVerticalSteps', 'addClient')
  const steps = backend.service.records.Professionals.get('ann-record')?.demoSteps?.verticalSteps
  expect(steps?.map(({ name, completed }) => [name, completed])).toEqual([
    ['addClient', true],
    ['addCol', true],
  ])
  await expect(carl.call('updateVerticalSteps', 'addClient')).rejects.toMatchObject({ reason: 'not-allowed' })
})

test('announcements reach professionals until they end', async () => {
  // A day in milliseconds: 24 × 60 × 60 × 1000. One campaign ended a day ago, one ends in a day,
  // and the one without an end date keeps running.
  const day = 86_400_000
  await backend.service.run(({ store, now }) => {
    store.Campaigns.insert({ _id: 'over', type: 'banner', endDate: new Date(now.getTime() - day) })
    store.Campaigns.insert({ _id: 'running', type: 'banner', endDate: new Date(now.getTime() + day) })
    store.Campaigns.insert({ _id: 'open', type: 'banner' })
  })
  const [ann, carl] = [await backend.open('ann'), await backend.open('carl')]
  const announced = await ann.call('campaigns.getActiveCampaign')
  expect(announced.map(({ _id }) => _id).sort()).toEqual(['open', 'running'])
  // A collaborator gets an empty list here, not a refusal.
  expect(await carl.call('campaigns.getActiveCampaign')).toEqual([])
})
