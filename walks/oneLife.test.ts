/*
 * Plays one continuous story in three browser windows against a single application whose clock the
 * tests push forward. Ana's tests build what she sells and leave its address in planLink; Nina
 * opens that address, buys, trains and books, and Ben answers her. The windows, the link and the
 * clock are shared, so the tests depend on their order and often start on the page the previous
 * one left. The last tests add no activity: they check that payments, compliance and statistics
 * agree with what was done before.
 */
import type { Locator } from 'playwright-core'
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import { Application, press, signIn, type Window } from './application'
import { message, write } from './chat/steps'
import { typeCard } from './checkout/steps'
import { command } from './forms/steps'
import { addOats } from './nutrition/steps'
import { closed, openCard, top } from './programs/steps'
import { fill, phone, sees } from './signUp/forms'
import { answerAsNina, register, tellUs } from './signUp/steps'
import { addSquats, beginWorkout, editor } from './training/steps'

// One story, from an empty data folder to the first renewal: Ana opens a business, Ben joins her, and Nina buys.
//
//   June  1  3  4  8  11  15  18  22  25  29  July 1   2
//         W  S  W  w  w   w   w   w   w   w   renewal  W     W a workout done, w one missed, S her session

let app: Application
let ana: Window, ben: Window, nina: Window
let planLink: string

// Moves the clock to 1 June of next year, which always lies ahead. Month 5 is June, as months
// count from 0. Hours are rounded up so that the clock lands at ten or within the hour after it,
// never before: 5000.3 hours become 5001, passed as 208 days and 9 hours. The helper pass is
// declared further down, but this runs after the whole module has been evaluated.
beforeAll(async () => {
  app = await Application.withoutDemo()
  const today = new Date()
  const firstOfJune = new Date(today.getFullYear() + 1, 5, 1, 10)
  const hours = Math.ceil((firstOfJune.getTime() - today.getTime()) / 3_600_000)
  pass(`${Math.floor(hours / 24)} days`)
  pass(`${hours % 24} hours`)
})
afterAll(() => app.stop())

// Each test builds on those before it. After a failure the rest is skipped, since it would fail for the same reason.
let isBroken = false
beforeEach(({ skip, onTestFailed }) => {
  skip(isBroken)
  // Registered anew for each test, so that the first failure sets the flag the next beforeEach
  // reads. The void keeps the callback from returning the assigned value.
  onTestFailed(() => void (isBroken = true))
})

/**
 * Takes a span in words, such as "3 days" or "1 hour", and is the one way these tests make time go
 * by.
 */
const pass = (time: string) => app.command('clock', time)
/**
 * The path is appended to the address as it is, so it has to begin with a slash.
 */
const visit = (page: Window, path: string) => page.goto(app.url + path)
const follow = (page: Window, name: string | RegExp) => page.getByRole('link', { name }).first().click()
const tab = (page: Window, name: string) => page.getByRole('tab', { name }).click()
const tick = (page: Window, name: string) => page.getByRole('checkbox', { name }).check()
const card = (page: Window, name: string) => page.getByRole('region', { name, exact: true })
const row = (page: Window, name: string) => page.getByRole('row', { name })
/**
 * For native selects. Playwright matches an option by its value or by its label, so callers pass
 * either, such as "true" or "60 min".
 */
const choose = (page: Window, name: string, option: string) =>
  page.getByRole('combobox', { name, exact: true }).selectOption(option)

/**
 * For comboboxes that are typed into and offer a list of options; selectOption would fail on
 * these. Escape follows the choice, before the next field is touched.
 */
async function pick(page: Window, name: string, option: string): Promise<void> {
  await page.getByRole('combobox', { name }).fill(option)
  await page.getByRole('option', { name: option }).click()
  await page.keyboard.press('Escape')
}

/** The text of a part of the page, on one line. */
const textOf = (part: Locator) =>
  expect.poll(async () => (await part.allInnerTexts()).join(' ').replace(/\s+/g, ' '))

/**
 * Works just on days for which the programme holds Leg day, since it starts from the card of
 * today. In this story those are 1 June, 4 June and 2 July. It does three sets of ten and rates
 * the workout 4 of 5, a rating that the business figures count at the end.
 */
