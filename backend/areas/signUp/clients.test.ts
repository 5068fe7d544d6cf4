/*
 * Plays a client's way from first answers to finished record, along with the ways round it:
 * invitations, mailed keys, interrupted sign-ups and repeated guesses. Every test gets a new
 * backend with two leaders, and `visitor` is one connection that is not signed in. What that
 * connection has shown, a password or a mailed key, decides what it may do next, so the order of
 * calls matters and a second page starts with nothing. Outcomes are read from the service's
 * records and its hidden collections, where sent mails can be found too.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { weightMetricId } from '@/records'
import { LEAD_TYPES } from '@/records/signUp'
import { accountByEmail, accountOfToken } from '@backend/areas/accounts/logins'
import { addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'

let backend: Awaited<ReturnType<typeof startTestBackend>>
let visitor: TestPage
const email = 'ana@x.test'
const withAddress = (name: string) => ({ name, surname: 'Smith', email: `${name}@x.test`, subdomain: name })

beforeEach(async () => {
  backend = await startTestBackend((context) => {
    addStaff(context, 'marta', { personalData: withAddress('marta') })
    // Rival has room for a single client, so one sign-up or one client added by hand fills the
    // team. Marta is given no such limit.
    addStaff(context, 'rival', { personalData: withAddress('rival'), paymentsData: { maxActiveClients: 1 } })
    context.store.Tags.insert({
      _id: 'gold',
      type: 'client',
      name: 'gold',
      team: 'marta',
      owner: 'marta',
      automations: [],
      createdAt: context.now,
    })
  })
  visitor = await backend.open()
})
afterEach(() => backend.stop())

/**
 * A function and not a constant, since `backend` is replaced before each test.
 */
const records = () => backend.service.records
const clientOf = (team: string) => records().Clients.findOne({ 'subscriptionData.professionalId': team })!
/**
 * Holds values that are stored in another shape: the weight 102.0582 becomes 102.06, the text
 * '170' the number 170, and `Gold` the existing tag `gold`. The tag `invented` and the service `x`
 * are dropped, while `Nutrici%C3%B3n` is decoded to `Nutrición`.
 */
const form = {
  name: 'Ana',
  surname: 'Gil',
  birthdate: '1990-05-31',
  weight: 102.0582,
  height: '170',
  tags: ['Gold', 'invented'],
  originURL:
    'https://marta.test/checkout-form/marta?product=invitation&services[0]=Nutrici%C3%B3n&services[1]=x',
}

const group = {
  name: 'Inner circle',
  contentOwner: 'all',
  clientPublications: 'true',
  logic: 'or',
} as const

/**
 * The first call creates the login, or checks the password of an existing one; the second makes
 * the record. Both must come from the same connection, and a refusal of the first keeps the second
 * from being sent.
 */
async function signUp(team: string, password = 'secret') {
  await visitor.call('accounts.user.create', email, password, team)
  await visitor.call('createClientv2', form, team, email, 'Run')
}

/**
 * It is not enough that the call returns: the token it answers with must also lead to an account.
 */
async function isHerPassword(password: string): Promise<boolean> {
  const { token = '' } = await visitor.call('loginWithQuelvoByToken', email, password, 'app')
  return accountOfToken(backend.service.hidden, token, new Date()) !== undefined
}

/**
 * The professional adds her from a page of his own, so `visitor` gains no rights by it. The record
 * has no `userId` yet, and its id is the answer.
 */
async function addByHand(team: string): Promise<string> {
  const record = {
    name: 'A',
    surname: 'G',
    email,
    weight: '70',
    height: '175',
    services: [],
    tags: [],
    collaboratorId: [],
  }
  return (await backend.open(team)).call('createClient', record, team, email, 'clientInvitation')
}

/**
 * Works only after `visitor` has shown a key to this record with `showSignUpKey`. It sends no
 * height, so tests can see that the one entered by hand is kept.
 */
function complete(clientId: string, team: string, originURL?: string) {
  const personalData = { name: 'Ana', surname: 'Gil', birthdate: new Date('1990-05-31'), originURL }
  const record = { personalData, evolution: { weight: '68.5' }, settings: { language: 'de' }, tags: ['gold'] }
  return visitor.call('updateClientSignup', clientId, record, team, email, 'client')
}

