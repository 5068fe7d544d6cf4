/*
 * Walks through logins: signing in, new passwords, changed addresses, locked accounts and what
 * happens in other windows meanwhile. The tests share one application and its data, so a password
 * or an address that one of them changes stays changed for those after it. Windows are driven by
 * their forms where the form matters, and by scripts that call the backend from the page where it
 * doesn't. Mails are read on the page /outbox, from which the tests take their links.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, foundBackend, pagesLoaded, reportedZones, signIn } from './application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

test('a visitor reads the log-in page in his language, and finds it so the next time', async () => {
  const page = await app.open('/', { locale: 'fr-FR' })
  // A French browser gets the English page. German, once asked for in the address, has to hold for
  // the plain address too.
  await page.getByRole('heading', { name: 'Log in' }).waitFor()
  await page.goto(`${app.url}/?lang=de`)
  await page.getByRole('heading', { name: 'Anmelden' }).waitFor()
  expect(await page.title()).toBe('Die Platform für Sport- und Gesundheitsprofis')
  await page.goto(app.url)
  await page.getByRole('heading', { name: 'Anmelden' }).waitFor()
  expect(page.errors).toEqual([])
})

test('a professional signs in, after some wrong tries, and sees his clients at once', async () => {
  const page = await app.open()
  const alert = page.getByRole('alert')
  await signIn(page, 'coach@demo.test', 'wrong')
  await expect.poll(() => alert.textContent()).toContain('don’t match')
  // The right password is used here, so the message can only be about the connection.
  await app.withoutBackend(async () => {
    await signIn(page, 'coach@demo.test')
    await expect.poll(() => alert.textContent()).toContain('There was no connection')
  })
  // It reconnects by itself.
  const anybodysCall = `qvCall('professional.getPublicProfessionalBySubdomain', 'estudionorte').then(() => true, () => false)`
  // Both outcomes of the call are turned into true or false, so the poll goes on through failures
  // until the backend answers. A sign-in before that could meet the lost connection again.
  await expect.poll(() => page.evaluate(anybodysCall)).toBe(true)
  // Blanks around the address and capitals in it must not matter.
  await signIn(page, ' COACH@Demo.test ')
  await page.waitForURL('**/dashboard')
  const activity = page.getByRole('region', { name: 'Recent activity' }).getByRole('link').first()
  await activity.waitFor()
  await page.reload()
  await activity.waitFor()
})

test('somebody who guesses is asked to wait', async () => {
  const page = await app.open()
  // The test passes at the first answer that asks for patience. Only when twelve wrong passwords
  // have gone by without one does the loop end and the test fail.
  for (let i = 0; i < 12; i++) {
    await signIn(page, 'rival@demo.test', `guess ${i}`)
    await page.getByRole('alert').waitFor()
    if ((await page.getByRole('alert').textContent())?.includes('Please wait')) return
  }
  expect.fail('Nobody asked to wait')
})

test('a client gets a new password by a link that works once', async () => {
  const page = await app.open('/acceso-clientes')
  await page.getByText('Get a new one').click()
  await page.getByRole('heading', { name: 'A new password' }).waitFor()
  const ask = async (email: string) => {
    await page.locator('#email').fill(email)
    await page.getByRole('button', { name: 'Send me the link' }).click()
  }
  // An unknown address is answered in a dialog, which has to be closed before the form can be used
  // for the second one.
  await ask('nobody@demo.test')
  await page.getByRole('alertdialog').getByText('no account with this address').waitFor()
  await page.keyboard.press('Escape')
  await ask('rivalclient@demo.test')
  await page.getByText('on its way').waitFor()
  await page.goto(`${app.url}/outbox`)
  const link = (await page.locator('a[href*="nueva-clave"]').first().getAttribute('href'))!
  await page.goto(link)
  await page.locator('input[type=password]').first().fill('a better one')
  await page.getByRole('button', { name: 'Save and log in' }).click()
  await page.waitForURL('**/inicio')

  // The link in the mail is a full address, while open is given paths, so the start is cut off.
  // This window hasn't followed the link before: that it is used up must be known to the backend,
  // not just to the first window.
  const other = await app.open(link.replace(app.url, ''))
  await other.getByText('has been used').waitFor()
  await expect.poll(() => other.locator('input[type=password]').count()).toBe(0)
  await other.goto(app.url)
  await signIn(other, 'rivalclient@demo.test', 'a better one')
  await other.waitForURL('**/inicio')
})

