/*
 * Writes new records through their forms, interrupts the work halfway and checks that what was on
 * the screen is what gets stored. The `editors` table describes how each form is opened, filled,
 * resumed and finished, and a single test body runs through all of them. The record is then looked
 * for in the collections that the page itself holds, by the text in `name`. Further tests cover
 * drafts in two windows of one browser, and a record that is deleted while somebody edits it.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, press, type Window } from '../application'
import { cell } from '../calendarGrid'
import { addOats } from '../nutrition/steps'
import { addSquats, beginWorkout, editor } from '../training/steps'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/**
 * Maps the label of a field to the text typed into it. The same text is compared after the
 * interruption, so it has to be written as the form shows it.
 */
type Fields = Record<string, string>

interface Editor {
  open(page: Window): Promise<unknown>
  fields: Fields
  /** Opens the editor again after a reload. Without this, the work isn't kept so long, and Back asks first. */
  resume?(page: Window): Promise<unknown>
  /** Fills in what is still missing, and saves. */
  finish(page: Window): Promise<unknown>
  /** The collection in which the record is then stored, and what it contains. */
  stored: [collection: string, record: object]
}

/**
 * An open dialog that follows `main` in the document wins over it, so the field is that of the
 * form on top. `exact` matters for a string alone; a regular expression decides for itself.
 */
const field = (page: Window, label: string | RegExp) =>
  page.locator('main, dialog[open]').last().getByLabel(label, { exact: true }).first()

/**
 * Fills the fields in the order in which they are written in the table.
 */
async function fill(page: Window, fields: Fields): Promise<void> {
  for (const [label, value] of Object.entries(fields)) await field(page, label).fill(value)
}

const inDialog = (path: string, button: string) => async (page: Window) => {
  await page.goto(app.url + path)
  await press(page, button)
}
const save = (page: Window) => press(page, 'Save')
async function saveWithoutPicture(page: Window): Promise<void> {
  await page.getByRole('radio', { name: 'Text only' }).check()
  await save(page)
}
const goOn = (page: Window) => press(page, 'Continue')
/**
 * The record is found by this text, and exactly one match is expected. That works for all editors
 * because each stores into a collection of its own.
 */
const name = 'Written alone'

async function chooseYoga(page: Window): Promise<void> {
  await page.getByRole('combobox', { name: /session type/i }).click()
  await page.getByRole('option', { name: 'Yoga' }).click()
}

/**
 * Sets the page's own variable to reach March 2041 without paging through the months. The grid has
 * to be there first, as a sign that the calendar is running.
 */
async function showMonth(page: Window): Promise<void> {
  await page.locator('.calendar-grid').waitFor()
  await page.evaluate(`Session.set('agendaDay', '2041-03-04')`)
}

/** An editor that is opened by pressing a day of the calendar, and left in its second step. */
const ofAgenda = (kind: string, collection: string, choice?: string): Editor => ({
  async open(page) {
    await page.goto(`${app.url}/agenda`)
    await showMonth(page)
    // 4 March is pressed, but `fields` then writes 5 March, so a date that fell back to the
    // pressed day after the reload would be noticed.
    await cell(page, '2041-03-04').click()
    await page.getByRole('button', { name: new RegExp(`^${kind}`) }).click()
    // The title belongs to the first step and can't be read back in the second, so it isn't among
    // `fields`. Whether it has survived shows in the stored record.
    await field(page, 'Title').fill(name)
    if (choice) await page.getByRole('radio', { name: choice }).check()
    if (kind === 'Session') await chooseYoga(page)
    await goOn(page)
  },
  fields: { Date: '05/03/2041', 'Starts at': '10:00' },
  resume: goOn,
  async finish(page) {
    await goOn(page)
    // From 10:00, which `fields` has typed, to 11:00 makes the duration of 60 that is expected in
    // the record.
    await fill(page, { 'Ends at': '11:00' })
    // A private event has one step fewer than the other kinds.
    if (kind !== 'Private event') await goOn(page)
    if (kind === 'Session') await field(page, 'Who can book it?').selectOption('Nobody: I choose who comes')
    await press(page, 'Review and save')
    await save(page)
    // The calendar is moved to the record's month again, because the test looks for it among what
    // the page has loaded.
    await showMonth(page)
  },
  stored: [collection, { title: name, duration: 60 }],
})

