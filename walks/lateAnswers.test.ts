/*
 * Checks what becomes of a person's input when something has been sent but its answer is late, for
 * clients and for coaches. Pages reach the application through a line that can drop answers or be
 * cut altogether. Nearly every test goes through answerLate: it sends, cuts the line, lets the
 * person change something or move elsewhere, then restores the line so that the answer can arrive.
 * The test then checks that the late answer applies to what was sent and leaves newer input alone.
 * Application, line and coach's window are shared, so data from one test is still there in the
 * next.
 */
import type { Locator } from 'playwright-core'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { weightMetricId } from '@/records'
import { told } from './alerts'
import { Application, pagesLoaded, press, type Window } from './application'
import { typeCard } from './checkout/steps'
import { openClient, stored } from './clients/oneClient'
import { openPhone, planner } from './home/steps'
import { lineTo } from './line'
import { addOats } from './nutrition/steps'
import { fill } from './signUp/forms'
import { addSquats, beginWorkout } from './training/steps'

let app: Application
let team: Awaited<ReturnType<typeof planner>>
let line: Awaited<ReturnType<typeof lineTo>>
beforeAll(async () => {
  app = await Application.start()
  // The order matters: the coach's window is opened before app.url is replaced, so it doesn't go
  // through the line. That is how tests can change data through team.coach while the line is cut.
  // Windows opened after this use the line's address.
  team = await planner(app)
  line = await lineTo(app.url)
  app.url = line.url
})
afterAll(async () => {
  line.close()
  await app.stop()
})

interface Form {
  open(page: Window): Promise<unknown>
  /**
   * Two fields, so that a test can tell a value entered in one round from a value entered in the
   * next. Either may be a checkbox, as in the day of eating.
   */
  fields(page: Window): [Locator, Locator]
  send(page: Window): Promise<unknown>
  /** What the client reads once everything has arrived. */
  sent: string
  /** The button that opens a sent form again, if the page shows only what was sent. */
  edit?: string
}

const forms: Record<string, Form> = {
  'a questionnaire': {
    open: (page) =>
      page.getByRole('listitem').filter({ hasText: 'Revisión semanal' }).getByRole('link').click(),
    fields: (page) => [page.getByLabel('1 -- '), page.getByLabel('2 -- ')],
    // Sending takes two steps: the button on the page, then the one of the same name in the
    // question that follows.
    async send(page) {
      await press(page, 'Send')
      await page.getByRole('alertdialog').getByRole('button', { name: 'Send' }).click()
    },
    sent: 'Your answers have been sent.',
  },
  'the result of an activity': {
    // Places a new task on each call, so there is an unfinished one to open. `team` is read only
    // when this runs, because beforeAll hasn't set it yet when the table is built.
    async open(page) {
      await team.place(`{ type: 'cardio', title: 'Hill run' }`)
      await press(page, 'Hill run')
    },
    fields: (page) => [page.getByLabel('Distance (km)'), page.getByLabel('Calories')],
    send: (page) => press(page, 'Save'),
    sent: 'You’ve completed your cardio.',
  },
  'a day of eating': {
    async open(page) {
      await page.getByRole('link', { name: 'Nutrition' }).click()
      await page.getByRole('link', { name: 'Record the day' }).click()
    },
    fields: (page) => [page.getByLabel('Comments'), page.getByRole('checkbox').first()],
    send: (page) => press(page, 'Finish the day'),
    sent: 'Day recorded',
    edit: 'Edit the day',
  },
}

const isCheckbox = async (field: Locator) => (await field.getAttribute('type')) === 'checkbox'
const enter = async (field: Locator) => ((await isCheckbox(field)) ? field.check() : field.fill('5'))
const empty = async (field: Locator) => ((await isCheckbox(field)) ? field.uncheck() : field.fill(''))
/**
 * The counterpart of enter: a ticked box or exactly "5" counts as entered, so a field that empty
 * has cleared gives false.
 */
