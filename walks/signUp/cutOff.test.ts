/*
 * Interrupts sign-ups between the log-in and the storing of the record, or just after it, and
 * checks that they can still be finished. The interruption happens in the WebSocket between page
 * and backend, where a route reads each message of the page and recognises the decisive call by
 * its name. cutOffAt loses that call and closes the window, and back then signs the same person in
 * from a new one. Two tests need another kind of cut, so they set up routes of their own.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, press, signIn, type Window } from '../application'
import { fill, phone, sees } from './forms'
import { answerAsNina, register, tellUs } from './steps'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/** Signs up in a window that is closed as soon as it has sent this call, which never reaches the backend. */
async function cutOffAt(call: string, path: string, signUp: (page: Window) => Promise<void>): Promise<void> {
  // The window has to be blank at first, because a route catches only the sockets that are opened
  // after it is set.
  const page = await app.blankWindow(undefined, phone)
  let sent!: () => void
  const isSent = new Promise<void>((resolve) => (sent = resolve))
  await page.routeWebSocket(/./, (near) => {
    const far = near.connectToServer()
    // With this handler in place, Playwright no longer forwards the page's messages by itself, so
    // all but the chosen call are sent on here. Answers from the backend still pass unaided.
    near.onMessage((message) => (String(message).includes(call) ? sent() : far.send(message)))
  })
  await page.goto(app.url + path)
  await signUp(page)
  // Closing before this point could cut her off earlier than intended, before the log-in.
  await isSent
  await page.context().close()
}

/** Signs in on another device. */
async function back(email: string): Promise<Window> {
  const page = await app.open('/acceso')
  await signIn(page, email, 'secret')
  await sees(page, 'Your sign-up isn’t finished yet')
  return page
}

test('a client who was cut off after her login finds her answers, and finishes', async () => {
  const coach = await app.openAs('coach@demo.test', '/dashboard')
  const signature = await coach.evaluate<string>(`qvCall('signTags', ['reto 90 días'])`)
  // This is the encoded form of tags[0]=reto 90 días. The signature was made for that same list of
  // tags.
  const tags = `tags%5B0%5D=reto%2090%20d%C3%ADas&signature=${signature}`
  const link = `/checkout-form/estudionorte?product=invitation&${tags}`
  await cutOffAt('createClientv2', link, async (page) => {
    await answerAsNina(page)
    await press(page, 'Finish')
  })
  const page = await back('nina@demo.test')
  // This window never saw her answers, so the height must come from what was kept of them.
  await expect.poll(() => page.getByRole('textbox', { name: 'tall' }).inputValue()).toBe('168')
  await press(page, 'Finish')
  await page.waitForURL('**/inicio')
  // The log-in page was opened without the link, yet the tag from the link has to be in the
  // record.
  expect(await page.evaluate('Clients.findOne()')).toMatchObject({
    tags: ['reto 90 días'],
    personalData: { name: 'Nina', gender: 'female' },
  })
  expect(page.errors).toEqual([])
})

test('a client whose line is cut after her login, and is back at once, finishes all the same', async () => {
  const page = await app.blankWindow(undefined, phone)
  // The page opens a new socket after the cut, and the route runs again for it. The flag stands
  // outside the route so that the second attempt is let through.
  let isCut = false
  await page.routeWebSocket(/./, (near) => {
    const far = near.connectToServer()
    near.onMessage((message) => {
      if (isCut || !String(message).includes('createClientv2')) return far.send(message)
      isCut = true
      // Both ends are closed without sending the message on, so the backend never gets this first
      // call.
      void near.close()
      void far.close()
    })
  })
  await page.goto(`${app.url}/checkout-form/estudionorte?product=invitation`)
  await answerAsNina(page, 'berg@demo.test')
  await press(page, 'Finish')
  await page.waitForURL('**/checkout-completed/*')
})

test('a professional who was cut off after his login goes on with his business', async () => {
  await cutOffAt('createProfessional', '/acceso-usuarios-plataforma?source=velmo', (page) =>
    register(page, 'ana@demo.test'),
  )
  const page = await back('ana@demo.test')
  await press(page, 'Create account')
  await page.waitForURL('**/completar-registro')
  // He came back by the plain log-in page, so velmoUser has to be remembered from the address he
  // first used.
  expect(await page.evaluate('Professionals.findOne()')).toMatchObject({
    personalData: { business: 'Café Ñú 2' },
    registerInfo: { velmoUser: true },
  })
})

test('a professional who was cut off at his last answer still gets the sample clients and the first steps', async () => {
  const page = await app.blankWindow(undefined)
  let stored!: () => void
  const isStored = new Promise<void>((resolve) => (stored = resolve))
  await page.routeWebSocket(/./, (near) => {
    const far = near.connectToServer()
    let isCut = false
    near.onMessage((message) => {
      // The flag is set before the call is sent on, so that no answer to it can slip through to
      // the page.
      isCut ||= String(message).includes('updateProfessionalProfile')
      far.send(message)
    })
    // After the last call the backend's messages are held back. The first of them ends the wait
    // below.
    far.onMessage((message) => (isCut ? stored() : near.send(message)))
  })
  await page.goto(`${app.url}/acceso-usuarios-plataforma?source=velmo`)
  await register(page, 'leo@demo.test')
  await tellUs(page)
  await fill(page, { 'Your phone number': '+34600112266' })
  await press(page, 'Finish')
  await isStored
  // Only the page is closed. Its context keeps the log-in, and the next page has no route on its
  // socket.
  await page.close()
  const next = await page.context().newPage()
  await next.goto(`${app.url}/dashboard`)
  await next.getByRole('dialog', { name: 'First steps' }).waitFor()
  await next.getByText('Alex Rivera').first().waitFor()
})

test('a collaborator who was cut off after her login is led to her invitation, not to a business', async () => {
  const team = await app.openAs('coach@demo.test', '/equipo')
  const open = `Guests.findOne({ type: 'collaborator', enrolledAt: null })`
  // The expression serves twice: as a condition, which holds once the guest's record has arrived,
  // and then as the value to read.
  await team.waitForFunction(open)
  const { _id, email } = await team.evaluate<{ _id: string; email: string }>(open)
  await cutOffAt('createCollaborator', `/invitacion/${_id}`, async (page) => {
    await fill(page, { Password: 'secret' })
    await press(page, 'Create account')
  })
  const page = await back(email)
  await press(page, 'Create account')
  await page.waitForURL('**/dashboard')
  expect(await page.evaluate(`Professionals.findOne({ 'personalData.email': '${email}' })`)).toMatchObject({
    guestId: _id,
  })
})
