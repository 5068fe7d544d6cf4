/*
 * Takes professionals and collaborators from a registration page or an invitation to the
 * dashboard. For a professional, register makes the account and tellUs fills the first page of the
 * wizard after it; how many pages follow depends on how he came. Some addresses already belong to
 * somebody whom a coach has added as a client, and those people must prove by a mailed link that
 * the address is theirs. The outcome is mostly read from the stored record, in a window that can
 * see it.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, press, signIn, tracked, type Window } from '../application'
import { fill, phone, sees } from './forms'
import { register, tellUs } from './steps'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const registration = '/acceso-usuarios-plataforma'
/**
 * The search runs inside the given window and finds only what that window holds. A professional's
 * record is read in his own window, a collaborator's in the coach's.
 */
const ownRecord = (page: Window, email: string) =>
  page.evaluate(`Professionals.findOne({ 'personalData.email': '${email}' })`)

test('an empty registration shows all its messages at once, and a known address is refused', async () => {
  const page = await app.open(registration)
  await press(page, 'Create account')
  for (const text of ['Please enter an e-mail address.', 'at least 6 characters', 'Please accept the terms'])
    await sees(page, text)
  // The last event describes the failed attempt. Its description is JSON kept as text, so the
  // order of the three names counts too.
  expect((await tracked(page)).at(-1)?.properties.error_description).toBe(
    '{"format_email":false,"password":false,"terms":false}',
  )
  await press(page, 'OK')
  await register(page, 'coach@demo.test')
  await sees(page, 'Log in, or use another one.')
})

test('a professional registers, leaves the wizard halfway, finds it as he left it, and finishes', async () => {
  const first = await app.open(registration, phone)
  await register(first, 'ana@demo.test')
  await tellUs(first)
  await press(first, 'Continue')
  await sees(first, 'Put a face to your name')
  await press(first, 'Continue')
  await first.locator('#colorTheme').selectOption('custom')
  // Without exact, a longer label that contains these words would match as well. Taking the page
  // as an argument lets the same lookup serve both windows.
  const colour = (page: Window) => page.getByRole('textbox', { name: 'Main colour', exact: true })
  // G isn't a hexadecimal digit, so this is no colour. The message comes once the field has lost
  // the focus, hence the blur after each entry.
  await colour(first).fill('#GG0000')
  await colour(first).blur()
  await sees(first, ': #GG0000')
  await colour(first).fill('#FFFFFF')
  await colour(first).blur()
  await sees(first, 'White can’t be')
  // Choosing a ready-made theme must also take away the complaint about the custom colour.
  await first.locator('#colorTheme').selectOption('2')
  await expect.poll(() => first.getByText('White can’t be').count()).toBe(0)
  await first.locator('#colorTheme').selectOption('custom')
  await colour(first).fill('#224466')
  await colour(first).blur()
  await press(first, 'Continue')
  await sees(first, 'Your birthday and phone number')

  // A second window stands for a later visit. Its first page needs no answers again, only
  // Continue, and the custom colour is still there.
  const page = await app.open('/acceso')
  await signIn(page, 'ana@demo.test', 'secret')
  await press(page, 'Continue')
  await sees(page, 'Put a face to your name')
  await press(page, 'Continue')
  await expect.poll(() => colour(page).inputValue()).toBe('#224466')
  await press(page, 'Continue')
  await fill(page, { 'Date of birth': '31/05/1990', 'Your phone number': '+34600112233' })
  await press(page, 'Continue')
  // 'Other' is ticked first, but the record below lists 'Training' before it.
  for (const objective of ['Other', 'Training']) await page.getByRole('checkbox', { name: objective }).check()
  // This first Finish doesn't complete the wizard, because 'Other' has to be explained. The second
  // one does.
  await press(page, 'Finish')
  await fill(page, { 'What else?': 'group classes' })
  await press(page, 'Finish')
  await page.waitForURL('**/dashboard')
  // The subdomain comes from the business name: 'Café Ñú 2' loses its accented letters and spaces
  // and its capital, which leaves 'caf2'. The phone number is stored here without its +34, and the
  // explanation of 'Other' joins the list of interests.
  expect(await ownRecord(page, 'ana@demo.test')).toMatchObject({
    personalData: {
      business: 'Café Ñú 2',
      subdomain: 'caf2',
      colorBackground: '#224466',
      phone: '600112233',
      interestQuelvo: ['Training', 'Other', 'group classes'],
    },
  })
  // Once the wizard is finished, its address leads to the dashboard.
  await page.goto(`${app.url}/completar-registro`)
  await page.waitForURL('**/dashboard')
  expect([...first.errors, ...page.errors]).toEqual([])
})