const isEntered = async (field: Locator) =>
  (await isCheckbox(field)) ? field.isChecked() : (await field.inputValue()) === '5'

/** Sends something. The answer is lost, and comes only after what the client does `meanwhile`. */
async function answerLate(
  page: Window,
  send: (page: Window) => Promise<unknown>,
  meanwhile: () => Promise<void>,
): Promise<void> {
  // Set before sending, so that the request gets through but its answer doesn't. The line is cut
  // only once the page says that the request is still on its way, and `meanwhile` runs once the
  // page has told the person not to repeat it.
  line.losesAnswers = true
  try {
    await send(page)
    await page.getByText('Still on its way').waitFor()
    line.break()
    await page.getByText('no need to repeat it').waitFor()
    await meanwhile()
  } finally {
    // Runs even if a step above fails, because the line is shared and would otherwise stay cut for
    // the tests that follow. With both flags cleared the page can get its answer, which the caller
    // then waits for.
    line.isGone = line.losesAnswers = false
  }
}

/** Sends the form. The answer comes only after the client has changed something `meanwhile`. */
async function sendSlowly(page: Window, { send }: Form, meanwhile: () => Promise<void>): Promise<void> {
  await answerLate(page, send, meanwhile)
  await page.getByText('Sent, except for what you’ve entered since.').waitFor()
}

test.each(Object.entries(forms))(
  'what a client changes in %s while the answer is late stays there, and can be sent too',
  async (_, form) => {
    const eva = await openPhone(app)
    await form.open(eva)
    const [first, second] = form.fields(eva)
    await first.waitFor()
    // Round one sends the form with the first field untouched and fills it in during the wait. The
    // value was therefore not part of what was sent, and must still be there after the reload.
    await sendSlowly(eva, form, () => enter(first))
    await eva.reload()
    if (form.edit) await press(eva, form.edit)
    await expect.poll(() => isEntered(first)).toBe(true)

    // Round two leaves the page and comes back while the answer is outstanding. Waiting for the
    // field to be detached makes sure that the page was really left, so that goForward opens it
    // afresh.
    async function openAgain() {
      await eva.goBack()
      await first.waitFor({ state: 'detached' })
      await eva.goForward()
      if (form.edit) await press(eva, form.edit)
      await enter(second)
    }
    // openAgain moves between pages while the line is cut, so they have to be loaded beforehand.
    await pagesLoaded(eva)
    await sendSlowly(eva, form, openAgain)
    await eva.reload()
    if (form.edit) await press(eva, form.edit)
    expect([await isEntered(first), await isEntered(second)]).toEqual([true, true])

    // Round three sends both fields filled and clears the second during the wait. The expected
    // [true, false] shows that clearing a field counts as a change too, and that the sent value
    // doesn't come back.
    await sendSlowly(eva, form, () => empty(second))
    expect([await isEntered(first), await isEntered(second)]).toEqual([true, false])
    // This time the line is intact and nothing changes during the wait, so the form closes and no
    // key beginning with "drafts" may remain in localStorage.
    await form.send(eva)
    await eva.getByText(form.sent).first().waitFor()
    await first.waitFor({ state: 'detached' })
    const drafts = `Object.keys(localStorage).filter((key) => key.startsWith('drafts'))`
    expect(await eva.evaluate(drafts)).toEqual([])
    expect(eva.errors).toEqual([])
  },
)

/**
 * Opens one of two questionnaires that the coach has just sent. `openOther` goes back and opens the other one, and
 * `sendForm` sends one more.
 */
