/*
 * Walks through buying plans and products by link, as a visitor and as a client, and through
 * connecting a professional's payment account. The setup creates a plan, a product and a coupon
 * from the coach's window, and the tests build their links from the ids that come back. That
 * window stays open, so that a test can change an offer while somebody else is looking at it. All
 * tests share one application and nothing resets it between them, so a purchase or a replaced
 * coupon is still there for later ones.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, press, signIn, type Window } from '../application'
import { told } from '../alerts'
import { fill, phone, sees } from '../signUp/forms'
import { answerAsNina } from '../signUp/steps'
import { typeCard } from './steps'

let app: Application
let coach: Window
let plan: string
let product: string

/**
 * Builds a script for the page: call(coach, 'stripeCouponDelete', 'FIVE') runs
 * qvCall(...["stripeCouponDelete","FIVE"]). Arguments travel as JSON, so functions can't be
 * passed, and undefined arrives as null. The call runs with the login of the given window.
 */
const call = (page: Window, name: string, ...args: unknown[]) =>
  page.evaluate(`qvCall(...${JSON.stringify([name, ...args])})`)

/**
 * Spread first wherever it is used, so that fields named after it win, such as the automations
 * further down.
 */
const terms = { description: '', currency: 'eur', taxStripeId: 'none', taxName: 'None', automations: [] }

beforeAll(async () => {
  app = await Application.start()
  coach = await app.openAs('coach@demo.test', '/clientes/listado')
  // Waits until the coach's data is on the page before the first call is made from it.
  await sees(coach, 'Eva Romero')
  plan = String(
    await call(coach, 'addSubscriptionPlan', { ...terms, name: 'Gold', price: 30, frecuency: '1' }),
  )
  product = String(await call(coach, 'addAddonProduct', { ...terms, name: 'Check', price: '50' }))
  // The amount is in cents: 500 takes 5.00€ off, so the plan at 30 costs 25.00€.
  await call(coach, 'addCouponToStripe', { id: 'FIVE', amount_off: 500, currency: 'eur', duration: 'once' })
})
afterAll(() => app.stop())

/**
 * Returns without waiting for the outcome. The caller has to look for the new price or the
 * refusal.
 */
async function applyCode(page: Window, code: string): Promise<void> {
  await press(page, 'Do you have a promotion code?')
  await fill(page, { 'promotion code': code })
  await press(page, 'Apply')
}

/** All that the page will have sent. */
function messagesOf(page: Window): string[] {
  // The array is handed back empty and keeps filling, so this has to be called before the page is
  // opened. A socket that was opened earlier would go unheard.
  const sent: string[] = []
  page.on('request', (request) => sent.push(request.postData() ?? ''))
  page.on('websocket', (socket) => socket.on('framesent', ({ payload }) => sent.push(String(payload))))
  return sent
}

/** Pays with a card that can be saved but is declined when it is charged. What was typed stays. */
async function payWithDeclinedCard(page: Window): Promise<void> {
  await typeCard(page, '4000000000000341')
  await press(page, 'Subscribe')
  await sees(page, 'Try another card')
  await press(page, 'OK')
  await expect.poll(() => page.getByRole('textbox', { name: 'Name on the card' }).inputValue()).not.toBe('')
}

test('a visitor signs up by a plan’s link, pays with his third card and a code, and logs in', async () => {
  const link = `/checkout-form/estudionorte?product=${plan}&services[0]=Nutrición`
  const page = await app.blankWindow(undefined, phone)
  const sent = messagesOf(page)
  await page.goto(app.url + link)
  await answerAsNina(page)
  await page.keyboard.press('Enter')

  await sees(page, 'no money moves')
  // Reloads halfway, so the answers given so far have to be kept beyond the page's memory.
  await page.reload()
  await press(page, 'Continue')
  await fill(page, { Password: 'secret' })
  await press(page, 'Continue')
  await press(page, 'Finish')
  // Typed in small letters although the coupon is FIVE: case must not matter.
  await applyCode(page, 'five')
  await sees(page, '25.00€')
  await applyCode(page, 'wrong')
  await sees(page, 'This code isn’t valid.')
  // A wrong code must not take away the discount that already applies.
  await sees(page, '25.00€')
  await press(page, 'Subscribe')
  await sees(page, 'Please enter the name on the card.')
  await page.keyboard.press('Escape')

  await fill(page, { 'Name on the card': 'Nina Berg' })
  await typeCard(page, '4000000000000002')
  // The listener has to be in place before the button is pressed, as the browser's dialog halts
  // the page until it is answered. Here told is the promise's own resolve function, not the
  // imported helper.
  const refusal = new Promise((told) =>
    page.once('dialog', (box) => box.accept().then(() => told(box.message()))),
  )
  await press(page, 'Subscribe')
  expect(await refusal).toBe('Your card was declined.')
  await payWithDeclinedCard(page)
  await typeCard(page, '4242424242424242')
  // An impatient double click must not subscribe twice.
  await page.getByRole('button', { name: 'Subscribe' }).dblclick()
  await sees(page, 'E-mail address: nina@demo.test')
  await sees(page, 'Gold')
  // Three cards have been tried and the last press was double, yet just two such messages may have
  // left the page. One more for the second click would fail here.
  expect(sent.filter((message) => message.includes('createSubscriptionIntent'))).toHaveLength(2)
  // Looks for the card number in everything recorded, written with or without a space between the
  // groups.
  expect(sent.join()).not.toMatch(/4242 ?4242/)

  await page.goto(app.url)
  await signIn(page, 'nina@demo.test', 'secret')
  await page.waitForURL('**/inicio')
  // What the link sets for the new client has also survived the reloads.
  expect(await page.evaluate('Clients.findOne()')).toMatchObject({
    subscriptionData: { plan_name: 'Gold', status: 'active' },
    personalData: { services: ['Nutrición'] },
  })
  expect(page.errors).toEqual([])
})

