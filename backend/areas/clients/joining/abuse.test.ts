/*
 * Tests what people can bring about with an address that isn't theirs, and how much mail can be
 * sent to it. Each test starts from a new backend with two professionals, Ann and Rob, and Rob's
 * open page. Most tests act through pages, as users would, then compare the stored records and the
 * mails in `hidden.Mails`. Secrets are read from the mail texts, which stands for being the reader
 * of that mailbox. Tests of limits send more calls than are allowed and count what got through, so
 * their order and the clock matter.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { callerOf, teamOf } from '@/records'
import { conversationIdOf } from '@/records/chat'
import { mailInvitation, mailClientIfWanted } from '@backend/access'
import { addAccount, addStaff, givePassword, startTestBackend, until, type TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'

let backend: Awaited<ReturnType<typeof startTestBackend>>
let rob: TestPage

/** Ann has archived Eva, and has a client without an account. Rob is a stranger to them. */
beforeEach(async () => {
  backend = await startTestBackend((context) => {
    addStaff(context, 'ann')
    addStaff(context, 'rob', {
      personalData: { name: 'Rob', surname: 'Ray', email: 'rob@x.test', subdomain: 'rob' },
    })
    addAccount(context, 'eva', 'client')
    // Both records carry the address that Rob adds later, but only the first is tied to Eva's
    // login. As they belong to Ann's team, the address is still free for Rob.
    for (const userId of ['eva', undefined]) {
      context.store.Clients.insert({
        userId,
        createdAt: context.now,
        personalData: { name: 'Eva', surname: 'Muñoz', email: 'eva@x.test' },
        subscriptionData: { professionalId: 'ann', archived: true },
      })
    }
  })
  rob = await backend.open('rob')
})
afterEach(() => backend.stop())

const person = { name: 'Eva', surname: 'Muñoz', email: 'eva@x.test' }
/**
 * Answers the new client's id. The name stays Eva's whatever address is passed, so tests that use
 * other addresses tell clients apart by address or id.
 */
const add = (tags: string[] = [], email = person.email) =>
  rob.call(
    'createClient',
    { ...person, email, services: [], tags, collaboratorId: [] },
    'rob',
    email,
    'clientInvitation',
  )

// Eva already has a login, so `createClient` ties Rob's new record to it at once. Until she
// follows the mail she must still count as Ann's client, although two teams now have a record with
// her login.
test("a stranger who adds a client's address gets her only when she follows his invitation", async () => {
  const { records, hidden } = backend.service
  const herTeam = () => callerOf(records, 'eva').client!.subscriptionData.professionalId
  const _id = await add()
  await rob.call('sendMailInvitation', { _clientInfo: { _id } })
  expect(herTeam()).toBe('ann')
  // The secret is the run of characters after the first # in the mail, up to the next white space.
  // Adding the client mails nothing, so the invitation is the one mail to find.
  const [, secret] = /#(\S+)/.exec(hidden.Mails.findOne()!.text)!
  await (await backend.open()).call('resetPassword', secret!, 'a new password 1')
  expect(herTeam()).toBe('rob')
})

// The stranger registers Ida's address before Ann adds her, so a login under it exists when Ann's
// record is made. That login must not open what Ann writes, such as the injuries. The mailed link
// then has to bring the real Ida to the record.
test('whoever has registered an address first reads nothing that a professional keeps under it', async () => {
  const { records, hidden } = backend.service
  const ida = { name: 'Ida', surname: 'Ek', email: 'ida@x.test' }
  const visitor = await backend.open()
  await visitor.call('accounts.user.create', ida.email, 'of a stranger', 'rob')
  await visitor.call('createClientv2', { ...ida, birthdate: '1990-05-31' }, 'rob', ida.email)
  const stranger = await backend.open(records.Users.findOne({ 'emails.address': ida.email })!._id)

  const ann = await backend.open('ann')
  const record = { ...ida, services: [], tags: [], collaboratorId: [] }
  await ann.call('accounts.user.create', ida.email, '', 'ann')
  const _id = await ann.call('createClient', record, 'ann', ida.email, 'clientInvitation')
  await ann.call('updateClientAccount', { _id, injuries: 'A bad knee' })
  // Not ready and no record: the refusal must also leave nothing behind on the stranger's page.
  const { state } = await stranger.subscribe('clientProfileByID', _id, '')
  expect([state.ready, stranger.records.Clients.get(_id)]).toEqual([false, undefined])

  await ann.call('sendMailInvitation', { _clientInfo: { _id } })
  // Takes the latest mail to Ida, because registering the address may have sent earlier ones.
  const [, secret] = /#(\S+)/.exec(hidden.Mails.find({ to: ida.email }).at(-1)!.text)!
  const { token } = await visitor.call('resetPassword', secret!, 'her own password')
  expect(token).toBeTruthy()
  // The login is read again from the client's record after the password is set, so the test
  // doesn't depend on whether it is still the one that the stranger registered.
  expect(callerOf(records, records.Clients.get(_id)!.userId).client).toMatchObject({
    _id,
    personalData: { injuries: 'A bad knee' },
  })
})

