import { afterAll, beforeAll, expect, test } from 'vitest'
import type { Client, Professional } from '@/records'
import type { Context } from './area'
import { team } from './team'
import { startTestBackend } from './testing'

let backend: Awaited<ReturnType<typeof startTestBackend>>

beforeAll(async () => (backend = await startTestBackend([team], fill)))
afterAll(() => backend.stop())

/** Ann leads Carl and has the client Eva; Rob leads a team of his own. Accounts are named like the records. */
function fill({ store }: Context) {
  const createdAt = new Date()
  const staff = (name: string, more: Partial<Professional> = {}) => {
    const role = more.subscriptionData?.teamProfessional ? 'collaborator' : 'professional'
    store.Users.insert({ _id: name, emails: [], roles: [role], profile: {}, createdAt })
    store.Professionals.insert({
      _id: `${name}-record`,
      userId: name,
      createdAt,
      personalData: {
        name,
        surname: 'X',
        email: `${name}@x.test`,
        subdomain: more.subscriptionData ? undefined : `${name}-studio`,
        activeCampaign: { URL: 'https://x.test', key: 'secret-key' },
      },
      subscriptionData: {},
      preferences: {},
      paymentsData: { stripe_user_id: `acct-${name}`, access_token: 'secret-token' },
      ...more,
    })
    store.Tags.insert({
      type: 'client',
      name: `${name}'s tag`,
      team: `${name}-record`,
      owner: `${name}-record`,
      automations: [],
      createdAt,
    })
  }
  staff('ann')
  staff('rob')
  staff('carl', { subscriptionData: { teamProfessional: 'ann-record' } })
  store.Users.insert({ _id: 'eva', emails: [], roles: ['client'], profile: {}, createdAt })
  store.Clients.insert({
    userId: 'eva',
    createdAt,
    personalData: { name: 'eva', surname: 'X', email: 'eva@x.test' },
    subscriptionData: { professionalId: 'ann-record' },
  } satisfies Omit<Client, '_id'>)
}

test('a visitor sees the public side of a professional, and no secret', async () => {
  const page = await backend.open()
  await page.subscribe('exposedProfessionalBySubdomain', 'ann-studio')
  const shown = [
    page.records.Professionals.get('ann-record'),
    await page.call('professional.getPublicProfessionalById', 'ann-record'),
    await page.call('professional.getPublicProfessionalBySubdomain', 'ann-studio'),
  ]
  for (const ann of shown) expect(ann).toMatchObject({ _id: 'ann-record', personalData: { name: 'ann' } })
  expect(JSON.stringify(shown)).not.toMatch(/secret|acct/)
  expect(await page.call('professional.getPaymentsInfoById', 'ann-record')).toEqual({
    paymentsData: { stripe_user_id: 'acct-ann' },
  })
  expect(await page.call('professional.getPublicProfessionalById', 'carl-record')).toBeUndefined()
})

test.each([[''], [undefined], [{ length: 1 }], [['ann-studio']]])(
  'no professional belongs to the subdomain %j',
  async (subdomain) => {
    const page = await backend.open()
    await page.subscribe('exposedProfessionalBySubdomain', subdomain)
    expect(page.records.Professionals.size).toBe(0)
  },
)

test('each person finds the brand and the people of his own team only', async () => {
  const [ann, carl, eva] = await Promise.all(['ann', 'carl', 'eva'].map((name) => backend.open(name)))
  const annsRecord = { _id: 'ann-record' }
  expect(await ann!.call('professional.getPublicProfessionalByUserId', 'ann')).toMatchObject(annsRecord)
  expect(await carl!.call('professional.getPublicProfessionalByCollabUserId', 'carl')).toMatchObject(
    annsRecord,
  )
  expect(await eva!.call('professional.getPublicProfessionalByClientUserId', 'eva')).toMatchObject(annsRecord)
  expect(await carl!.call('findTeamProf', 'ann-record')).toMatchObject(annsRecord)
  expect(await ann!.call('professional.getCollaboratorsByUserId', 'ann', 'ann-record')).toMatchObject([
    { _id: 'carl-record', personalData: { name: 'carl' } },
  ])
  expect(await carl!.call('tags.getListTags')).toMatchObject([{ name: "ann's tag" }])
  expect(await eva!.call('tags.getListTags')).toEqual([])
})

test('nobody asks in the name of somebody else, or for another team', async () => {
  const [rob, carl, eva] = await Promise.all(['rob', 'carl', 'eva'].map((name) => backend.open(name)))
  const refused = [
    rob!.call('professional.getPublicProfessionalByUserId', 'ann'),
    rob!.call('professional.getPublicProfessionalByClientUserId', 'eva'),
    rob!.call('professional.getCollaboratorsByUserId', 'rob', 'ann-record'),
    rob!.call('findTeamProf', 'ann-record'),
    carl!.call('findTeamProf', 'rob-record'),
    eva!.call('findTeamProf', 'ann-record'),
    eva!.call('professional.getCollaboratorsByUserId', 'eva', undefined as never),
  ]
  for (const call of refused) await expect(call).rejects.toMatchObject({ reason: 'not-allowed' })
})
