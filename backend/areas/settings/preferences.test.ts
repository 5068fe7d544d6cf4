/*
 * Sends settings and account changes from test pages and checks what they leave behind in the
 * professional's record, in the records of clients and in the mails. Two tables cover the plain
 * cases: one lists answers with the values stored for them, the other lists input that must be
 * refused without a trace. The longer tests follow effects that reach other people, such as a
 * collaborator's open page or the clients' copies of a metric. The backend and Ann's page are
 * replaced before each test, so the order of the tests doesn't matter.
 */
import { afterEach, beforeEach, describe, expect, test } from 'vitest'
import { firstCustomMetrics, setSomePreferences, weightMetricId, type MethodName } from '@/records'
import type { Context } from '@backend/engine'
import { addStaff, givePassword, startTestBackend, until, type TestPage } from '@backend/testing'

let backend: Awaited<ReturnType<typeof startTestBackend>>
let ann: TestPage

beforeEach(async () => {
  backend = await startTestBackend(fill)
  ann = await backend.open('ann')
})
afterEach(() => backend.stop())

/** Ann leads Carl and trains Eva, who is measured, and Ben, who is not. Rob trains Rita. */
function fill(context: Context) {
  // The terms, the currency and the language are here so that the tests can see them survive when
  // a neighbouring setting is saved.
  addStaff(context, 'ann', {
    preferences: { terms: { app_saas: true }, payments: { currency: 'gbp' }, settings: { language: 'de' } },
    customMetrics: firstCustomMetrics(context.now),
  })
  addStaff(context, 'carl', { leader: 'ann' })
  addStaff(context, 'rob')
  // Rita belongs to another professional, so she shows whether a change to "all clients" stays
  // within Ann's team.
  for (const [name, professionalId] of Object.entries({ eva: 'ann', ben: 'ann', rita: 'rob' })) {
    context.store.Clients.insert({
      _id: name,
      createdAt: context.now,
      personalData: { name, surname: 'X', email: `${name}@x.test` },
      subscriptionData: { professionalId },
      ...(name !== 'ben' && {
        evolution: { metrics: [{ id: weightMetricId, name: 'Peso', unit: 'kg', current: 70 }] },
      }),
    })
  }
}

const stored = (id = 'ann') => backend.service.records.Professionals.get(id)!
const client = (id: string) => backend.service.records.Clients.get(id)!
/**
 * Takes the arguments as unknown, so a table can mix methods and also send shapes that the typed
 * call would not let through.
 */
const send = (page: TestPage, name: MethodName, args: unknown[]) => page.connection.call(name, args)

/**
 * The answers are texts, as radio buttons send them. The missing minutes are allowed because the
 * limit they belong to is off.
 */
const booking = {
  since: 'week',
  limitTimeSchedule: 'false',
  limitTimeCancel: 'true',
  minutesLimitSchedule: null,
  minutesLimitCancel: 120,
  seeLimitForBook: 'true',
  seeSessionAttendees: 'false',
  startSessionNotify: 'false',
  bookSessionNotify: 'true',
  cancelSessionNotify: 'false',
}
const chat = {
  _value: 'no',
  _preferencesLimitChat: { limitChat: 'true', limitNumChat: 20 },
  _calEventFeedBackMsg: 'false',
  _updateAllClients: false,
  _sendAudioClient: 'true',
  _textInitial: 'Hello',
} as const
/**
 * Descriptions may be empty while objectives may not, which the refusal table checks with a blank
 * one.
 */
const questions = {
  ...{
    _objective1: 'Run',
    _desc1: '',
    _objective2: 'Lift',
    _desc2: 'Heavy',
    _objective3: 'Rest',
    _desc3: '',
  },
  ...{
    _askClientWeight: 'false',
    _askMetricsDefaut: 'true',
    _askClientHeight: 'true',
    _askClientGender: 'false',
  },
  ...{ _askObjective: 'true', _askIncludePARQ: 'false', _askClientPhone: 'required' },
}
/**
 * These are the fields that a profile call must have, plus an empty birthdate, which means that
 * none is known.
 */
