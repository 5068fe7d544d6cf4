import { afterAll, beforeAll, expect, test } from 'vitest'
import type { Professional } from '@/records'
import type { Context } from './area'
import { team } from './team'
import { startTestBackend } from './testing'

let backend: Awaited<ReturnType<typeof startTestBackend>>

beforeAll(async () => (backend = await startTestBackend([team], fill)))
afterAll(() => backend.stop())

/** Ann leads Carl and has invited Gus; Rob leads Rita. Accounts are named like the people. */
function fill({ store }: Context) {
  const createdAt = new Date()
  const staff = (name: string, leader?: string) => {
    const role = leader ? 'collaborator' : 'professional'
    store.Users.insert({ _id: name, emails: [], roles: [role], profile: {}, createdAt })
    store.Professionals.insert({
      _id: `${name}-record`,
      userId: name,
      createdAt,
      personalData: {
        name,
        surname: 'X',
        email: `${name}@x.test`,
        subdomain: 'studio-of-' + (leader ?? name),
        activeCampaign: { URL: 'https://x.test', key: 'secret-key' },
      },
      subscriptionData: leader ? { teamProfessional: `${leader}-record` } : {},
      preferences: {},
      paymentsData: { stripe_user_id: `acct-${name}`, access_token: 'secret-token' },
    } satisfies Professional)
  }
  staff('carl', 'ann')
  staff('ann')
  staff('rob')
  staff('rita', 'rob')
  store.Guests.insert({
    _id: 'gus',
    type: 'collaborator',
    professionalId: 'ann-record',
    name: 'gus',
    surname: 'X',
    email: 'gus@x.test',
    createdAt,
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
  expect(shown).toMatchObject([
    { _id: 'ann-record', personalData: { name: 'ann', subdomain: 'studio-of-ann' } },
  ])
  expect(JSON.stringify(shown)).not.toMatch(/secret|acct/)
})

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
