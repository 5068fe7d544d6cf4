/*
 * Follows professionals who give their app an icon and a welcome e-mail, from the first choice to
 * sending, activation by command, drafts and leaving with unsent changes. All tests share one
 * running application, so what a test saves stays in the account for those after it. The helpers
 * return locators, which look the element up again at each use and therefore still work after the
 * page is loaded again.
 */
import sharp from 'sharp'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, press, tracked, type Window } from './application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const section = '/perfil?section=myPlatforms'
const subject = (page: Window) => page.getByLabel('Subject')
/**
 * The element with the role is a frame around the real image, whose src the tests need.
 */
const icon = (page: Window) => page.getByRole('img', { name: 'Preview: Icon' }).locator('img')

/**
 * Draws a plain PNG of the wanted size in memory, so a test can choose sizes on either side of the
 * limit without keeping image files.
 */
async function chooseIcon(page: Window, width: number, height: number): Promise<void> {
  const buffer = await sharp({ create: { width, height, channels: 3, background: 'teal' } })
    .png()
    .toBuffer()
  await page.getByLabel('Choose an icon').setInputFiles({ name: 'a.png', mimeType: 'image/png', buffer })
}

test('icon and e-mail are sent, reach an invited client as text, and become active by command', async () => {
  const page = await app.openAs('coach@demo.test', '/dashboard')
  await page.getByRole('link', { name: /an app with your own icon/ }).click()
  // The width is one pixel short of the 464 that is accepted below; the ample height does not make
  // up for it.
  await chooseIcon(page, 463, 600)
  await page.getByText('it is too small').waitFor()
  await press(page, 'OK')
  await chooseIcon(page, 464, 464)
  // Waits until the preview shows a stored address, so the changes are not sent while the icon is
  // still on its way.
  await expect.poll(() => icon(page).getAttribute('src')).toContain('/cdn/')

  await subject(page).fill('Welcome, [client_name]')
  // When the professional's record changes, what he is typing stays as it is.
  await page.evaluate(`qvCall('insertPixelAds', '123456789')`)
  await page.getByLabel('Message').fill('Dear [client_name],\nsee you on Monday.')
  await press(page, 'Send changes')
  await press(page, 'Send now')
  await page.getByText(/You sent your changes on \d\d\/\d\d\/\d{4}/).waitFor()
  // Only the parts that were touched are true: icon and e-mail were changed, splash and video were
  // not.
  expect((await tracked(page)).at(-1)).toEqual({
    event: 'PRO_my_platforms_update',
    properties: { Icon: true, Splash: false, Email: true, Video: false },
  })

  // Runs in the page as the signed-in professional. The calls are awaited in turn because the
  // invitation needs the _id that createClient returns. The name contains markup, so the mail can
  // show whether it arrives as text.
  await page.evaluate(`(async () => {
    const team = Professionals.findOne({ 'personalData.email': 'coach@demo.test' })._id
    const person = { name: '<b>Eva</b>', surname: 'Gil', email: 'gil@x.test', gender: '', birthdate: '', services: [], tags: [], collaboratorId: [] }
    await qvCall('accounts.user.create', person.email, 'never used', team)
    const _id = await qvCall('createClient', person, team, person.email, 'clientInvitation')
    await qvCall('sendMailInvitation', { _clientInfo: { _id } })
  })()`)
  const mail = (await app.open('/outbox')).locator('article').first()
  // innerText gives what a reader sees. The tags can appear in it only if they were escaped; taken
  // as markup, they would leave just a bold 'Eva'. The s flag lets .* run across line breaks.
  await expect
    .poll(() => mail.innerText())
    .toMatch(/Welcome, <b>Eva<\/b>.*Dear <b>Eva<\/b>,\nsee you on Monday/is)

  // The command works from outside the browser, and the page is then loaded again to show the
  // news.
  app.command('account', 'activate', 'coach@demo.test')
  const news = page.getByRole('status').filter({ hasText: 'The changes to your app are active.' })
  await page.goto(`${app.url}/dashboard`)
  await news.getByRole('button').click()
  await news.waitFor({ state: 'detached' })
  await page.goto(app.url + section)
  // The icon is awaited first so that the page has its data. A count of 0 taken earlier would only
  // mean that nothing had been drawn yet.
  await expect.poll(() => icon(page).getAttribute('src')).toContain('/cdn/')
  await expect.poll(() => news.count()).toBe(0)
  expect(page.errors).toEqual([])
})