/** Has the link to her form mailed, and answers its key. */
async function mailedKey(team: string): Promise<string> {
  await visitor.call('mailSignUpLink', email, team, {})
  const mails = backend.service.hidden.Mails.find({ to: email })
  // Takes the latest mail, since a test may have caused others to the same address, and cuts out
  // what follows the `#` of the link.
  return /#(\S+)/.exec(mails.at(-1)!.text)![1]!
}

const saveLead = (_typeLead: 'goal' | 'weight', _email = email, _name = 'Ana') =>
  visitor.call('saveLead', {
    _email,
    _name,
    _surname: 'Gil',
    _profId: 'marta',
    _product: null,
    _typeLead,
  })

test('a visitor is one lead until he is a client, with his answers and the tags that exist', async () => {
  // Three calls at once must leave one lead: the two with the same address are merged, and the one
  // whose address is no address adds nothing.
  await Promise.all([saveLead('goal'), saveLead('weight'), saveLead('goal', 'no address')])
  // The same address with another name: the lead keeps the name `Ana` that it was first given.
  await saveLead('weight', email, 'Somebody else')
  expect(records().Leads.find()).toMatchObject([{ email, type: 'weight', name: 'Ana' }])
  await signUp('marta')
  // Signing up has removed the lead, and a step saved afterwards must not bring it back.
  await saveLead('weight')
  expect(records().Leads.count()).toBe(0)
  expect(clientOf('marta')).toMatchObject({
    tags: ['gold'],
    personalData: { services: ['Nutrición'] },
    subscriptionData: { collaboratorId: ['marta'] },
    evolution: { height: 170, goalText: 'Run', metrics: [{ data: [{ y: 102.06 }] }] },
  })
  expect(await isHerPassword('secret')).toBe(true)
})

test('a tag that opens a group is given by a link of the team only, as it was signed', async () => {
  const marta = await backend.open('marta')
  // With this group, `gold` becomes a tag that opens something. Without such a group, the form
  // alone is enough to get it, as the test before this one shows.
  await marta.call('addCommunityGroup', { ...group, tags: ['gold'] })
  const signature = await marta.call('signTags', ['gold'])
  // Every name gets an address, and thus a login and a record, of its own. The form always asks
  // for `gold`, so only the link makes the difference.
  const join = async (name: string, link: string) => {
    const address = `${name}@x.test`
    await visitor.call('accounts.user.create', address, 'secret', 'marta')
    const originURL = `https://marta.test/checkout-form/marta?${link}`
    await visitor.call('createClientv2', { ...form, tags: ['gold'], originURL }, 'marta', address)
    return records().Clients.findOne({ 'personalData.email': address })!.tags
  }
  expect(await join('stranger', 'tags[0]=gold')).toEqual([])
  // The signature was made for `gold` alone. With `silver` added it no longer fits, and then not
  // even `gold` is given.
  expect(await join('forger', `tags[0]=gold&tags[1]=silver&signature=${signature}`)).toEqual([])
  expect(await join('friend', `tags[0]=gold&signature=${signature}`)).toEqual(['gold'])
})

test('a newcomer meets the others once he has confirmed his address', async () => {
  const marta = await backend.open('marta')
  await marta.call('addCommunityGroup', { ...group, tags: 'all' })
  await signUp('marta')
  const ana = await backend.open(clientOf('marta').userId)
  await ana.subscribe('communityGroupsToClient')
  expect(ana.records.CommunityGroups.size).toBe(0)
  const [, key] = /nuevo-correo#(\S+)/.exec(backend.service.hidden.Mails.findOne({ to: email })!.text)!
  // A wrong guess must not use up the key, which still has to work in the next call.
  await refused(visitor.call('confirmAddress', key!, 'a guess'), 'wrong-password')
  await visitor.call('confirmAddress', key!, 'secret')
  await ana.subscribe('communityGroupsToClient')
  expect(ana.records.CommunityGroups.size).toBe(1)
})

