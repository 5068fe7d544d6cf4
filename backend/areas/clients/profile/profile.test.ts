/*
 * Checks the profile methods through pages opened as different people, against a backend that is
 * filled anew before each test and stopped after it. Results are mostly read straight from the
 * stored records and from the outgoing mails, whose links carry the secrets for the next step. The
 * cases about addresses rest on two facts of the seed: eva's login opens one client record, while
 * hugo's opens two, in the teams of two different professionals.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import type { Client } from '@/records'
import { dayMs, type Context } from '@backend/engine'
import { addAccount, addStaff, givePassword, startTestBackend, type TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'

function fill(context: Context): void {
  addStaff(context, 'coach')
  addStaff(context, 'trainer', { leader: 'coach' })
  // The preference takes the editing of clients away from the collaborators of this team, which is
  // why `helper` is refused further down.
  addStaff(context, 'strict', { preferences: { colab: { editUserInfo: false } } })
  addStaff(context, 'helper', { leader: 'strict' })
  addStaff(context, 'rival')
  const add = (_id: string, userId: string, subscriptionData: Client['subscriptionData']) =>
    context.store.Clients.insert({
      _id,
      userId,
      createdAt: context.now,
      tags: ['vip'],
      personalData: { name: userId, surname: 'Gil', email: `${userId}@x.test`, allergies: ['Soy'] },
      subscriptionData,
      evolution: { height: 170 },
    })
  for (const name of ['eva', 'hugo']) addAccount(context, name, 'client')
  // Two of these four don't belong to the team: `gone` has no staff record at all, and `rival`
  // leads a team of his own.
  add('eva', 'eva', { professionalId: 'coach', collaboratorId: ['gone', 'trainer', 'rival', 'coach'] })
  add('hugo', 'hugo', { professionalId: 'strict', collaboratorId: ['helper'] })
  // With this second record hugo's login is shared. The pending invitation is what lets
  // `changeAddress` split this record off instead of refusing.
  add('hugoAdded', 'hugo', { professionalId: 'rival', pendingInvitation: true })
}

let backend: Awaited<ReturnType<typeof startTestBackend>>
let coach: TestPage
beforeEach(async () => {
  backend = await startTestBackend(fill)
  coach = await backend.open('coach')
})
afterEach(() => backend.stop())

const client = (id = 'eva') => backend.service.records.Clients.get(id)!
/**
 * The login address lives in the account, apart from `personalData.email`, and the two can differ
 * while a change waits for confirmation.
 */
const loginOf = (id: string) => backend.service.records.Users.get(client(id).userId)!.emails[0]!.address

test('a save keeps what it does not name', async () => {
  // The limit is typed as text: '-5' becomes -5 and is then raised to -1, the lowest value that is
  // stored.
  const record = { _id: 'eva', name: 'EVA', birthdate: '1990-02-03', numLimitChat: '-5' }
  // The tag is expected trimmed and in lower case, and the services in a fixed order, whatever
  // order they were sent in.
  await coach.call('updateClientAccount', record, false, [' New '], ['Nutrición', 'Entrenamiento'])
  expect(client()).toMatchObject({
    tags: ['new'],
    personalData: {
      name: 'EVA',
      surname: 'Gil',
      birthdate: new Date('1990-02-03'),
      allergies: ['Soy'],
      services: ['Entrenamiento', 'Nutrición'],
    },
    subscriptionData: { configChat: { numLimitChat: -1 } },
    evolution: { height: 170 },
  })
})

test('who may not know how to reach a client sees all else, so that no form of his empties it', async () => {
  const more = { phone: '600112233', notes: 'Vegan', motto: 'Slowly' }
  await backend.service.run(({ store }) => {
    // This replaces `personalData` as a whole, so the present fields are spread in first. `motto`
    // is not a field of the account form, which shows that unknown fields are passed on too.
    store.Clients.update('eva', { personalData: { ...client().personalData, ...more }, consents: {} })
  })
  const trainer = await backend.open('trainer')
  await trainer.subscribe('clientProfileByID', 'eva', 'clientInformation')
  const { email: _email, phone: _phone, ...open } = client().personalData
  // Comparing the whole record makes the test fail for any stored field that is held back besides
  // these two. A form that doesn't get a field would save it as empty.
  expect(trainer.records.Clients.get('eva')).toEqual({ ...client(), personalData: open })
})

