/*
 * Checks how the site behaves inside the phone app, with a simulated phone that keeps a list of
 * what the page asked of it, and that an ordinary page contacts no other site. The tests act
 * through the page, then compare the recorded calls and their arguments. They share one
 * application, started with a newest and an oldest supported app version, so messages sent by one
 * test are still there in the next.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, openEva, press, signIn } from '../application'
import { asked, openOnPhone } from './simulatedPhone'

let app: Application
beforeAll(async () => {
  // These limits give the update test its two cases: 2.5.0 lies between them and may go on, 1.9.0
  // lies below the oldest and may not.
  app = await Application.start({ PHONE_APP_NEWEST: '3.0.0', PHONE_APP_OLDEST: '2.0.0' })
})
afterAll(() => app.stop())

test('without any key a page asks nobody else, and logs no error', async () => {
  const page = await app.blankWindow('coach@demo.test')
  // Both listeners are attached before the first visit, as they would miss what happens earlier.
  // Addresses that don't begin with http, such as data: and blob:, make no outside request and are
  // passed over.
  page.on(
    'request',
    (request) =>
      /^http/.test(request.url()) && !request.url().startsWith(app.url) && page.errors.push(request.url()),
  )
  page.on('console', (line) => line.type() === 'error' && page.errors.push(line.text()))
  await page.goto(`${app.url}/clientes/listado`)
  await page.getByRole('link', { name: 'Calendar' }).first().click()
  // Late requests count too, so the network has to fall quiet before the errors are compared.
  await page.waitForLoadState('networkidle')
  expect(await page.evaluate('trackedEvents.at(0).sentTo')).toEqual([])
  expect(page.errors).toEqual([])
})

test('an old app is asked to update, and one that is too old has no other way', async () => {
  const old = await openOnPhone(app, 'coach@demo.test', '/clientes/listado', { version: '2.5.0' })
  await old.getByRole('alertdialog').getByRole('button', { name: 'Close' }).click()
  await old.getByRole('alertdialog').waitFor({ state: 'detached' })
  await old.getByRole('status').getByText('Update your app').waitFor()

  const older = await openOnPhone(app, undefined, '/acceso', { version: '1.9.0' })
  await press(older, 'Update now')
  // Pressed repeatedly because browsers may let a second Escape close a dialog that has refused
  // the first.
  for (let times = 0; times < 3; times++) await older.keyboard.press('Escape')
  await press(older, 'Update now')
  await expect.poll(() => older.getByRole('alertdialog').getByRole('button').count()).toBe(1)
  // One call for each press of the button: the second press proves that the dialog has outlived
  // both the update link and the Escapes.
  expect((await asked(older, 'open')).map(([, target]) => target)).toEqual(['_system', '_system'])
})

test('a phone that signs in gets notices, and a tapped one opens its page if there is one', async () => {
  const coach = await openOnPhone(app, undefined, '/acceso')
  await signIn(coach, 'coach@demo.test')
  await expect.poll(() => asked(coach, 'registerIdentifiedUser')).toHaveLength(1)
  const [[userId]] = (await asked(coach, 'setExternalUserId')) as [[string]]
  // The phone has to be registered under the very id that was given to the notice service.
  expect(await asked(coach, 'registerIdentifiedUser')).toEqual([[{ userId }]])

  const eva = await app.openAs('eva@demo.test', '/chat')
  // The message takes its recipient from this record, so the record must have arrived first.
  await eva.waitForFunction(`Clients.findOne({})`)
  await eva.evaluate(`qvCall('addMessage', { _content: 'Running late', _target: 'clients',
    _to: Clients.findOne({}).subscriptionData.professionalId })`)
  const notice = JSON.parse(await (await app.open('/outbox')).locator('pre').first().innerText())
  expect(notice).toMatchObject({ playerIds: ['phone-1'], text: 'Running late' })

  await coach.waitForURL('**/dashboard')
  const tap = (data?: object) => coach.evaluate(`phone.tap(${JSON.stringify(data)})`)
  // None of these may lead away from the dashboard. JSON drops an undefined route, so the first
  // tap carries an empty flowrouter object; the tap after the loop carries no data at all.
  for (const route of [undefined, 'nowhere', 'clientInformation']) await tap({ flowrouter: { route } })
  await tap()
  expect(coach.url()).toBe(`${app.url}/dashboard`)
  await tap({ flowrouter: notice.flowrouter })
  await coach.getByRole('article').getByText('Running late').waitFor()
  expect(coach.errors).toEqual([])
})

test('in a chat the phone itself records, and says so when its file can’t be read', async () => {
  const page = await openOnPhone(app, 'coach@demo.test', '/chat', { system: 'iPhone' })
  await page.getByText('Jonas').first().click()
  // Ends when the dialog is gone, which has to happen even if the recording can't be read.
  async function speak() {
    for (const name of ['Record a message', 'Record', 'Pause', 'Continue', 'Finish']) await press(page, name)
    await page.getByRole('dialog').getByRole('button', { name: 'Send' }).click()
    await page.getByRole('dialog').waitFor({ state: 'detached' })
  }
  await speak()
  // The newest message turns to audio once the note is stored, so the recorder's calls are
  // complete when they are compared.
  await expect
    .poll(() => page.evaluate(`Messages.findOne({}, { sort: { createdAt: -1 } }).type`))
    .toBe('audio')
  // Six calls make one recording: Media with its file, then five without arguments, with release
  // as the last.
  expect((await page.evaluate<string[][]>('phone.asked')).slice(-6)).toEqual([
    ['Media', expect.stringMatching(/^\/documents\/audio-phone-\d+\.wav$/)],
    ...['startRecord', 'pauseRecord', 'resumeRecord', 'stopRecord', 'release'].map((name) => [name]),
  ])
  await page.evaluate('phone.unreadable = true')
  await speak()
  await page.getByText('The voice note couldn’t be sent').waitFor()
})

// The target for other sites depends on the system, but our own file below opens in _blank on
// both. The Android row is the one that can tell the two apart.
test.each([
  ['iPhone', '_blank'],
  ['Android', '_system'],
] as const)('links to other sites open on an %s in %s, our own files in the app', async (system, target) => {
  const page = await openOnPhone(app, 'coach@demo.test', '/pagos/facturas', { system })
  await page
    .getByRole('link', { name: /download/i })
    .first()
    .click()
  expect(await asked(page, 'inApp')).toEqual([[expect.stringMatching(/^http/), target, 'location=yes']])

  // Loading a page starts the phone's list of calls anew, so the next comparison sees one call.
  await page.goto(`${app.url}/chat`)
  await page.getByText('Jonas').first().click()
  // The system is part of the address because both runs write in the same chat; with equal
  // addresses the second run would find two links.
  const address = `https://x.test/${system}`
  await page.getByRole('textbox').last().fill(address)
  await press(page, 'Send')
  await page.getByRole('link', { name: address }).click()
  expect(await asked(page, 'inApp')).toEqual([[address, target, 'location=yes']])

  await openEva(page)
  await press(page, 'New note')
  const file = { name: 'blood test.txt', mimeType: 'text/plain', buffer: Buffer.from('Ferritin 12') }
  await page.getByRole('dialog').locator('input[type=file]').setInputFiles(file)
  // The simulated phone must be in place before the link is clicked, or the call would go
  // unrecorded.
  await page.waitForFunction('phone.tap')
  await page.getByRole('link', { name: file.name }).click()
  const ownFile = expect.stringContaining(`${app.url}/cdn/storage/`)
  expect(await asked(page, 'inApp')).toEqual([[ownFile, '_blank', 'location=yes']])
})