test('a mailed link takes no login from a window in which somebody is writing, unless he agrees', async () => {
  const visitor = await app.open('/recuperar-acceso')
  await visitor.locator('#email').fill('rivalclient@demo.test')
  await visitor.getByRole('button', { name: 'Send me the link' }).click()
  await visitor.getByText('on its way').waitFor()
  await visitor.goto(`${app.url}/outbox`)
  const link = (await visitor.locator('a[href*="nueva-clave"]').first().getAttribute('href'))!

  // The coach leaves a sentence unsaved, and the second window shares his browser context and with
  // it his login. Signing in as the client there would therefore take the first window along.
  const coach = await app.openAs('coach@demo.test', '/perfil')
  await coach.getByLabel('A few words about you').fill('Half a sen')
  const second = await coach.context().newPage()
  await second.goto(`${app.url}/nueva-clave#one-that-is-too-old`)
  // The notice about the old link must give way when a good one is opened in the same window.
  await second.getByText('has been used').waitFor()
  await second.goto(link)
  await second.getByText('rivalclient@demo.test').waitFor()
  await second.locator('input[type=password]').fill('a better one')
  await second.getByRole('button', { name: 'Save and log in' }).click()
  await second.getByText('another window will be lost').waitFor()
  // While the question is open, nothing may have happened to the text yet. After the consent both
  // windows arrive at the client's start page.
  await expect.poll(() => coach.getByLabel('A few words about you').inputValue()).toBe('Half a sen')
  await second.getByRole('alertdialog').getByRole('button', { name: 'Log in' }).click()
  await second.waitForURL('**/inicio')
  await coach.waitForURL('**/inicio')
})

test('an address that a professional enters opens the account once its owner has confirmed it', async () => {
  const coach = await app.openAs('coach@demo.test', '/clientes/listado')
  await coach.getByRole('link', { name: 'Alba Rivas' }).click()
  await coach.getByRole('link', { name: 'Information' }).click()
  await coach.getByRole('button', { name: 'Edit', exact: true }).click()
  await coach.getByRole('dialog').getByLabel('E-mail').fill('alba@demo.test')
  await coach.getByRole('dialog').getByRole('button', { name: 'Save' }).click()
  await coach.getByRole('alertdialog').getByRole('button', { name: 'Save changes' }).click()
  await coach.getByRole('link', { name: 'alba@demo.test' }).waitFor()

  // Alba's window isn't signed in: she proves that the address is hers by the mailed link, and who
  // she is by her password.
  const alba = await app.open('/outbox')
  await alba.getByText('has entered alba@demo.test as your e-mail address').waitFor()
  await alba.getByRole('link', { name: 'Confirm the address' }).click()
  await alba.getByLabel('Password', { exact: true }).fill('demo1234')
  await expect.poll(() => alba.getByText('use the link in our e-mail').count()).toBe(0)
  await alba.getByRole('button', { name: 'Confirm and log in' }).click()
  await alba.waitForURL('**/inicio')

  const other = await app.open()
  // From the confirmation on, the old address is refused like a wrong password and the new one
  // signs in.
  await signIn(other, 'alba.rivas@demo.test')
  await expect.poll(() => other.getByRole('alert').textContent()).toContain('don’t match')
  await signIn(other, 'alba@demo.test')
  await other.waitForURL('**/inicio')
  expect([...coach.errors, ...alba.errors]).toEqual([])
})

test('two windows follow a new language, and a restart of the backend', async () => {
  // Both windows belong to the same account. The language is changed from the first and later from
  // the second, so each of them has to follow a change that it didn't make.
  const [one, two] = [await app.openAs('coach@demo.test'), await app.openAs('coach@demo.test')]
  const bothShow = (name: string) =>
    Promise.all([one, two].map((page) => page.getByRole('region', { name, exact: true }).waitFor()))
  await bothShow('Subscriptions')
  await one.evaluate(`qvCall('updateUserLanguage', 'es')`)
  await bothShow('Planes de pago')

  // Nothing is done while the backend is away; what counts is the restart. Only the second window
  // is waited for, because it makes the next call.
  await app.withoutBackend(async () => {})
  // The windows find the backend again by themselves, and are told the language.
  await foundBackend(two)
  await two.evaluate(`qvCall('updateUserLanguage', 'en')`)
  await bothShow('Subscriptions')
  expect([...one.errors, ...two.errors]).toEqual([])
})