test('emptied fields are emptied, by the team or by the client', async () => {
  await coach.call('updateConfigChatClient', 'eva', 30, 4)
  const emptied = { _id: 'eva', birthdate: '', phone: '', gender: '', injuries: '', notes: '' } as const
  // An empty list of tags takes all tags away, while null would leave them alone. The height 0 and
  // the limit '' both turn into null, which removes the stored value.
  await coach.call('updateClientAccount', { ...emptied, height: 0, numLimitChat: '' }, false, [], null)
  const { evolution, personalData, subscriptionData, tags } = client()
  expect([evolution!.height, subscriptionData.configChat, personalData.birthdate, tags]).toEqual([
    undefined,
    undefined,
    undefined,
    [],
  ])
  // Emptied texts stay as empty strings, unlike the birthdate, which is removed.
  expect(personalData).toMatchObject({ phone: '', gender: '', injuries: '', notes: '' })

  const eva = await backend.open('eva')
  // The coach has just removed the height, so it needs a value again before the client can be seen
  // to empty it.
  await eva.call('updateClientAccount', { _id: 'eva', height: 171 })
  await eva.call('updateClientAccount', { _id: 'eva', height: 0 })
  expect(client().evolution!.height).toBeUndefined()
})

test('an unchanged chat limit gives no messages back', async () => {
  await coach.call('updateConfigChatClient', 'eva', 30, 4)
  // '30' is read as 30 and equals the stored limit, so the quota is not written. Otherwise the 4
  // messages left would become 30 again.
  await coach.call('updateClientAccount', { _id: 'eva', numLimitChat: '30' }, false, null, null)
  expect(client().subscriptionData.configChat).toEqual({ numLimitChat: 30, msgPendingSend: 4 })
})

test.each([
  ['coach', { _id: 'eva', phone: '12345678' }, [], 'invalid-argument'],
  ['coach', { _id: 'eva', numLimitChat: 'abc' }, [], 'invalid-argument'],
  ['coach', { _id: 'eva' }, ["o'clock"], 'tag-with-quotes'],
  ['coach', { _id: 'eva', email: 'rival@x.test' }, [], 'email-taken'],
  ['trainer', { _id: 'eva', email: 'mine@x.test' }, [], 'not-allowed'],
  ['helper', { _id: 'hugo' }, [], 'not-allowed'],
  ['strict', { _id: 'hugo', email: 'mine@x.test' }, [], 'login-is-shared'],
])('%s is refused %o with the tags %j', async (who, record, tags, reason) => {
  // Some refusals come after a write: with a taken address, the name 'X' is already stored when
  // `changeAddress` refuses. The equal record at the end shows that a refused call leaves nothing
  // behind.
  const before = client(record._id)
  const page = await backend.open(who)
  await expect(
    page.call('updateClientAccount', { ...record, name: 'X' }, false, tags, []),
  ).rejects.toMatchObject({ reason })
  expect(client(record._id)).toEqual(before)
})

test('a new address is the new login, and adding somebody is no way into his account', async () => {
  // Eva has no password yet, so the login moves at once, without a confirmation.
  await coach.call('updateClientAccount', { _id: 'eva', email: 'Eva@new.test' }, false, null, null)
  expect([client().userId, loginOf('eva')]).toEqual(['eva', 'eva@new.test'])

  const rival = await backend.open('rival')
  // Hugo's login opens two records, so this one gets a new account and hugo keeps his own address.
  await rival.call('updateClientAccount', { _id: 'hugoAdded', email: 'thief@x.test' }, false, null, null)
  expect([loginOf('hugo'), loginOf('hugoAdded')]).toEqual(['hugo@x.test', 'thief@x.test'])
})

