/*
 * Checks what forms do with entries that are unreadable, merely typed, emptied or not yet saved.
 * Forms are filled in a browser window of one shared application, and where something is stored,
 * the records are compared with what was typed. Otherwise the field itself must keep its content,
 * through a question about losing it or a break in the connection.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, press, type Window } from '../application'
import { openClient, stored } from '../clients/oneClient'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/**
 * Runs in the page and flattens meals, options and foods into one list, of which the foods with
 * “avena” in their name remain. The result has one number for each of them, so [60] also says that
 * there is just one.
 */
const amountsOfOats = (page: Window) =>
  page.evaluate<number[]>(
    `NutritionPlans.find({ name: 'Vegana equilibrada' }).flatMap(({ meals }) => meals)
      .flatMap(({ option }) => option).flatMap(({ foodInTheMeal }) => foodInTheMeal)
      .filter(({ name }) => /avena/.test(name)).map(({ valuesQuantity }) => valuesQuantity.quantity)`,
  )

test('a plan is saved only with amounts that can be read', async () => {
  const page = await app.openAs('coach@demo.test', '/libreria/nutricion')
  await press(page, 'Vegana equilibrada')
  const oats = page.locator('.plan-editor').getByLabel(/^Amount of .*avena/)
  // A range, a number with a dot and three zeros, one that is far too large and an empty field.
  // After each attempt the field must be marked and have the focus.
  for (const typed of ['80-90', '1.000', '1000000', '']) {
    await oats.fill(typed)
    await press(page, 'Save')
    await page.locator('.food-amount input.is-invalid:focus').waitFor()
  }
  expect(await amountsOfOats(page)).toEqual([60])
  // A unit after the number is understood, and 150 is stored as a plain number.
  await oats.fill('150 g')
  await press(page, 'Save')
  await page.locator('.plan-editor').waitFor({ state: 'detached' })
  expect(await amountsOfOats(page)).toEqual([150])
  expect(page.errors).toEqual([])
})

test('a tag that was only typed goes into the sign-up link, and one that the team doesn’t have is asked about', async () => {
  const page = await app.openAs('coach@demo.test', '/clientes/listado')
  await press(page, 'Add client')
  await page.getByText('Share a link').click()
  const tag = page.getByRole('combobox', { name: 'Tag' })
  // A part of a tag's name is not enough. The full name typed below is accepted without being
  // chosen from the list.
  await tag.fill('fuer')
  await press(page, 'Continue')
  await page.getByText('Choose one from the list, or clear the field.').waitFor()
  await tag.fill('Fuerza')
  await press(page, 'Continue')
  await page.getByText('Everybody who signs up with the link gets this tag.').waitFor()
  expect(page.errors).toEqual([])
})

test('a profile is stored as it stands there: with a tag that was typed, and without what was emptied', async () => {
  const page = await app.openAs('coach@demo.test')
  const id = await openClient(page, 'Eva', 'informacion')
  await press(page, 'Edit')
  await page.getByLabel('Height').fill('')
  await page.getByLabel('Messages a month').fill('')
  // The tag is typed and not chosen, and it is stored in small letters after the two that were
  // there.
  await page.getByLabel('Search, or name a new tag').fill('Marathon')
  await press(page, 'Save')
  await press(page, 'Save changes')
  await page.getByText('The profile is up to date.').waitFor()
  const { evolution, subscriptionData, tags } = await stored(page, id)
  // Emptied fields must be absent from the record, not stored as empty text or 0.
  expect([evolution?.height, subscriptionData.configChat, tags]).toEqual([
    undefined,
    undefined,
    ['fuerza', 'vip', 'marathon'],
  ])
  expect(page.errors).toEqual([])
})

test('a goal and a message to many are asked about before they are lost, and ticks outlive the line', async () => {
  const page = await app.openAs('coach@demo.test')
  await openClient(page, 'José', 'evolucion')
  await press(page, 'Edit goal')
  const goal = page.locator('.action-form').getByRole('textbox')
  await goal.pressSequentially('5')
  // Read back from the field, because it may show the typed figure in a form of its own.
  const typed = await goal.inputValue()
  // Takes the first metric that is not selected, since changing the metric is what would lose the
  // typed goal.
  await page.getByRole('group', { name: 'Metric' }).getByRole('button', { pressed: false }).first().click()
  await press(page, 'Keep editing')
  await expect.poll(() => goal.inputValue()).toBe(typed)

  await page.goto(`${app.url}/chat`)
  await press(page, 'Bulk message')
  const message = page.getByRole('textbox', { name: 'Message' })
  await message.fill('Closed on Friday')
  await press(page, 'Close')
  await press(page, 'Keep editing')
  await expect.poll(() => message.inputValue()).toBe('Closed on Friday')

  await page.goto(`${app.url}/dashboard`)
  await press(page, 'Choose shortcuts')
  const recipe = page.getByRole('checkbox', { name: 'New recipe' })
  await recipe.check()
  await page.context().setOffline(true)
  // The notice must come and go before the tick is checked, or the check could run before the
  // break was noticed.
  await page.getByText('You’re offline').waitFor()
  await page.context().setOffline(false)
  await page.getByText('You’re offline').waitFor({ state: 'detached' })
  await expect.poll(() => recipe.isChecked()).toBe(true)
  expect(page.errors).toEqual([])
})