async function ninaTrains(kilos: number): Promise<void> {
  await visit(nina, '/inicio')
  await nina.locator('.day-card.today').getByRole('button', { name: 'Leg day' }).click()
  await press(nina, 'Train now')
  for (const set of [0, 1, 2]) {
    await nina.getByLabel('Reps').nth(set).fill('10')
    await nina.getByLabel('Weight').nth(set).fill(String(kilos))
    await nina.getByLabel('Set done').nth(set).click()
  }
  await press(nina, 'Save')
  await nina.getByLabel('4 / 5').check()
  await press(nina, 'Finish')
  await sees(nina, 'Workout completed and saved.')
}

test('on the first of June, Ana registers her business', async () => {
  ana = await app.open('/acceso-usuarios-plataforma')
  await register(ana, 'ana@demo.test', 'Casa Fuerte')
  await tellUs(ana, 'PT_Nutri')
  for (const next of ['Put a face to your name', 'Main colour', 'Your birthday and phone number']) {
    await press(ana, 'Continue')
    await sees(ana, next)
  }
  await fill(ana, { 'Date of birth': '12/03/1985', 'Your phone number': '+34600112233' })
  await press(ana, 'Continue')
  await tick(ana, 'Training')
  await press(ana, 'Finish')
  // Also proves that the clock was set as intended. The weekday stays open because it differs from
  // year to year.
  await textOf(ana.getByRole('main')).toMatch(/Hello, Ana! \w+ 1 June/)
})

test('she clears the sample clients away, to see only her own figures', async () => {
  const samples = ['Alex Rivera', 'Nora Lind', 'Sam Okafor']
  await visit(ana, '/clientes/listado')
  for (const name of samples) {
    await command(ana, name, 'Archive')
    await sees(ana, 'among the archived ones')
    await press(ana, 'Close')
  }
  // The number is part of the option's label, so all three must have been archived before this can
  // be chosen.
  await choose(ana, 'List', '3 Archived')
  for (const name of samples) {
    await command(ana, name, 'Delete')
    await press(ana, 'Yes, delete')
    // Waits for the row to go before the next client's menu is opened. Once the three are deleted,
    // Nina is the one client in the later figures.
    await ana.getByText(name).waitFor({ state: 'detached' })
  }
})

test('she gives the app her colours', async () => {
  await visit(ana, '/perfil?section=myPlatforms')
  // Nina's page is checked for this choice later, when she signs in and its brand colour has to be
  // #661425.
  await choose(ana, 'Colours', 'Burgundy and sand')
  await press(ana, 'Save colours and logo')
  await sees(ana, 'is up to date')
})

test('she invites Ben, who joins by the link in his mail', async () => {
  await visit(ana, '/equipo')
  await press(ana, 'Add team member')
  await ana.getByRole('textbox', { name: 'Name', exact: true }).fill('Ben')
  await fill(ana, { 'Last name': 'Roth', 'E-mail address': 'ben@demo.test' })
  await press(ana, 'Confirm')
  // The field appears once the invitation exists, so the mail is not looked for too early.
  await ana.locator('dialog input[readonly]').waitFor()

  // Just the path of the link is kept, because app.open takes a path within this application.
  ben = await app.open(new URL(await app.mailedLink()).pathname)
  await fill(ben, { Password: 'secret' })
  await press(ben, 'Create account')
  await ben.waitForURL('**/dashboard')
})

test('she builds a workout', async () => {
  await visit(ana, '/libreria/workouts')
  await beginWorkout(ana, 'Leg day')
  await addSquats(ana, 1)
  await editor(ana).getByRole('textbox', { name: 'Goal' }).fill('10')
  await press(ana, 'Save workout')
  await sees(ana, 'Workout created')
})

test('she composes a nutrition plan', async () => {
  await visit(ana, '/libreria/nutricion')
  await press(ana, 'New plan')
  await ana.locator('.plan-editor').getByLabel(/^Name/).fill('Oat mornings')
  await addOats(ana)
  await press(ana, 'Save')
  await textOf(row(ana, 'Oat mornings')).toContain('379 kcal')
})