async function openFirstOfTwo() {
  const eva = await openPhone(app)
  // The client's record may not have arrived yet. The `?.` gives undefined until it does, which
  // makes waitForFunction try again.
  const formId = await eva.waitForFunction(`Clients.findOne({})?.personalData.forms[0]._id`)
  const call = `qvCall('sendInitialForm', '${team.clientId}', { _id: '${await formId.jsonValue()}' })`
  const sendForm = () => team.coach.evaluate(call)
  await sendForm()
  await sendForm()
  const links = eva.getByRole('link', { name: 'Answer' })
  const field = eva.getByLabel('1 -- ')
  // nth counts from 0, so this is the second "Answer" link, while openOther takes the first. Two
  // forms were sent above so that both links exist.
  await links.nth(1).click()
  await field.waitFor()
  await pagesLoaded(eva)
  async function openOther() {
    await eva.goBack()
    await links.first().click()
    await field.waitFor()
  }
  return { eva, field, sendForm, openOther }
}

test('a client who opens another questionnaire while the answer is late goes on writing there', async () => {
  const { eva, field, openOther } = await openFirstOfTwo()
  await answerLate(eva, forms['a questionnaire']!.send, async () => {
    await openOther()
    await enter(field)
  })
  await told(eva, 'Your answers have been sent.')
  // The answer belongs to the questionnaire she has left. It must not clear the "5" she has since
  // entered in this one.
  await expect.poll(() => isEntered(field)).toBe(true)
  expect(eva.errors).toEqual([])
})

test('a client who is asked again whether to send, but in another questionnaire, sends the one she meant', async () => {
  const { eva, field, sendForm, openOther } = await openFirstOfTwo()
  // Builds source text for the browser: it finds the form whose id occurs in the given page
  // address. This ties a stored form to the page it was opened on.
  const copyIn = (address: string) =>
    `Clients.findOne({}).personalData.forms.find(({ id }) => '${address}'.includes(id))`
  await enter(field)
  const address = eva.url()
  // She has sent it from another device already, and her coach changes her record. So she is asked again before these
  // answers replace the others.
  await eva.evaluate(`qvCall('sendCompletedForm', '${team.clientId}', ${copyIn(address)})`)
  const sendAfterChange = async () => {
    await sendForm()
    await forms['a questionnaire']!.send(eva)
  }
  await answerLate(eva, sendAfterChange, openOther)
  // forms' own send has already confirmed the usual question. This is the second one, and it
  // appears while the other questionnaire is open.
  await eva.getByRole('alertdialog').getByRole('button', { name: 'Send' }).click()
  await told(eva, 'Your answers have been sent.')
  // `address` was noted on the first questionnaire, and eva.url() is now that of the other. The
  // result ['5', ''] means that the first was sent with its answer and the open one wasn't sent;
  // `?? ''` turns a missing answer into an empty text.
  const firstAnswers = [address, eva.url()].map((one) => `${copyIn(one)}.questions[0].answer ?? ''`)
  expect(await eva.evaluate(`[${firstAnswers.join()}]`)).toEqual(['5', ''])
  expect(eva.errors).toEqual([])
})

/** Opens the payment page of a product from the shop. */
async function toPay(page: Window, product: string) {
  await page.getByRole('article', { name: product }).getByRole('link', { name: 'Buy' }).click()
  // After a purchase, this page leads on only if it is open. The card's fields need the connection, this text doesn't.
  await page.getByText('Your card details never reach').waitFor()
}

/** Opens the payment page of a product, and types a card. */
async function typeCardFor(product: string, card = '4242424242424242') {
  const eva = await openPhone(app, '/upgrade-shop')
  await pagesLoaded(eva)
  // She finds the shop again without a connection, however long a busy machine takes to pay.
  await eva.evaluate(`void [subscribe('plansOfClient'), subscribe('addonsOfClient')]`)
  await toPay(eva, product)
  await fill(eva, { 'Name on the card': 'Eva Romero' })
  await typeCard(eva, card)
  return eva
}

/** Pays. The answer comes only when the client has gone back and opened the payment page of the "Bono". */
async function payLate(eva: Window) {
  await answerLate(
    eva,
    () => press(eva, 'Pay'),
    async () => {
      // Going back leads to the shop. For a caller who is paying for this same product, its
      // payment page opens a second time; for the others, the page of a different product opens.
      await eva.goBack()
      await toPay(eva, 'Bono 10 sesiones')
    },
  )
}

