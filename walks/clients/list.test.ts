/*
 * Walks through the client list: paging, sorting, searching, filtering, tagging, assigning and
 * archiving. The tests share one application and run in the order written, so the totals they
 * expect, such as 41 clients, depend on what the earlier ones left behind. The list is answered
 * with a delay, and the line that counts the rows tells when it has caught up. Nearly every step
 * therefore ends by waiting for that line or for another text.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, type Window } from '../application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const openList = (email: string) => app.openAs(email, '/clientes/listado')
/**
 * Matches the whole text. Otherwise “1 to 1 of 1” would also be found in “1 to 1 of 15”, and a
 * wait could end on the wrong list.
 */
const shows = (page: Window, text: string) => page.getByText(text, { exact: true }).waitFor()
const row = (page: Window, name: string) => page.getByRole('row', { name })
const tick = (page: Window, name: string) => row(page, name).getByRole('checkbox').click()

const startTicking = (page: Window) => page.getByRole('button', { name: 'Select clients' }).click()
const showTable = (page: Window, table: string) =>
  page.getByLabel('List', { exact: true }).selectOption(table)

/**
 * Returns once the expected count is shown, so callers can look at the rows straight away.
 */
async function search(page: Window, text: string, found: string) {
  await page.getByRole('searchbox').fill(text)
  await shows(page, found)
}

/**
 * Uses the keyboard for both steps, so nothing depends on where the row or the menu happens to be
 * at that moment.
 */
async function choose(page: Window, name: string, command: string) {
  await row(page, name).getByRole('button', { name: 'Actions' }).press('Enter')
  await page.getByRole('menuitem', { name: command }).press('Enter')
}

test('a professional finds every client, and sees who needs attention', async () => {
  const page = await openList('coach@demo.test')
  await shows(page, '1 to 20 of 41')
  await page.getByRole('button', { name: '3', exact: true }).click()
  // Two full pages of 20 leave a single client for the third.
  await shows(page, '41 to 41 of 41')
  await page.getByRole('button', { name: 'Signed up' }).click()
  await page.getByRole('button', { name: '2', exact: true }).click()
  await shows(page, '21 to 40 of 41')
  const names = () => page.getByRole('row').allInnerTexts()
  // The texts are taken after sorting and paging. Coming back from a client must restore both, or
  // the rows would differ in content or order.
  const before = await names()
  await page.getByRole('row').nth(3).getByRole('link').first().click()
  await page.waitForURL('**/planificacion')
  await page.goBack()
  await shows(page, '21 to 40 of 41')
  expect(await names()).toEqual(before)

  // Searches ignore case and accents: “jose” finds José, and “lucia f” runs from the first name
  // into the surname.
  await search(page, 'jose', '1 to 1 of 1')
  await row(page, 'José Navarro').getByText('Active').waitFor()
  await search(page, 'lucia f', '1 to 1 of 1')
  await row(page, 'Lucía Fernández')
    .getByText(`Ended ${day(-1)}`)
    .waitFor()
  await search(page, 'emma', '1 to 1 of 1')
  await row(page, 'Emma Clarke')
    .getByText(`Ends ${day(1)}`)
    .waitFor()

  await page.getByRole('link', { name: 'Emma Clarke' }).click()
  await page.waitForURL('**/planificacion')
  await page.goBack()
  await shows(page, '1 to 1 of 1')
  // Polled, because the rows may be back before the search field has its text again.
  await expect.poll(() => page.getByRole('searchbox').inputValue()).toBe('emma')
  expect(page.errors).toEqual([])
})

/** The date of a day as the list shows it. */
function day(offset: number): string {
  // setDate carries over the end of a month, so one day after the 31st is the 1st of the next
  // month. The clock and time zone are those of the test process.
  const date = new Date()
  date.setDate(date.getDate() + offset)
  return date.toLocaleDateString('en-GB', { day: '2-digit', month: '2-digit', year: '2-digit' })
}

test('the list follows the drawer, which keeps what is applied and forgets all at its cross', async () => {
  const page = await openList('coach@demo.test')
  const drawer = page.getByRole('dialog')
  const open = (name: string) => page.getByRole('button', { name, exact: true }).click()
  await open('Filter')
  for (const tag of ['fuerza', 'online']) await drawer.getByLabel(tag).check()
  // The drawer tells the number of matches before anything is applied.
  await shows(page, '14 clients')
  await drawer.getByLabel('All tags').check()
  await drawer.getByLabel('Coach').selectOption({ label: 'Lukas' })
  // Searching for a tag that doesn't exist empties what the drawer lists, but the tags ticked
  // before must still count when the filter is applied.
  await drawer.getByRole('searchbox').fill('yoga')
  await shows(page, 'No tag has this name.')
  await open('Apply')
  await shows(page, '1 to 1 of 1')
  // The two tags together count as one filter and the coach as the other, hence 2.
  await open('Filter (2)')
  await drawer.getByRole('button', { name: 'Close' }).click()
  // The cross of the drawer drops the applied filters as well, so the full 41 are back.
  await shows(page, '1 to 20 of 41')

  await showTable(page, 'invited')
  await open('Filter')
  const joinedFrom = drawer.getByRole('group', { name: 'Signed up' }).getByRole('textbox', { name: 'From' })
  await joinedFrom.fill('01/01/2020')
  await drawer.getByLabel('Pending').check()
  // Ticking Pending empties the date typed a moment ago and locks its field. The button further
  // down therefore counts one filter and not two.
  expect([await joinedFrom.inputValue(), await joinedFrom.isDisabled()]).toEqual(['', true])
  await open('Apply')
  await shows(page, '1 to 4 of 4')
  await open('Filter (1)')
  expect(page.errors).toEqual([])
})

