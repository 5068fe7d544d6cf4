/*
 * Runs the application against a local receiver that plays the outside services, then drives a
 * browser and checks what each service was told. One application and one receiver serve all the
 * tests. Each service's address is a path of the receiver, so the helpers pick out requests by
 * path, while calls to the chat, replay and tag scripts are read from globals of the page. The
 * record of requests is emptied before each test. Requests arrive some time after the click that
 * causes them, so a test polls for them before it looks at details.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import type { Page } from 'playwright-core'
import type { AmplitudeEvent, Properties } from '@/records/outside'
import { startReceiver, type Receiver } from '@backend/testing/receiver'
import { Application, openEva, press, signIn } from '../application'
import { fill } from '../signUp/forms'

/** Stands in for the support chat's script: a button that covers everything, and a list of the calls that it gets. */
const widget = `
  const [heard, messenger] = [{}, document.createElement('button')]
  messenger.style = 'position: fixed; right: 0; bottom: 0; z-index: 2147483000'
  messenger.textContent = 'Close messenger'
  messenger.onclick = () => (messenger.remove(), heard.onHide())
  window.commands = []
  window.Intercom = (name, value) => {
    if (name.startsWith('on')) return (heard[name] = value)
    commands.push([name, value])
    if (name.startsWith('show')) document.body.append(messenger), heard.onShow()
  }`

let app: Application
let receiver: Receiver

beforeAll(async () => {
  // The receiver has to be up first, since its url goes into the settings that the application
  // starts with.
  receiver = await startReceiver({
    INTERCOM: widget,
    REPLAY: 'window.sessionReplay = { init: (...args) => (window.replay = args) }',
  })
  // The tests look for some of these values again: 'chat' comes back as the app_id of the chat,
  // 'first' as the first argument of the replay's init.
  const keys = { AMPLITUDE_API_KEY: 'first', MIXPANEL_TOKEN: 'second', INTERCOM: 'chat', HUBSPOT: '42' }
  const services = [
    ...['AMPLITUDE', 'MIXPANEL', 'INTERCOM', 'HUBSPOT'],
    ...['WEB_ANALYTICS', 'TAG_MANAGER', 'CLARITY', 'AD_PIXEL'],
  ]
  // Each name becomes an address: CLARITY_URL, for example, is the receiver's url followed by
  // /CLARITY. The same names serve to make a service fail in the last test.
  app = await Application.start({
    ...keys,
    ...Object.fromEntries(services.map((name) => [`${name}_URL`, `${receiver.url}/${name}`])),
    TAG_MANAGER: 'tags',
    CLARITY: 'heat',
    WEB_ANALYTICS: 'visits',
    AD_CONVERSION: 'AW-1',
    AD_PIXEL: '77',
    HUBSPOT_TOKEN: 'secret',
    HUBSPOT_API_URL: `${receiver.url}/HUBSPOT_API`,
    AMPLITUDE_REPLAY_SCRIPT: `${receiver.url}/REPLAY`,
    INTERCOM_ARTICLES: '{"clientStatuses":7,"workoutModes":8}',
  })
})
beforeEach(() => {
  // The array is emptied in place rather than replaced, so the receiver can go on filling the same
  // one. Names added to `failing` would otherwise carry over into the next test.
  receiver.requests.length = 0
  receiver.failing.clear()
})
afterAll(async () => {
  // In this order the application is never left running with a receiver that has already stopped.
  await app.stop()
  receiver.stop()
})

/**
 * One request carries a batch of events, so the batches are flattened first. Types are compared by
 * their ending, which lets a test leave out whatever stands before the name.
 */
const amplitude = (type: string) =>
  receiver
    .got<{ events: AmplitudeEvent[] }>('/AMPLITUDE')
    .flatMap(({ events }) => events)
    .filter(({ event_type }) => event_type.endsWith(type))
/**
 * Each entry is a single event here, not a batch. The name is again compared by its ending.
 */
const mixpanel = (name: string) =>
  receiver
    .got<{ event: string; properties: Properties }>('/MIXPANEL/track')
    .filter(({ event }) => event.endsWith(name))
const people = () => receiver.got<{ $set: Properties }>('/MIXPANEL/engage').map(({ $set }) => $set)
const settings = (page: Page) => page.evaluate<Properties | undefined>('window.intercomSettings')
/**
 * The fallback covers a page on which the chat's script has not run, where the list does not
 * exist.
 */