test('she plans five weeks, with the workout on the first and the fourth day of each', async () => {
  await visit(ana, '/libreria/programas')
  await press(ana, 'New programme')
  await ana.getByLabel('Name', { exact: true }).fill('First month')
  // Only the first week is filled in by hand, and it has to be complete before it is copied. Day d
  // of week w falls 7 × (w - 1) + d - 1 days after the start: with a start on 1 June, day 4 of
  // week 5 is 31 days later, 2 July.
  for (const day of [1, 4]) {
    await openCard(ana, day, 'Workout')
    await top(ana).getByLabel('Leg day').check()
    await press(ana, 'Save')
    await closed(ana)
  }
  for (const week of [2, 3, 4, 5]) {
    await press(ana, 'Copy week')
    // The first copy is week 2. Waiting for each message keeps the next click from coming before
    // the copy is made.
    await sees(ana, `The copy is week ${week}.`)
    await ana.keyboard.press('Escape')
  }
  await press(ana, 'Save programme')
  await row(ana, 'First month').waitFor()
})

test('she offers appointments, which are paid with a voucher', async () => {
  await visit(ana, '/appointments')
  await follow(ana, 'New appointment type')
  await fill(ana, { Title: 'Technique check' })
  await ana.getByRole('radio', { name: 'In person' }).check()
  await ana.getByRole('combobox', { name: /session type/i }).click()
  await ana.getByRole('option', { name: 'Training' }).click()
  await press(ana, 'Continue')
  await choose(ana, 'Appointment length', '60 min')
  await press(ana, 'Continue')
  await choose(ana, 'Who can book it?', 'true')
  // Makes a voucher the means of payment; the one sold with the plan below is what Nina books
  // with.
  await ana.getByRole('combobox', { name: /voucher/i }).selectOption('true')
  await press(ana, 'Review and save')
  await press(ana, 'Save appointment type')
  await ana.getByRole('article', { name: 'Technique check' }).waitFor()
})

test('she opens a payment account, which the provider has approved an hour later', async () => {
  await visit(ana, '/pagos')
  await press(ana, 'Create my payment account')
  await fill(ana, { 'Business name': 'Casa Fuerte' })
  await press(ana, 'Create account')
  await sees(ana, 'Account connected')
  // The clock stood between ten and eleven, so it is still 1 June afterwards, and the purchase
  // falls on the first day of the programme.
  pass('1 hour')
  await card(ana, 'Payment status').waitFor()
})

test('she sells all of it for 60€ a month, with Ben as the trainer and four sessions', async () => {
  await visit(ana, '/pagos/planes')
  await press(ana, 'New plan')
  await top(ana).getByRole('textbox', { name: 'Name' }).fill('Strong start')
  await fill(ana, { Price: '60', 'Months between': '1' })

  await press(ana, 'Add automations')
  await tick(ana, 'Assign to team members')
  await pick(ana, 'Assigned to', 'Ben')
  await tick(ana, 'Assign a programme')
  await choose(ana, 'Programme', 'First month')
  // Ties day 1 of the programme to the day of purchase. The dates of the workouts, and so each
  // compliance figure below, rest on this.
  await choose(ana, 'Start', 'The same day')
  await tick(ana, 'Assign nutrition plans')
  await pick(ana, 'Nutrition plans', 'Oat mornings')
  await press(ana, 'Save')

  await press(ana, 'Add voucher')
  // The name is filled in through this dialog because the plan beneath it has a Name field too.
  const voucher = ana.getByRole('dialog', { name: 'New session voucher' })
  await voucher.getByLabel(/^Name/).fill('Personal sessions')
  await fill(ana, { 'Number of sessions': '4', 'Renews every': '1' })
  await choose(ana, 'Period', 'months')
  // The voucher renews on the day the subscription began, so it runs with the payments: June, then
  // July.
  await choose(ana, 'on day', 'of subscription')
  await press(ana, 'Save')
  await press(ana, 'Confirm')
  // This dialog and the plan each have a Save button. The voucher's must be gone before the next
  // press, which is meant for the plan.
  await voucher.waitFor({ state: 'detached' })

  await press(ana, 'Save')
  await press(ana, 'Continue')
  await sees(ana, 'ready to be sold')
  await command(ana, 'Strong start', 'Show link')
  // The address is cut down to its path, the form app.open expects in the next test.
  planLink = (await ana.getByText('/checkout-form/casafuerte').innerText()).replace(app.url, '')
})