test('a link that is too old brings a new one to the same mailbox', async () => {
  await signUp('marta')
  const { Mails } = backend.service.hidden
  const newestKey = () => /nuevo-correo#(\S+)/.exec(Mails.find({ to: email }).at(-1)!.text)![1]!
  // Read before the renewal, because `newestKey` answers with another key once a second mail has
  // been sent.
  const old = newestKey()
  await backend.moveClock({ days: 31 })
  await refused(visitor.call('confirmAddress', old, 'secret'), 'link-expired')
  await visitor.call('renewConfirmation', old)
  // The old key can ask for a replacement once. After that only the key in the newest mail counts.
  await refused(visitor.call('renewConfirmation', old), 'link-replaced')
  await visitor.call('confirmAddress', newestKey(), 'secret')
})

test('an existing login is asked for its password, which stays; a professional’s is refused', async () => {
  await signUp('rival')
  // The login made for rival's team already exists, so the password is compared with it and not
  // replaced.
  await refused(signUp('marta', 'another'), 'wrong-password')
  // The right password does not help here, as she already has a record with this professional.
  await refused(signUp('rival'), 'address-in-use')
  await refused(visitor.call('accounts.user.create', 'rival@x.test', 'secret', 'marta'), 'address-in-use')
  await refused(visitor.call('accounts.user.create', 'new@x.test', 'short', 'marta'), 'password-too-short')
  await signUp('marta')
  expect(clientOf('marta').userId).toBe(clientOf('rival').userId)
  // Ana takes rival's only place, hence false; marta has no limit, hence true.
  expect([
    await visitor.call('checkVacancies', 'rival'),
    await visitor.call('checkVacancies', 'marta'),
  ]).toEqual([false, true])
})

test('who is cut off after his login finds what he had typed on any device, and finishes signed in', async () => {
  // Must come before the login is created: until then the answers are held for the connection, and
  // creating the login copies them to it.
  await visitor.call('keepSignUp', { search: '?tags[0]=gold', typed: '{"step":"height"}' })
  await visitor.call('accounts.user.create', email, 'secret', 'marta')
  const account = () => accountByEmail(records(), email)!
  expect(account().signUp).toEqual({
    subdomain: 'marta',
    search: '?tags[0]=gold',
    typed: '{"step":"height"}',
  })
  // A new connection that knows nothing of the first, so whatever it finds comes from the login.
  const ana = await backend.open(account()._id)
  expect(await ana.call('checkEmailConditionToSignup', email, 'marta')).toMatchObject({ canContinue: true })
  // Being signed in replaces the password, but only for the account's own address.
  await refused(ana.call('createClientv2', form, 'marta', 'other@x.test'), 'not-allowed')
  await ana.call('createClientv2', form, 'marta', email, 'Run')
  expect(clientOf('marta')).toMatchObject({ userId: account()._id, tags: ['gold'] })
  expect(account().signUp).toBeUndefined()
})

test('who was cut off and is added by hand opens his record by the key that is mailed to him', async () => {
  await visitor.call('accounts.user.create', email, 'secret', 'marta')
  const account = accountByEmail(records(), email)!
  await addByHand('marta')
  // The equal address alone does not join the login to the record. The mailed key must be shown as
  // well.
  expect(clientOf('marta').userId).toBeUndefined()
  const key = await mailedKey('marta')
  const other = await backend.open('rival')
  // The key is genuine, but it is shown from the account of somebody else, so the record is not
  // tied to it.
  await other.call('showSignUpKey', key)
  expect(clientOf('marta').userId).toBeUndefined()
  await (await backend.open(account._id)).call('showSignUpKey', key)
  expect(clientOf('marta').userId).toBe(account._id)
})

test('a professional without a free place gets no client, whatever campaign is named', async () => {
  // Takes the only place. The login below can still be created, so the refusal comes with the
  // record.
  await addByHand('rival')
  await visitor.call('accounts.user.create', 'bo@x.test', 'secret', 'rival')
  const campaign = { mgmCampaign: 'invented', mgmSourceUrl: '' }
  await refused(visitor.call('createClientv2', form, 'rival', 'bo@x.test', '', campaign), 'no-vacancies')
})