test('the console meets the same rules as the screens', async () => {
  // The id of a client of another professional is taken from that professional's own window, as
  // Eva's window has no way to look it up.
  const rival = await app.openAs('rival@demo.test', '/clientes/listado')
  await rival.waitForFunction('Clients.findOne()')
  const theirs = await rival.evaluate<string>('Clients.findOne()._id')

  const page = await app.openAs('eva@demo.test')
  await page.waitForURL('**/inicio')
  // The script runs inside a then, so an error thrown at once and a rejected promise both end up
  // as text. A refusal gives its reason if it has one and its message otherwise; success gives
  // “done”.
  const outcome = (script: string) =>
    page.evaluate<string>(
      `Promise.resolve().then(() => ${script}).then(() => 'done', (e) => e.reason ?? e.message)`,
    )
  expect(await outcome(`Clients.insert({ personalData: {} })`)).toContain('Access denied')
  expect(await outcome(`qvCall('checkUserIsValid', 'somebody else')`)).toBe('not-allowed')
  expect(await outcome(`qvCall('updateUserLanguage', 'tlh')`)).toBe('unknown-language')
  // The subscription stays on the window for the next line to look at. With void, evaluate has no
  // such object to send back.
  await page.evaluate(`void (window.profile = subscribe('clientProfileByID', '${theirs}'))`)
  // A refusal and an empty answer are both fine, so either ends the wait. What matters is that the
  // client's data never arrived.
  await page.waitForFunction('profile.state.ready || profile.state.error')
  expect(await page.evaluate(`Clients.get('${theirs}')`)).toBeUndefined()
})

test('a locked account is signed out at its next visit, on the page for its role', async () => {
  const page = await app.openAs('eva@demo.test')
  await page.waitForURL('**/inicio')
  expect(app.command('account', 'invalid', 'eva@demo.test')).toContain('locked out')
  await page.reload()
  await page.waitForURL('**/acceso-clientes')
  // An address of the professionals leads to their log-in page, and the plain address still leads
  // to the one for clients, even after that detour.
  await page.goto(`${app.url}/agenda`)
  await page.waitForURL('**/acceso')
  await page.goto(app.url)
  await page.waitForURL('**/acceso-clientes')
  // The account is opened again, and the sign-in shows that the lock leaves nothing behind.
  app.command('account', 'valid', 'eva@demo.test')
  await signIn(page, 'eva@demo.test')
  await page.waitForURL('**/inicio')
})

test('a login that was ended elsewhere says so, and leads its owner alone back to where he was, or to a link that he opened since', async () => {
  const email = 'trainer@demo.test'
  const elsewhere = await app.openAs(email)
  // The first of the two is the password in force, as the pair is turned round after each change.
  // Every round changes it and changes it back, so the next one starts from the same state.
  const passwords = ['demo1234', 'demo12345']
  for (const [person, place, link] of [
    [email, '/clientes/listado?search=Eva'],
    [email, '/agenda', '/agenda'],
    ['coach@demo.test', '/dashboard'],
  ] as const) {
    // The cases: the owner returns to his search; he opens the agenda after the logout and gets
    // that instead; somebody else signs in at the same window and gets his own start page, not the
    // owner's search.
    const page = await app.openAs(email, '/clientes/listado?search=Eva')
    await page.getByRole('heading', { name: 'Clients' }).first().waitFor()
    // The change is made in the other window, which must have its connection and its user first.
    await elsewhere.waitForFunction('window.qvCall && Users.find().length')
    await elsewhere.evaluate(`qvCall('changePassword', '${passwords[0]}', '${passwords[1]}')`)
    passwords.reverse()
    await page.getByText('You’ve been logged out').waitFor()
    if (link) await page.goto(app.url + link)
    await signIn(page, person, person === email ? passwords[0] : undefined)
    await page.waitForURL(app.url + place)
    await elsewhere.evaluate(`qvCall('changePassword', '${passwords[0]}', '${passwords[1]}')`)
    passwords.reverse()
  }
})

test('a window that was left on the log-in page reports its time zone only when it has changed', async () => {
  const forgotten = await app.blankWindow(undefined)
  // The list is handed over empty and fills while the window is used, so it has to be set up
  // before the first page loads.
  const reported = reportedZones(forgotten)
  const device = await forgotten.context().newCDPSession(forgotten)
  // The new zone alone tells the page nothing. The event makes it look again, as when somebody
  // comes back to the window.
  async function travelTo(timezoneId: string) {
    await device.send('Emulation.setTimezoneOverride', { timezoneId })
    await forgotten.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  }
  // The wait begins before the page is opened, or the response could be missed.
  const started = forgotten.waitForResponse(/afterStart/)
  await forgotten.goto(app.url)
  await started
  await travelTo('America/Lima')
  const other = await forgotten.context().newPage()
  await other.goto(app.url)
  await signIn(other, 'coach@demo.test')
  await forgotten.waitForURL('**/dashboard')
  await pagesLoaded(forgotten)
  await app.withoutBackend(async () => {})
  await foundBackend(forgotten)
  await travelTo('UTC')
  // Lima was set before anybody had signed in, and the restart came without a new zone, so neither
  // may be in the list.
  await expect.poll(() => reported).toEqual(['UTC'])
})
