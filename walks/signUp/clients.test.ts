/*
 * Walks a visitor through the sign-up form that a professional's link opens, mostly in windows the
 * size of a phone. begin opens the link and sends the first page, and answerUpToWeight goes on
 * from the password to the question about weight, so it needs a page that begin has just left.
 * Where a test has a professional's side as well, a second window signed in as that professional
 * makes the link, adds the client or looks at the outcome. One application serves all the tests,
 * so what one test stores may still be there for the next, and the new clients have different
 * addresses.
 */
import { readFileSync } from 'node:fs'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, press, signIn, tracked, type Window } from '../application'
import { fill, phone, sees } from './forms'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/**
 * The query must stay part of this path, because a test below appends another parameter to it with
 * an ampersand.
 */
const link = '/checkout-form/estudionorte?product=invitation'

/**
 * It ends at the first Continue and doesn't check what comes next. That depends on the address: a
 * new password, a current one, a mailed link or a refusal, so the caller has to look for it.
 */
async function begin(email: string, name = 'Nina', path = link): Promise<Window> {
  const page = await app.open(path, phone)
  await fill(page, { 'First name': name, 'Last name': 'Berg', 'E-mail address': email })
  await page.getByRole('checkbox').check()
  await press(page, 'Continue')
  return page
}

async function answerUpToWeight(page: Window): Promise<void> {
  await fill(page, { Password: 'secret' })
  await press(page, 'Continue')
  await press(page, 'A woman')
  // The name of this button is its title and its description together. The same words are expected
  // later as the goalText of the client's record.
  await press(page, 'Build muscle Grow stronger and more muscular')
  await fill(page, { 'Date of birth': '31/05/1990' })
  await press(page, 'Continue')
  await sees(page, 'How much do you weigh?')
}

/** The link as the application makes it for the professional. In any other, a tag that opens groups is ignored. */
async function linkWithTag(tag: string): Promise<string> {
  const coach = await app.openAs('coach@demo.test', '/clientes/listado')
  await press(coach, 'Add client')
  await coach.getByText('Share a link').click()
  await coach.getByLabel('Tag').fill(tag)
  await coach.getByRole('option', { name: tag }).click()
  await press(coach, 'Continue')
  // begin wants a path, so the address of the application is cut off.
  return (await coach.getByLabel('Sign-up link').inputValue()).replace(app.url, '')
}

test('a visitor signs up by a link with a tag, logs in, and is in the professional’s list', async () => {
  const page = await begin(' Nina@Demo.test ', 'Nina', await linkWithTag('reto 90 días'))
  await answerUpToWeight(page)
  // She can't open this page yet. Her first log-in doesn't lead there either.
  await page.goto(`${app.url}/mas`)
  // Back at the form, her name and address needn't be typed again, but the password must be.
  // Gender, goal and date of birth aren't asked for a second time before the weight.
  await page.goBack()
  await press(page, 'Continue')
  await fill(page, { Password: 'secret' })
  await press(page, 'Continue')
  await press(page, 'Continue')
  await sees(page, 'Please enter your weight.')
  // The decimal comma has to be accepted, or the question about height wouldn't follow.
  await fill(page, { weigh: '61,5' })
  await press(page, 'Continue')
  await fill(page, { tall: '168' })
  await press(page, 'Finish')
  await sees(page, 'E-mail address: nina@demo.test')
  // toEqual compares the whole list, so a second event or a further property would fail here.
  expect(await tracked(page)).toEqual([{ event: 'CLI_REGISTER_S', properties: { link: true } }])

  await page.goto(`${app.url}/acceso-clientes`)
  await signIn(page, 'nina@demo.test', 'secret')
  await page.waitForURL('**/inicio')
  // findOne has no condition, so this relies on Nina's being the first client record that her
  // window holds. The height was typed as text and must be stored as a number. The list of tags
  // must match completely, while other fields of the record are ignored.
  expect(await page.evaluate('Clients.findOne()')).toMatchObject({
    tags: ['reto 90 días'],
    personalData: { gender: 'female' },
    evolution: { height: 168, goalText: 'Build muscle Grow stronger and more muscular' },
  })
  expect(page.errors).toEqual([])

  const list = await app.openAs('coach@demo.test', '/clientes/listado')
  await list.getByRole('searchbox').fill('Nina')
  await sees(list, 'Nina Berg')
})

test('another professional’s client is asked for her password, and a professional is stopped', async () => {
  // Eva has an account already, so the form asks for the password in use. A wrong one keeps her on
  // that page, and the right one takes her on to the questions.
  const page = await begin('eva@demo.test', 'Eva', '/checkout-form/harbourstrength')
  await sees(page, 'Enter its current password')
  await fill(page, { Password: 'not hers' })
  await press(page, 'Continue')
  await sees(page, 'This isn’t the password for your account.')
  await fill(page, { Password: 'demo1234' })
  await press(page, 'Continue')
  await sees(page, 'You are…')

  await sees(await begin('rival@demo.test'), 'belongs to a professional’s account')
  // Without a path of its own, begin uses the link of estudionorte, where she is a client already.
  // Above she came to harbourstrength as somebody new.
  await sees(await begin('eva@demo.test'), 'You are already a client here.')
  const signedIn = await app.openAs('eva@demo.test', '/checkout-form/harbourstrength', phone)
  await sees(signedIn, 'the sign-up didn’t open')
})

