/*
 * Follows a team member from the invitation to the deletion, with the professional and the
 * collaborator in separate windows of one shared application. The invitation's link is taken from
 * the dialog, compared with the mailed one and opened by the person invited, while the
 * professional's list has to follow by itself. Deletion goes the other way: clients are handed on
 * and the open window of the deleted account is signed out.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, press, tracked, type Window } from '../application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/**
 * Opens the menu of the row and chooses Delete, but confirms nothing: the tests go on with the
 * question that follows.
 */
async function startDeleting(page: Window, name: string): Promise<void> {
  await page.getByRole('row', { name }).getByRole('button', { name: 'Actions' }).click()
  await page.getByRole('menuitem', { name: 'Delete' }).click()
}

test('a professional invites his first collaborator, who joins from another window', async () => {
  const page = await app.openEmpty('/equipo')
  await press(page, 'Add team member')
  await page.getByLabel('E-mail address').fill('trainer@demo.test')
  await page.getByRole('textbox', { name: 'Name', exact: true }).fill('Ana')
  await page.goBack()
  // The first name is not typed again after going back, yet the row below shows it, so the form
  // has to keep its draft.
  await press(page, 'Add team member')
  await page.getByLabel('Last name').fill('María')
  await press(page, 'Confirm')
  await page.getByText('There is already an account').waitFor()
  await page.keyboard.press('Escape')
  await page.getByLabel('E-mail address').fill(' ANA@Fit.es ')
  await press(page, 'Confirm')
  const link = await page.locator('dialog input[readonly]').inputValue()
  const outbox = await app.open('/outbox')
  // The mailed link also has a key, which shows that the address is Ana's.
  expect((await outbox.locator('article a').first().getAttribute('href'))!.split('#')[0]).toBe(link)
  await page.keyboard.press('Escape')

  await page.getByRole('tab', { name: 'Invitations' }).click()
  // The row ends in a dash while the invitation is open and in a date once she has joined.
  await page.getByRole('row', { name: /Ana María ana@fit.es .* -$/ }).waitFor()
  const events = (await tracked(page)).map(({ event }) => event)
  expect(events.filter((event) => event.startsWith('PRO_TEAM'))).toEqual([
    'PRO_TEAM_ACTIVE_S',
    'PRO_TEAM_GUEST_S',
  ])

  // Cuts off everything before the path, since windows are opened here by path.
  const ana = await app.open(link.slice(link.indexOf('/invitacion')))
  await ana.locator('input[type=password]').fill('abcdef')
  await ana.getByText('easy to guess').waitFor()
  await ana.locator('input[type=password]').fill('her own secret')
  await ana.locator('button[type=submit]').click()
  await ana.waitForURL('**/dashboard')
  await page.getByRole('row', { name: /ana@fit.es .* \d\d-\d\d-\d{4}$/ }).waitFor()
  await page.getByRole('tab', { name: 'Active' }).click()
  await page.getByRole('button', { name: 'ANA MARÍA' }).waitFor()
})

test('a collaborator is found and deleted: his clients get another, and he is signed out', async () => {
  const lukas = await app.openAs('trainer@demo.test', '/equipo')
  await lukas.waitForURL('**/dashboard')
  const page = await app.openAs('coach@demo.test', '/equipo')
  // Reads the third cell as a number, once before the deletion and repeatedly after it, until it
  // has grown.
  const clientsOfSofia = async () =>
    Number(await page.getByRole('row', { name: 'Sofía' }).getByRole('cell').nth(2).innerText())
  const before = await clientsOfSofia()

  await page.getByRole('searchbox').fill('sofia')
  await page.getByRole('row', { name: 'Lukas' }).waitFor({ state: 'detached' })
  await page.getByRole('button', { name: 'Sofía Ferrer' }).click()
  await page.getByRole('dialog').getByText('nutrition@demo.test').waitFor()
  await page.keyboard.press('Escape')
  await page.getByRole('searchbox').fill('')

  await startDeleting(page, 'Lukas')
  const confirm = page.getByRole('button', { name: 'Delete team member' })
  await page.getByLabel('to another team member').check()
  await expect.poll(() => confirm.isDisabled()).toBe(true)
  // Index 1 is the second entry, as counting starts at 0. The button stays disabled until somebody
  // is chosen.
  await page.getByRole('combobox').selectOption({ index: 1 })
  await confirm.click()
  await page.getByText('Lukas Brandt is no longer part of Estudio Norte').waitFor()
  await expect.poll(clientsOfSofia).toBeGreaterThan(before)
  await lukas.waitForURL('**/acceso')
  await lukas.getByText('This account has been deleted.').waitFor()

  await startDeleting(page, 'Sofía')
  await page.getByLabel('to me').waitFor()
  // No other team member is left to take the clients, so “to me” is the single choice.
  await expect.poll(() => page.getByRole('radio').count()).toBe(1)
})
