/*
 * Follows nutrition plans from the library to a client and back: adapting, hiding, grouping,
 * scheduling, printing and unassigning them, along with the energy needs they build on. The walks
 * act through the page and then compare either the screen or the client's stored record, read with
 * `stored`. All of them share one application, and several change Eva or Pablo, so a later walk
 * starts from what the earlier ones left. Where a change has to come from elsewhere, it is made
 * with `qvCall` inside the page.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { weightMetricId } from '@/records'
import { Application, press, tracked, type Window } from '../application'
import { openClient, stored } from '../clients/oneClient'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const region = (page: Window, name: string) => page.getByRole('region', { name, exact: true })
const field = (page: Window, name: string) => page.getByRole('textbox', { name, exact: true })
const row = (page: Window, name: string) => page.getByRole('row', { name })
/**
 * A client who was never given a plan may have no `nutrition` at all, which counts as an empty
 * list here.
 */
const plansOf = async (page: Window, id: string) => (await stored(page, id)).nutrition?.plan ?? []
const unsaved = (page: Window) => page.getByText('A plan was left unsaved')

/**
 * Goes through the client's information page and returns his id. The link to the plans can occur
 * more than once in the page, so the first visible one is used; the wait for “Assign plan” makes
 * sure that the plans page is there.
 */
async function openNutrition(page: Window, name: string): Promise<string> {
  const id = await openClient(page, name, 'informacion')
  await page.locator(`a[href$="${id}/nutricion"]:visible`).first().click()
  await page.getByRole('link', { name: 'Assign plan' }).waitFor()
  return id
}

/**
 * This is a full page load, so nothing held only in memory survives it; a draft has to be kept
 * somewhere more lasting. The wait for the heading gives the checks that follow a drawn page.
 */
async function goTo(page: Window, path: string): Promise<void> {
  await page.goto(new URL(path, page.url()).href)
  await page.getByRole('heading', { level: 1 }).waitFor()
}

test('a template is adapted for one client, its draft waits on his pages alone, and the library keeps its own', async () => {
  const page = await app.openAs('coach@demo.test')
  const pablo = await openNutrition(page, 'Pablo')
  await page.getByText('Pablo has no nutrition plan yet').waitFor()
  const eva = await openNutrition(page, 'Eva')
  await page.getByRole('link', { name: 'Assign plan' }).click()
  await row(page, 'Vegana equilibrada').getByRole('button', { name: 'Use as a template' }).click()
  // The food may be named in Spanish or in English, so the label is matched in both.
  const oats = page.locator('.plan-editor').getByLabel(/^Amount of .*(avena|oats)/i)
  await region(page, 'Eva Romero').getByText('Basal metabolic rate').first().waitFor()
  await oats.fill('80')
  await oats.blur()

  // The draft belongs to Eva's copy. Neither the library, where the template lives, nor the page
  // of another client may offer it.
  for (const elsewhere of ['/libreria/nutricion', `/clientes/${pablo}/nutricion`]) {
    await goTo(page, elsewhere)
    await expect.poll(() => unsaved(page).count()).toBe(0)
  }
  await goTo(page, `/clientes/${eva}/nutricion`)
  await unsaved(page).waitFor()
  await press(page, 'Continue')
  await expect.poll(() => oats.inputValue()).toBe('80')
  await press(page, 'Save')
  await region(page, 'Vegana equilibrada').getByText('80 g').first().waitFor()

  // Eva's plan now has 80 g, while the template in the library must still have its 60.
  await goTo(page, '/libreria/nutricion')
  await press(page, 'Vegana equilibrada')
  await expect.poll(() => oats.inputValue()).toBe('60')
  expect(page.errors).toEqual([])
})

test('plans are hidden, saved to the library once, and taken away together', async () => {
  const page = await app.openAs('coach@demo.test')
  const id = await openNutrition(page, 'Carmen')
  await page.getByRole('switch', { name: 'Visible to the client' }).uncheck()
  // The switch moves before the server has stored the change, so the record is polled.
  await expect.poll(async () => (await plansOf(page, id))[0]!.userVisibility).toBe(false)

  // The same steps run twice with different outcomes: the first makes the copy, the second finds
  // it and must not make another.
  for (const answer of ['The plan is in your library.', 'There is already a copy of this plan']) {
    await press(page, 'More actions')
    await page.getByRole('menuitem', { name: 'Save to the library' }).click()
    await page.getByText(answer).first().waitFor()
  }

  await page.getByLabel('Select all').check()
  await press(page, 'Unassign')
  await page.getByText('The client will lose “Pérdida de grasa”').waitFor()
  await press(page, 'Yes, unassign')
  await page.getByText('Carmen has no nutrition plan yet').waitFor()
  expect(page.errors).toEqual([])
})