const account = {
  professionalId: 'ann',
  name: 'Ann',
  surname: 'Lee',
  businessLocation: 'online',
  birthdate: '',
}

// prettier-ignore
test.each<[MethodName, unknown[], object]>([
  ['bookingPreferences', [booking], { bookingPreferences: { bookSince: 'week', limitTimeToSchedule: false, limitTimeToCancel: true, minutesLimitCancel: 120, seeSessionAttendees: false } }],
  ['chatPreferences', [chat], { preferences: { chat: { withAll: 'no', preferencesLimitChat: { limitChat: 'true', limitNumChat: 20 }, calEventFeedBackMsg: false, welcomeMsg: 'Hello' } } }],
  ['saveCuestionarioConfig', [questions], { preferences: { signUpQuestions: { desc1: '', desc2: 'Heavy', askWeight: false, askMetricsDefault: true, askHeight: true, askGender: false, includePARQ: false } } }],
  ['saveColabConfig', ['false', 'half_content', true, false, true, 'false', false, true, false, 'true'], { preferences: { colab: { user_info: false, visibility: 'half_content', addForms: false, accessSessions: true, validateContent: false, accessPlanAndProducts: false, calendarCols: false, addNewClientsCol: true } } }],
  ['chatWelcomeMsg', [''], { preferences: { chat: { welcomeMsg: false } } }],
  ['archiveConfig', ['false'], { preferences: { clients: { archiveClients: false } } }],
  ['externalViewConfig', ['true'], { preferences: { library: { btnViewSessionExternal: true } } }],
  ['visibleDaysProgram', ['89'], { preferences: { program: { visibleDays: 89 } } }],
  ['biblioPexoContentVisibility', ['false'], { preferences: { library: { rudeZirContent: false } } }],
  ['termsCondProfessionals', [' https://x.test/terms ', ''], { preferences: { terms: { terms: 'https://x.test/terms', privacy_policy: '', app_saas: true } } }],
  ['saveModifyTax', [{ modifyTax: 'false' }], { preferences: { payments: { modifyTax: false, currency: 'gbp' } } }],
])('%s stores answers as what they mean, keeps their neighbours, and is the leader’s alone', async (name, args, expected) => {
  // The match ignores fields that a row doesn't name. The rows for terms and tax name a neighbour
  // on purpose: app_saas and the currency were stored by fill and must still be there.
  await send(ann, name, args)
  expect(stored()).toMatchObject(expected)
  // Carl sends the same valid arguments, so the refusal can only come from who he is.
  await expect(send(await backend.open('carl'), name, args)).rejects.toMatchObject({ reason: 'not-allowed' })
})

// prettier-ignore
test.each<[MethodName, string, unknown[]]>([
  ['bookingPreferences', 'a limit without minutes', [{ ...booking, minutesLimitCancel: null }]],
  ['bookingPreferences', 'negative minutes', [{ ...booking, minutesLimitCancel: -5 }]],
  ['chatPreferences', 'a limit without a quota', [{ ...chat, _preferencesLimitChat: { limitChat: 'true', limitNumChat: -1 } }]],
  ['visibleDaysProgram', '90 days', ['90']],
  ['visibleDaysProgram', 'no number', ['soon']],
  ['termsCondProfessionals', 'an address that runs code', ['javascript:alert(1)//https://x.test', '']],
  ['saveCuestionarioConfig', 'a blank objective', [{ ...questions, _objective2: ' ' }]],
  ['updateProfessionalProfile', 'a phone with letters', [{ ...account, phone: '600 abc' }]],
  ['updateProfessionalProfile', 'an unknown time zone', [{ ...account, customTimeZone: { isManual: true, timeZone: 'Mars/Olympus' } }]],
  ['updateEmail', 'another account’s address', [' ROB@x.test', 'secret']],
  ['updateAlternativeEmailPT', 'what is no address', ['ann@studio']],
  ['deleteCustomMetricForProfessional', 'the weight', [weightMetricId]],
])('%s refuses %s', async (name, _, args) => {
  await givePassword(backend, 'ann', 'secret')
  const before = stored()
  // The reasons differ from row to row, so it is enough that there is one.
  await expect(send(ann, name, args)).rejects.toHaveProperty('reason')
  expect(stored()).toEqual(before)
})

