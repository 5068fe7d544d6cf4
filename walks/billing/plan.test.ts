/*
 * Follows a client's plan through its life: offered and paid for, cancelled and resumed, given a
 * coupon, exchanged, ended, started on a date, and rescued after a declined payment. Most tests
 * reach the client's plan page through `openPlanOf`, act with `choose` and `press`, and read the
 * result from the card “Current plan”, which the coach's and the client's pages share. Some steps
 * call the application's methods from inside the page, to change data behind an open screen. The
 * tests share one application, so changes to a client last beyond the test that made them.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, press, signIn, tracked, type Window } from '../application'
import { fill, phone, sees } from '../signUp/forms'

let app: Application

beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/**
 * Finds the client by the full name but looks up the id by the first word alone: “Sergio Molina”
 * is sought as “Sergio”. The lookup runs inside the page and throws when there is no such client,
 * so the name has to be on screen first. First names must be unique among the clients loaded
 * there, and must not contain a quote, as they are pasted into code.
 */
async function openPlanOf(name: string, email = 'coach@demo.test', options = {}): Promise<Window> {
  const page = await app.openAs(email, '/clientes/listado', options)
  await page.getByPlaceholder('Search by name').fill(name)
  await sees(page, name)
  const id = await page.evaluate(`Clients.findOne({ 'personalData.name': '${name.split(' ')[0]}' })._id`)
  await page.goto(`${app.url}/clientes/${id}/informacion?section=navPlansProducts`)
  return page
}

const planCard = (page: Window) => page.getByRole('region', { name: 'Current plan' })
/**
 * `first()` is needed because waiting on a locator that matches several elements is an error.
 */
const reads = (page: Window, text: string | RegExp) => planCard(page).getByText(text).first().waitFor()

/**
 * `selectOption` wants the whole label, while callers give just a part of it. The option is found
 * by that part first, and its full text, trimmed, is then used as the label.
 */
async function choose(page: Window, label: string, option: string): Promise<void> {
  const select = page.getByRole('combobox', { name: label })
  await select.selectOption({
    label: (await select.locator('option', { hasText: option }).textContent())!.trim(),
  })
}

/**
 * Cancels the plan and takes the cancellation back, so the plan is renewed again at the end and
 * the same round can be run from another window. `whileItEnds` runs between the two, the one
 * moment at which a caller can check how an ending plan looks.
 */
async function cancelAndUndo(page: Window, whileItEnds = () => Promise.resolve()): Promise<void> {
  await press(page, 'Cancel at period end')
  // The free trial has brought no sessions that could have been booked.
  await expect
    .poll(() => page.getByText('The plan runs to the end').innerText())
    .not.toContain('later bookings')
  await press(page, 'Yes, end the plan')
  await sees(page, 'The plan won’t be renewed.')
  await page.keyboard.press('Escape')
  await reads(page, /^\s*Ends/)
  await whileItEnds()
  await press(page, 'Keep the plan')
  await sees(page, 'The plan will continue')
  await page.keyboard.press('Escape')
  await reads(page, 'Next payment')
}

test('a guest is offered a plan and pays by the link; both sides see it, cancel it and take that back', async () => {
  const coach = await openPlanOf('Sergio Molina')
  await choose(coach, 'Offer a plan', 'Trimestral VIP')
  await press(coach, 'Send payment link')
  // The card still lists plans after the offer, since nothing has been paid. Once the client has
  // subscribed, that list has to be gone.
  await reads(coach, 'Available plans')

  const sergio = await app.open(new URL(await app.mailedLink()).href.replace(/^.*?\/\/[^/]+/, ''), phone)
  // The link leads to the sign-in page first, and the payment page follows once the client has
  // signed in.
  await sergio.waitForURL('**/acceso-clientes')
  await signIn(sergio, 'sergio.molina@demo.test')
  await sergio.getByText('no money moves').click()
  await sergio.getByRole('button', { name: '4242 4242 4242 4242' }).click()
  await fill(sergio, { 'Name on the card': 'Sergio Molina' })
  await press(sergio, 'Subscribe')
  await sergio.waitForURL('**/mas')
  await sergio.goto(`${app.url}/mi-plan/cancelar`)

  // The coach's window has been open since before the payment and has to show the new plan by
  // itself. Each round leaves the plan renewing, which is what the next one starts from.
  for (const page of [coach, sergio]) {
    await reads(page, /every 3 months$/)
    await cancelAndUndo(page)
    expect(page.errors).toEqual([])
  }
  // The whole list of buttons is compared, so a leftover “Keep the plan” would fail the test.
  await expect
    .poll(() => planCard(sergio).getByRole('button').allInnerTexts())
    .toEqual(['Cancel at period end'])
  await expect.poll(() => coach.getByText('Available plans').count()).toBe(0)
  expect((await tracked(coach)).map(({ event }) => event).join()).toMatch(/sent_payment_plan/i)
})