test('Nina, a stranger, buys it on her phone, and finds the app in Ana’s colours', async () => {
  nina = await app.open(planLink, phone)
  await answerAsNina(nina)
  await nina.keyboard.press('Enter')
  // A loading dialog takes all keys until the card field is ready.
  await sees(nina, 'no money moves')
  await nina.locator('dialog:modal').waitFor({ state: 'detached' })
  await fill(nina, { 'Name on the card': 'Nina Berg' })
  await typeCard(nina, '4242424242424242')
  await press(nina, 'Subscribe')
  await sees(nina, 'E-mail address: nina@demo.test')

  await visit(nina, '/')
  await signIn(nina, 'nina@demo.test', 'secret')
  await follow(nina, 'My plan')
  // Bought on 1 June and billed each month, so the next payment is due on 1 July.
  await textOf(card(nina, 'Current plan')).toMatch(/Strong start.*Active.*60€ a month.*Next payment: 1 July/)
  expect(await nina.evaluate(() => document.documentElement.style.getPropertyValue('--brand'))).toBe(
    '#661425',
  )
})

// The first of her three workouts, on the day of purchase. It is 31 days old by the end, just
// outside the windows of 30 days.
test('she trains', () => ninaTrains(12))

test('she records her meals', async () => {
  await visit(nina, '/inicio')
  await follow(nina, 'Nutrition')
  await follow(nina, 'Record the day')
  await tick(nina, 'Rolled oats')
  // Ben looks for the same three glasses when he reads her day.
  await press(nina, 'Glasses of water: 3')
  await press(nina, 'Finish the day')
  // The button shows that the day has been stored, so leaving the page right after it loses
  // nothing.
  await nina.getByRole('button', { name: 'Edit the day' }).waitFor()
  await visit(nina, '/nutricion')
  await sees(nina, 'Recorded for today')
})

test('she books a session for the third of June with her voucher', async () => {
  await follow(nina, 'More')
  await follow(nina, 'Bookings')
  await tab(nina, 'Appointments')
  await follow(nina, 'Technique check')
  // The space before the 3 keeps 13 June and 23 June from matching.
  await nina.getByRole('button', { name: / 3 June$/ }).click()
  await press(nina, '08:00')
  await nina.getByRole('button', { name: /^Book .* at 08:00$/ }).click()
  // Takes one of the four sessions, which the voucher's history shows as 1/4 after the renewal.
  await nina.getByRole('radio', { name: 'Personal sessions' }).check()
  await press(nina, 'Book')
  await sees(nina, 'Your appointment is booked')
})

test('she writes in the chat, and Ben answers', async () => {
  await visit(nina, '/inicio')
  await follow(nina, /^Chat/)
  await write(nina, 'My legs are sore!')
  await visit(ben, '/chat')
  // The link contains the text of the message, so this also waits until it has reached Ben. His
  // answer then has to appear in Nina's open chat without a reload.
  await follow(ben, /Nina Berg.*My legs are sore!/)
  await write(ben, 'That will pass. Well done!')
  await message(nina, 'That will pass.').waitFor()
})

test('Ben reads what she has eaten', async () => {
  await visit(ben, '/dashboard')
  await follow(ben, /Nina Berg recorded/)
  await top(ben).getByRole('img', { name: 'Glasses of water: 3' }).waitFor()
  await textOf(top(ben)).toMatch(/379 kcal.*Rolled oats/)
})

test('three days later Ana notes that Nina came, and Nina trains again', async () => {
  await visit(ana, '/dashboard')
  // Opened while the session still lies ahead; after the three days it would no longer be coming
  // up.
  await card(ana, 'Coming up').getByRole('button', { name: 'Technique check' }).click()
  // From 1 June to 4 June, past the session at 08:00 on the third, and onto the fourth day of the
  // programme, which has a workout.
  pass('3 days')
  await ana.getByLabel('Attended').click()
  await sees(ana, '100% (1/1)')
  await ninaTrains(14)
})

test('four idle weeks pass, and on the second of July she trains once more', async () => {
  // 28 days lead from 4 June to 2 July, the last day of the programme. The payment and the voucher
  // both renew on the way, on 1 July.
  pass('4 weeks')
  await ninaTrains(14)
})

test('the plan has renewed itself, and with it the voucher', async () => {
  await visit(nina, '/mi-plan')
  await textOf(card(nina, 'Current plan')).toMatch(/Active.*Subscribed on: 1 June.*Next payment: 1 August/)

  await visit(ana, '/clientes/listado')
  await follow(ana, 'Nina Berg')
  await follow(ana, 'Information')
  await tab(ana, 'Plans and products')
  // The figure is sessions used out of four. July starts at 0/4, and June's voucher ends at 1/4 in
  // the history: its three unused sessions are not carried over.
  await textOf(card(ana, 'Session vouchers')).toMatch(/Personal sessions 0\/4.*Expiry: 31-07/)
  await press(ana, 'History (1)')
  await textOf(top(ana)).toMatch(/Personal sessions.*1\/4.*30-06/)
})