test('a client goes from a plan’s link to the log-in, and keeps the plan that he has until he has paid', async () => {
  const page = await app.blankWindow(undefined, phone)
  // Recording starts before the page opens, so that the check for an early payment covers the
  // whole visit.
  const sent = messagesOf(page)
  await page.goto(`${app.url}/checkout-pay/estudionorte?product=${plan}`)
  await fill(page, { 'First name': 'Eva', 'Last name': 'Romero', 'E-mail address': 'eva@demo.test' })
  await page.getByRole('checkbox').check()
  await press(page, 'Continue')
  await page.getByRole('link', { name: 'Log in and pay' }).click()
  await page.locator('#email').waitFor()
  // The payment page has only led on. Had it prepared a payment, that would cover what is being typed here.
  expect(sent.filter((message) => message.includes('createPaymentIntent'))).toEqual([])
  await signIn(page, 'eva@demo.test')
  // A function, because the name is read before the payment, after the refusal and after the
  // purchase.
  const planName = () => page.evaluate('Clients.findOne().subscriptionData.plan_name')
  await sees(page, 'As soon as you subscribe')
  // Replaces the plan's automations. Called without arguments it saves an empty list, which takes
  // the delayed start away again.
  const startAutomation = (...automations: object[]) =>
    call(coach, 'updateSubscriptionPlan', { ...terms, _id: plan, name: 'Gold', image: '', automations })
  // The client's page is open all the while and has to change its wording without a reload, there
  // and back.
  await startAutomation({ type: 'initiatePlan', startDate: 'nextDaySP' })
  await sees(page, 'Then this plan takes its place')
  await startAutomation()
  await sees(page, 'As soon as you subscribe')
  const former = await planName()

  await fill(page, { 'Name on the card': 'Eva Romero' })
  await payWithDeclinedCard(page)
  // A declined card must leave the client with the plan that he had.
  expect(await planName()).toBe(former)
  await typeCard(page, '4242424242424242')
  await press(page, 'Subscribe')
  await told(page, 'Your purchase is complete.')
  await page.waitForURL('**/mas')
  expect(await planName()).toBe('Gold')
  // The sign-up link leads somebody who is already a client on to the offer, unless it invites another person, who
  // would pay for the client's plan.
  const link = `${app.url}/checkout-form/estudionorte?product=${plan}`
  await page.goto(`${link}&email=husband%40demo.test`)
  await sees(page, 'the sign-up didn’t open')
  await page.goto(`${link}&email=eva%40demo.test`)
  await sees(page, 'You already have this plan.')
  await sees(page, 'You are logged in as eva@demo.test.')
  await press(page, 'Log out')
  // Logging out leads back to the sign-up link, now without the e-mail address.
  await page.waitForURL(link)
  expect(page.errors).toEqual([])
})

test('who subscribes with another professional finds the plan that he still pays for elsewhere, and ends it', async () => {
  const rival = await app.openAs('rival@demo.test', '/pagos/planes')
  await sees(rival, 'Strength coaching')
  // The rival offers a plan of her own, so that Thomas ends up paying two professionals.
  const other = await call(rival, 'addSubscriptionPlan', {
    ...terms,
    name: 'Iron',
    price: 30,
    frecuency: '1',
  })
  const link = `/checkout-pay/harbourstrength?product=${String(other)}`
  const page = await app.openAs('thomas.reed@demo.test', link, phone)
  await sees(page, 'no money moves')
  await fill(page, { 'Name on the card': 'Thomas Reed' })
  await typeCard(page, '4242424242424242')
  await press(page, 'Subscribe')
  await page.waitForURL('**/mas')
  await page.goto(`${app.url}/mi-plan`)
  // The region of the earlier professional, whose plan the new purchase hasn't ended.
  const elsewhere = page.getByRole('region', { name: 'Estudio Norte' })
  await elsewhere.getByRole('button', { name: 'Cancel at period end' }).click()
  await press(page, 'Yes, end the plan')
  // The plan runs on to the end of its period, so the button now offers to keep it.
  await elsewhere.getByRole('button', { name: 'Keep the plan' }).waitFor()
  expect(page.errors).toEqual([])
})