test('a plan gets a coupon, becomes another while its voucher goes on, and ends in a guest', async () => {
  const page = await openPlanOf('Alba Rivas')
  await cancelAndUndo(page, () => sees(page, 'Does not renew'))
  await sees(page, 'Renews every month')
  await press(page, 'Change coupon')
  await choose(page, 'New coupon', '20% off for 3 payments')
  await press(page, 'Apply')
  await reads(page, /^\s*20% off for 3 payments/)

  await press(page, 'Change plan')
  // Pressed without a choice, the button has to ask for a plan and leave the dialog open.
  await press(page, 'Change')
  await page.getByRole('dialog').getByText('Choose a plan').waitFor()
  await choose(page, 'Change to', 'Grupo reducido')
  await sees(page, 'The included sessions change with the new plan’s first payment')
  await press(page, 'Change')
  await sees(page, 'Alba has a new plan')
  await reads(page, 'Grupo reducido')
  // The new plan is in force, yet the voucher of the old one still counts its 4 sessions.
  await reads(page, /Sesiones individuales\s+\(4 left\)/)
  // The voucher is altered by a direct call while the card is open. The count in brackets then has
  // to vanish, which the `$` in the next pattern checks.
  await page.evaluate(`{
    const { _id, subscriptionData } = Clients.findOne({ 'personalData.name': 'Alba' })
    qvCall('updateVoucherSendHistory', _id, subscriptionData.sessionVouchers[0].id, true)
  }`)
  await reads(page, /Sesiones individuales\s*$/)

  await press(page, 'Change plan')
  await choose(page, 'Change to', 'Switch to guest')
  // The dialog stands open with “Switch to guest” chosen while the plan is exchanged underneath
  // it. The next press must not end a plan that the coach has not seen, so it has to name the new
  // plan and ask again. That is why two confirmations follow: one for the changed plan, one for
  // its end.
  await page.evaluate(`{
    const { _id, subscriptionData } = Clients.findOne({ 'personalData.name': 'Alba' })
    const { _id: other } = SubscriptionPlans.findOne({ name: 'Entrenamiento online' })
    qvCall('stripeChangeToOtherSub', _id, subscriptionData.stripeSubscription, other)
  }`)
  await press(page, 'Change')
  await sees(page, 'is now “Entrenamiento online”')
  await press(page, 'Yes, change it')
  await sees(page, 'The plan will end now')
  await press(page, 'Yes, change it')
  await reads(page, 'Guests use the app')
  await expect.poll(() => page.getByRole('dialog').count()).toBe(0)
  expect(page.errors).toEqual([])
})

test('in Mexico the start is set for tomorrow and not for today, and then made at once', async () => {
  const page = await openPlanOf('Iker Etxeberria')
  const timeZone = 'America/Mexico_City'
  await page.getByText('Not started yet').waitFor()
  // The professional's time zone is fixed by hand to Mexico City, and it then decides which day
  // counts as today, whatever zone the browser runs in.
  await page.evaluate(`qvCall('updateProfessionalProfile', {
    professionalId: Clients.findOne({ 'personalData.name': 'Iker' }).subscriptionData.professionalId,
    name: 'Marta', surname: 'Soler', businessLocation: 'online',
    customTimeZone: { isManual: true, timeZone: '${timeZone}' },
  })`)
  // Gives the date in Mexico City so many days from now, as day/month/year by default and in long
  // form when options ask for it. One day is 86,400,000 ms; steps of 24 hours fit because that
  // zone keeps the same offset all year.
  const day = (ahead: number, options: Intl.DateTimeFormatOptions = {}) =>
    new Date(Date.now() + ahead * 86_400_000).toLocaleDateString('en-GB', { timeZone, ...options })

  await press(page, 'Change the date')
  await page.getByRole('textbox', { name: 'Start of service' }).fill(day(0))
  await press(page, 'Save')
  await sees(page, 'Choose tomorrow or a later day.')
  await page.keyboard.press('Escape')
  await page.getByRole('textbox', { name: 'Start of service' }).fill(day(1))
  await press(page, 'Save')
  await press(page, 'Set this date')
  await reads(page, day(1, { day: 'numeric', month: 'long', year: 'numeric' }))
  // The start is stored as midnight in Mexico City, which is six hours behind UTC: 00:00 there is
  // 06:00 UTC.
  expect(
    await page.evaluate(
      `Clients.findOne({ 'personalData.name': 'Iker' }).subscriptionData.planStartsAt.getUTCHours()`,
    ),
  ).toBe(6)

  await press(page, 'Start the service now')
  await sees(page, 'The service starts today. Nothing extra is charged. The next payment is on')
  await press(page, 'Yes, start it')
  await reads(page, /^\s*Active\s*$/)
})

test('a collaborator reads the plan and changes nothing; a product he offers stands in the shop', async () => {
  const page = await openPlanOf('Eva Romero', 'trainer@demo.test')
  await reads(page, '10% off every payment')
  // The list has to be exactly this one button, so a button for cancelling or changing the plan
  // would fail the test.
  await expect.poll(() => planCard(page).getByRole('button').allInnerTexts()).toEqual(['Copy link'])
  await choose(page, 'Offer a product', 'Reto 90 días')
  await press(page, 'Send offer')
  await sees(page, 'The offer has been sent')

  const eva = await app.openAs('eva@demo.test', '/mas', phone)
  await eva.getByRole('link', { name: 'Shop' }).click()
  await eva.getByRole('region', { name: 'Picked for you' }).getByRole('link', { name: 'Buy' }).click()
  await sees(eva, 'Buy Reto 90 días')
  await eva.goBack()
  await sees(eva, 'Your plan')
  // The text “Your plan” is awaited before this, since a count of 0 would also be found on a page
  // that has not loaded.
  await expect.poll(() => eva.getByText('Trimestral VIP').count()).toBe(0)
})

test('a client whose first payment was declined is led to the invoice, and his plan begins when he has paid', async () => {
  const page = await app.openAs('george.whitfield@demo.test', '/mi-plan/cancelar', phone)
  // The wait for the new window and the click are started together; a wait begun after the click
  // could miss the window.
  const [invoice] = await Promise.all([
    page.waitForEvent('popup'),
    page.getByRole('link', { name: 'Pay now' }).click(),
  ])
  await invoice.getByRole('button', { name: 'Pay' }).click()
  // The invoice is paid in the other window, and this page has to learn of it without a reload.
  await reads(page, 'Active')
  await expect.poll(() => page.getByRole('link', { name: 'Pay now' }).count()).toBe(0)
  expect(page.errors).toEqual([])
})
