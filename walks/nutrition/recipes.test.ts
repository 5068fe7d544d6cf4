/*
 * Walks through the recipe library: creating a recipe with a photo, hiding and filtering the
 * catalogue, and approving a collaborator's recipe. The tests share one application but open their
 * own windows, the first of them through openEmpty. Actions go through the page, while results are
 * read from the page, from the tracked events and, where rounding would hide a mistake, from the
 * stored recipe itself.
 */
import sharp from 'sharp'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { told } from '../alerts'
import { Application, press, tracked, type Window } from '../application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const path = '/libreria/recetas'
/**
 * The last match is the field in the uppermost dialog. Names match in part, so "Amount of" finds
 * the field whatever food follows.
 */
const field = (page: Window, name: string) => page.getByRole('dialog').getByRole('textbox', { name }).last()
const card = (page: Window, name: string) => page.getByRole('article').filter({ hasText: name })
/**
 * Like dimmed below, this returns a poll that does nothing until a matcher is called on it and
 * awaited.
 */
const names = (page: Window) => expect.poll(() => page.getByRole('article').locator('h2').allInnerTexts())
const dimmed = (page: Window) => expect.poll(() => page.locator('.recipe-hidden').count())

test('a recipe needs rations and a name of its own, and keeps its grams when saved in ounces', async () => {
  const page = await app.openEmpty(path)
  await press(page, 'Add recipe')
  await field(page, 'Name').fill('Rice')
  await press(page, 'Add food')
  await page.getByPlaceholder('Search foods').fill('white rice')
  await page.getByRole('button', { name: 'Add White rice, dry' }).first().click()
  await page.getByRole('button', { name: /^Done/ }).click()
  await field(page, 'Amount of').fill('200')
  await field(page, 'Servings').fill('0')
  await press(page, 'Save')
  await page.getByText('Enter a number above 0.').waitFor()
  await field(page, 'Servings').fill('4')
  // Enter must not close the recipe, since the photo is still added in the same dialog.
  await page.keyboard.press('Enter')
  await page.getByRole('radio', { name: 'Photos' }).check()
  // A small picture made in memory, so the test needs no image file on disk.
  const buffer = await sharp({ create: { width: 64, height: 36, channels: 3, background: 'teal' } })
    .jpeg()
    .toBuffer()
  await page
    .locator('input[type=file]')
    .last()
    .setInputFiles({ name: 'rice.jpg', mimeType: 'image/jpeg', buffer })
  await press(page, 'Save')
  await told(page, 'The recipe is in your library.')
  // 200 g of rice make 730 kcal, and 730 / 4 servings = 182.50. Excluding .svg sources makes this
  // wait for the uploaded photo.
  await card(page, '182.50 kcal').locator('img:not([src$=".svg"])').waitFor()
  expect((await tracked(page)).map(({ properties }) => properties)).toContainEqual(
    expect.objectContaining({
      recipe_name: 'Rice',
      portions: 4,
      calories: 730,
      image_upload: true,
      type: 'new',
    }),
  )

  await press(page, 'Add recipe')
  // Differs from "Rice" in its capital alone and still counts as the same name. The refusal must
  // keep what was typed, here half a serving.
  await field(page, 'Name').fill('rice')
  await field(page, 'Servings').fill('0.5')
  await press(page, 'Save')
  await page.getByText('already has something with this name').waitFor()
  await expect.poll(() => field(page, 'Servings').inputValue()).toBe('0.5')
  await press(page, 'Cancel')
  await press(page, 'Leave')

  await page.evaluate(`qvCall('savePreferencesMetricSystem', { _imperialSystem: true })`)
  // 200 g are 7.05 oz, shown as 7.1; converted back, 7.1 oz would be about 201.3 g. The field
  // would show 7.1 either way, so the stored quantity is checked after two saves.
  for (let time = 0; time < 2; time++) {
    await press(page, 'Rice')
    await expect.poll(() => field(page, 'Amount of').inputValue()).toBe('7.1')
    await press(page, 'Save')
    await told(page, 'Your changes to the recipe are saved.')
  }
  // toMatchObject compares the length of arrays too, so the photo must be neither lost nor doubled
  // by the saves.
  expect(await page.evaluate(`Recipes.findOne({ name: 'Rice' })`)).toMatchObject({
    images: [expect.any(String)],
    preparation: { foodList: [{ valuesQuantity: { quantity: 200 } }] },
  })
  expect(page.errors).toEqual([])
})

test('the catalogue is filtered by tags, and hidden one by one or as a whole', async () => {
  const page = await app.openAs('coach@demo.test', path)
  await press(page, 'Lentil stew')
  await expect.poll(() => field(page, 'Name').isDisabled()).toBe(true)
  await press(page, 'Hide from clients')
  await told(page, 'Your clients no longer see this recipe.')
  await dimmed(page).toBe(1)
  await card(page, 'Lentil stew').getByRole('button', { name: 'Show' }).click()
  // The button is waited for but not pressed: it shows that the recipe knows it is hidden.
  await page.getByRole('button', { name: 'Show to clients' }).waitFor()
  await page.keyboard.press('Escape')

  await press(page, 'Hide all')
  await press(page, 'Continue')
  await told(page, 'Recipes hidden')
  await dimmed(page).toBe(12)
  await press(page, 'Show all')
  await press(page, 'Continue')
  await told(page, 'Recipes visible')
  await dimmed(page).toBe(0)

  for (const tag of ['vegan', 'quick']) {
    await page.getByRole('combobox', { name: 'Choose tags' }).fill(tag)
    await page.getByRole('option', { name: tag, exact: true }).click()
  }
  await page.keyboard.press('Escape')
  // Asks for recipes that carry both tags. The list below is compared in order as well as in
  // content.
  await page.getByRole('radio', { name: 'All tags' }).check()
  await names(page).toEqual([
    'Mediterranean chickpea salad',
    'Overnight oats with blueberries',
    'Tofu and noodle stir-fry',
  ])
  expect(page.errors).toEqual([])
})

test('a collaborator’s recipe enters the library as the professional has corrected it', async () => {
  const page = await app.openAs('coach@demo.test', '/libreria/validacion')
  await press(page, 'Bolitas de dátil y cacao')
  await field(page, 'Servings').fill('12')
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^(Validate|Approve)/ })
    .click()
  await page.getByText('Approve this recipe?').waitFor()
  await press(page, 'Approve')
  await told(page, 'It is now in the library.')
  // A second window reads the recipe afresh from the library, so 12 cannot be a leftover of the
  // form in the first.
  const library = await app.openAs('coach@demo.test', path)
  await press(library, 'Bolitas de dátil y cacao')
  await expect.poll(() => field(library, 'Servings').inputValue()).toBe('12')
})