test('completing an invitation adds to the record, and lets only that connection ask for the mail', async () => {
  const clientId = await addByHand('marta')
  const mail = () => visitor.call('sendMailInvitation', { prof: {}, _clientInfo: {}, sendPassword: false })
  const marta = await backend.open('marta')
  await marta.call('newBodyStats', clientId, false, { metrics: { [weightMetricId]: 69 } })
  await backend.moveClock({ days: 1 })
  await visitor.call('showSignUpKey', await mailedKey('marta'))
  // The weight is the 69 measured later, not the 70 of the record made by hand; the height is
  // still that record's 175.
  expect(await visitor.call('clientByEmail', email, 'marta')).toEqual({ gender: '', weight: 69, height: 175 })
  expect(await visitor.call('clientByEmail', email, 'rival')).toBeFalsy()
  // Showing the key lets her read the record, but the mail can be asked for only after she has
  // completed it.
  await refused(mail(), 'not-allowed')
  await refused(complete(clientId, 'rival'), 'not-allowed')

  await complete(clientId, 'marta')
  await mail()
  expect(clientOf('marta')).toMatchObject({
    tags: ['gold'],
    personalData: { name: 'Ana', email },
    evolution: { height: 175, metrics: [{ current: 68.5, data: [{ y: 68.5 }] }] },
  })
  expect(backend.service.hidden.Mails.find()).toMatchObject([
    { to: email, text: expect.stringContaining('/checkout-form/') },
    { to: email, text: expect.stringContaining('/nueva-clave#') },
  ])
  // Completing the record ends what the key allowed: the same connection can neither read nor
  // complete it again.
  expect(await visitor.call('clientByEmail', email, 'marta')).toBeFalsy()
  await refused(complete(clientId, 'marta'), 'not-allowed')
})

test.each([
  ['the collaborator whose link she has followed', false, ['carl']],
  ['whoever has taken over from the collaborator whose link she has followed', true, ['dora']],
])('an invited client whom nobody looks after is taken on by %s', async (_, hasLeft, expected) => {
  await backend.service.run((context) => {
    for (const name of ['carl', 'dora']) addStaff(context, name, { leader: 'marta' })
  })
  const clientId = await addByHand('marta')
  const marta = await backend.open('marta')
  const change = { _collaboratorIdToDelete: 'carl', _collaboratorIdToAssign: 'dora' }
  // Dora takes over from Carl before the mail is sent, while the link still names him. The record
  // must then go to her.
  if (hasLeft) await marta.call('professional.deleteCollaboratorV2', change)
  const originURL = 'https://marta.test/checkout-form/marta?product=invitation&collaborator=carl'
  await visitor.call('mailSignUpLink', email, 'marta', { originURL })
  // The part before the `#` is the address with `collaborator=carl`, which is handed in again as
  // the origin; the part after it is the key.
  const [link, key] = /http\S+/.exec(backend.service.hidden.Mails.findOne({ to: email })!.text)![0].split('#')
  await visitor.call('showSignUpKey', key!)
  await complete(clientId, 'marta', link)
  expect(clientOf('marta').subscriptionData.collaboratorId).toEqual(expected)
})

// The keys come from functions because the backend exists only once a test has begun. In the first
// case a real key is mailed but another one is shown; in the second the key is real but belongs to
// rival's record for the same address.
test.each<[string, () => Promise<string>]>([
  ['an invented key', () => mailedKey('marta').then(() => 'invented')],
  ['the key to another professional’s form', () => addByHand('rival').then(() => mailedKey('rival'))],
])('who knows her address and has %s neither reads nor completes her record', async (_, keyOf) => {
  const clientId = await addByHand('marta')
  await visitor.call('showSignUpKey', await keyOf())
  expect(await visitor.call('clientByEmail', email, 'marta')).toBeFalsy()
  expect(await visitor.call('accounts.client.findForSignup', email, 'marta')).toBeFalsy()
  await refused(complete(clientId, 'marta'), 'not-allowed')
  await refused(signUp('marta'), 'address-in-use')
})