test('a plan that is unassigned while somebody edits it comes back only if he says so, in place of the library’s', async () => {
  const page = await app.openAs('coach@demo.test')
  const id = await openNutrition(page, 'Eva')
  // Reads the record afresh on each call, which is what lets it be polled at the end.
  const ids = async () => (await plansOf(page, id)).map(({ _id }) => _id)
  const { _id } = (await plansOf(page, id)).find(({ name }) => name === 'Víspera de carrera')!
  await page.getByRole('button', { name: /^Víspera de carrera/ }).click()
  await press(page, 'Edit')
  await page
    .locator('.plan-editor')
    .getByLabel(/^Amount of /)
    .first()
    .fill('77')
  // The plan is removed behind the back of the open editor, which still holds the unsaved 77.
  await page.evaluate(`qvCall('removeNutritionPlanToClient', '${id}', '${_id}')`)
  await press(page, 'Save')
  await page.getByText('Save it as a new one?').waitFor()
  // Save alone must not bring the plan back; until the question is answered, the record has to
  // stay without it.
  expect(await ids()).not.toContain(_id)
  // The editor has a Save of its own, so the button is looked for inside the alert.
  await page.locator('#genericAlert').getByRole('button', { name: 'Save' }).click()
  // The plan returns under its old `_id`.
  await expect.poll(ids).toContain(_id)
})

test('a group gets a third plan, renamed and moved first, and one that was only chosen; a client gets all four', async () => {
  const page = await app.openAs('coach@demo.test', '/libreria/grupos-de-planes')
  await press(page, 'Fuerza')
  await page.getByLabel('Choose a plan to add').selectOption({ label: 'Víspera de carrera' })
  await press(page, 'Add')
  await field(page, 'Name your client sees').last().fill('Antes de competir')
  // The button goes by the plan's own name, even though the client will see “Antes de competir”.
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^Move.*Víspera/ })
    .focus()
  // The new plan is third, so two steps up make it first. The second key press works only if the
  // focus moves along with the plan.
  await page.keyboard.press('ArrowUp')
  await page.keyboard.press('ArrowUp')
  await field(page, 'Description:').fill('Días de otoño')
  // This plan is chosen but “Add” is not pressed. Saving must include it all the same, as the
  // fourth.
  await page.getByLabel('Choose a plan to add').selectOption({ label: 'Vegana equilibrada' })
  await press(page, 'Save')
  // `attached` asks only that the message is in the page, not that it can be seen.
  await page.getByText('The group has been saved.').waitFor({ state: 'attached' })

  const id = await openNutrition(page, 'Pablo')
  await page.getByRole('link', { name: 'Assign plan' }).click()
  await press(page, 'Assign a plan group')
  // The search text has neither the accent nor the ñ of “Días de otoño” and is in capitals; it
  // must match the description regardless.
  await page.getByPlaceholder('Search groups').fill('DIAS DE OTONO')
  await row(page, 'Antes de competir').click()
  await press(page, 'Assign')
  await region(page, 'Antes de competir').waitFor()
  expect((await plansOf(page, id)).map(({ name }) => name)).toEqual([
    'Antes de competir',
    'Día de fuerza',
    'Mediterránea de mantenimiento',
    'Vegana equilibrada',
  ])
  expect((await tracked(page)).map(({ event }) => event)).toContain(
    'PRO_CLIENTS_NUTRITION_ASSIGN_GROUP_COMPLETE',
  )
  expect(page.errors).toEqual([])
})