test('a client who opens a product again before the payment is answered learns that it is paid', async () => {
  const eva = await typeCardFor('Bono 10 sesiones')
  const bought = eva.getByText('You bought this on')
  // Makes sure that the product isn't marked as bought yet, so that the same text at the end can
  // only come from this purchase.
  await expect.poll(() => bought.count()).toBe(0)
  await payLate(eva)
  await told(eva, 'Your purchase is complete.')
  await eva.waitForURL('**/mas')

  await eva.goto(`${app.url}/upgrade-shop`)
  await toPay(eva, 'Bono 10 sesiones')
  await bought.waitFor()
  expect(eva.errors).toEqual([])
})

test('a client who opens another product before the card can be charged buys the one she has paid for', async () => {
  // The first card is declined. Her second attempt below is the one whose answer comes late.
  const eva = await typeCardFor('Valoración inicial', '4000000000000341')
  const address = eva.url()
  await press(eva, 'Pay')
  await press(eva, 'OK')
  // After a declined card, the page has to ask the backend once more before it can charge the next one.
  await typeCard(eva, '4242424242424242')
  await payLate(eva)
  await told(eva, 'Your purchase is complete.')
  // The address was noted on the page of the product she paid for. It has to contain the stored
  // product, although the page of another one was open when the payment went through.
  expect(address).toContain(await eva.evaluate(`Clients.findOne({}).subscriptionData.joinedWith`))
  expect(eva.errors).toEqual([])
})

test('a client who has left before agreeing to the price with a promotion code isn’t asked elsewhere, and pays nothing', async () => {
  // Halves the price, so there is a new amount to agree to before anything is charged. She has
  // left by then, and the payment has to end without a charge.
  await team.coach.evaluate(`qvCall('addCouponToStripe', { id: 'HALF', percent_off: 50, duration: 'once' })`)
  const eva = await typeCardFor('Reto 90 días')
  await press(eva, 'Do you have a promotion code?')
  await fill(eva, { 'promotion code': 'half' })
  await payLate(eva)
  await told(eva, 'Nothing was charged.')
  await expect.poll(() => eva.getByRole('alertdialog').count()).toBe(0)
  expect(eva.errors).toEqual([])
})

/**
 * A day is counted as 86,400,000 milliseconds, so inDays(7) is the present moment plus
 * 604,800,000.
 */
const inDays = (days: number) => new Date(Date.now() + days * 86_400_000)
/**
 * British format puts the day first, as in dd/mm/yyyy. It is used both to fill in date fields and
 * to compare what they show.
 */
const typed = (date: Date) => date.toLocaleDateString('en-GB')

/** Opens a section of a client's profile as the coach. */
async function openProfile(name: string, section: string) {
  const id = await team.coach.evaluate(`Clients.findOne({ 'personalData.name': '${name}' })._id`)
  return app.openAs('coach@demo.test', `/clientes/${id}/informacion?section=${section}`)
}