const editors: Record<string, Editor> = {
  'a plan': {
    open: inDialog('/libreria/nutricion', 'New plan'),
    fields: { Name: name },
    resume: goOn,
    async finish(page) {
      await addOats(page)
      await save(page)
    },
    stored: ['NutritionPlans', { name, meals: [{ option: [{ foodInTheMeal: [{}] }] }] }],
  },
  'a workout': {
    async open(page) {
      await inDialog('/libreria/workouts', 'New workout')(page)
      await press(page, 'Start')
    },
    fields: { Name: name, Description: 'Slowly' },
    // Continuing with the draft leads back to the step before the editor, so `Start` has to be
    // pressed again.
    async resume(page) {
      await goOn(page)
      await press(page, 'Start')
    },
    async finish(page) {
      await addSquats(page, 1)
      await press(page, 'Save workout')
    },
    stored: ['Workouts', { name, description: 'Slowly' }],
  },
  'a programme': {
    open: inDialog('/libreria/programas', 'New programme'),
    fields: { Name: name, Description: 'Slowly' },
    // After a reload this editor needs no press to go on. The function must be there nevertheless,
    // because its presence makes the test reload instead of going back.
    resume: () => Promise.resolve(),
    finish: (page) => press(page, 'Save programme'),
    stored: ['Programs', { name, weeksCounter: 1 }],
  },
  'a session': ofAgenda('Session', 'LiveSessions', 'In person'),
  'a meeting': ofAgenda('Meeting', 'CalEventsProf', 'In person'),
  'a private event': ofAgenda('Private event', 'PrivateEvents', 'Busy'),
  'a reminder': ofAgenda('Reminder', 'Reminders'),
  'an exercise': {
    open: inDialog('/libreria/ejercicios', 'New exercise'),
    fields: { Name: name, Instructions: 'Slowly' },
    finish: saveWithoutPicture,
    stored: ['Exercises', {}],
  },
  'a food': {
    open: inDialog('/libreria/alimentos', 'New food'),
    fields: { Name: name, Energy: '100', Protein: '1', Carbs: '2', Fat: '3', Fibre: '4' },
    // The form is still open after saving and has to be closed. The search for the name then
    // brings the new food into the page, where the test can find it.
    async finish(page) {
      await save(page)
      await press(page, 'Cancel')
      await page.getByPlaceholder('Search foods').fill(name)
    },
    stored: ['Food', { energy: 100 }],
  },
  'a recipe': {
    open: inDialog('/libreria/recetas', 'Add recipe'),
    fields: { Name: name, Servings: '2' },
    finish: saveWithoutPicture,
    stored: ['Recipes', { name }],
  },
  'a questionnaire': {
    open: inDialog('/libreria/formularios', 'New questionnaire'),
    fields: { 'Name:': name, 'Question:': 'Why?' },
    finish: save,
    stored: ['Forms', { name, questions: [{ question: 'Why?' }] }],
  },
  'a product': {
    open: inDialog('/pagos/productos', 'New product'),
    fields: { Name: name, Description: 'Once', Price: '12' },
    finish: save,
    stored: ['Addons', { name, price: '12' }],
  },
  'a plan on sale': {
    open: inDialog('/pagos/planes', 'New plan'),
    fields: { Name: name, Price: '12', 'Months between payments': '1' },
    // Saving leads to one more step that has to be confirmed. The price is stored as the number 12
    // here, while a product keeps it as the text '12'.
    async finish(page) {
      await save(page)
      await goOn(page)
    },
    stored: ['SubscriptionPlans', { name, price: 12 }],
  },
  'a receipt': {
    open: inDialog('/pagos-externos', 'New receipt'),
    fields: { Product: name, Quantity: '2', Price: '12' },
    // The client is chosen only after the interruption, so this choice isn't among what is
    // compared. `Later` answers what is asked once the receipt is saved.
    async finish(page) {
      await field(page, 'Client').fill('Eva')
      await page.getByRole('option', { name: /^Eva/ }).click()
      await press(page, 'Preview')
      await save(page)
      await press(page, 'Later')
    },
    stored: ['Receipts', {}],
  },
  'an offer of appointments': {
    // Title, type and place belong to the first step. They are typed here and not listed in
    // `fields`, although the title is checked in the stored record.
    async open(page) {
      await page.goto(`${app.url}/appointments/nueva`)
      await field(page, 'Title').fill(name)
      await chooseYoga(page)
      await page.getByRole('radio', { name: 'In person' }).check()
    },
    fields: { Details: 'Slowly' },
    resume: goOn,
    async finish(page) {
      await goOn(page)
      await field(page, 'Appointment length').selectOption('50 min')
      await goOn(page)
      await field(page, 'Who can book it?').selectOption('All clients')
      await page.getByRole('combobox', { name: /voucher/i }).selectOption('true')
      for (const button of ['Review and save', 'Save appointment type']) await press(page, button)
    },
    stored: ['Appointments', { title: name, details: 'Slowly' }],
  },
}

const question = (page: Window, title: string) => page.getByRole('alertdialog', { name: title })

