/*
 * Checks the settings of a professional's practice: profile, login address, bookings, chat, team
 * rights, metrics and sign-up questions. Small helpers find one card of the page and press or
 * answer inside it, and the result is read back from the collections that the page itself holds.
 * Where rights or clients change, the collaborator's windows are opened beforehand and must follow
 * without a reload. The tests share one application, started before the first and stopped after
 * the last.
 */
import type { Locator, Page } from 'playwright-core'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { told } from '../alerts'
import { Application, openEva } from '../application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/**
 * The exact name keeps a short title such as Chat from matching a longer one that contains it.
 */
const card = (page: Page, name: string) => page.getByRole('region', { name, exact: true })
/**
 * Takes a page or a part of it, because several cards on the settings page have a Save button of
 * their own. Pressing within a card settles which one is meant.
 */
const press = (within: Page | Locator, name: string) => within.getByRole('button', { name }).click()
/**
 * The question may be given in part, as “personal” is further down, as long as one group in the
 * card fits.
 */
const answer = (within: Locator, question: string, name: 'Yes' | 'No') =>
  within.getByRole('group', { name: question }).getByRole('radio', { name }).check()
/**
 * The text is run as an expression in the page, with the path put at its end:
 * “personalData.business” reads that one field. It fails if the window has no professional of this
 * name, so it belongs in a window that has received the record.
 */
const own = (page: Page, path: string) =>
  page.evaluate(`Professionals.findOne({ 'personalData.name': 'Marta' }).${path}`)

test('business, phone and time zone are there after a reload; a phone with letters stores nothing', async () => {
  const page = await app.openAs('coach@demo.test', '/perfil')
  const about = card(page, 'About you and your business')
  const phone = about.getByRole('textbox', { name: 'Phone' })
  await about.getByLabel('Business name').fill('Estudio Sur')
  // The business name is typed before the tabs are changed and is not typed again. That it is
  // stored at the end shows that a change of tab keeps what was entered.
  await page.getByRole('tab', { name: 'My account' }).click()
  await card(page, 'E-mail for logging in').waitFor()
  await page.getByRole('tab', { name: 'My profile' }).click()
  await phone.fill('600 abc')
  await press(about, 'Save')
  await expect.poll(() => phone.getAttribute('aria-invalid')).toBe('true')
  // The whole save is refused, so the valid business name is not stored either.
  expect(await own(page, 'personalData.business')).toBe('Estudio Norte')

  await phone.fill('600 11 22 33')
  await about.getByRole('switch').uncheck()
  await about.getByLabel('Time zone', { exact: true }).selectOption('Atlantic/Canary')
  await press(about, 'Save')
  await told(page, 'The profile is up to date.')
  await page.reload()
  await expect.poll(() => about.getByLabel('Time zone', { exact: true }).inputValue()).toBe('Atlantic/Canary')
  // The blanks typed in the phone number are gone, so 600 11 22 33 is stored as 600112233, with
  // the dialling code in a field of its own.
  expect(await own(page, 'personalData')).toMatchObject({
    business: 'Estudio Sur',
    phone: '600112233',
    dialCode: '+34',
  })
  expect(page.errors).toEqual([])
})

test('another account’s e-mail cannot be confirmed; a free one is the login once it is confirmed', async () => {
  const page = await app.openAs('rival@demo.test', '/perfil?section=myAccount')
  const login = card(page, 'E-mail for logging in')
  await press(login, 'Change e-mail')
  const address = login.getByRole('textbox', { name: 'E-mail for logging in' })
  // Differs from the existing account's address by its capital letter alone, and still has to
  // count as taken.
  await address.fill('Coach@demo.test')
  await login.getByText('There is already an account').waitFor()
  await expect.poll(() => login.getByRole('button', { name: 'Confirm' }).isDisabled()).toBe(true)

  await address.fill('daniel@harbour.test')
  await login.getByLabel('Current password').fill('demo1234')
  await press(login, 'Confirm')
  await page.getByText('We’ve sent a link to your new address daniel@harbour.test.').waitFor()
  // The mailed link is opened in another window, which asks for the password again before it logs
  // in.
  const next = await app.open()
  await next.goto(await app.mailedLink())
  await next.getByLabel('Password', { exact: true }).fill('demo1234')
  await press(next, 'Confirm and log in')
  await next.waitForURL('**/dashboard')
  expect(await next.evaluate('Professionals.findOne({}).personalData.email')).toBe('daniel@harbour.test')
  // Back in the first window, which was not reloaded, the field must show the new address.
  await expect.poll(() => address.inputValue()).toBe('daniel@harbour.test')
})