test('a withdrawn right reaches the collaborator’s open page, and his next call is refused', async () => {
  // Only the last of the ten answers varies. It is the one stored as addNewClientsCol.
  const grant = (mayAdd: boolean) =>
    ann.call('saveColabConfig', true, 'all_content', true, true, true, false, true, true, true, mayAdd)
  const carl = await backend.open('carl')
  // Through this subscription Ann's record gets into the records of Carl's page, where the wait
  // below looks for the change.
  await carl.subscribe('professionalProfile')
  // Whoever may add clients gets as far as the check of what he sends.
  const tryToAdd = () => send(carl, 'createClient', [])

  await grant(true)
  await expect(tryToAdd()).rejects.toMatchObject({ reason: 'invalid-argument' })
  await grant(false)
  // The change arrives on the page some time after Ann's call has returned, hence the wait.
  await until(() => carl.records.Professionals.get('ann')?.preferences.colab?.addNewClientsCol === false)
  await expect(tryToAdd()).rejects.toMatchObject({ reason: 'not-allowed' })
})

test('a preference that a call leaves out keeps its value', async () => {
  await ann.call('printConfig', true, false)
  // Runs the function inside the service because the method itself demands both answers. The
  // undefined one must keep the true from the call above, while the other turns from false to
  // true.
  backend.service.run((context) =>
    setSomePreferences({ ...context, professional: stored() }, 'print', {
      workout: undefined,
      nutriPlan: true,
    }),
  )
  expect(stored().preferences.print).toEqual({ workout: true, nutriPlan: true })
})

test('the message limit goes to the own clients only when asked for', async () => {
  // Eva is Ann's client and Rita is Rob's, so the second value must stay undefined throughout.
  const limits = () => ['eva', 'rita'].map((id) => client(id).subscriptionData.configChat)
  await ann.call('chatPreferences', chat)
  expect(limits()).toEqual([undefined, undefined])
  await ann.call('chatPreferences', { ...chat, _updateAllClients: true })
  // Eva had no allowance before, so she starts with all 20 messages still to send.
  expect(limits()).toEqual([{ numLimitChat: 20, msgPendingSend: 20 }, undefined])
})

test('a metric reaches the measured clients, is hidden and shown for all, and leaves their values when deleted', async () => {
  const copies = () => client('eva').evolution!.metrics
  const metric = { id: 'sleep', name: 'Sleep', unit: 'h', date: new Date(), personal: false as const }
  // Kept from before the change, to prove that another professional's client is left exactly as
  // she was.
  const rita = client('rita')
  await ann.call('newCustomMetricForProfessionalAndUpdateClients', metric)
  // The copy starts at 0 with its own time of change, behind the weight that Eva already had.
  expect(copies()).toEqual([
    { id: weightMetricId, name: 'Peso', unit: 'kg', current: 70 },
    { id: 'sleep', name: 'Sleep', unit: 'h', personal: false, current: 0, updatedAt: expect.any(Date) },
  ])
  // Ben has no measurements, and the new metric must not start any for him.
  expect([client('ben').evolution, client('rita')]).toEqual([undefined, rita])
  // The same id a second time is refused, so a metric can't be added twice.
  await expect(ann.call('newCustomMetricForProfessionalAndUpdateClients', metric)).rejects.toBeDefined()

  // The call takes no wanted state but switches the present one: the first call hides the metric,
  // the second shows it again. The empty objects stand for the weight, whose content doesn't
  // matter here.
  for (const show of [false, true]) {
    await ann.call('updateCustomMetricForProfessional', 'sleep')
    expect([stored().customMetrics, copies()]).toMatchObject([
      [{}, { show }],
      [{}, { show }],
    ])
  }

  const before = copies()
  await ann.call('deleteCustomMetricForProfessional', 'sleep')
  // The professional's entry is only marked as removed and keeps its place in the list, so values
  // that clients already have still have a metric to refer to.
  expect(stored().customMetrics![1]).toMatchObject({ removed: true })
  expect(copies()).toEqual(before)
})