const commands = (page: Page) => page.evaluate<unknown[]>('window.commands ?? []')

test('a professional is known to all services, and the second alone learns whose page he was on', async () => {
  const page = await app.openAs('coach@demo.test')
  const clientId = await openEva(page)
  await page
    .getByRole('complementary')
    .getByRole('link', { name: /documents|files/i })
    .click()

  const event = 'PRO_CLIENTS_ARCHIVES_VIEW'
  // Waits until each service has the event exactly once. After that, the details can be read from
  // the first entry without polling.
  await expect.poll(() => [amplitude(event).length, mixpanel(event).length]).toEqual([1, 1])
  const { user_id, event_properties } = amplitude(event)[0]!
  expect(event_properties).not.toHaveProperty('client_id')
  expect(mixpanel(event)[0]!.properties).toMatchObject({
    client_id: clientId,
    distinct_id: user_id,
    from: 'Web',
  })

  // The number of clients is held to a lower bound, so the test does not depend on the exact size
  // of the demo account.
  const known = { role: 'professional', clients_number: expect.toSatisfy((count: number) => count > 20) }
  // Only the last identification counts: polling goes on while it still lacks one of these
  // properties.
  await expect.poll(() => amplitude('$identify').at(-1)?.user_properties?.$set).toMatchObject(known)
  await expect.poll(() => people().at(-1)).toMatchObject({ ...known, $email: 'coach@demo.test' })
  await expect.poll(() => settings(page)).toMatchObject({ ...known, app_id: 'chat', user_id })
  // toEqual allows nothing else in the queue, so a second command would fail this as well as a
  // missing one.
  await expect.poll(() => page.evaluate('window._hsq')).toEqual([['identify', { email: 'coach@demo.test' }]])
  await expect.poll(() => page.evaluate('window.clarity?.q')).toEqual([['identify', user_id]])
  await expect.poll(() => receiver.got('/TAG_MANAGER/gtm.js?id=tags').length).toBeGreaterThan(0)
  await page.close()
})

test('a registration is reported to the second service alone; chat and CRM learn what the wizard is told', async () => {
  const page = await app.open('/acceso-usuarios-plataforma')
  await expect.poll(() => mixpanel('PRO_Register_Page_View')).toHaveLength(1)
  expect(await page.evaluate('trackedEvents.map(({ sentTo }) => sentTo)')).toEqual([['mixpanel']])
  // Array.from turns a command that is merely array-like, such as an arguments object, into
  // something comparable. The slice drops what follows the third entry, so extra options do not
  // matter.
  const commandsOf = (list: string) =>
    page.evaluate(`${list}.map((command) => Array.from(command).slice(0, 3))`)
  await expect.poll(() => commandsOf('fbq.queue')).toContainEqual(['trackSingle', '77', 'PageView'])
  for (const account of ['visits', 'AW-1'])
    expect(await commandsOf('dataLayer')).toContainEqual(['config', account])
  // CLARITY has an account and an address in the settings, so its absence here is due to the page
  // and not to a missing key.
  expect(await page.evaluate('window.clarity')).toBeUndefined()

  await fill(page, {
    'Business name': 'Norte',
    'e-mail address': 'ana@demo.test',
    password: 'secret',
  })
  await page.getByRole('checkbox').check()
  // The wait for the load starts together with the press. If it began afterwards, a quick load
  // could be over before anyone listened.
  await Promise.all([page.waitForEvent('load'), press(page, 'Create account')])
  // The load has replaced the document and its globals, so this shows that the wizard does not
  // bring the pixel back.
  expect(await page.evaluate('window.fbq')).toBeUndefined()
  await fill(page, { 'First name': 'Ana', 'Last name': 'Gil' })
  for (const name of ['businessNumber', 'businessLocation', 'businessType'])
    await page.locator(`[name=${name}]`).selectOption({ index: 1 })
  await press(page, 'Continue')
  await expect.poll(() => settings(page)).toMatchObject({ name: 'Ana Gil' })
  await expect
    .poll(() => receiver.got('/HUBSPOT_API').at(-1))
    .toMatchObject({
      inputs: [{ properties: { firstname: 'Ana' } }],
    })
  // The script served as REPLAY stores the arguments of init in window.replay. An array has to
  // match in length too, so init must get exactly the key and the options.
  await expect.poll(() => page.evaluate('window.replay')).toMatchObject(['first', { sampleRate: 1 }])
  expect(amplitude('').filter(({ event_type }) => event_type.startsWith('register.'))).toEqual([])
  await page.close()
})