test('a cancelling limit needs its minutes, and closing the chat’s question still saves', async () => {
  const page = await app.openAs('coach@demo.test', '/perfil?section=settings')
  const bookings = card(page, 'Bookings')
  // The limit is on, so an empty number of minutes is refused. With the limit off the same empty
  // field is accepted, as a later test shows.
  await bookings.getByLabel('Cancelling closes').fill('')
  await press(bookings, 'Save')
  await page.getByText('Enter a whole number of minutes').waitFor()
  await page.keyboard.press('Escape')
  await bookings.getByLabel('Cancelling closes').fill('90')
  await press(bookings, 'Save')
  await told(page, 'Your changes are saved.')
  expect(await own(page, 'bookingPreferences')).toMatchObject({
    limitTimeToCancel: true,
    minutesLimitCancel: 90,
  })

  const chat = card(page, 'Chat')
  await answer(chat, 'Limit the messages', 'Yes')
  await chat.getByLabel('Messages per month').fill('30')
  await press(chat, 'Save')
  await page.getByText('Apply the message limit to all clients?').waitFor()
  // Escape leaves the question about all clients unanswered, and the preferences are saved all the
  // same.
  await page.keyboard.press('Escape')
  await told(page, 'Your preferences are saved.')
  // The switch is stored as the text 'true' and the number as a number. With toEqual, a further
  // key that has a value would make this fail.
  expect(await own(page, 'preferences.chat.preferencesLimitChat')).toEqual({
    limitChat: 'true',
    limitNumChat: 30,
  })
  expect(page.errors).toEqual([])
})

test('a withdrawn right leaves the collaborator’s open window', async () => {
  const trainer = await app.openAs('trainer@demo.test', '/clientes/listado')
  const add = trainer.getByRole('button', { name: 'Add client' }).first()
  // Waiting for hidden succeeds at once when the button isn't there yet, so it has to be seen
  // before the right is withdrawn.
  await add.waitFor()
  const rights = card(await app.openAs('coach@demo.test', '/perfil?section=settings'), 'Team members’ rights')
  await answer(rights, 'They may add new clients', 'No')
  await press(rights, 'Save')
  await add.waitFor({ state: 'hidden' })
})