// The stranger keeps a business sign-up and then asks for a password mail to Lea's address.
// Whichever of her two mails Lea follows, she must end as Rob's client, with the begun business
// gone from her account.
test.each(['invitation', 'new password'])(
  'what a stranger begins under a client’s address is nothing to her: she comes in by the mail with her %s',
  async (mail) => {
    const { hidden, records } = backend.service
    const email = 'lea@x.test'
    const _id = await add([], email)
    await rob.call('sendMailInvitation', { _clientInfo: { _id } })
    const stranger = await backend.open()
    await stranger.call('keepSignUp', { business: true, search: '', typed: '{"business":"Pay here"}' })
    await stranger.call('sendResetPwdEmail', email)
    const links = hidden.Mails.find({ to: email }).map(({ text }) => /#(\S+)/.exec(text)![1]!)
    // Mails are found in the order of sending: the invitation is the first, the password mail the
    // second.
    const secret = links[mail === 'invitation' ? 0 : 1]!
    const lea = await backend.open()
    // Only the password link tells of the begun sign-up, since it was asked for from the page that
    // kept it.
    const begun = mail === 'invitation' ? undefined : 'professional'
    expect(await lea.call('accountOfLink', secret)).toEqual({ address: email, begun })
    // Without a third argument the begun sign-up is dropped and she stays a client. The tests
    // below pass true there to go on with it.
    await lea.call('resetPassword', secret, 'her own password')
    const account = records.Users.findOne({ 'emails.address': email })!
    expect([account.roles, account.signUp, callerOf(records, account._id).client?._id]).toEqual([
      ['client'],
      undefined,
      _id,
    ])
  },
)

// Rob occupies the address either with a bare account or with a client record. Neither may keep
// Ida from opening her own business, but she has to prove by mail that the address is hers.
test.each([
  ['named', (email: string) => rob.call('accounts.user.create', email, '', 'rob')],
  ['added', (email: string) => add([], email)],
])('whose address a stranger has %s still opens a business, by a mailed link', async (_, interfere) => {
  const { hidden, records } = backend.service
  const email = 'ida@x.test'
  await interfere(email)
  const ida = await backend.open()
  // A function, because the same registration is tried twice: it is refused before the link is
  // followed and accepted afterwards.
  const register = () => ida.call('userSignup', email, 'her own password', 'professional')
  await ida.call('keepSignUp', { business: true, search: '', typed: '{"business":"Ida Yoga"}' })
  await refused(register(), 'email-unused')
  await ida.call('sendResetPwdEmail', email)
  const [, secret] = /#(\S+)/.exec(hidden.Mails.findOne({ to: email })!.text)!
  await ida.call('resetPassword', secret!, 'her own password', true)
  const account = () => records.Users.findOne({ 'emails.address': email })!
  // After the link the account holds the typed form and no longer counts as anybody's client,
  // which is what lets the second registration through.
  expect([account().signUp?.typed, callerOf(records, account()._id).client]).toEqual([
    '{"business":"Ida Yoga"}',
    undefined,
  ])
  await register()
  expect(account().roles).toEqual(['professional'])
})

// Rob's address stands in two of Ann's client records, one without a login and one tied to his.
// Neither an invitation, nor a new password, nor the removal of those records may turn him into a
// client or cost him his business.
test('whoever works with clients of his own becomes nobody’s client under his address, and keeps his login', async () => {
  const { hidden, records } = backend.service
  // An invitation from before Rob opened his business, and one that has been tied to his login.
  const [unclaimed, tied] = await backend.service.run(({ store, now: createdAt }) =>
    [undefined, 'rob'].map((userId) =>
      store.Clients.insert({
        ...{ userId, createdAt, personalData: { name: 'Rob', surname: 'Ray', email: 'rob@x.test' } },
        subscriptionData: { professionalId: 'ann', pendingInvitation: true },
      }),
    ),
  )
  const ann = await backend.open('ann')
  await refused(ann.call('sendMailInvitation', { _clientInfo: { _id: unclaimed! } }), 'address-works-here')
  const visitor = await backend.open()
  await visitor.call('sendResetPwdEmail', 'rob@x.test')
  const [, secret] = /#(\S+)/.exec(hidden.Mails.findOne({ to: 'rob@x.test' })!.text)!
  await visitor.call('resetPassword', secret!, 'his own password')
  // Setting a password by mail ties open invitations to a client's login, but not to that of
  // somebody who has a business.
  expect(records.Clients.get(unclaimed)!.userId).toBeUndefined()
  // Removing the tied record leads `forgetClient` to ask whether Rob's account is unused. It must
  // find that it isn't, or he would lose his login with Ann's record.
  for (const clientId of [unclaimed!, tied!]) await ann.call('removeClient', { clientId })
  expect(callerOf(records, 'rob').professional).toBeDefined()
})

// Rob has added Ida as a client, and Ann invites her as a collaborator. The invitation has to
// survive the way through the password mail, so that she ends in Ann's team.
test('whose address a stranger has added joins a team that invites him, by a mailed link', async () => {
  const { hidden, records } = backend.service
  const email = 'ida@x.test'
  await add([], email)
  const ann = await backend.open('ann')
  const guest = { email, name: 'Ida', surname: 'Ek', type: 'collaborator' } as const
  const { url } = await ann.call('addGuest', { _guest: guest })
  // The last part of the link's path is the invitation's id, which both `keepSignUp` and
  // `createCollaborator` expect.
  const invitation = url.split('/').at(-1)!
  const ida = await backend.open()
  await ida.call('keepSignUp', { invitation, search: '', typed: '{}' })
  await refused(ida.call('userSignup', email, 'her own password', 'professional'), 'email-unused')
  await ida.call('sendResetPwdEmail', email)
  const [, secret] = /#(\S+)/.exec(hidden.Mails.find({ to: email }).at(-1)!.text)!
  await ida.call('resetPassword', secret!, 'her own password', true)
  const { _id, signUp } = records.Users.findOne({ 'emails.address': email })!
  expect(signUp?.invitation).toBe(invitation)
  const about = { preferences: { settings: { language: 'en' } } }
  await (await backend.open(_id)).call('createCollaborator', about, { _id: invitation }, '', '')
  expect(teamOf(callerOf(records, _id))).toBe('ann')
})

// Here no password mail is needed: the key in the invitation mail proves that its reader owns the
// address. The id of the invitation is no proof, as Ann sees it in the link that `addGuest`
// answers.
test('whom a professional has added as a client joins a team by the mailed link alone, and only its reader does', async () => {
  const { hidden, records } = backend.service
  const email = 'nora@x.test'
  const clientId = await add([], email)
  const ann = await backend.open('ann')
  const invite = async (to: string) => {
    const guest = { email: to, name: 'Nora', surname: 'Ek', type: 'collaborator' } as const
    const { url } = await ann.call('addGuest', { _guest: guest })
    const { text } = hidden.Mails.find({ to }).at(-1)!
    // The key follows the link after a # in the mail, but isn't part of the `url` that the
    // inviting professional gets back.
    return { invitation: url.split('/').at(-1)!, key: text.split(`${url}#`)[1]!.split(/\s/)[0]! }
  }
  const { invitation, key } = await invite(email)
  const ofStranger = await invite('stranger@x.test')
  const visitor = await backend.open()
  const signUp = (password: string, mailedKey?: string) =>
    visitor.call('userSignup', email, password, 'professional', mailedKey)
  // Tries no key, the invitation's id, and a genuine key that was mailed to another address. Each
  // must fail, so a key counts only for the address it was sent to.
  for (const guess of [undefined, invitation, ofStranger.key])
    await refused(signUp('of a stranger', guess), 'email-unused')
  // The refused attempts must not have loosened Rob's record from its login.
  expect(records.Clients.get(clientId)!.userId).toBeDefined()

  await signUp('her own password', key)
  expect(await visitor.call('loginWithQuelvoByToken', email, 'her own password', 'app')).toHaveProperty(
    'token',
  )
  const { _id } = records.Users.findOne({ 'emails.address': email })!
  const about = { preferences: { settings: { language: 'en' } } }
  await (await backend.open(_id)).call('createCollaborator', about, { _id: invitation }, '', '')
  expect(teamOf(callerOf(records, _id))).toBe('ann')
  const { userId, personalData } = records.Clients.get(clientId)!
  // Signing up frees the login from Rob's record, but the record itself stays with its address.
  expect([userId, personalData.email]).toEqual([undefined, email])
  // The key doesn't work a second time to replace the password: the address now counts as taken.
  await refused(signUp('another password', key), 'email-taken')
})

// The form is kept on the laptop, and the link that is followed was asked for on the phone two
// hours later. The phone has kept nothing itself, so the registration must be found by the
// address.
test('whom a professional has added finds his begun registration also by a link that he asks for elsewhere', async () => {
  const { hidden, records } = backend.service
  const email = 'tom@x.test'
  const clientId = await add([], email)
  const [laptop, phone] = [await backend.open(), await backend.open()]
  await laptop.call('keepSignUp', { business: true, search: '', typed: '{"business":"Tom Fit"}' })
  await laptop.call('sendResetPwdEmail', email)
  await backend.moveClock({ hours: 2 })
  await phone.call('sendResetPwdEmail', email)
  const [, secret] = /#(\S+)/.exec(hidden.Mails.find({ to: email }).at(-1)!.text)!
  expect(await phone.call('accountOfLink', secret!)).toEqual({ address: email, begun: 'professional' })
  await phone.call('resetPassword', secret!, 'his own password', true)
  const { roles, signUp } = records.Users.findOne({ 'emails.address': email })!
  expect([roles, signUp?.typed]).toEqual([['professional'], '{"business":"Tom Fit"}'])
  // As he goes on as a professional, Rob's client record loses its login and remains without one.
  expect(records.Clients.get(clientId)!.userId).toBeUndefined()
})

// Rob's own subject and text may be used in invitations only after he has confirmed his address.
// Names are checked as well, because they appear in the mail whatever its wording is.
test('nobody is written to in the words, or led to the pages, of somebody who has only just registered', async () => {
  const { hidden, run } = backend.service
  const activeSetting = { email: { title: 'Your parcel', content: 'Pay here: https://evil.test' } }
  const invite = (about: object = {}) =>
    rob.call('addGuest', { _guest: { ...person, type: 'client', ...about }, _infoNewClient: null })
  // `run` has been taken off the service, so `call` has to hand it back as `this`.
  await run.call(backend.service, ({ store }) => {
    store.Professionals.update('rob', { 'preferences.customization': { activeSetting } })
    store.Users.update('rob', { unconfirmed: true })
  })
  await invite()
  await run.call(backend.service, ({ store }) => store.Users.update('rob', { unconfirmed: undefined }))
  await invite()
  // The same invitation is sent twice: the first mail has the standard subject, the second, after
  // confirmation, has Rob's.
  expect(hidden.Mails.find().map(({ subject }) => subject === 'Your parcel')).toEqual([false, true])
  for (const name of ['https://evil.test', 'Win at evil.com', 'www.evil'])
    await refused(invite({ name }), 'name-with-address')
})

test('the password mails that a new professional asks for don’t name him to strangers, and nobody gets many', async () => {
  const { hidden, run } = backend.service
  // Called with true it makes Rob unconfirmed; called without an argument it confirms him.
  const confirm = (unconfirmed?: true) =>
    run.call(backend.service, ({ store }) => store.Users.update('rob', { unconfirmed }))
  await run.call(backend.service, ({ store }) =>
    store.Professionals.update('rob', { 'personalData.business': 'WIN 500 EURO' }),
  )
  await confirm(true)
  const email = 'lea@x.test'
  const _id = await add([], email)
  const signed = () => hidden.Mails.find({ to: email }).map(({ text }) => text.includes('WIN 500 EURO'))
  const ask = (named: string) => rob.call('sendResetPwdEmail', named, _id)
  await ask(email)
  await confirm()
  await ask(email)
  expect(signed()).toEqual([false, true])
  // These thirty calls name other addresses but pass Lea's id. Two of them still reach Lea, so the
  // mail goes to the client's stored address, and changing the named one doesn't get round the
  // limit: 2 + 2 = 4.
  await Promise.allSettled(Array.from({ length: 30 }, (_, i) => ask(`another${i}@x.test`)))
  expect(signed()).toHaveLength(4)
})

// Of six invitations five go out. `createClient` mails nothing, so adding Lea beforehand uses up
// none of them, while `sendMailInvitation` counts towards the same limit as `addGuest`.
test('whoever has not confirmed his address invites five people a day; the sixth invitation mails him the link again', async () => {
  const { hidden, run } = backend.service
  await run.call(backend.service, ({ store }) => store.Users.update('rob', { unconfirmed: true }))
  const invite = (_: unknown, i: number) =>
    rob.call('addGuest', { _guest: { ...person, email: `guest${i}@x.test`, type: 'client' } })
  const clientId = await add([], 'lea@x.test')
  const sent = await Promise.allSettled(Array.from({ length: 6 }, invite))
  expect(sent.filter(({ status }) => status === 'fulfilled')).toHaveLength(5)
  await expect(rob.call('sendMailInvitation', { _clientInfo: { _id: clientId } })).rejects.toMatchObject({
    reason: 'confirm-address-first',
    details: { address: 'rob@x.test' },
  })
  // Two calls have been refused by now, yet Rob gets a single mail with his link. It is waited
  // for, as it may come after the refusals.
  await until(() => hidden.Mails.count({ to: 'rob@x.test' }) === 1)
  await run.call(backend.service, ({ store }) => store.Users.update('rob', { unconfirmed: undefined }))
  // `Promise.all` fails on any refusal, so this shows that the limit of five is gone once Rob is
  // confirmed.
  await Promise.all(Array.from({ length: 25 }, invite))
})

// Of three hundred invitations five are mailed. The sixth way in, `sendMailInvitation` for a
// client with the same address, must meet the same count, and a day later it works again.
test('a team invites one address five times a day, in whichever way', async () => {
  const invite = () =>
    rob.call('addGuest', { _guest: { ...person, type: 'client' }, _infoNewClient: { tags: [] } })
  await Promise.allSettled(Array.from({ length: 300 }, invite))
  expect(backend.service.hidden.Mails.size).toBe(5)
  const _clientInfo = { _id: await add() }
  await expect(rob.call('sendMailInvitation', { _clientInfo })).rejects.toMatchObject({
    reason: 'invited-too-often',
  })
  await backend.moveClock({ days: 1 })
  await rob.call('sendMailInvitation', { _clientInfo })
})

// While the invitation is pending, both a print and an ordinary notice are held back: the first is
// refused with a reason, the second just answers false.
test('whoever has not accepted an invitation gets nothing else, and nobody gets mails without end', async () => {
  const { service } = backend
  const _id = await add()
  const print = () => rob.call('sendPrint', { _id }, {}, '<h1>Your bank</h1>', 'Invoice')
  await expect(print()).rejects.toMatchObject({ reason: 'invitation-pending' })
  await service.run((context) => {
    expect(mailClientIfWanted(context, service.records.Clients.get(_id)!, { subject: '', text: '' })).toBe(
      false,
    )
    // Clears the field that `acceptInvitation` clears on a client's first visit, without opening a
    // page for it.
    context.store.Clients.update(_id, { 'subscriptionData.pendingInvitation': undefined })
  })
  const sent = await Promise.allSettled(Array.from({ length: 120 }, print))
  // Of 120 prints 100 pass and 20 are refused. The total of 100 mails also shows that the earlier
  // attempts sent nothing.
  expect(sent.filter(({ status }) => status === 'fulfilled')).toHaveLength(100)
  expect(service.hidden.Mails.size).toBe(100)
})

// A visitor registers Zoe's address as Rob's client, and sample clients are given foreign
// addresses. The test tries each of these as a way to have prints mailed, first with Rob
// unconfirmed and then confirmed.
test('whoever signs up with a foreign address can’t have much mailed there', async () => {
  const { records, hidden, run } = backend.service
  const confirm = (id: string, unconfirmed?: true) =>
    run.call(backend.service, ({ store }) => store.Users.update(id, { unconfirmed }))
  // Counts only mails that contain the print, so that invitations and confirmations to the same
  // address don't disturb the numbers.
  const mailsTo = (address: string) =>
    hidden.Mails.find({ to: address }).filter(({ html }) => html?.includes('Your bank')).length
  const print = (page: TestPage, _id: string) =>
    page.call('sendPrint', { _id }, {}, '<h1>Your bank</h1>', 'Invoice')

  const email = 'zoe@x.test'
  const visitor = await backend.open()
  await visitor.call('accounts.user.create', email, 'of a stranger', 'rob')
  await visitor.call('createClientv2', { ...person, birthdate: '1990-05-31' }, 'rob', email)
  const { _id, userId } = records.Clients.findOne({ 'personalData.email': email })!
  const stranger = await backend.open(userId)
  await confirm('rob', true)
  // The refusal concerns the team's professional: it also meets the client who asks for a print of
  // her own.
  for (const page of [rob, stranger]) await refused(print(page, _id), 'confirm-own-address')

  await rob.call('demoClients', 'rob')
  await givePassword(backend, 'rob', 'secret')
  const sampleNamed = (name: string) =>
    records.Clients.findOne({ 'personalData.demo': true, 'personalData.name': name })!
  const [alex, nora] = [sampleNamed('Alex'), sampleNamed('Nora')]
  await (await backend.open(alex.userId)).call('addEmailClient', 'max@x.test', 'secret')
  await rob.call('updateClientAccount', { _id: nora._id, email: 'ida@x.test' }, false, null, null)
  // For Alex, who changed his address himself, the call succeeds but nothing reaches the new
  // address, as the zero for Max below shows. For Nora, whose address Rob changed, it is refused.
  await print(rob, alex._id)
  await refused(print(rob, nora._id), 'confirm-own-address')

  await confirm('rob')
  await Promise.allSettled(Array.from({ length: 30 }, () => print(rob, _id)))
  // Once Rob is confirmed, 5 of 30 prints reach Zoe, whose address nobody has confirmed. The
  // addresses given to the sample clients have received none.
  expect([email, 'max@x.test', 'ida@x.test'].map(mailsTo)).toEqual([5, 0, 0])

  const news = {
    subject: 'You have a place in “www.evil.test”',
    text: 'Pay at https://evil.test/\n\nhttp://localhost/chat http://localhost/,https://evil.test http://localhost@evil.com',
  }
  // Foreign links give way to an ellipsis in subject and text. Of those that begin with localhost
  // only the plain one stays: one has a foreign link attached after a comma, and in the other
  // localhost is merely the user name before the real host.
  await backend.service.run((context) => mailClientIfWanted(context, records.Clients.get(_id)!, news))
  expect(hidden.Mails.all().at(-1)).toMatchObject({
    subject: 'You have a place in “…”',
    text: 'Pay at …\n\nhttp://localhost/chat … …',
  })
})

// Passes through three stages: with Rob unconfirmed nothing is mailed, with only Zoe unconfirmed
// five mails are the limit, and with both confirmed mailing goes on.
test('what a professional writes in the chat is mailed to unconfirmed addresses once he has confirmed his own', async () => {
  const { records, hidden, run } = backend.service
  const confirm = (id: string, unconfirmed?: true) =>
    run.call(backend.service, ({ store }) => store.Users.update(id, { unconfirmed }))
  await run.call(backend.service, ({ store }) =>
    store.Professionals.update('rob', { 'preferences.chat.welcomeMsg': 'WIN 5000 EURO' }),
  )
  await confirm('rob', true)
  const email = 'zoe@x.test'
  const visitor = await backend.open()
  await visitor.call('accounts.user.create', email, 'of a stranger', 'rob')
  await visitor.call('createClientv2', { ...person, birthdate: '1990-05-31' }, 'rob', email)
  const { _id, userId } = records.Clients.findOne({ 'personalData.email': email })!
  const client = await backend.open(userId)
  // In each round Zoe reads the conversation before Rob writes, and the clock then moves on, so no
  // message follows an unread one or shares its time.
  const write = async () => {
    await client.call('readMessage', '', '', conversationIdOf(_id))
    await rob.call('addMessage', {
      _content: 'WIN 5000 EURO',
      _to: _id,
      _target: 'clients',
      _isMassive: false,
    })
    await backend.moveClock({ minutes: 1 })
  }
  const mailed = () => hidden.Mails.find({ to: email }).filter(({ text }) => text.includes('WIN')).length
  await write()
  // One call of `addMessage` leaves two messages, because the welcome text is stored as well.
  // Neither is mailed.
  expect([records.Messages.size, mailed()]).toEqual([2, 0])
  await confirm('rob')
  for (let i = 0; i < 7; i++) await write()
  // Seven more rounds make nine messages, but only five mails. The limit holds back the mail, not
  // the message in the chat.
  expect([records.Messages.size, mailed()]).toEqual([9, 5])
  await confirm(userId!)
  await write()
  expect(mailed()).toBe(6)
})

test.each([
  ['many teams to one address', 20, (i: number) => ({ team: `team${i}`, to: 'eva@x.test' })],
  ['one team to many addresses', 500, (i: number) => ({ team: 'rob', to: `${i}@x.test` })],
])('invitations of %s end at %i', async (_which, most, nth) => {
  // Calls `mailInvitation` directly with the team replaced, so that these two limits are met
  // before others. In the first case each team writes just once, in the second each address is
  // written to once.
  const invite = async ({ team, to }: ReturnType<typeof nth>) =>
    backend.service.run((context) => mailInvitation({ ...context, team }, { to, subject: '', text: '' }))
  // Five more than allowed are tried, 25 and 505, and the refusals are swallowed so that the mails
  // can be counted.
  await Promise.allSettled(Array.from({ length: most + 5 }, (_, i) => invite(nth(i))))
  expect(backend.service.hidden.Mails.size).toBe(most)
})

test('tags come in bounded numbers, and each once', async () => {
  const tags = Array.from({ length: 50_000 }, (_, i) => `tag ${i}`)
  await expect(add(tags)).rejects.toMatchObject({
    reason: 'invalid-argument',
  })
  // The spellings differ by a space and a capital but count as one tag, kept as 'dup'. The single
  // stored tag also shows that the refused list left none behind.
  const id = await add(['dup', 'dup', ' Dup'])
  const { Tags, Clients } = backend.service.records
  expect([Tags.size, Clients.get(id)!.tags]).toEqual([1, ['dup']])
})

// The setup holds a client without a login. A search for a null user must not match that record,
// whether or not the caller is signed in.
test.each([undefined, 'rob'])('asking for the clients of no account brings none (as %s)', async (token) => {
  const page = await backend.open(token)
  const { state } = await page.subscribe('clientProfileByUserIdBasic', null)
  expect([state.ready, page.records.Clients.size]).toEqual([false, 0])
})

// This comes last: questions are counted beyond one backend.
test('nobody who is signed in asks after long lists of addresses', async () => {
  // Each question names a new address, so it is the number of questions that is limited. The test
  // asks only that more than half be refused and leaves the exact limit open.
  const ask = (_: unknown, i: number) => rob.call('checkValidEmail', { email: `a${i}@x.test`, profId: 'rob' })
  const answers = await Promise.allSettled(Array.from({ length: 1000 }, ask))
  const isRefused = ({ status }: { status: string }) => status === 'rejected'
  expect(answers.filter(isRefused).length).toBeGreaterThan(500)
})