test('a tag for all but two reaches exactly them, and can be taken away', async () => {
  const page = await openList('coach@demo.test')
  const ugly = '<img src=x onerror=alert(1)>'
  await startTicking(page)
  await page.getByRole('checkbox', { name: 'Select all' }).check()
  // Select all reaches beyond the 20 rows on the page. Taking away these two leaves 41 − 2 = 39.
  await tick(page, 'Adrián Cano')
  await tick(page, 'Alba Rivas')
  await page.getByRole('button', { name: 'Add tags' }).click()
  // “Gold” is saved in lower case and looked up as “gold” from here on. The other name is markup,
  // which has to survive as plain text.
  for (const tag of ['Gold', ugly]) {
    await page.getByLabel('Search, or name a new tag').fill(tag)
    await page.getByRole('button', { name: 'Add', exact: true }).click()
  }
  await page.getByRole('button', { name: 'Save' }).click()
  await shows(page, '39 clients are tagged.')
  await row(page, 'Amelia Foster').getByText('gold').waitFor()
  await expect.poll(() => row(page, 'Alba Rivas').getByText('gold').count()).toBe(0)
  // Saving ends the selection, and the checkboxes go with it.
  await expect.poll(() => page.getByRole('checkbox').count()).toBe(0)

  await startTicking(page)
  await page.getByRole('checkbox', { name: 'Select all' }).check()
  await search(page, 'jose', '1 to 1 of 1')
  // A new search drops what was selected, so a command can't reach clients who are no longer
  // listed.
  await shows(page, '0 selected')
  await page.getByRole('button', { name: 'Filter', exact: true }).click()
  await page.getByRole('dialog').getByLabel('gold').check()
  await page.getByRole('button', { name: 'Apply' }).click()

  await page.getByRole('link', { name: 'Tags' }).click()
  await row(page, 'gold').getByText('39').waitFor()
  await row(page, ugly).getByText('39').waitFor()
  await row(page, 'gold').getByRole('button', { name: 'Delete' }).click()
  await page.getByText('39 clients will lose this tag.').waitFor()
  await page.getByRole('button', { name: 'Delete gold' }).click()
  await shows(page, 'The tag has been deleted.')
  await expect.poll(() => row(page, 'gold').count()).toBe(0)
  await page.keyboard.press('Escape')
  await page.getByRole('link', { name: 'List' }).click()
  // The search for José is still in place, but the filter must have let go of the deleted tag.
  // José has just lost that tag, so a filter still asking for it would show nobody.
  await shows(page, '1 to 1 of 1')
  expect(page.errors).toEqual([])
})

test('a collaborator sees at once whom he was given, and nobody else', async () => {
  // Both sessions stay open side by side, so that a change made in one can be watched arriving in
  // the other.
  const [coach, trainer] = await Promise.all([openList('coach@demo.test'), openList('trainer@demo.test')])
  await shows(trainer, '1 to 13 of 13')
  await expect.poll(() => trainer.getByRole('option', { name: 'Archived' }).count()).toBe(0)

  await startTicking(coach)
  for (const name of ['Álvaro Castillo', 'Amelia Foster', 'Alba Rivas']) await tick(coach, name)
  await coach.getByRole('button', { name: 'Assign a coach' }).click()
  await coach.getByLabel('Lukas Brandt').check()
  await coach.getByRole('button', { name: 'Assign', exact: true }).click()
  await shows(coach, '3 clients are now assigned to Lukas Brandt.')
  // The collaborator's list grows from 13 to 16 without a reload.
  await shows(trainer, '1 to 16 of 16')
  await row(trainer, 'Amelia Foster').waitFor()

  // Waits until the message has gone before the next menu is opened.
  await coach.getByText('3 clients are now assigned').waitFor({ state: 'hidden' })
  await choose(coach, 'Amelia Foster', 'Unassign')
  await coach.getByRole('alertdialog').getByRole('button', { name: 'Unassign' }).click()
  await shows(trainer, '1 to 15 of 15')
})

test('a client with a running plan is archived only when his professional has read all that ends', async () => {
  const page = await openList('coach@demo.test')
  await choose(page, 'Adrián Cano', 'Archive')
  await page.getByRole('button', { name: 'No, go back' }).click()
  // Saying no must leave the client in the list, so the total is still 41.
  await shows(page, '1 to 20 of 41')

  await choose(page, 'Adrián Cano', 'Archive')
  const yes = page.getByRole('button', { name: 'Yes, end the plan' })
  await yes.waitFor()
  const adrian = `Clients.findOne({ 'personalData.name': 'Adrián' })._id`
  // Sells him three sessions while the question is already open. What he would lose has now
  // changed, so the first yes must bring the new text instead of archiving him.
  await page.evaluate(
    `qvCall('addSessionVoucherToClientV1', ${adrian}, { name: 'Pack', sessions: '3' }, false, 'coach')`,
  )
  await yes.click()
  // This wait has to stand between the two clicks. Without it the second yes could come before the
  // new text is there to be read.
  await page.getByText('The sessions left on “Pack” can’t be used.').waitFor()
  await yes.click()
  await shows(page, '1 to 20 of 40')
  await page.getByText('Perfect!').waitFor({ state: 'hidden' })
  await showTable(page, 'archived')
  await choose(page, 'Adrián Cano', 'Reactivate')
  await page.getByText('won’t be renewed').waitFor()
  await page.getByRole('button', { name: 'OK' }).click()
  await showTable(page, 'allActiveClients')
  // The plan is active again but runs out on its day, so the row says when it ends.
  await row(page, 'Adrián Cano').getByText('Ends').waitFor()
  expect(page.errors).toEqual([])
})
