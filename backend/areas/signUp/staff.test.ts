/*
 * Tests sign-up from the first login to a finished profile, for professionals and for an invited
 * collaborator, and also the choice of legal texts. Each test gets a backend of its own, in which
 * the leader marta has one open invitation for Íñigo. The helpers follow the order that the server
 * needs: `newcomer` creates a login and opens a page signed in with it, and only then can
 * `openBusiness` or `joinTeam` create the record.
 */
import { mkdirSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { accountByEmail } from '@backend/areas/accounts/logins'
import { addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'

let backend: Awaited<ReturnType<typeof startTestBackend>>

beforeEach(async () => {
  backend = await startTestBackend((context) => {
    addStaff(context, 'marta')
    const guest = { name: 'íñigo', surname: 'sanz', email: 'inigo@x.test', url: '', createdAt: context.now }
    context.store.Guests.insert({ _id: 'invited', type: 'collaborator', professionalId: 'marta', ...guest })
  })
})
afterEach(() => backend.stop())

const records = () => backend.service.records
const recordOf = (email: string) => records().Professionals.findOne({ 'personalData.email': email })!

async function newcomer(email: string, password = 'secret'): Promise<TestPage> {
  await (await backend.open()).call('userSignup', email, password, 'professional')
  return backend.open(accountByEmail(records(), email)!._id)
}

function openBusiness(page: TestPage, subdomain = 'caf2') {
  const record = {
    personalData: { business: 'Café Ñú 2', subdomain },
    tracking: { registerType: 'A' as const },
    registerInfo: {},
  }
  // The address and role sent here have no effect: the record takes the address of the login, by
  // which `recordOf` finds it.
  return page.call('createProfessional', record, 'whoever@x.test', 'admin', 'es')
}

function joinTeam(page: TestPage, _id = 'invited') {
  return page.call(
    'createCollaborator',
    { preferences: { settings: { language: 'de' } } },
    { _id },
    '',
    'professional',
  )
}

test('a new professional has what he needs, under a subdomain of his own, once', async () => {
  const ana = await newcomer('ana@x.test')
  const account = accountByEmail(records(), 'ana@x.test')!._id
  // The visit has to come before the record, because `createProfessional` takes `homeTimeZone`
  // from it.
  await ana.call('registerActivityInApp', account, '', '', 'America/Lima', 300, {}, '')
  await openBusiness(ana)
  await openBusiness(await newcomer('josé@x.test'))
  // Ana has a record by now, so this call returns without creating another.
  await openBusiness(ana, 'another')
  expect(records().Professionals.count({ 'personalData.email': 'ana@x.test' })).toBe(1)
  const { _id, personalData, preferences, registerInfo } = recordOf('ana@x.test')
  // The number is put after the whole stem, so the second 'caf2' becomes 'caf21' and not 'caf3'.
  expect([personalData.subdomain, recordOf('josé@x.test').personalData.subdomain]).toEqual(['caf2', 'caf21'])
  expect(preferences.signUpQuestions?.objective1).toBe('Perder grasa')
  expect(registerInfo).toEqual({ registerStage: 0 })
  expect(recordOf('ana@x.test').homeTimeZone).toBe('America/Lima')
  expect(records().SessionTypes.count({ team: _id })).toBe(1)
  // The check is true only if `freeSubdomain` returns the wish unchanged: 'caf2' is in use, 'app'
  // is reserved, and 'a/b' isn't a valid name.
  for (const taken of ['caf2', 'app', 'a/b', ''])
    expect(await ana.call('checkSubdomainV2', taken)).toBe(false)
})

test('a registration can be repeated until its record stands, with the same password', async () => {
  await newcomer('ana@x.test')
  // The login has no record yet, so a wrong password gives 'email-unused'. Once the record stands,
  // even the right one gives 'email-taken'.
  await refused(newcomer('ana@x.test', 'another'), 'email-unused')
  await openBusiness(await newcomer('ana@x.test'))
  await refused(newcomer('ana@x.test'), 'email-taken')
})

/** What Ana tells of herself in the first stage. */
const told = (mode: string) => ({
  professionalId: recordOf('ana@x.test')._id,
  name: 'Ana',
  surname: 'Gil',
  businessNumber: '1-5' as const,
  businessLocation: 'online' as const,
  mode,
})

test('the first kind of session is called as in her profession', async () => {
  const ana = await newcomer('ana@x.test')
  await openBusiness(ana)
  const names = []
  // 'PT Individual' has no entry in `sessionsOf`, so the name goes back to 'Training'. The type
  // can be renamed repeatedly as long as its `updatedAt` is unset.
  for (const mode of ['Nutritionist', 'PT Individual', 'Physiotherapist']) {
    await ana.call('updateProfStage1', told(mode))
    names.push(records().SessionTypes.findOne({ team: told(mode).professionalId })?.name.de)
  }
  expect(names).toEqual(['Beratung', 'Training', 'Behandlung'])
})

test('the stage only rises, ends with the profile, and does not come back', async () => {
  const ana = await newcomer('ana@x.test')
  await openBusiness(ana)
  const stage = () => recordOf('ana@x.test').registerInfo?.registerStage
  const about = told('Student')
  await ana.call('updateProfStage2', about.professionalId)
  await ana.call('updateProfStage1', about)
  expect(stage()).toBe(2)
  await ana.call('updateProfessionalProfile', about, undefined, undefined, true)
  // `keepStage` only raises a stage that is a number, as in max(2, 1) = 2 above. The finished
  // profile has none, so none is set again.
  await ana.call('updateProfStage1', about)
  expect(stage()).toBeUndefined()
})

test('who has a British phone begins to sell in pounds, and changes that as he likes', async () => {
  const ana = await newcomer('ana@x.test')
  await openBusiness(ana)
  const about = told('Student')
  const finish = () => ana.call('updateProfessionalProfile', about, undefined, undefined, true)
  const currency = () => recordOf('ana@x.test').preferences.payments?.currency
  const phone = { phone: '7400 123456', dialCode: '+44', countryCode: 'gb', birthdate: '1990-05-31' }
  await ana.call('updateProfStage4', {
    _professionalInfo: { professionalId: about.professionalId, ...phone },
  })
  await finish()
  expect(currency()).toBe('gbp')
  await ana.call('saveCurrencyType', { selectedCurrency: 'usd' })
  // Finishing again must not derive the currency from the phone once more, or the choice of usd
  // would be lost.
  await finish()
  expect(currency()).toBe('usd')
})

test('an invitation makes one collaborator, of the person whom it was sent to', async () => {
  await refused(joinTeam(await newcomer('other@x.test')), 'link-expired')
  const inigo = await newcomer('inigo@x.test')
  await refused(joinTeam(inigo, 'invented'), 'link-expired')
  // Both calls give the same result, so a repeated one makes no second collaborator.
  expect(await joinTeam(inigo)).toBe(await joinTeam(inigo))
  // Íñigo has a record already, so `createProfessional` leaves it as it is, still in marta's team.
  await openBusiness(inigo)
  expect(recordOf('inigo@x.test')).toMatchObject({
    personalData: { name: 'ÍÑIGO' },
    subscriptionData: { teamProfessional: 'marta' },
    preferences: { dashboard: { quickAccess: expect.arrayContaining(['newWorkout']) } },
  })
  expect(accountByEmail(records(), 'inigo@x.test')!.roles).toEqual(['collaborator'])

  // The address in the arguments is not used: the mails go to the collaborator himself and to his
  // leader.
  await inigo.call('collaboratorEnrollmentEmails', {}, {}, 'victim@x.test', 'app')
  expect(backend.service.hidden.Mails.find().map(({ to }) => to)).toEqual(['inigo@x.test', 'marta@x.test'])
  const visitor = await backend.open()
  await visitor.subscribe('guestExposed', 'invited')
  expect(visitor.records.Guests.count()).toBe(0)
})

test('an operator’s legal text replaces the usual one, in every language', async () => {
  const folder = join(backend.service.settings.dataDir, 'legal')
  mkdirSync(folder)
  writeFileSync(join(folder, 'privacyPolicy.es.md'), '# Nuestra')
  const visitor = await backend.open()
  // The operator gave only a Spanish text, yet it is served for German too, ahead of the usual
  // German one.
  expect(await visitor.call('legalText', 'privacyPolicy', 'de')).toBe('# Nuestra')
  expect(await visitor.call('legalText', 'cookiesPolicy', 'de')).toContain('# Cookie-Richtlinie')
  // A folder can't be read as a file, not even by root.
  mkdirSync(join(folder, 'cookiesPolicy.de.md'))
  // A text that is there but can't be read gives an error, and the usual text doesn't quietly take
  // its place.
  await refused(visitor.call('legalText', 'cookiesPolicy', 'de'), 'server-error')
})
