/*
 * Drives a real application in browser windows to check who can read a document and when. One
 * application is started for both tests, so what the first leaves behind is still there for the
 * second. A coach acts in one window while a client's window stays open beside it, and the
 * client's page has to follow without a reload. The file's address, read once as the coach, then
 * shows whether the server itself agrees with the page.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { told } from '../alerts'
import { Application, press, type Window } from '../application'
import { command, pagesOf } from './steps'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/** Chooses a file that is made inside the page, because sending 30 MB to the browser takes long. */
const choose = (page: Window, size: number) =>
  page.locator('input[type=file]').evaluate((input: HTMLInputElement, size) => {
    // Script may only set an input's files through a FileList, which DataTransfer supplies.
    // Setting it fires no event, so the change event is dispatched by hand.
    const chosen = new DataTransfer()
    // The five characters of the header count towards the size: for 100, 95 zero bytes follow
    // them.
    chosen.items.add(new File(['%PDF-', new Uint8Array(size - 5)], 'plan.pdf'))
    input.files = chosen.files
    input.dispatchEvent(new Event('change', { bubbles: true }))
  }, size)

const statusFor = (page: Window, address: string) =>
  page.evaluate(async (url) => (await fetch(url)).status, address)

test('a document reaches the clients with its tag, is taken away and given again', async () => {
  const coach = await app.openAs('coach@demo.test', '/libreria/documentos')
  await press(coach, 'New document')
  await coach.getByLabel('Name').fill('Plan de oro')
  await coach.getByRole('radio', { name: 'certain tags' }).check()
  await coach.getByPlaceholder('Choose tags').fill('vip')
  await coach.getByRole('option', { name: 'vip' }).click()
  await coach.keyboard.press('Escape')
  // One byte over the limit: 31,457,281. After the refusal only the file is chosen again, so the
  // name and the tag must have stayed in the form.
  await choose(coach, 30 * 1024 * 1024 + 1)
  await press(coach, 'Save')
  await coach.getByText('smaller than 30 MB').waitFor()
  await press(coach, 'OK')
  await choose(coach, 100)
  await press(coach, 'Save')
  await told(coach, 'is in your library')
  await command(coach, 'Plan de oro', 'Edit')
  const address = (await coach.getByRole('link', { name: 'plan.pdf' }).getAttribute('href'))!

  const eva = await app.openAs('eva@demo.test', '/mas')
  await eva.getByText('Plan de oro').waitFor()
  expect(await statusFor(eva, address)).toBe(200)

  await coach.goto(`${app.url}${await pagesOf(eva)}/documentos`)
  await command(coach, 'Plan de oro', 'Remove access')
  await press(coach, 'Yes, remove access')
  await told(coach, 'has been removed')
  await eva.getByText('Plan de oro').waitFor({ state: 'detached' })
  // Asked only after the entry has left Eva's list, so the removal has already reached her.
  expect(await statusFor(eva, address)).toBe(404)

  await coach.getByRole('link', { name: 'Give access to a document' }).click()
  await coach.getByRole('row', { name: 'Plan de oro' }).getByRole('button', { name: 'Give access' }).click()
  await eva.getByText('Plan de oro').waitFor()
  expect(coach.errors).toEqual([])
})

test('a collaborator’s document is corrected and approved, and keeps its tags', async () => {
  const coach = await app.openAs('coach@demo.test', '/libreria/validacion')
  await command(coach, 'Calentamiento antes de correr', 'edit')
  await coach.getByRole('dialog').getByLabel('Name').fill('Calentamiento')
  await press(coach, 'Approve')
  await coach.getByRole('alertdialog').getByRole('button', { name: 'Approve' }).click()
  await told(coach, 'is now in the library')
  await coach.goto(`${app.url}/libreria/documentos`)
  // The old name would continue with “antes”, so “Ocho” right after the first word shows that the
  // shorter name was saved.
  await coach.getByRole('row', { name: /Calentamiento Ocho.*Details: running/ }).waitFor()
  expect(coach.errors).toEqual([])
})
