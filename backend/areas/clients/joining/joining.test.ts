/*
 * Tests adding and inviting clients end to end: staff call the backend's methods through their
 * pages, and the tests then read the stores directly. One backend serves the whole run, and before
 * each test `fill` empties the collections it lists and inserts the same people again. Pages are
 * opened after `fill`, because each needs the id of an account that it has just created. To make a
 * client the tests use `add`, which runs two calls in their order, and they override just those
 * fields of `eva` that matter to them.
 */
import { afterAll, beforeAll, beforeEach, describe, expect, test } from 'vitest'
import { weightMetricId, type ArgumentOf, type Professional } from '@/records'
import { dayIn } from '@/records/planning'
import { createAccount } from '@backend/areas/accounts/logins'
import type { Context } from '@backend/engine'
import { startTestBackend, type TestPage } from '@backend/testing'

let backend: Awaited<ReturnType<typeof startTestBackend>>
const pages: Record<string, TestPage> = {}

beforeAll(async () => {
  backend = await startTestBackend()
})
beforeEach(async () => {
  await backend.service.run(fill)
  // A page kept from the test before would belong to an account that `fill` has removed.
  for (const name of ['ann', 'carl', 'rob']) pages[name] = await backend.open(accountOf(name)!._id)
})
afterAll(() => backend.stop())

const records = () => backend.service.records
const accountOf = (name: string) => records().Users.findOne({ 'emails.address': `${name}@x.test` })
const clientsOf = (professionalId: string) =>
  records().Clients.find({ 'subscriptionData.professionalId': professionalId })

/** Ann leads Carl, who may add clients, and hides the weight from all clients. Rob, on his own, trains Zoe. */
function fill(context: Context) {
  const { store, backendOnly: hidden, now } = context
  const { Clients, Guests, Professionals, Users } = store
  // Collections that aren't listed, such as `Notes` and `SubscriptionPlans`, aren't emptied here,
  // so a test that reads them should look for its own ids.
  for (const collection of [Clients, Guests, Professionals, Users, hidden.Logins, hidden.Mails]) {
    for (const { _id } of collection.all()) collection.remove(_id)
  }
  const staff = (_id: string, about: Partial<Professional>, leader?: string) => {
    const role = leader ? 'collaborator' : 'professional'
    const { _id: userId } = createAccount(context, { email: `${_id}@x.test`, roles: [role] })
    Professionals.insert({
      _id,
      userId,
      createdAt: now,
      personalData: { name: _id, surname: 'Smith', email: `${_id}@x.test`, subdomain: _id },
      subscriptionData: { teamProfessional: leader },
      preferences: {},
      ...about,
    })
  }
  const pulse = { id: 'pulse', name: 'Pulse', unit: 'bpm', personal: false }
  const weight = { id: weightMetricId, name: 'Peso', unit: 'kg', personal: false, show: false }
  // The first test relies on this list: the weight comes first and hidden, then the pulse, and the
  // removed metric must not reach a new client.
  staff('ann', {
    preferences: { colab: { addNewClientsCol: true } },
    customMetrics: [weight, pulse, { ...pulse, id: 'gone', removed: true }],
  })
  staff('carl', {}, 'ann')
  staff('rob', {})
  // Zoe has an account and no pending invitation, which makes her a full client of Rob and a
  // stranger to Ann.
  Clients.insert({
    _id: 'zoe',
    userId: createAccount(context, { email: 'zoe@x.test', roles: ['client'] })._id,
    createdAt: now,
    personalData: { name: 'Zoe', surname: 'Zander', email: 'zoe@x.test' },
    subscriptionData: { professionalId: 'rob' },
  })
}

const eva: ArgumentOf<'createClient'> = {
  name: ' Eva ',
  surname: 'Muñoz',
  email: ' Eva@X.test ',
  gender: '',
  birthdate: '',
  services: ['No especificado'],
  tags: [],
  collaboratorId: [],
}

/**
 * Resolves to the new client's id and rejects if either call does. `team` may be the caller's own
 * id, also for a collaborator.
 */
async function add(who: string, about: Partial<typeof eva> = {}, team = 'ann') {
  const record = { ...eva, ...about }
  // The account has to come first. The password given here must not become the client's, because
  // whoever adds him knows it; the first test checks that the login has none.
  await pages[who]!.call('accounts.user.create', record.email, 'known to the caller', team)
  return pages[who]!.call('createClient', record, team, record.email, 'clientInvitation')
}

