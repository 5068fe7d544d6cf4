/*
 * Walks a professional through the ways of adding a client: entering the details, inviting by
 * e-mail, sharing a link and inviting to a plan. Each test opens the coach's client list, chooses
 * a way with start and goes on through the dialog. Where an invitation is mailed, the link is
 * taken from the mail, and two tests open it in a new window as the invited person would. The
 * application is shared, so clients and invitations from one test remain for the next.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, type Window } from '../application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/**
 * The way is the text shown on the choice. The list can have more than one "Add client" button, so
 * the first is taken.
 */
async function start(page: Window, way: string): Promise<void> {
  await page.getByRole('button', { name: 'Add client' }).first().click()
  await page.getByText(way).click()
}

async function fill(page: Window, email: string, name: string, surname: string): Promise<void> {
  await page.getByRole('textbox', { name: 'E-mail' }).fill(email)
  await page.getByLabel('First name').fill(name)
  await page.getByLabel('Last name').fill(surname)
}

test('a professional adds a client, who comes in by the link of his invitation', async () => {
  const page = await app.openAs('coach@demo.test', '/clientes/listado')
  await start(page, 'Add the details yourself')
  await fill(page, 'jose.navarro@demo.test', 'Nina', 'Berg')
  await page.getByText('This address is already taken').waitFor()
  const next = page.getByRole('button', { name: 'Continue' })
  // A taken address has to block the next step even though all the fields are filled.
  await expect.poll(() => next.isDisabled()).toBe(true)

  await page.getByRole('textbox', { name: 'E-mail' }).fill('Nina@demo.test')
  // Correcting the address must not lose the name typed before.
  await expect.poll(() => page.getByLabel('First name').inputValue()).toBe('Nina')
  // "dia" has to find "días": the search ignores accents.
  await page.getByLabel('Tag').fill('dia')
  await page.getByRole('option', { name: 'reto 90 días' }).click()
  await next.click()
  await page.getByText('Is everything right?').waitFor()
  // Looks inside the dialog, since the list behind it has an "Add client" button too.
  await page.getByRole('dialog').getByRole('button', { name: 'Add client' }).click()
  await page.getByRole('button', { name: 'Close' }).last().click()
  await page.getByRole('searchbox').fill('nina')
  const row = page.getByRole('row', { name: 'Nina Berg' })
  await row.getByText('reto 90 días').waitFor()
  await row.getByText('Not in the app yet').waitFor()

  // Opens the menu and picks from it by keyboard, so this also proves that it works without a
  // mouse.
  await row.getByRole('button', { name: 'Actions' }).press('Enter')
  await page.getByRole('menuitem', { name: 'Invite to the app' }).press('Enter')
  await page.getByText('You have invited Nina Berg').waitFor()
  await page.getByRole('button', { name: 'Close' }).last().click()
  const link = await app.mailedLink()

  // Passes on the path and the hash without the host, because open adds the application's own
  // address.
  const nina = await app.open(new URL(link).pathname + new URL(link).hash)
  await nina.locator('#newPassword').fill('ninas own')
  await nina.keyboard.press('Enter')
  await nina.waitForURL('**/inicio')
  // The coach's list has to follow Nina's first log-in without a reload.
  await row.getByText('Not in the app yet').waitFor({ state: 'detached' })
  expect([...page.errors, ...nina.errors]).toEqual([])
})

test('an invitation brings a sign-up link, by mail and to copy', async () => {
  const page = await app.openAs('coach@demo.test', '/clientes/listado')
  await start(page, 'Invite by e-mail')
  await fill(page, 'otto@demo.test', 'Otto', 'Beck')
  await page.getByRole('button', { name: 'Continue' }).click()
  await page.getByRole('button', { name: 'Send invitation' }).click()
  const link = await page.getByLabel('Sign-up link').inputValue()
  expect(await app.mailedLink()).toBe(link)
  await page.getByRole('button', { name: 'Got it' }).click()
  // The label includes the number of invitations, so a test placed before this one that adds an
  // invitation would change it.
  await page.getByLabel('List', { exact: true }).selectOption({ label: '8 Invitations' })
  await page.getByRole('row', { name: 'Otto Beck' }).waitFor()
  expect(page.errors).toEqual([])
})

test('a link to share carries the tag that is picked last, and leaving is asked for', async () => {
  const page = await app.openAs('coach@demo.test', '/clientes/listado')
  // Needs exact, as "Back" would otherwise match "Go back" as well. With several buttons of one
  // name, the last on the page is pressed.
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last().click()
  const query = async () => new URL(await page.getByLabel('Sign-up link').inputValue()).search
  await start(page, 'Share a link')
  await page.getByLabel('Tag').fill('vip')
  await page.getByRole('option', { name: 'vip' }).click()
  await press('Close')
  // Closing halfway asks first, and "Go back" returns to the dialog with the tag still picked.
  await press('Go back')
  await press('Continue')
  await page.getByText('Everybody who signs up with the link gets this tag.').waitFor()
  expect(await query()).toMatch(
    /^\?product=invitation&signature=[\w-]{43}&lang=en&tags%5B0%5D=vip&services%5B0%5D=Entrenamiento$/,
  )

  await press('Back')
  // With nothing typed in the field, Backspace removes the picked tag.
  await page.getByLabel('Tag', { exact: true }).press('Backspace')
  await press('Continue')
  // The browser's own Back has to go one step back within the dialog, where "Continue" is still to
  // be found.
  await page.goBack()
  await press('Continue')
  // Without the tag, the link carries no signature either.
  expect(await query()).toBe('?product=invitation&lang=en&services%5B0%5D=Entrenamiento')
  await press('Close')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  expect(page.errors).toEqual([])
})

test('an invitation to a plan leads to that plan', async () => {
  const page = await app.openAs('coach@demo.test', '/clientes/listado')
  await start(page, 'Invite to a plan')
  await fill(page, 'olga@demo.test', 'Olga', 'Marín')
  const next = page.getByRole('button', { name: 'Continue' })
  // Name and address aren't enough here: a plan has to be chosen before going on.
  await expect.poll(() => next.isDisabled()).toBe(true)

  await page
    .getByRole('combobox', { name: 'Plan' })
    .selectOption({ label: 'Entrenamiento online -- 49.90€ a month' })
  await next.click()
  await page.getByRole('button', { name: 'Send invitation' }).click()
  await page.getByText('Invitation sent').waitFor()

  // Cuts off the scheme and host but keeps the query, unlike the invitation link in the first
  // test, of which the path and hash are used.
  const olga = await app.open((await app.mailedLink()).replace(/^https?:\/\/[^/]+/, ''))
  await olga.getByText('Entrenamiento online').first().waitFor()
  expect(page.errors).toEqual([])
})