test('a client at the device of her professional gets nothing of his, and stays unknown but to the second', async () => {
  const page = await app.openAs('coach@demo.test', '/clientes/listado')
  // Both services must know him by e-mail before he signs out. Otherwise there would be nothing to
  // forget, and the checks below would prove nothing.
  await expect.poll(() => settings(page)).toHaveProperty('email')
  await expect.poll(() => amplitude('$identify').at(-1)?.user_properties?.$set).toHaveProperty('email')
  await page.getByRole('button', { name: /^Your account/ }).click()
  await page.locator('.sign-out:visible').click()
  await signIn(page, 'eva@demo.test')
  // Until her own update arrives, the last one is still his, with more properties than this; hence
  // the poll.
  await expect.poll(() => Object.keys(people().at(-1) ?? {})).toEqual(['device_type'])
  // The set spans the events of this whole test, his and any after her sign-in, so a second user
  // id would make its size 2.
  expect(new Set(amplitude('').map(({ user_id }) => user_id)).size).toBe(1)
  expect(await commands(page)).toContainEqual(['shutdown', undefined])
  // Compared as a whole: a leftover of his, such as the e-mail or user_id, would fail it.
  expect(await settings(page)).toEqual({ app_id: 'chat', hide_default_launcher: false })
  await page.close()
})

test('help opens in the support chat, also above a dialog, under which the launcher hides', async () => {
  const page = await app.openAs('coach@demo.test', '/clientes/listado', {
    viewport: { width: 1000, height: 800 },
  })
  const closeMessenger = () => page.getByRole('button', { name: 'Close messenger' }).click()
  const isHidden = async () => (await settings(page))?.hide_default_launcher
  await expect.poll(() => settings(page)).toHaveProperty('email')
  await page.getByRole('button', { name: 'Help and support' }).click()
  await closeMessenger()

  // From here on the labels are Spanish, such as 'Ayuda' and 'Saber más'. The language is set back
  // at the end, because the next test signs in with the same account and looks for a link named
  // 'Calendar'.
  await page.evaluate(`qvCall('updateUserLanguage', 'es')`)
  await page.getByRole('columnheader').getByRole('button', { name: 'Ayuda' }).click()
  // 7 is the number that INTERCOM_ARTICLES gives for clientStatuses.
  expect(await commands(page)).toContainEqual(['showArticle', 7])

  await page.goto(`${app.url}/libreria/workouts`)
  await page
    .getByRole('button', { name: /crear|nuevo|añadir/i })
    .first()
    .click()
  await expect.poll(isHidden).toBe(true)
  await page.getByRole('dialog').getByRole('button', { name: 'Saber más' }).click()
  await closeMessenger()
  // Closing the messenger must leave the dialog open and modal; only Escape closes it, and then
  // the launcher returns.
  await page.locator('dialog:modal').waitFor()
  await page.keyboard.press('Escape')
  await expect.poll(isHidden).toBe(false)
  await page.evaluate(`qvCall('updateUserLanguage', 'en')`)
  expect(page.errors).toEqual([])
  await page.close()
})

test('services that hang up disturb no screen', async () => {
  // The names are added before the page opens, so even the first requests fail. The receiver still
  // records them, which is why people() and mixpanel() can show below that the page kept on
  // sending.
  for (const name of ['AMPLITUDE', 'MIXPANEL', 'INTERCOM', 'HUBSPOT', 'TAG_MANAGER', 'CLARITY'])
    receiver.failing.add(name)
  const page = await app.openAs('coach@demo.test', '/clientes/listado')
  await expect.poll(() => people().length).toBeGreaterThan(0)
  await page.getByRole('link', { name: 'Calendar' }).first().click()
  await expect.poll(() => mixpanel('PRO_AGENDA_CALENDAR_S').length).toBeGreaterThan(0)
  await page.getByRole('heading').first().waitFor()
  await expect.poll(() => page.getByRole('alert').allTextContents()).toEqual([])
  expect(page.errors).toEqual([])
})