const guest = { email: eva.email, name: 'Eva', surname: 'Muñoz', plan: 'NA', type: 'client' } as const

test('a client who is added can be planned for at once, and needs an invitation to get in', async () => {
  const about = {
    birthdate: new Date('1990-05-31'),
    weight: '61,5',
    height: '170',
    lang: 'de',
    tags: ['Gold'],
    collaboratorId: ['carl'],
  }
  const id = await add('ann', about)
  // '61,5' with a decimal comma counts as 61.5, and 'Gold' becomes 'gold'. `toMatchObject` also
  // compares the length of arrays, so a third entry for the removed metric would fail.
  expect(records().Clients.get(id)).toMatchObject({
    userId: accountOf('eva')!._id,
    tags: ['gold'],
    personalData: { name: 'Eva', email: 'eva@x.test', birthdate: new Date('1990-05-31') },
    subscriptionData: { professionalId: 'ann', collaboratorId: ['carl'], pendingInvitation: true },
    evolution: {
      height: 170,
      metrics: [
        { current: 61.5, data: [{ y: 61.5 }], show: false },
        { id: 'pulse', data: [] },
      ],
    },
  })
  expect(accountOf('eva')!.profile).toEqual({ name: 'Eva Muñoz', language: 'de' })
  expect(backend.service.hidden.Logins.get(accountOf('eva')!._id)!.password).toBeUndefined()

  // Two calls leave one note, because the empty one isn't stored.
  for (const note of ['', 'Run a marathon'])
    await pages.ann!.call('addNoteNewClient', { note, client: { _id: id }, prof: 'ann' })
  expect(records().Notes.find({ clientId: id })).toMatchObject([{ note: 'Run a marathon', owner: 'ann' }])

  // Opening the application as the client counts as accepting, which clears `pendingInvitation`.
  const visitor = await backend.open(accountOf('eva')!._id)
  await visitor.call('registerActivityInApp', accountOf('eva')!._id, '', '', '', 0, {}, '')
  expect(records().Clients.get(id)!.subscriptionData.pendingInvitation).toBeUndefined()
})

// At any time one of them has another day than UTC.
test.each(['Pacific/Kiritimati', 'Pacific/Pago_Pago'])(
  'the first weight stands at today, also in %s',
  async (zone) => {
    // Tells the backend Ann's zone, so it has to come before the client is added. The two zones
    // are 25 hours apart: at 12:00 UTC it is 02:00 of the next day in Kiritimati, and at 10:30 UTC
    // it is 23:30 of the day before in Pago Pago.
    await pages.ann!.call('registerActivityInApp', accountOf('ann')!._id, '', '', zone, 0, {}, '')
    const id = await add('ann', { weight: '61.5' })
    const today = new Date(dayIn(zone, backend.service.clock.now()))
    expect(records().Clients.get(id)!.evolution!.metrics![0]!.data).toEqual([{ t: today, y: 61.5 }])
  },
)

test('a client begins with the units of the professional, and keeps them', async () => {
  const unitsOf = (id: string) => records().Clients.get(id)!.settings?.measureSystem
  await pages.ann!.call('savePreferencesMetricSystem', { _imperialSystem: true })
  const id = await add('ann')
  await pages.ann!.call('savePreferencesMetricSystem', { _imperialSystem: false })
  const later = await add('ann', { email: 'mia@x.test' })
  // The first client stays imperial although Ann has switched back since, so the units are copied
  // on joining and not looked up later. Metric units leave the setting unset.
  expect([id, later].map(unitsOf)).toEqual(['imperial', undefined])
})