test('leaving with unsent changes asks, by a tab and by the menu', async () => {
  const page = await app.openAs('rival@demo.test', section)
  // Read from the field rather than written out, so the test holds whatever subject the account
  // starts with.
  const stored = await subject(page).inputValue()
  await subject(page).fill('Dropped')
  await page.getByRole('tab', { name: 'My profile' }).click()
  // Cancel drops the changes here and does not stop the move: on return, the field shows the
  // stored subject and not 'Dropped'.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).click()
  await page.getByRole('tab', { name: 'My platforms' }).click()
  await expect.poll(() => subject(page).inputValue()).toBe(stored)

  await subject(page).fill('Kept')
  await page.locator('a[href="/clientes/listado"]:visible').first().click()
  // The question does not hold up the menu. The list opens first, and 'Send now' is pressed there,
  // after the page with the field has been left.
  await page.waitForURL(/listado/)
  await press(page, 'Send now')
  await page.getByText('Your welcome is up to date').waitFor()
  await page.goto(app.url + section)
  await expect.poll(() => subject(page).inputValue()).toBe('Kept')
})

test('on a phone, other settings take nothing of what is typed or being uploaded; leaving the page asks', async () => {
  const page = await app.openAs('rival@demo.test', section, { viewport: { width: 360, height: 740 } })
  const colour = page.getByLabel('Main colour', { exact: true })
  const upload = page.getByRole('progressbar')
  // The handler neither answers nor continues the request, so the upload hangs for the whole test
  // and its progress bar stays.
  await page.route('**/upload', () => {})
  await chooseIcon(page, 464, 464)
  await upload.waitFor()
  // The previews on the page show the same link.
  await page.locator('a[href="/clientes/listado"]:visible').last().click()
  await press(page, 'Keep editing')

  await colour.fill('#123456')
  const list = page.getByRole('combobox', { name: 'Settings section' })
  // Unlike a tab in the wide layout, this list changes the section without a question, and both
  // the colour and the running upload must survive the way there and back.
  await list.selectOption('My profile')
  await page.getByLabel('Last name').waitFor()
  await list.selectOption('My platforms')
  await expect.poll(() => colour.inputValue()).toBe('#123456')
  await upload.waitFor()
  expect(page.errors).toEqual([])
})

test('with a published app the banners lead to the welcome, which is sent without a question', async () => {
  // Published before the window opens, so the page finds the app in that state from its first
  // load.
  app.command('account', 'publish', 'new@demo.test')
  const page = await app.openEmpty(section)
  await press(page, 'Try it now')
  await expect.poll(() => page.getByLabel('Choose an icon').count()).toBe(0)
  await subject(page).fill('')
  await press(page, 'Send changes')
  await page.getByText('needs a subject and a message').waitFor()
  await page.getByRole('alertdialog').waitFor({ state: 'detached' })
  await subject(page).fill('Hello')
  await press(page, 'Send changes')
  await page.getByText('The changes to your app are active.').waitFor()
  await expect.poll(() => page.locator('#tryNowBrand').count()).toBe(0)

  const done = page.getByText('Your welcome is up to date')
  await done.waitFor()
  await done.waitFor({ state: 'detached' })
  await subject(page).fill('Later')
  await page.getByRole('tab', { name: 'My profile' }).click()
  await page.getByLabel('Last name').waitFor()
  await page.getByRole('tab', { name: 'My platforms' }).click()
  await press(page, 'Keep as a draft')
  await page.getByText('You have a draft').waitFor()
  // A second window has none of the first one's typed text, so the draft it shows must come from
  // the stored record. Sending it removes the draft notice but keeps 'Later' as the subject.
  const nextDay = await app.openEmpty(section)
  await press(nextDay, 'Send changes')
  await nextDay.getByText('Your welcome is up to date').waitFor()
  await nextDay.getByText('You have a draft').waitFor({ state: 'detached' })
  await expect.poll(() => subject(nextDay).inputValue()).toBe('Later')
})