test('a card that a client has typed doesn’t pay for whoever logs in in another window', async () => {
  const page = await app.openAs('eva@demo.test', `/checkout-pay/estudionorte?product=${plan}`, phone)
  const nameOnCard = page.getByRole('textbox', { name: 'Name on the card' })
  await nameOnCard.fill('Eva Romero')
  const other = await app.openAs('thomas.reed@demo.test')
  const token = await other.evaluate<string>(`localStorage['login-token']`)
  // A page of the same context shares its local storage with the first. The window opened for
  // Thomas serves just to supply a token.
  const second = await page.context().newPage()
  // Local storage belongs to an origin, so the page has to be on the application's address before
  // the token is written.
  await second.goto(`${app.url}/terminos-y-condiciones`)
  // Browsers report a storage change to the other windows of the origin, not to the one that made
  // it. That is why the first page doesn't write the token itself.
  await second.evaluate(`localStorage['login-token'] = '${token}'`)
  await sees(page, 'You are logged in as thomas.reed@demo.test.')
  await expect.poll(() => nameOnCard.inputValue()).toBe('')
})

test('a client buys a product for the price that she has read, and one that is not the seller’s is a bad link', async () => {
  const page = await app.blankWindow('eva@demo.test', phone)
  let prepare: (() => void) | undefined
  // Has to be set up before the page opens its socket. What the page sends is passed on at once,
  // except the request to prepare a payment: it is kept in prepare, and a later one takes the
  // place of an earlier one.
  await page.routeWebSocket(/./, (near) => {
    const far = near.connectToServer()
    near.onMessage((message) => {
      const send = () => far.send(message)
      if (String(message).includes('createPaymentIntent')) prepare = send
      else send()
    })
  })
  await page.goto(`${app.url}/checkout-pay-addon/estudionorte?addon=${product}`)
  await sees(page, 'Buy Check')
  await applyCode(page, 'five')
  await sees(page, '45.00€')
  // The code stays the same but its worth changes after the client has read 45.00€. Five percent
  // of 50 is 2.50, so the price becomes 47.50€ and he has to be asked again.
  await call(coach, 'stripeCouponDelete', 'FIVE')
  await call(coach, 'addCouponToStripe', { id: 'FIVE', percent_off: 5, duration: 'once' })
  await page.getByText('no money moves').click()
  await page.getByRole('button', { name: '4242 4242 4242 4242' }).click()
  await fill(page, { 'Name on the card': 'Eva Romero' })
  await press(page, 'Pay')
  await sees(page, 'You pay 47.50€.')
  // Limited to the alert, because the form has a Pay button of its own.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Pay' }).click()
  // On this slow line, the payment is prepared only after everything has been typed and pressed.
  prepare!()
  await told(page, 'Your purchase is complete.')
  await page.waitForURL('**/mas')

  // The product belongs to the other seller, so the page has to lead away from the payment.
  await page.goto(`${app.url}/checkout-pay-addon/harbourstrength?addon=${product}`)
  await page.waitForURL((url) => !url.pathname.includes('checkout-pay'))
  expect(page.errors).toEqual([])
})

test('whoever is signing up for a plan that is deleted meanwhile is told so, and not asked about his answers', async () => {
  // A plan of its own, so that deleting it leaves the shared one alone.
  const brief = await call(coach, 'addSubscriptionPlan', {
    ...terms,
    name: 'Brief',
    price: 9,
    frecuency: '1',
  })
  const page = await app.open(`/checkout-form/estudionorte?product=${String(brief)}`, phone)
  // One typed answer makes the form unfinished, which is when leaving it could raise a question.
  await fill(page, { 'First name': 'Nina' })
  await call(coach, 'updateRemovedPlanField', brief)
  await sees(page, 'This link doesn’t work')
  expect(page.errors).toEqual([])
})

test('a professional comes back from the provider with his account, but not by a forged link', async () => {
  // The state in this address is made up and wasn't issued by the application, so the code beside
  // it must not connect anything.
  const page = await app.openAs('new@demo.test', '/conexion-de-pagos?code=ac_1&state=guessed')
  await sees(page, 'The account wasn’t connected')
  // URLSearchParams encodes the plus sign in the address. Put into the query as it is, it would be
  // read as a space.
  const query = new URLSearchParams({
    state: String(await call(page, 'createStripeConnectState')),
    redirect_uri: `${app.url}/conexion-de-pagos`,
    'stripe_user[email]': 'new+pay@demo.test',
  })
  await page.goto(`${app.url}/local-payments/express/oauth/authorize?${query}`)
  await expect.poll(() => page.getByLabel('E-mail address').inputValue()).toBe('new+pay@demo.test')
  await fill(page, { 'Business name': 'Keller Coaching' })
  await press(page, 'Create account')
  await sees(page, 'Account connected')
  expect(await page.evaluate('Professionals.findOne().paymentsData.stripe_user_id')).toMatch(/^acct_/)

  // The same query with a foreign address to return to must be answered with 404.
  query.set('redirect_uri', 'https://elsewhere.test/')
  expect((await fetch(`${app.url}/local-payments/express/oauth/authorize?${query}`)).status).toBe(404)
})