describe('the own account', () => {
  test('what is sent is merged into the profile', async () => {
    const customTimeZone = { isManual: true, timeZone: 'Europe/Madrid' }
    const record = {
      ...account,
      business: ' ',
      phone: '600 11 22 33',
      birthdate: '1990-05-31',
      customTimeZone,
    }
    // The first two false values leave both pictures as they are, and the last says that this is
    // not the end of the sign-up.
    await ann.call('updateProfessionalProfile', record, false, false, false)
    // The blank business is trimmed to nothing and the phone loses its spaces. The email was not
    // sent, so its presence shows that the old data was merged and not replaced.
    expect(stored()).toMatchObject({
      personalData: {
        surname: 'Lee',
        business: '',
        email: 'ann@x.test',
        phone: '600112233',
        birthdate: new Date('1990-05-31'),
      },
      preferences: { settings: { ...customTimeZone, language: 'de' } },
    })
    const ofTheDevice = { isManual: false, timeZone: 'America/Los_Angeles' }
    await ann.call(
      'updateProfessionalProfile',
      { ...record, customTimeZone: ofTheDevice },
      false,
      false,
      false,
    )
    // A zone that the device reported is not kept, so Madrid disappears too. The language in the
    // same block stays.
    expect(stored().preferences.settings).toEqual({ isManual: false, language: 'de' })
  })

  test('a new address needs the password, and the old one is told and stays until the new one is confirmed', async () => {
    const carl = await backend.open('carl')
    await givePassword(backend, 'carl', 'secret')
    await expect(carl.call('updateEmail', 'mine@x.test', 'guessed')).rejects.toMatchObject({
      reason: 'wrong-password',
    })
    await carl.call('updateEmail', ' Carlos@X.test ', 'secret')
    // The warning to the old address is stored before the mail to the new one, and the test relies
    // on that order.
    const [warning, mail] = backend.service.hidden.Mails.find()
    expect([warning!.to, mail!.to]).toEqual(['carl@x.test', 'carlos@x.test'])
    expect(stored('carl').personalData.email).toBe('carl@x.test')
    // The key to confirm with is what follows the # in the mail's link. It is used from a page
    // that was opened without an account.
    await (await backend.open()).call('confirmAddress', /nuevo-correo#(\S+)/.exec(mail!.text)![1]!, 'secret')
    expect(stored('carl').personalData.email).toBe('carlos@x.test')
    // After the move the new address is taken, whatever its capitals, and the old one is free
    // again.
    const areFree = ['CARLOS@x.test', 'carl@x.test'].map((email) => ann.call('checkEmailNotExist', { email }))
    expect(await Promise.all(areFree)).toEqual([false, true])
  })

  test('answers to mails reach the address for clients, but a warning about the own login is not answered to oneself', async () => {
    const carl = await backend.open('carl')
    await ann.call('updateAlternativeEmailPT', 'studio@x.test')
    // Carl's mail names the address of his leader, Ann. In the warning to Ann that address would
    // be her own, so it has none.
    for (const [who, page] of Object.entries({ carl, ann })) {
      await givePassword(backend, who, 'secret')
      await page.call('updateEmail', `new-${who}@x.test`, 'secret')
    }
    // Searching for the old addresses leaves out the mails that went to the new ones.
    const warnings = backend.service.hidden.Mails.find({ to: { $in: ['carl@x.test', 'ann@x.test'] } })
    const answers = warnings.map(({ to, sender }) => [to, sender?.address])
    expect(answers).toEqual([
      ['carl@x.test', 'studio@x.test'],
      ['ann@x.test', undefined],
    ])
  })
})