test('a coach who enters another day before the question comes stores the day he is asked about', async () => {
  const [agreed, later] = [inDays(7), inDays(9)]
  const coach = await openProfile('Iker', 'navPlansProducts')
  await press(coach, 'Change the date')
  const start = coach.getByRole('textbox', { name: 'Start of service' })
  await start.fill(typed(agreed))
  // Seven days ahead is sent, and nine days ahead is entered during the wait. The question must
  // name the first, and agreeing to it must store that one.
  await answerLate(
    coach,
    () => press(coach, 'Save'),
    () => start.fill(typed(later)),
  )
  const day = agreed.toLocaleDateString('en-GB', { day: 'numeric', month: 'long', year: 'numeric' })
  await coach.getByText(`The service will start on ${day}`).waitFor()
  await press(coach, 'Set this date')
  await told(coach, 'The start date is set')
  // The field keeps the later day even after the agreed one has been stored. Only Cancel drops it,
  // and the page then shows the stored day.
  await expect.poll(() => start.inputValue()).toBe(typed(later))
  await press(coach, 'Cancel')
  await coach.getByText(day).waitFor()

  // The same rule for a group's programme: the day that was sent is the one published, whatever
  // the field shows when the question is answered.
  await coach.goto(`${app.url}/clientes/grupos`)
  await press(coach, /Club de fuerza/)
  await press(coach, 'Publish')
  await coach.getByRole('menuitem', { name: 'Programme' }).click()
  const dialog = coach.getByRole('dialog')
  await dialog.getByRole('combobox').selectOption({ label: 'Reto de 21 días en casa' })
  const firstDay = dialog.getByRole('textbox', { name: 'When does the programme start?' })
  await firstDay.fill(typed(agreed))
  await dialog.getByLabel('Add to the members’ calendars').check()
  await answerLate(
    coach,
    () => press(coach, 'Publish programme'),
    () => firstDay.fill(typed(later)),
  )
  await coach.getByRole('alertdialog').getByRole('button', { name: 'Publish programme' }).click()
  await coach.getByText('Programme published').waitFor()
  const published = `CommunityGroups.findOne({ name: 'Club de fuerza' }).program.map(({ startDate }) => startDate)`
  expect(await coach.evaluate(published)).toEqual([agreed.toISOString().slice(0, 10)])
  expect(coach.errors).toEqual([])
})

test('a programme begins for many clients on the day in the question, whatever is entered before it comes', async () => {
  const coach = await app.openAs('coach@demo.test', '/libreria/programas')
  await coach.getByRole('row').nth(1).getByRole('button', { name: 'Actions' }).click()
  await coach.getByRole('menuitem', { name: 'Assign', exact: true }).click()
  const [agreed, later] = [inDays(200), inDays(207)]
  const firstDay = coach.getByRole('dialog').getByRole('textbox').first()
  await firstDay.fill(typed(agreed))
  await coach.getByLabel('All clients').check()
  // The question has to name day 200, although the field shows day 207 by the time it appears.
  await answerLate(
    coach,
    () => press(coach, 'Assign programme'),
    () => firstDay.fill(typed(later)),
  )
  const question = coach.getByRole('alertdialog')
  await question.getByText(typed(agreed)).waitFor()
  await question.getByRole('button', { name: 'Assign programme' }).click()
  const profile = await openProfile('Eva', 'navGeneralInfo')
  // Takes the start of the last programme in the client's record, standing for all the clients who
  // were chosen. While the record or the programme is missing, the `?.` chain gives undefined and
  // the poll below tries again.
  const lastStart = async () => (await stored(profile, team.clientId))?.programs?.at(-1)?.startDate
  await expect.poll(async () => (await lastStart())?.toLocaleDateString('en-GB')).toBe(typed(agreed))
})

test('a weight that a client records before her new height is answered stays', async () => {
  const coach = await openProfile('Eva', 'navGeneralInfo')
  await press(coach, 'Clinical data')
  await coach.getByRole('textbox', { name: 'Height' }).fill('171')
  await answerLate(
    coach,
    () => press(coach, 'Save'),
    () =>
      team.coach.evaluate(
        `qvCall('newBodyStats', '${team.clientId}', false, { metrics: { '${weightMetricId}': 77 } })`,
      ),
  )
  await told(coach, 'The profile is up to date.')
  const { height, metrics } = (await stored(coach, team.clientId)).evolution!
  expect([height, metrics!.find(({ id }) => id === weightMetricId)!.current]).toEqual([171, 77])
})