test('what a collaborator has open goes by his rights and his clients, also once they are given back', async () => {
  const page = await app.openAs('coach@demo.test', '/perfil?section=settings')
  const rights = card(page, 'Team members’ rights')
  // The same collaborator has two windows open, one on the documents and one on the payments,
  // because each right shows its effect in a different place.
  const documents = await app.openAs('trainer@demo.test', '/libreria/documentos')
  const guide = documents.getByRole('row', { name: 'Guía de bienvenida' })
  const payments = await app.openAs('trainer@demo.test', '/pagos/planes')
  await payments.getByRole('heading', { name: 'Plans' }).waitFor()
  await guide.waitFor()

  await rights.getByLabel('Use payments').uncheck()
  await rights.getByLabel('Only their own content').check()
  // One save withdraws both rights: the payments window is led away to the dashboard, while the
  // documents window stays and loses the row.
  await press(rights, 'Save')
  await payments.waitForURL('**/dashboard')
  await guide.waitFor({ state: 'hidden' })
  await told(page, 'Your changes are saved.')
  // Just this right is given back; the payments stay unticked.
  await rights.getByLabel('The whole team’s').check()
  await press(rights, 'Save')
  await guide.waitFor()

  const client = await openEva(documents)
  const heading = documents.getByRole('heading', { name: 'Eva Romero' })
  await heading.waitFor()
  // Read in the collaborator's own window, since the id is needed to name him in the calls below.
  const lukas = await documents.evaluate<string>(
    `Professionals.findOne({ 'personalData.name': 'Lukas' })._id`,
  )
  const leader = await own(page, '_id')
  // The client is taken away by a direct call from the coach's window, so no screen there has to
  // be opened for it. The ids stand in quotes because the whole call is a text that the page runs.
  await page.evaluate(`qvCall('deassignPt', '${lukas}', '${client}')`)
  await heading.waitFor({ state: 'hidden' })
  // Turned into JSON below, which can stand in the text of the call as an object.
  const choice = { _clients: [client], _collaborator: lukas, _profId: leader }
  await page.evaluate(`qvCall('assignClientToCollaborator', ${JSON.stringify(choice)})`)
  // The profile must come back in the same window, which has stayed where it was.
  await heading.waitFor()
})

test('a collaborator who may not see contact data is sent none, and can still edit the profile', async () => {
  const trainer = await app.openAs('trainer@demo.test', '/clientes/listado')
  // Turns all clients that the window holds into one text, so that a key is found however deep it
  // lies. It is a function because the content changes and has to be read afresh.
  const known = () => trainer.evaluate<string>('JSON.stringify(Clients.find({}))')
  // Counting starts at 0, so this waits for a third row and with it for the list to be filled.
  await trainer.getByRole('row').nth(2).waitFor()
  // Shows that the address was there before; otherwise its absence later would say nothing.
  expect(await known()).toContain('"email"')
  const rights = card(await app.openAs('coach@demo.test', '/perfil?section=settings'), 'Team members’ rights')
  await answer(rights, 'personal', 'No')
  await press(rights, 'Save')
  // Waits for the first client to lose the address; the next line then looks through all of them,
  // for phones too.
  await trainer.waitForFunction('!Clients.findOne({}).personalData.email')
  expect(await known()).not.toMatch(/"email"|"phone"/)

  const id = await trainer.evaluate<string>('Clients.findOne({})._id')
  await trainer.goto(`${app.url}/clientes/${id}/informacion`)
  await press(card(trainer, 'Personal details'), 'Edit')
  // Opening the form must not fetch the withheld data after all.
  expect(await known()).not.toMatch(/"email"|"phone"/)
  await press(trainer.getByRole('dialog'), 'Save')
  await press(trainer, 'Save changes')
  await told(trainer, 'The profile is up to date.')
  expect(trainer.errors).toEqual([])
})

test('a metric with a unit of its own is added, hidden and deleted; a collaborator only reads the list', async () => {
  const page = await app.openAs('coach@demo.test', '/perfil?section=settings')
  const metrics = card(page, 'Client metrics')
  // The tags are part of the name on purpose: the question further down has to show them as plain
  // characters.
  await metrics.getByLabel('Metric name').fill('<b>Steps</b>')
  await metrics.getByLabel('Unit', { exact: true }).selectOption('Otro')
  await press(metrics, 'Add metric')
  // With “Otro” chosen, a unit of one's own is required, so the first attempt is refused.
  await metrics.getByText('Enter the unit.').waitFor()
  await metrics.getByLabel('Your own unit').fill('per day')
  await press(metrics, 'Add metric')
  await press(page, 'Yes, add it')
  await page.getByText('All your clients now have this metric').waitFor()
  await page.keyboard.press('Escape')

  const trainer = await app.openAs('trainer@demo.test', '/perfil?section=myAccount')
  const his = card(trainer, 'Client metrics')
  // The metric must have arrived before the buttons are counted, since an empty card has none
  // either.
  await his.getByText('(per day)').waitFor()
  await expect.poll(() => his.getByRole('button').count()).toBe(0)
  await expect.poll(() => trainer.getByRole('tab', { name: 'Preferences' }).count()).toBe(0)

  const line = metrics.getByRole('listitem').filter({ hasText: 'Steps' })
  await press(line, 'Visible')
  await page.getByText('“<b>Steps</b>” will be hidden').waitFor()
  await press(page, 'Yes, hide it')
  await told(page, 'The metric is hidden')
  await press(line, 'Delete')
  // Accepts either kind of dialog for the question.
  await press(page.getByRole('dialog').or(page.getByRole('alertdialog')), 'Yes')
  await his.getByText('(per day)').waitFor({ state: 'hidden' })
  expect(page.errors).toEqual([])
})