describe('an e-mail address', () => {
  // The last column is the reason for which inviting and adding are refused; `undefined` means
  // that both succeed.
  test.each([
    ['new', 'eva@x.test', undefined],
    ['of somebody else’s client', 'zoe@x.test', undefined],
    ['of an own client', 'own@x.test', 'client-email-taken'],
    ['of a professional', ' ROB@x.test', 'client-email-taken'],
    ['that is none', 'eva@x', 'invalid-email'],
  ])('%s', async (_what, email, reason) => {
    const { ann } = pages as { ann: TestPage }
    await add('ann', { email: 'own@x.test' })
    const logins = backend.service.hidden.Logins.size
    // Turns the outcome into a value, so that one `toBe` covers both cases: `undefined` for
    // success, otherwise the reason.
    const reasonOf = (call: Promise<unknown>) =>
      call.then(
        () => undefined,
        (error: { reason: string }) => error.reason,
      )

    // `checkValidEmail` answers with a boolean and doesn't use `validAddress`, so no answer is
    // expected here for the malformed address.
    if (reason !== 'invalid-email')
      expect(await ann.call('checkValidEmail', { email, profId: 'ann' })).toBe(!reason)
    const invitation = { _guest: { ...guest, email }, _infoNewClient: null }
    // Inviting comes before adding, because afterwards the address would be taken by an own
    // client. An open invitation doesn't reserve it.
    expect(await reasonOf(ann.call('addGuest', invitation))).toBe(reason)
    expect(await reasonOf(add('ann', { email }))).toBe(reason)
    // A refused address must not leave a new login behind.
    if (reason) expect(backend.service.hidden.Logins.size).toBe(logins)
  })

  // The columns are `canContinue`, `emailDomainExist` and `clientProfessionalExist`. 'added' has
  // an account too, but his pending invitation turns `emailDomainExist` to false and still lets
  // him continue. Carl is nobody's client, yet can't continue because he works here.
  test.each([
    ['nobody', 'ann', true, false, false],
    ['zoe', 'ann', true, true, false],
    ['added', 'ann', true, false, true],
    ['zoe', 'rob', false, true, true],
    ['carl', 'rob', false, true, false],
  ])('of %s, asked by %s', async (name, who, canContinue, emailDomainExist, clientProfessionalExist) => {
    await add('ann', { email: 'added@x.test' })
    const condition = await pages[who]!.call('checkEmailConditionToSignup', `${name}@x.test`, who)
    expect(condition).toEqual({ canContinue, emailDomainExist, clientProfessionalExist })
  })
})

// One login can carry a client record with each of several professionals: Zoe's records with Rob
// and Ann share a `userId`.
test('a client whom another professional adds keeps his login', async () => {
  const before = backend.service.hidden.Logins.get(accountOf('zoe')!._id)
  await add('ann', { email: 'zoe@x.test' })
  expect(clientsOf('ann')[0]!.userId).toBe(accountOf('zoe')!._id)
  expect(backend.service.hidden.Logins.get(accountOf('zoe')!._id)).toEqual(before)
})

test('a client who sets his first password keeps the language in which he has read the page', async () => {
  const _id = await add('ann', { email: 'ida@x.test', lang: 'en' })
  const follow = async (language: string) => {
    await pages.ann!.call('sendMailInvitation', { _clientInfo: { _id } })
    // The secret follows the # of the mailed link. The second round finds two mails to this
    // address, so the latest is taken.
    const [, secret] = /#(\S+)/.exec(backend.service.hidden.Mails.find({ to: 'ida@x.test' }).at(-1)!.text)!
    const page = await backend.open()
    page.connection.setLanguage(language)
    await page.call('resetPassword', secret!, 'a new password 1')
    return accountOf('ida')!.profile.language
  }
  // The first password replaces the 'en' given by Ann with the language of the page. In the second
  // round a password exists already, so 'es' changes nothing.
  expect(await follow('de')).toBe('de')
  expect(await follow('es')).toBe('de')
})

test('what could not be added leaves nothing that stands in the way of the next try', async () => {
  // The weight is refused by the second call of `add`, when the account already exists. The next
  // try has to take up that same account.
  await expect(add('ann', { weight: 'heavy' })).rejects.toMatchObject({ reason: 'invalid-argument' })
  const { _id } = accountOf('eva')!
  expect(records().Clients.get(await add('ann'))!.userId).toBe(_id)
})

test('a collaborator adds clients to his team, as long as he may', async () => {
  // Carl passes his own id, but the client lands with Ann, who leads the team.
  await add('carl', { collaboratorId: ['carl'] }, 'carl')
  expect(clientsOf('ann')).toHaveLength(1)
  // Rob isn't in Ann's team, so he can't be made to look after her client.
  const foreign = { email: 'b@x.test', collaboratorId: ['rob'] }
  await expect(add('carl', foreign)).rejects.toMatchObject({ reason: 'not-allowed' })

  // Withdraws Carl's permission while his page is open; the next call must notice it.
  await backend.service.run(({ store }) => store.Professionals.update('ann', { preferences: {} }))
  const refused = { reason: 'not-allowed' }
  await expect(
    pages.carl!.call('checkValidEmail', { email: 'b@x.test', profId: 'carl' }),
  ).rejects.toMatchObject(refused)
  await expect(add('carl', { email: 'b@x.test' })).rejects.toMatchObject(refused)
  const zoe = await backend.open(accountOf('zoe')!._id)
  await expect(zoe.call('createClient', eva, 'rob', eva.email, 'clientInvitation')).rejects.toMatchObject(
    refused,
  )
})