test.each(['hugo', undefined])(
  'an offer that went to somebody else’s address is followed by an invitation to the right one (login: %s)',
  async (userId) => {
    // The two runs reach the mail by different ways: with hugo's login a new account is split off,
    // and without a login the account is made while mailing. The offered add-on is needed, because
    // without an offer or an accepting link nobody is invited anew.
    await backend.service.run(({ store }) =>
      store.Clients.update('hugoAdded', { userId, 'subscriptionData.offeredAddons': ['pack'] }),
    )
    const rival = await backend.open('rival')
    await rival.call('updateClientAccount', { _id: 'hugoAdded', email: 'ida@x.test' }, false, null, null)
    const [mail, ...others] = backend.service.hidden.Mails.find()
    expect([mail?.to, others]).toEqual(['ida@x.test', []])
    const [, secret] = /nueva-clave#(\S+)/.exec(mail!.text)!
    await (await backend.open()).call('resetPassword', secret!, 'her own password')
    // The secret sets the password of the new account only, so hugo's login keeps its address.
    expect([loginOf('hugoAdded'), loginOf('hugo')]).toEqual(['ida@x.test', 'hugo@x.test'])
  },
)

test('whoever has a password logs in with his new address once he has confirmed it there', async () => {
  await givePassword(backend, 'eva', 'her own secret')
  const { Mails } = backend.service.hidden
  const visitor = await backend.open()
  const move = (email: string) => coach.call('updateClientAccount', { _id: 'eva', email }, false, null, null)
  // Takes the last mail to the new address, because each newer link makes the former one expire.
  const newestLink = () => /nuevo-correo#(\S+)/.exec(Mails.find({ to: 'eva@new.test' }).at(-1)!.text)![1]!
  const logsIn = async (email: string) =>
    'token' in (await visitor.call('loginWithQuelvoByToken', email, 'her own secret', 'app'))

  // Each change sends two mails, one to the proposed address and one to the address that still
  // logs in.
  await move('typo@new.test')
  await move('eva@new.test')
  expect(Mails.find().map(({ to }) => to)).toEqual([
    'typo@new.test',
    'eva@x.test',
    'eva@new.test',
    'eva@x.test',
  ])
  // The record shows the new address at once, but the login follows only after the confirmation.
  expect(client().personalData.email).toBe('eva@new.test')
  expect([await logsIn('eva@x.test'), await logsIn('eva@new.test')]).toEqual([true, false])
  const [, ofTypo] = /#(\S+)/.exec(Mails.findOne({ to: 'typo@new.test' })!.text)!
  await refused(visitor.call('confirmAddress', ofTypo!, 'her own secret'), 'link-expired')

  // Whoever reads the new mailbox gets no password there, only the link anew.
  const first = newestLink()
  // Asking for a password at the unconfirmed address sends the password link to the old mailbox
  // and a fresh confirmation to the new one, which ends `first`.
  await visitor.call('sendResetPwdEmail', 'eva@new.test')
  expect(Mails.find({ text: { $regex: 'nueva-clave' } }).map(({ to }) => to)).toEqual(['eva@x.test'])
  await refused(visitor.call('confirmAddress', first, 'her own secret'), 'link-expired')
  // A wrong password doesn't use the link up, since the same one is followed with success below.
  await refused(visitor.call('confirmAddress', newestLink(), 'of his coach'), 'wrong-password')
  expect(loginOf('eva')).toBe('eva@x.test')

  // If it were somebody else's link, following it would discard what is being written in other windows.
  const isOwn = (page: typeof coach) => page.call('confirmsOwnAddress', newestLink())
  expect([await isOwn(await backend.open('eva')), await isOwn(coach)]).toEqual([true, false])

  // The secret is kept, so that the later attempts open this very link and not a newer one.
  const followed = newestLink()
  const open = (password: string) => visitor.call('confirmAddress', followed, password)
  await open('her own secret')
  expect([await logsIn('eva@x.test'), await logsIn('eva@new.test')]).toEqual([false, true])

  // Opened again, the link logs in. It never undoes a newer change.
  await refused(open('a guess'), 'wrong-password')
  expect(await open('her own secret')).toHaveProperty('token')
  await move('later@new.test')
  await refused(open('her own secret'), 'link-expired')
  expect(loginOf('eva')).toBe('eva@new.test')
})