/** A window of the coach, who has added somebody as a client by hand. */
async function whereAdded(email: string): Promise<Window> {
  const coach = await app.openAs('coach@demo.test', '/terminos-y-condiciones')
  await sees(coach, 'These terms apply')
  const me = `Professionals.findOne({ 'personalData.email': 'coach@demo.test' })._id`
  // The coach's record may arrive after the page. Until then the expression fails or is empty, and
  // the call below needs the id.
  await coach.waitForFunction(me)
  const lea = `{ name: 'Lea', surname: 'Ek', email: '${email}', services: [], tags: [], collaboratorId: [] }`
  await coach.evaluate(`qvCall('createClient', ${lea}, ${me}, '${email}', 'clientInvitation')`)
  return coach
}

test('whom a coach has added opens a business by the mailed link, and finds what she had typed', async () => {
  await whereAdded('lea@demo.test')
  const page = await app.open(registration, phone)
  // Her address is known from the coach's list, so registering doesn't give her an account. She
  // has to go round by a new password.
  await register(page, 'lea@demo.test', 'Lea Yoga')
  await page.getByRole('link', { name: 'Log in' }).filter({ visible: true }).click()
  await page.getByText('Get a new one').click()
  // The log-in page, which is left only now, has a field for the address too.
  await sees(page, 'A new password')
  await page.locator('#email').fill('lea@demo.test')
  await press(page, 'Send me the link')
  await sees(page, 'on its way')
  await page.goto(await app.mailedLink())
  // The page for the new password offers this choice to her, and it decides that she returns to
  // the registration instead of ending up as a client.
  await page.getByRole('radio', { name: 'Yes, I want to finish signing up' }).check()
  await page.locator('#newPassword').fill('her own one')
  await press(page, 'Save and log in')
  await page.waitForURL(`**${registration}`)
  // The name was typed before the detour through the e-mail and must not be lost.
  await expect.poll(() => page.getByRole('textbox', { name: 'Business name' }).inputValue()).toBe('Lea Yoga')
})

test('whom a coach has added joins the team by the mailed link, or by the one that the shown link brings', async () => {
  // Gives both links to one invitation: the one the coach is shown, as a path, and the one sent to
  // the guest, as a full address.
  const invite = async (email: string) => {
    const coach = await whereAdded(email)
    const guest = `{ name: 'Lea', surname: 'Ek', email: '${email}', type: 'collaborator' }`
    const { url } = await coach.evaluate<{ url: string }>(`qvCall('addGuest', { _guest: ${guest} })`)
    return { shown: new URL(url).pathname, mailed: await app.mailedLink() }
  }
  const join = async (page: Window) => {
    await fill(page, { Password: 'secret' })
    await press(page, 'Create account')
  }
  const { mailed } = await invite('lea.team@demo.test')
  // The mailed link shows that the address is hers, so a password is all she needs.
  const lea = await app.open(mailed.slice(app.url.length))
  await join(lea)
  await lea.waitForURL('**/dashboard')

  const { shown } = await invite('mia.team@demo.test')
  // Anybody could have been handed the shown link, so it leads to another e-mail first.
  const mia = await app.open(shown)
  await join(mia)
  await sees(mia, 'we have e-mailed you a link')
  const phoneOfMia = await app.open((await app.mailedLink()).slice(app.url.length), phone)
  await phoneOfMia.getByRole('radio', { name: 'Yes, I want to finish signing up' }).check()
  await phoneOfMia.locator('#newPassword').fill('her own one')
  await press(phoneOfMia, 'Save and log in')
  // The password was chosen on the page before, so this time the invitation is accepted without
  // one.
  await press(phoneOfMia, 'Create account')
  await phoneOfMia.waitForURL('**/dashboard')
  expect(phoneOfMia.errors).toEqual([])
})