test('an invitation brings a link by mail; inviting again renews it, and joining ends it', async () => {
  const invite = (tags: string[]) =>
    pages
      .carl!.call('addGuest', { _guest: guest, _infoNewClient: { tags, services: ['Nutrición'] } })
      .then(({ url }) => url)
  await invite([])
  const url = await invite(['café & más'])
  const { origin, pathname, searchParams } = new URL(url)
  expect(origin + pathname).toBe('http://localhost/checkout-form/ann')
  // Decoding gives back 'café & más' whole, so the & was escaped and didn't split the parameter.
  // The plan 'NA' turns into the product 'invitation', and the signature is there because the link
  // carries tags.
  expect(Object.fromEntries(searchParams)).toEqual({
    product: 'invitation',
    email: 'eva@x.test',
    name: 'EVA',
    surname: 'MUÑOZ',
    'tags[0]': 'café & más',
    'services[0]': 'Nutrición',
    signature: expect.any(String) as string,
  })
  expect(backend.service.hidden.Mails.find({ to: 'eva@x.test' }).at(-1)!.text).toContain(url)
  // One record after two invitations: the second has updated the first and its link.
  expect(records().Guests.all()).toMatchObject([{ professionalId: 'ann', email: 'eva@x.test', url }])

  await add('ann')
  expect(records().Guests.all()).toMatchObject([{ enrolledAt: expect.any(Date) as Date }])

  // With another address on the client, the invitation can be traced to him by the `clientId` that
  // joining wrote into it. Removing him must still delete it.
  const { _id: clientId } = records().Clients.findOne({ 'personalData.email': 'eva@x.test' })!
  await backend.service.run(({ store }) =>
    store.Clients.update(clientId, { 'personalData.email': 'eve@x.test' }),
  )
  await pages.ann!.call('removeClient', { clientId })
  expect(records().Guests.size).toBe(0)
})

test('an invitation keeps its plan and tells its price, and only the leader invites into the team', async () => {
  await backend.service.run(({ store, now: createdAt }) => {
    // These numbers return in the mail below: 49.9 is the first payment, written as 49.90€, then
    // 140€ every 3 months, after 7 free days.
    const terms = { price: 140, currency: 'eur', frecuency: '3', firstMonthExtra: 49.9, trialPeriod: 7 }
    const offer = { description: '', taxName: '', taxStripeId: 'none', automations: [], removed: false }
    store.SubscriptionPlans.insert({
      ...{ _id: 'gold', name: 'Gold', team: 'ann', owner: 'ann', createdAt, updatedAt: createdAt },
      ...terms,
      ...offer,
    })
  })
  const withPlan = await pages.ann!.call('addGuest', {
    _guest: { ...guest, plan: 'gold' },
    _infoNewClient: null,
  })
  expect(new URL(withPlan.url).searchParams.get('product')).toBe('gold')
  expect(backend.service.hidden.Mails.findOne()!.text).toContain(
    '“Gold” is waiting for you: 49.90€ the first time, then 140€ every 3 months, after 7 free days.',
  )

  // Without a plan the argument defaults to 'NA'. Carl may invite clients, but not colleagues.
  const _guest = { ...guest, plan: undefined, type: 'collaborator' } as const
  await expect(pages.carl!.call('addGuest', { _guest })).rejects.toMatchObject({ reason: 'not-allowed' })
  const taken = pages.ann!.call('addGuest', { _guest: { ..._guest, email: 'zoe@x.test' } })
  await expect(taken).rejects.toMatchObject({ reason: 'email-taken' })
  const { url } = await pages.ann!.call('addGuest', { _guest })
  // Both invitations went to the same address. They stay two records, because an open one is
  // renewed just by another of its own type.
  const [client, colleague] = records().Guests.all()
  expect([client, colleague]).toMatchObject([{ type: 'client', plan: 'gold' }, { type: 'collaborator' }])
  expect(url).toBe(`http://localhost/invitacion/${colleague!._id}`)

  // A plan is marked as removed and keeps its record, so the lookup has to check the mark. The
  // open invitation to the same plan doesn't help.
  await backend.service.run(({ store }) => store.SubscriptionPlans.update('gold', { removed: true }))
  const late = pages.ann!.call('addGuest', { _guest: { ...guest, plan: 'gold' } })
  await expect(late).rejects.toMatchObject({ reason: 'plan-gone' })
})