test('somebody added by hand completes his invitation in pounds and feet', async () => {
  const rival = await app.openAs('rival@demo.test', '/clientes/listado')
  await rival.getByRole('button', { name: 'Add client' }).first().waitFor()
  const added = {
    name: 'Tom',
    surname: 'Hale',
    email: 'tom@demo.test',
    weight: '70',
    height: '175',
    services: [],
    tags: [],
    collaboratorId: [],
  }
  // From here on the professional works in pounds and feet, and the invited client's form follows
  // that. The 70 and 175 above are still kilograms and centimetres.
  await rival.evaluate(`qvCall('savePreferencesMetricSystem', { _imperialSystem: true })`)
  const id = await rival.evaluate(
    `qvCall('createClient', ${JSON.stringify(added)}, Professionals.findOne()._id, 'tom@demo.test', 'clientInvitation')`,
  )

  // Knowing the address of somebody who was added by hand isn't enough to go on. The form sends a
  // link to that address instead, and the test continues with it.
  const stranger = await begin('tom@demo.test', 'Tom', '/checkout-form/harbourstrength?email=Tom%40demo.test')
  await sees(stranger, 'we have e-mailed you a link')
  const mailed = new URL(await app.mailedLink())
  // Slicing off the origin, rather than taking the pathname, keeps the query and the part after
  // the # sign.
  const page = await begin('tom@demo.test', 'Tom', mailed.href.slice(mailed.origin.length))
  await sees(page, 'we’ll e-mail you a link')
  await press(page, 'Continue')
  await press(page, 'A man')
  await press(page, 'Lose fat Lose weight in a healthy way that lasts')
  await fill(page, { 'Date of birth': '01/02/1985' })
  await press(page, 'Continue')
  // 70 kg / 0.45359237 = 154.32 lb. The value is polled because the field may be filled a moment
  // after it appears.
  await expect.poll(() => page.getByRole('textbox', { name: 'weigh' }).inputValue()).toBe('154.32')
  await fill(page, { weigh: '225' })
  await press(page, 'Continue')
  // Feet are written as a decimal number, not as feet and inches: 175 / 30.48 = 5.74.
  await expect.poll(() => page.getByRole('textbox', { name: 'tall' }).inputValue()).toBe('5.74')
  await press(page, 'Finish')
  await sees(page, 'with the link we have e-mailed you')

  await rival.goto(`${app.url}/clientes/${id}/informacion?section=notes`)
  await sees(rival, 'Goal at sign-up: Lose fat')
  const { evolution, personalData } = await rival.evaluate<{ evolution: object; personalData: object }>(
    `Clients.get('${id}')`,
  )
  // The part of the mailed link after the # sign must not be found in his personal data.
  expect(JSON.stringify(personalData)).not.toContain(mailed.hash)
  // 225 lb × 0.45359237 = 102.06 kg. The height was left as it stood and must still be 175,
  // although 5.74 ft alone would give 174.96.
  expect(evolution).toMatchObject({
    height: 175,
    metrics: expect.arrayContaining([expect.objectContaining({ current: 102.06 })]),
  })
})

// Each row gives a path and the text it must lead to, and both appear in the name of the test. The
// second row has a tag but no signature.
test.each([
  ['/checkout-form/estudionorte?product=nothing', 'This link doesn’t work'],
  [`${link}&tags%5B0%5D=nothing`, 'This link doesn’t work'],
  ['/checkout-form/nobody', 'We can’t find this page'],
])('%s says "%s"', async (path, text) => sees(await app.open(path, phone), text))

test('who leaves at the weight is one lead, and the leads of a day are exported', async () => {
  await answerUpToWeight(await begin('gone@demo.test', '=Gone'))
  const page = await app.openAs('coach@demo.test', '/clientes/interesados')
  const row = page.getByRole('row', { name: 'gone@demo.test' })
  // Playwright refuses to wait on a locator that matches several elements, so a second row with
  // this address would fail here.
  await row.getByText('Completar peso').waitFor()
  // The list writes the day with hyphens, and the date fields take slashes.
  const day = (await row.getByRole('cell').last().innerText()).replaceAll('-', '/')
  await fill(page, { From: day, To: day })
  // The wait for the download starts before the button is pressed, otherwise a quick download
  // could be missed.
  const [download] = await Promise.all([page.waitForEvent('download'), press(page, 'Export')])
  const text = readFileSync(await download.path(), 'utf8')
  // A spreadsheet would take a cell that begins with an equals sign for a formula. The apostrophe
  // in front makes it plain text.
  expect(text).toContain(`"'=Gone",Berg,gone@demo.test,,`)
  expect(text).not.toContain('Nerea')
})