test('a partner’s professional is asked everything on one page, and needs no birth date', async () => {
  const page = await app.open(`${registration}?source=velmo`, phone)
  await register(page, 'ben@demo.test')
  await tellUs(page)
  // The phone number is on the same page as the answers of tellUs, so Finish follows with no
  // Continue between.
  await fill(page, { 'Your phone number': '+34600112244' })
  await press(page, 'Finish')
  await page.waitForURL('**/dashboard')
  const record = await ownRecord(page, 'ben@demo.test')
  expect(record).toMatchObject({ personalData: { phone: '600112244' }, registerInfo: { velmoUser: true } })
  expect(record).not.toHaveProperty('personalData.birthdate')
})

test('the short wizard has three stages, and its last can be skipped with an answer half given', async () => {
  // No page offers this kind of sign-up, so the call is made directly. The page's text shows that it is connected.
  const page = await app.open('/terminos-y-condiciones')
  await sees(page, 'These terms apply')
  // This makes an account without a professional's record, which is why her log-in ends at the
  // registration page.
  await page.evaluate(`qvCall('userSignup', 'cleo@demo.test', 'secret', 'professional')`)
  await page.goto(`${app.url}/acceso`)
  await signIn(page, 'cleo@demo.test', 'secret')
  await page.waitForURL(`**${registration}`)
  // registerType is what marks this record for the short wizard.
  const record = `{ personalData: { business: 'C', subdomain: 'c' }, tracking: { registerType: 'B' }, registerInfo: {} }`
  await page.evaluate(`qvCall('createProfessional', ${record}, '', '', 'en')`)
  await page.goto(`${app.url}/dashboard`)
  await tellUs(page)
  await press(page, 'Continue')
  await fill(page, { 'Date of birth': '31/05/1990', 'Your phone number': '+34600112255' })
  await press(page, 'Continue')
  await page.getByRole('checkbox', { name: 'Other' }).check()
  // The ticked 'Other' is dropped along with the question, so the list of interests below is
  // empty. The wizard never asked for a colour, and the record has black.
  await press(page, 'Skip this question')
  await page.waitForURL('**/dashboard')
  expect(await ownRecord(page, 'cleo@demo.test')).toMatchObject({
    personalData: { colorBackground: '#000000', phone: '600112255', interestQuelvo: [] },
  })
})

test('a collaborator joins by his link, with a photo, and the link is used up', async () => {
  const team = await app.openAs('coach@demo.test', '/equipo')
  const open = `Guests.findOne({ type: 'collaborator', enrolledAt: null })`
  await team.waitForFunction(open)
  const { _id, email } = await team.evaluate<{ _id: string; email: string }>(open)

  const page = await app.open(`/invitacion/${_id}`, phone)
  // The path is relative to the working directory, so the tests must run from the folder that
  // holds public.
  await page.locator('[type=file]').setInputFiles('public/img/livesession1.jpg')
  await fill(page, { Password: 'secret' })
  await press(page, 'Create account')
  await page.waitForURL('**/dashboard')
  expect(await ownRecord(team, email)).toMatchObject({
    personalData: { images: { profileId: expect.any(String) } },
  })
  // A used invitation and an id that never existed get the same answer.
  for (const id of [_id, 'invented'])
    await sees(await app.open(`/invitacion/${id}`), 'This invitation is no longer valid')
})