test('energy needs follow what is typed, and only a changed weight becomes a check', async () => {
  const page = await app.openAs('coach@demo.test')
  const id = await openNutrition(page, 'Eva')
  const before = await stored(page, id)
  // Waits for the message to come and also to go. Otherwise a second save could take the message
  // of the first for its own and read the record too early.
  const save = async () => {
    await press(page, 'Save')
    await page.getByText('The profile is up to date.').waitFor()
    await page.getByText('The profile is up to date.').waitFor({ state: 'hidden' })
    return stored(page, id)
  }

  await press(page, 'Clinical data')
  // Saving the form untouched must not add a check or alter personal data.
  expect(await save()).toMatchObject({ evolution: before.evolution, personalData: before.personalData })

  await press(page, 'Clinical data')
  const dialog = page.getByRole('dialog')
  // A weight of 0 gives no basal rate to calculate with, so the form explains this and cannot be
  // saved.
  await field(page, 'Weight').fill('0')
  await dialog.getByText('Needs the basal metabolic rate.').waitFor()
  await expect.poll(() => dialog.getByRole('button', { name: 'Save' }).isDisabled()).toBe(true)
  await field(page, 'Weight').fill('60')
  await field(page, 'Height').fill('165')
  // The age is read from the form so that the expected figure stays right as Eva grows older: at
  // 30 it is 1320 kcal, at 25 it is 1320 + 5 × 5 = 1345.
  const age = Number(await field(page, 'Age').inputValue())
  await dialog.getByText(`${1320 + 5 * (30 - age)} kcal`).waitFor()
  const { evolution } = await save()
  // One save with a new weight adds exactly one check, although the height was changed too.
  expect([evolution!.height, evolution!.checks!.length]).toEqual([165, before.evolution!.checks!.length + 1])

  await page.goto(new URL(`/clientes/${id}/evolucion`, page.url()).href)
  await press(page, 'Record measurements')
  await field(page, 'Weight (kg)').fill('59.5')
  await press(page, 'Save')
  await page.getByText('The measurements are saved.').waitFor()
  const corrected = await stored(page, id)
  // The `id` in the callback is that of a metric and hides the client's `id` outside.
  expect(corrected.evolution!.metrics!.find(({ id }) => id === weightMetricId)!.current).toBe(59.5)
  expect(page.errors).toEqual([])
})

test("another option leaves the plan's totals, and is printed with its own; the plan is alone on paper", async () => {
  const page = await app.openAs('coach@demo.test')
  await openNutrition(page, 'Eva')
  await page.getByRole('button', { name: /^Mediterránea/ }).click()
  const energy = page.locator('.plan-energy b:visible')
  // Here `stored` is the text of the plan's energy before any option is chosen; it hides the
  // imported function of that name.
  const stored = await energy.innerText()
  await page.getByRole('button', { name: 'Option 2' }).first().click()
  await page.getByText('Copos de avena').waitFor()
  await expect.poll(() => energy.innerText()).toBe(stored)
  await page.emulateMedia({ media: 'print' })
  // On screen the total stays that of the plan. In print it has to follow the option that is
  // shown, so the two must differ.
  await expect.poll(() => energy.innerText()).not.toBe(stored)
  await page.getByRole('heading', { name: /^\* .*180 g.*Fruta/ }).waitFor()
  // Locators by role skip hidden elements, so other plans and links count as gone when the print
  // styles hide them.
  await expect.poll(() => region(page, 'Día de fuerza').count()).toBe(0)
  await expect.poll(() => page.getByRole('link').count()).toBe(0)
})

test('a plan needs a date, and three days a week for four weeks are one chip', async () => {
  const page = await app.openAs('coach@demo.test')
  await openNutrition(page, 'Eva')
  await page.getByRole('button', { name: /^Día de fuerza/ }).click()
  await press(page, 'Schedule')
  await press(page, 'Assign')
  await page.getByText('Choose a date.').waitFor()
  await press(page, 'Confirm')
  await field(page, 'Date').fill('03/03/2031')
  await page.getByRole('radio', { name: 'Yes' }).check()
  // 3 March 2031 is a Monday, and Monday comes ticked. Taking it away leaves no weekday, which
  // must be refused.
  await page.getByRole('checkbox', { name: 'Mo', exact: true }).uncheck()
  await press(page, 'Assign')
  await page.locator('#genericAlert').getByText('Choose at least one weekday.').waitFor()
  await press(page, 'OK')
  for (const name of ['Mo', 'We', 'Fr']) await page.getByRole('checkbox', { name, exact: true }).check()
  await field(page, 'For').fill('4')
  await press(page, 'Assign')
  await press(page, 'Leave')
  // Four weeks from Monday 3 March begin on the 3rd, 10th, 17th and 24th, so the last Friday is
  // the 28th. All twelve days share this one chip, and removing it clears them together.
  const chip = page.getByRole('button', { name: 'Remove: Monday, Wednesday, Friday until 28/03/2031' })
  await chip.click()
  await press(page, 'Remove')
  await page.getByText('is no longer scheduled').waitFor()
  await press(page, 'OK')
  await expect.poll(() => chip.count()).toBe(0)
  expect(page.errors).toEqual([])
})