test('the address with which somebody still logs in can be his again', async () => {
  await givePassword(backend, 'eva', 'her own secret')
  // True means that the coach may enter the address. It is false while the record holds it, and
  // true once only eva's own login does.
  const isFree = () => coach.call('checkEmailNotExist', { email: 'eva@x.test' })
  expect(await isFree()).toBe(false)
  // The second round goes back to the address that eva still logs in with. Her own account holds
  // it, so the waiting change is dropped and the link to the typo expires.
  for (const email of ['typo@new.test', 'eva@x.test']) {
    if (email === 'eva@x.test') expect(await isFree()).toBe(true)
    await coach.call('updateClientAccount', { _id: 'eva', email }, false, null, null)
  }
  const [, secret] = /#(\S+)/.exec(backend.service.hidden.Mails.findOne({ to: 'typo@new.test' })!.text)!
  await refused((await backend.open()).call('confirmAddress', secret!, 'her own secret'), 'link-expired')
  expect([client().personalData.email, loginOf('eva')]).toEqual(['eva@x.test', 'eva@x.test'])
})

test('a client whose coach has mistyped the address gets the password links, and puts the record right', async () => {
  await givePassword(backend, 'eva', 'her own secret')
  const { Mails } = backend.service.hidden
  await coach.call('updateClientAccount', { _id: 'eva', email: 'typo@new.test' }, false, null, null)
  // The mistyped address was never confirmed, so its real owner can still open an account with it.
  await (await backend.open()).call('accounts.user.create', 'typo@new.test', 'of its owner', 'coach')
  await coach.call('sendResetPwdEmail', 'typo@new.test', 'eva')
  expect(Mails.find({ text: { $regex: 'nueva-clave' } }).map(({ to }) => to)).toEqual(['eva@x.test'])

  const mailed = Mails.count()
  const eva = await backend.open('eva')
  // Putting back the address that she logs in with needs no confirmation, so the answer is false
  // and the number of mails stays the same.
  expect(await eva.call('addEmailClient', 'eva@x.test', 'her own secret')).toBe(false)
  expect([client().personalData.email, Mails.count()]).toEqual(['eva@x.test', mailed])
})

test('a client changes who he is, and not how the team files him', async () => {
  const eva = await backend.open('eva')
  const record = { _id: 'eva', nickName: 'Evi', numLimitChat: '999', email: 'other@x.test' }
  // The limit, tags and address that a client sends along are passed over without a refusal, and
  // the rest is saved.
  await eva.call('updateClientAccount', record, null, ['free'], null)
  expect(client()).toMatchObject({ tags: ['vip'], personalData: { nickName: 'Evi', email: 'eva@x.test' } })
  expect(client().subscriptionData.configChat).toBeUndefined()
})

test.each([
  ['is archived on his date', false, true],
  ['stays when the date is taken back', true, undefined],
])('a client %s', async (_, keepActive, archived) => {
  const archivedAt = new Date(Date.now() + 2 * dayMs)
  await coach.call('updateClientAccount', { _id: 'eva', archivedAt }, false, null, null)
  await backend.moveClock({ days: 1 })
  expect(client().subscriptionData.archived).toBeUndefined()
  // The date has not come yet, so this call takes back a planned end and not an archiving that has
  // happened.
  if (keepActive) await coach.call('removeArchiveClient', { clientId: 'eva' })
  await backend.moveClock({ days: 2 })
  expect(client().subscriptionData.archived).toBe(archived)
})

test('only those who are not in the team are taken off his trainers', async () => {
  await coach.call('updateCollaboratorIdByClient', 'eva')
  // The leader counts as a member of his own team, so `coach` stays, and the order of the others
  // is kept.
  expect(client().subscriptionData.collaboratorId).toEqual(['trainer', 'coach'])
})