test('Ana has been paid twice, and June’s money is at her bank', async () => {
  await visit(ana, '/pagos')
  // The provider keeps 1.24€ of each payment.
  await textOf(row(ana, 'Subscription started')).toMatch(/^01-06-.* Payment 58.76 60 1.24/)
  await textOf(row(ana, 'Subscription renewed')).toMatch(/^01-07-.* Payment 58.76 60 1.24/)
  await textOf(row(ana, 'Payout')).toContain('-58.76')
  // Two payments and one payout. A payment taken twice would show up as a fourth row.
  await sees(ana, '1 to 3 of 3')
})

test('Nina’s compliance is what she did of what was asked, wherever it is shown', async () => {
  // Since 25 June, one workout of three. Since 2 June, two workouts of nine and her session: three of ten.
  for (const page of [ana, ben]) {
    // Ana as the owner and Ben as the assigned trainer must be shown the same numbers.
    await visit(page, '/dashboard')
    await textOf(card(page, 'Compliance').getByRole('link')).toMatch(/Nina Berg Week 33% Month 30%$/)
  }
  await visit(ana, '/clientes/listado')
  await textOf(row(ana, 'Nina Berg')).toMatch(/Strong start Active Ben Roth .* 33% Week 30% Month 02-07/)
  await visit(ana, '/equipo')
  await textOf(row(ana, 'Ben Roth')).toMatch(/Active 1 02-07-\d+ 33% Week 30% Month/)
})

test('Ana’s home lists Nina’s workouts and meals, and nothing else', async () => {
  // Newest first. The clock stands on 2 July, 28 days after 4 June and 31 after 1 June. The
  // backslash is doubled because these are strings that become one regular expression.
  const entries = [
    'Nina Berg completed Leg day \\d+ (second|minute)s? ago',
    'Nina Berg completed Leg day 28 days ago',
    'Nina Berg recorded Oat mornings 31 days ago',
    'Nina Berg completed Leg day 31 days ago',
  ]
  await visit(ana, '/dashboard')
  // Anchored at both ends, so an entry too many, such as one about a sample client, would fail.
  await textOf(card(ana, 'Recent activity').getByRole('link')).toMatch(new RegExp(`^${entries.join(' ')}$`))
})

test('her business figures of the last 30 days tell the same story', async () => {
  // The locator is resolved at each use, so it follows whichever tab is open.
  const figures = ana.getByRole('tabpanel')
  await visit(ana, '/dashboard-business')
  await choose(ana, 'Period', 'Last 30 days')
  // The purchase is 31 days ago; what is left is the renewal.
  await textOf(figures).toContain('60.00€ Total sales 60€ Sales through Quelvo')
  await textOf(row(ana, 'Strong start')).toContain('Strong start 1 60€')

  await tab(ana, 'Clients')
  // Nina joined 31 days ago: she is an existing client in these 30 days, not a new one, and the
  // average over one client is her own 31 days.
  await textOf(figures).toContain('1 Total clients 0 New clients 1 Existing clients 31 Average time with you')
  await textOf(card(ana, 'Active')).toContain('0 No subscription 1 Subscribed')
  await textOf(card(ana, 'Finished')).toContain('0 Archived 0 Deleted')
  await textOf(card(ana, 'At risk')).toContain('0 Payment failed 1 Low compliance')

  await tab(ana, 'Service')
  // Nine workouts and one session make 10 activities. Done were two workouts and the session, 3 /
  // 10 = 30%, while 2 / 9 gives the 22.2% for workouts alone.
  await textOf(figures).toContain('10 Assigned activities 30 % Average compliance 100 % Session attendance')
  await textOf(figures).toContain('Sessions 1 / 1 100% Workout 2 / 9 22.2%')
  // The average is 4 because each workout was rated 4. There are 2 ratings, as the one of 1 June
  // is too old.
  await textOf(figures).toContain('Workout 4 2 ratings')
  // The three windows have been open since their first visits, so this covers errors from the
  // whole story.
  expect([...ana.errors, ...ben.errors, ...nina.errors]).toEqual([])
})