test('on a phone the list leads to the sign-up questions, which need all three goals', async () => {
  // At a width of 360 pixels the sections are chosen from a list, where the other tests use tabs.
  const page = await app.openEmpty('/perfil', { viewport: { width: 360, height: 740 } })
  await page.getByRole('combobox', { name: 'Settings section' }).selectOption('settings')
  const questions = card(page, 'Sign-up questionnaire')
  // Counting starts at 0, so this is the second goal, stored as objective2.
  const second = questions.getByPlaceholder('Goal').nth(1)
  await second.fill('')
  await press(questions, 'Save')
  await page.getByText('Fill in all three goals.').waitFor()
  await page.keyboard.press('Escape')

  await second.fill('Run a marathon')
  await answer(questions, 'Ask for their weight', 'No')
  await press(questions, 'Save')
  await told(page, 'Your changes are saved.')
  // askMetricsDefault was not touched and has to keep its value when the rest is saved.
  expect(await page.evaluate('Professionals.findOne({}).preferences.signUpQuestions')).toMatchObject({
    objective2: 'Run a marathon',
    askWeight: false,
    askMetricsDefault: true,
  })
})

test('nobody is asked about what is saved, also if it was stored without a blank or a field that was hidden', async () => {
  const page = await app.openAs('coach@demo.test', '/perfil?section=settings')
  const [questions, days] = [card(page, 'Sign-up questionnaire'), card(page, 'Visible days')]
  const [bookings, chat] = [card(page, 'Bookings'), card(page, 'Chat')]
  // The blank at the end is meant: a stored text without it would differ from the field, and the
  // field must not count as unsaved for that.
  await questions.getByPlaceholder('Goal').first().fill('Lose weight ')
  await press(questions, 'Save')
  await told(page, 'Your changes are saved.')
  await days.getByLabel('Only the next few days').check()
  // The 30 is typed and then loses its use with the next choice, so what is stored may differ from
  // what was entered.
  await days.getByLabel('Number of days').fill('30')
  await days.getByLabel('Everything that is planned').check()
  await press(days, 'Save')
  await told(page, 'Your changes are saved.')
  await answer(bookings, 'Set a deadline for cancelling', 'Yes')
  // Emptied while the deadline is on and then switched off, so the missing number must not stop
  // the save.
  await bookings.getByLabel('Cancelling closes').fill('')
  await answer(bookings, 'Set a deadline for cancelling', 'No')
  await press(bookings, 'Save')
  await told(page, 'Your changes are saved.')
  await chat.getByLabel('Welcome message').fill('Good to have you here. ')
  await press(chat, 'Save')
  await press(page, 'Yes, apply to all')
  await told(page, 'Your changes are saved.')

  // Leaves by a link of the page, as a user would. Loading the address anew could pass by a
  // question about unsaved changes, whereas here the list is reached only if none stands in the
  // way.
  await page.locator('a[href="/clientes/listado"]:visible').first().click()
  await page.waitForURL('**/clientes/listado')
  expect(page.errors).toEqual([])
})