test('what a coach changes in his welcome e-mail while it is being sent is still to be sent', async () => {
  const coach = await app.openAs('coach@demo.test', '/perfil?section=myPlatforms')
  // The subject is sent first, over an intact line, because "Send now" has to be there before the
  // test can press it. Only that second sending is answered late.
  await coach.getByLabel('Subject').fill('Welcome')
  await press(coach, 'Send changes')
  await coach.getByRole('button', { name: 'Send now' }).waitFor()
  await answerLate(
    coach,
    () => press(coach, 'Send now'),
    () => coach.getByLabel('Message').fill('See you on Monday'),
  )
  await told(coach, 'Your welcome is up to date')
  // The message was entered after sending, so the page has to report success and unsent changes
  // side by side.
  await coach.getByText('You have unsent changes.').waitFor()
  await expect.poll(() => coach.getByLabel('Message').inputValue()).toBe('See you on Monday')
})

test('a receipt is saved, and not reported as failed, if its client is deleted before the answer comes', async () => {
  const coach = await app.openAs('coach@demo.test', '/pagos-externos')
  await press(coach, 'New receipt')
  await fill(coach, { Product: 'Massage', Price: '10.50' })
  await coach.getByRole('dialog').getByPlaceholder('Choose…').fill('Sergio')
  await coach.getByRole('option', { name: /^Sergio/ }).click()
  await press(coach, 'Preview')
  // Read before saving, since the id can't be looked up by name once the client has been deleted.
  const clientId = await coach.evaluate(`Clients.findOne({ 'personalData.name': 'Sergio' })._id`)
  await coach.getByRole('button', { name: 'Save', exact: true }).waitFor()
  await answerLate(
    coach,
    () => press(coach, 'Save'),
    () => team.coach.evaluate(`qvCall('removeClient', { clientId: '${clientId}' })`),
  )
  // The question still has to name the client although his record is gone by now.
  await coach.getByText('Do you want to send it to Sergio').waitFor()
  expect(coach.errors).toEqual([])
})

test('a coach who begins the next message to several clients before the last one is answered keeps it', async () => {
  const coach = await app.openAs('coach@demo.test', '/chat')
  const open = () => press(coach, 'Bulk message')
  // A locator is looked up anew at each use, so after the dialog is closed and reopened this one
  // finds the new message field.
  const text = coach.getByRole('dialog').getByLabel('Message')
  await open()
  await text.fill('Closed on Monday')
  await answerLate(
    coach,
    () => press(coach, 'Send a message'),
    async () => {
      // Closes the dialog of the message being sent and starts another. The late answer to the
      // first must neither close the second nor clear its text.
      await coach.keyboard.press('Escape')
      await open()
      await text.fill('Open on Tuesday')
    },
  )
  await press(coach, 'OK')
  await expect.poll(() => text.inputValue()).toBe('Open on Tuesday')
  expect(coach.errors).toEqual([])
})

test('a coach who corrects a refund too late reads that the correction wasn’t sent', async () => {
  const device = { viewport: { width: 360, height: 740 }, hasTouch: true, isMobile: true }
  const coach = await app.openAs('coach@demo.test', '/pagos/facturas', device)
  const invoice = coach.getByRole('row').filter({ hasText: /140€Paid/ })
  await invoice.first().getByRole('button', { name: 'Refund' }).click()
  const amount = coach.getByRole('dialog').getByLabel('Amount')
  await amount.fill('100')
  // Enter goes to the amount field, which fill has left focused, and sends the refund of 100. The
  // 10 is entered only afterwards.
  await answerLate(
    coach,
    () => coach.keyboard.press('Enter'),
    () => amount.fill('10'),
  )
  await told(coach, 'Perfect!')
  await told(coach, 'Sent, except for what you’ve entered since.')
  // Of the 140, the 100 that was sent is refunded; the later 10 has no effect, which is why she is
  // told about it.
  await coach.getByText('140€ -- 100€ refunded').waitFor()
  expect(coach.errors).toEqual([])
})