test('an export is read once, by whoever has asked for it, and holds no formula', async () => {
  const [marta, rival] = [await backend.open('marta'), await backend.open('rival')]
  // Each row brings a column of its own, so 2000 values would spread over 2000 × 2000 = 4,000,000
  // cells. A limit on rows or values alone would not notice.
  const rowsWithColumnsOfTheirOwn = Array.from({ length: 2000 }, (_, row) => ({ [`column ${row}`]: 1 }))
  await refused(marta.call('export2CSV', rowsWithColumnsOfTheirOwn), 'too-large')
  const handle = await marta.call('export2CSV', [{ Nombre: '=1+1', Pago: 2.5 }], 'Leads.csv', true)
  // The refused attempt must not use up the file, since marta reads it next.
  await refused(rival.call('readFile', handle), 'not-found')
  // The apostrophe makes a spreadsheet take `=1+1` as text. The number 2.5 is written with a
  // decimal comma, which the semicolon between columns leaves room for.
  expect(await marta.call('readFile', handle)).toBe(`Nombre;Pago\r\n"'=1+1";2,5`)
  await refused(marta.call('readFile', handle), 'not-found')
})

test('a saved step of the form tells a stranger nothing of who is a client', async () => {
  await signUp('marta')
  // Counts how many kept answers one saved step adds. Ana is a client and gets no lead, the
  // stranger gets one, yet both must add the same number.
  const writes = async (_email: string) => {
    const before = backend.service.hidden.KeptAnswers.size
    const step = { _name: 'A', _surname: 'B', _profId: 'marta', _typeLead: LEAD_TYPES[0]! }
    await visitor.call('saveLead', { _email, ...step })
    return backend.service.hidden.KeptAnswers.size - before
  }
  // An answer is kept where something was written, and whoever asks again is told so.
  expect([await writes(email), await writes('nobody@x.test')]).toEqual([1, 1])
})

// These come last: tries are counted beyond one backend, and by its clock.
test.each<[string, (guess: string) => Promise<unknown>]>([
  ['addresses', (guess) => visitor.call('checkEmailConditionToSignup', guess, 'marta')],
  ['tags', (_tagName) => visitor.call('getTagsByName', { _tagName, _type: 'client', _profId: 'marta' })],
  ['passwords', (guess) => visitor.call('clientPasswordCheck', guess, 'marta', '123456')],
])('%s cannot be tried out in bulk', async (_, ask) => {
  const askAll = async () => {
    // Each question names something new, so the limit has to count the asker's tries, not repeats
    // of one value. The first refusal ends the loop.
    for (let place = 0; place < 120; place++) await ask(`a${place}@x.test`)
  }
  await refused(askAll(), 'too-many-attempts')
})

test('whatever tells of an address counts as a question about it', async () => {
  const ask = (guess: string) => visitor.call('checkEmailConditionToSignup', guess, 'marta')
  // Some of these are refused themselves once the limit is reached, and `allSettled` goes on
  // regardless.
  await Promise.allSettled(Array.from({ length: 120 }, (_, place) => ask(`b${place}@x.test`)))
  // Nobody has asked about this address, so a refusal can only stem from the questions about
  // others.
  const unasked = 'unasked@x.test'
  for (const answer of [
    visitor.call('accounts.user.create', unasked, 'x', 'marta'),
    visitor.call('userSignup', unasked, 'long enough', 'professional'),
    visitor.call('mailSignUpLink', unasked, 'marta', {}),
    visitor.call('sendResetPwdEmail', unasked),
  ])
    await refused(answer, 'too-many-attempts')
})

test('a record is made only for the account, the professional and the connection that have shown the password', async () => {
  await visitor.call('accounts.user.create', email, 'secret', 'marta')
  // The right account and professional, but a connection that has not shown the password.
  await refused((await backend.open()).call('createClientv2', form, 'marta', email), 'not-allowed')
  await refused(visitor.call('createClientv2', form, 'rival', email), 'not-allowed')
  await refused(visitor.call('createClientv2', form, 'marta', 'other@x.test'), 'not-allowed')
  // What a connection has shown does not last: after two hours the call that would have worked is
  // refused, and giving the password again restores it.
  await backend.moveClock({ hours: 2 })
  await refused(visitor.call('createClientv2', form, 'marta', email), 'not-allowed')
  await signUp('marta')
})

test('a mailed key runs out after a week', async () => {
  await backend.moveClock({ days: 1 })
  await addByHand('marta')
  const key = await mailedKey('marta')
  await backend.moveClock({ days: 8 })
  // Showing an outdated key raises no error. It just opens nothing, as the next call shows.
  await visitor.call('showSignUpKey', key)
  expect(await visitor.call('clientByEmail', email, 'marta')).toBeFalsy()
})