test.each(Object.entries(editors))(
  'whoever writes %s alone is asked by nobody, and stores what stands on the screen',
  async (_, { open, fields, resume, finish, stored: [collection, record] }) => {
    const page = await app.openAs('coach@demo.test')
    await open(page)
    await fill(page, fields)
    // Work that is kept has to outlast a reload. For the other forms it is enough that Back asks
    // and that 'Keep editing' leaves the fields as they were.
    if (resume) {
      await page.reload()
      await resume(page)
    } else {
      await page.goBack()
      await question(page, 'Leave without saving?').getByRole('button', { name: 'Keep editing' }).click()
    }
    for (const [label, value] of Object.entries(fields))
      expect(await field(page, label).inputValue(), label).toBe(value)
    await finish(page)
    // The name stands under different keys, and in some records deep inside, so the whole record
    // is searched as text.
    const found = `${collection}.find({}).filter((one) => JSON.stringify(one).includes('${name}'))`
    // Waits until there is exactly one match; two would mean that the work was stored twice. The
    // content is compared afterwards, and an empty `record` asks for nothing beyond the name.
    await expect.poll(() => page.evaluate(found)).toEqual([expect.objectContaining({})])
    expect(await page.evaluate<object[]>(found)).toMatchObject([record])
    // Nobody else has touched the record, so no question about another person's change may come
    // up.
    await expect.poll(() => question(page, 'Somebody else').count()).toBe(0)
    expect(page.errors).toEqual([])
  },
)

test('what is written in one window is neither offered nor thrown away in another, and waits when its own has closed', async () => {
  const path = '/libreria/workouts'
  const first = await app.openAs('coach@demo.test', path)
  // A page of the same context shares the storage and the sign-in with the first, as two windows
  // of one browser do.
  const second = (await first.context().newPage()) as Window
  const left = (page: Window, title: string) => page.getByText(`continue with “${title}”`)
  // Counting starts at 0, so this passes over the row of headings and takes the first record.
  const rows = (page: Window) => page.getByRole('row').nth(1)
  await beginWorkout(first, 'First window')
  await second.goto(app.url + path)
  await rows(second).waitFor()
  await beginWorkout(second, 'Second window')
  // In its first second, a window takes over the drafts of any other that closes or is loaded anew.
  await expect
    .poll(() => second.evaluate(`navigator.locks.query().then(({ pending }) => pending.length)`))
    .toBe(0)
  // While both windows are open, the first is offered its own draft alone. `No` discards that one
  // and must leave the draft of the second untouched.
  await first.reload()
  await left(first, 'First window').waitFor()
  await press(first, 'No')
  await second.close()

  // The second window has closed without saving, so its draft now passes to the window that is
  // loaded anew.
  await first.reload()
  await left(first, 'Second window').waitFor()
  await goOn(first)
  await press(first, 'Start')
  await editor(first).waitFor()
  // Going back from the editor must not lose the adopted draft either: the list offers it again.
  await first.goBack()
  await left(first, 'Second window').waitFor()
  await goOn(first)
  await addSquats(first, 1)
  await press(first, 'Save workout')
  await rows(first).getByText('Second window').waitFor()
  // Once the workout is saved, its draft has to be gone. The row is awaited before the question is
  // counted, so that the page has had time to ask.
  await first.reload()
  await rows(first).getByText('Second window').waitFor()
  await expect.poll(() => question(first, 'left unsaved').count()).toBe(0)
})

/** Where a stored record is edited, the call by which a colleague deletes it meanwhile, and the button that saves. */
const deleted: [what: string, path: string, collection: string, call: string, button: string][] = [
  ['a questionnaire', '/libreria/formularios', 'Forms', 'deleteForm', 'Save'],
  ['a programme', '/libreria/programas', 'Programs', 'removeProgram', 'Save programme'],
  ['a product', '/pagos/productos', 'Addons', 'daleteAddonProduct', 'Save'],
]

test.each(deleted)(
  'whoever edits %s that a colleague deletes can save it as new',
  async (_, path, collection, call, button) => {
    const page = await app.openAs('coach@demo.test', path)
    const row = page.getByRole('row').nth(1)
    await row.getByRole('button', { name: 'Actions' }).click()
    await page.getByRole('menuitem', { name: 'Edit' }).click()
    // Fits labels with and without a colon, such as 'Name:' in the questionnaire.
    const name = field(page, /^Name/)
    // The quotation marks are part of the search: `"Core"` matches a whole value and not a longer
    // name that merely contains the word. It has to be read before the field is overwritten,
    // because the stored record still has the old name.
    const named = JSON.stringify(await name.inputValue())
    await name.fill('Kept by its editor')
    // The call goes past the form, so the editor stays open with its changes while its record
    // disappears, as if a colleague had deleted it.
    await page.evaluate(
      `qvCall('${call}', ${collection}.find({}).find((one) => JSON.stringify(one).includes('${named}'))._id)`,
    )
    await press(page, button)
    await question(page, 'Save it as a new one?').getByRole('button', { name: 'Save' }).click()
    // `row` is looked up again here, so it finds the new record although the one it stood for
    // before is gone.
    await row.getByText('Kept by its editor').waitFor()
    expect(page.errors).toEqual([])
  },
)