test('a coach who changes the meals of a stored nutrition plan too late reads that the change wasn’t sent', async () => {
  const coach = await app.openAs('coach@demo.test', '/libreria/nutricion')
  await press(coach, 'Víspera de carrera')
  const amount = coach
    .locator('.plan-editor')
    .getByLabel(/^Amount of/)
    .first()
  await amount.waitFor()
  // The plan is saved with its old amount, and 90 is entered too late to be part of it. The page
  // has to say so and not just report success.
  await answerLate(
    coach,
    () => press(coach, 'Save'),
    () => amount.fill('90'),
  )
  await told(coach, 'Sent, except for what you’ve entered since.')
  expect(coach.errors).toEqual([])
})

/**
 * Each entry writes a work with exactly one item and names the buttons that would add more. The
 * test counts the items afterwards, so `write` must not leave two.
 */
const newWork = {
  'exercises to a new workout': {
    path: '/libreria/workouts',
    async write(coach: Window) {
      await beginWorkout(coach, 'Spring')
      await addSquats(coach, 1)
    },
    buttons: [/^Add.*Goblet squat/i, 'Add rest'],
  },
  'meals to a new nutrition plan': {
    path: '/libreria/nutricion',
    async write(coach: Window) {
      await press(coach, 'New plan')
      await coach.locator('.plan-editor').getByLabel(/^Name/).fill('Spring')
      await addOats(coach)
    },
    buttons: ['Add meal'],
  },
}

test.each(Object.entries(newWork))(
  'nobody can add %s while it is being saved, since they would be lost',
  async (_, { path, write, buttons }) => {
    const coach = await app.openAs('coach@demo.test', path)
    await write(coach)
    await answerLate(
      coach,
      () => coach.locator('dialog[open] [type=submit]').click(),
      async () => {
        // Without `force`, Playwright would wait for a disabled button to become enabled. The
        // click is made regardless, and the count must stay at the one item that `write` added.
        for (const name of buttons) await coach.getByRole('button', { name }).click({ force: true })
        await expect.poll(() => coach.locator('.item-row, .meal-block').count()).toBe(1)
      },
    )
    await coach.getByRole('row', { name: 'Spring' }).waitFor()
    expect(coach.errors).toEqual([])
  },
)

test('a program takes no input while it is being saved', async () => {
  const coach = await app.openAs('coach@demo.test', '/libreria/programas')
  await press(coach, 'New programme')
  const name = coach.getByLabel('Name', { exact: true })
  await name.fill('Spring')
  await press(coach, 'Add week')
  await answerLate(
    coach,
    () => press(coach, 'Save programme'),
    async () => {
      // Types with the keyboard because fill would wait until the field can be edited. The name
      // must still be "Spring", the one that is being saved.
      await name.focus()
      await coach.keyboard.type('Summer')
      await expect.poll(() => name.inputValue()).toBe('Spring')
    },
  )
  await coach.getByRole('row', { name: 'Spring' }).waitFor()
  expect(coach.errors).toEqual([])
})

test('a coach who has left a client’s page before being asked whether to start the plan reads whose plan it is', async () => {
  const coach = await app.openAs('coach@demo.test')
  await openClient(coach, 'Iker', 'informacion')
  await coach.getByRole('tab', { name: 'Plans and products' }).click()
  await coach.getByRole('button', { name: 'Start the service now' }).waitFor()
  await pagesLoaded(coach)
  // The coach moves to the client list while the request is unanswered, so the question appears on
  // a page that doesn't show whose plan it is. It has to carry the client's full name, and must
  // not take the coach back to the profile.
  await answerLate(
    coach,
    () => press(coach, 'Start the service now'),
    () => coach.getByRole('link', { name: 'Clients', exact: true }).click(),
  )
  await coach.getByRole('alertdialog', { name: 'Iker Etxeberria: Are you sure?' }).waitFor()
  expect(new URL(coach.url()).pathname).toBe('/clientes/listado')
  expect(coach.errors).toEqual([])
})
