/*
 * Checks how groups are made, trained with, given programmes and left, with the coach's windows
 * and a member's side by side. All tests use one running application and mostly the same club, so
 * programmes and results that one test adds remain for the next. The helpers wait for something
 * visible before they act, and a message is closed before the next press, so that it doesn't cover
 * what comes after.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, press, type Window } from '../application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/**
 * A question can open over another dialog. The last one in the page is the one meant.
 */
const dialog = (page: Window) => page.getByRole('dialog').last()
/**
 * The same text can also stand in hidden elements. Without the filter the first match might be one
 * of those, and the wait would never end.
 */
const shows = (page: Window, text: string | RegExp) =>
  page.getByText(text).locator('visible=true').first().waitFor()

/**
 * Reads a message and closes it with Escape, then waits until it is really gone. It is also used
 * to turn away a question without answering it.
 */
async function told(page: Window, text: string): Promise<void> {
  await shows(page, text)
  await page.keyboard.press('Escape')
  await page.locator('#genericAlert').waitFor({ state: 'hidden' })
}

test('a group for clients with two tags has as many members as were counted, and follows its settings', async () => {
  const eva = await app.openAs('eva@demo.test', '/grupos')
  const coach = await app.openAs('coach@demo.test', '/clientes/grupos')
  await press(coach, 'New group')
  await press(coach, 'Continue')
  await shows(coach, 'Give the group a name.')
  await coach.getByLabel('Group name').fill('Runners')
  await press(coach, 'Continue')
  await coach.getByLabel('By tags').check()
  // Labels match on any part of the text, so the tags are asked for exactly.
  for (const name of ['vip', 'running']) await coach.getByLabel(name, { exact: true }).check()
  await coach.getByLabel('All of these tags').check()
  await shows(coach, '1 person')
  await press(coach, 'Continue')
  await coach.getByLabel('Who can publish?').selectOption({ label: 'Only you' })
  await press(coach, 'Create group')
  await told(coach, 'Its members can open it')

  // Anchored at the start, so that only a button whose name begins with the group's is pressed.
  await press(coach, /^Runners/)
  const members = coach.getByRole('complementary', { name: 'People' }).getByRole('link')
  await expect.poll(() => members.allInnerTexts()).toEqual(['Claudia Neumann'])
  // Once another group is visible, Eva's list has loaded, and the missing Runners isn't just an
  // empty page.
  await shows(eva, 'Club de fuerza')
  await expect.poll(() => eva.getByText('Runners').count()).toBe(0)

  await press(coach, 'Edit group')
  await press(coach, 'Edit: People')
  await expect.poll(() => coach.getByLabel('All of these tags').isChecked()).toBe(true)
  // With either tag being enough, Eva belongs to the group, and it must appear in the list that
  // she has had open since the beginning.
  await coach.getByLabel('Any of these tags').check()
  await press(coach, 'Save')
  await told(coach, 'The group has been saved.')
  await shows(eva, 'Runners')
  await coach.keyboard.press('Escape')

  await press(coach, 'Delete group')
  await press(coach, 'Yes, delete')
  await shows(coach, 'Choose a group')
  await eva.getByText('Runners').waitFor({ state: 'hidden' })
  expect(coach.errors).toEqual([])
})

test('Eva leaves the club’s workout, continues it from the feed, shares it and finds her result in the group', async () => {
  const eva = await app.openAs('eva@demo.test', '/grupos', { viewport: { width: 360, height: 740 } })
  const reps = (row: number) => eva.getByLabel('Reps').nth(row)
  await press(eva, /^Club de fuerza/)
  await press(eva, 'View workout')
  await eva.waitForURL('**/entrenamiento?*')
  await press(eva, 'Train now')
  await reps(0).fill('10')
  await reps(1).fill('8')
  // She leaves after two sets without saving. Both have to be there again when she continues.
  await eva.goBack()

  await press(eva, 'View workout')
  // Closing the question must neither start the workout again nor lose it: the next press asks
  // once more, and Continue brings back 10 and 8.
  await told(eva, 'Start again')
  await press(eva, 'View workout')
  await press(eva, 'Continue')
  await reps(2).fill('6')
  expect(await Promise.all([0, 1, 2].map((row) => reps(row).inputValue()))).toEqual(['10', '8', '6'])
  await press(eva, 'Save')
  await eva.getByLabel('Share results with the group').selectOption({ label: 'With the whole group' })
  await press(eva, 'Finish')
  await eva.waitForURL('**/inicio')

  await eva.goto(`${app.url}/grupos`)
  await press(eva, /^Club de fuerza/)
  await press(eva, 'View results')
  await dialog(eva).getByText('Eva Romero').waitFor()
  await expect.poll(() => dialog(eva).getByText('Not shared').count()).toBe(0)
  await dialog(eva).getByRole('button', { name: 'View result' }).first().click()
  await expect.poll(() => dialog(eva).locator('dd').last().innerText()).toBe('1')
  expect(eva.errors).toEqual([])
})

test('a program goes to groups once from a day, and one of two links is taken back', async () => {
  const coach = await app.openAs('coach@demo.test', '/libreria/programas')
  async function assign(groups: string, day: string) {
    const row = coach.getByRole('row', { name: 'Reto de 21 días' })
    await row.getByRole('button', { name: 'Actions' }).click()
    await coach.getByRole('menuitem', { name: 'Assign to groups' }).click()
    // Waits for the groups to be listed before anything is ticked, as “Select all” needs something
    // to select.
    await dialog(coach).getByLabel('Club de fuerza').waitFor()
    await dialog(coach).getByLabel(groups).check()
    await dialog(coach).getByLabel('Start date').fill(day)
    await press(coach, 'Publish programme')
  }
  await assign('Club de fuerza', '01/03/2100')
  await told(coach, 'Perfect!')
  // The club already has this programme from this very day, so it is left out while the others get
  // it. A week later counts as another start, and the third call goes through without a question.
  await assign('Select all', '01/03/2100')
  await shows(coach, 'this group is left out: Club de fuerza')
  await press(coach, 'Assign programme')
  await told(coach, 'Perfect!')
  await assign('Club de fuerza', '08/03/2100')
  await told(coach, 'Perfect!')

  await coach.goto(`${app.url}/clientes/grupos`)
  await press(coach, /^Club de fuerza/)
  await press(coach, 'Manage programmes')
  // The club now has two links, from 1 and from 8 March. The first is cancelled, and the one that
  // remains must be the later.
  await dialog(coach).getByRole('button', { name: 'Cancel programme' }).first().click()
  await press(coach, 'Delete')
  await told(coach, 'other programmes continue')
  await expect
    .poll(() => dialog(coach).getByRole('listitem').allInnerTexts())
    .toEqual([expect.stringContaining('08/03/2100')])
})

test('whoever turns to another group with a post half edited is asked first', async () => {
  const coach = await app.openAs('coach@demo.test', '/clientes/grupos')
  await press(coach, /^Club de fuerza/)
  const post = coach.locator('article', { hasText: 'El entreno de esta semana' })
  await post.getByRole('button', { name: 'More options' }).click()
  await coach.getByRole('menuitem', { name: 'Edit text' }).click()
  const text = coach.getByRole('textbox', { name: 'Edit text' })
  await text.fill('Three sets')
  await press(coach, /^Corredores/)
  await press(coach, 'Keep editing')
  // Staying must leave the half edited text untouched. Only the second attempt, answered with
  // Leave, closes the editor.
  await expect.poll(() => text.inputValue()).toBe('Three sets')
  await press(coach, /^Corredores/)
  await press(coach, 'Leave')
  await text.waitFor({ state: 'hidden' })
})

test('a group that is opened on a phone loses its dot', async () => {
  const coach = await app.openAs('coach@demo.test', '/clientes/grupos')
  await shows(coach, 'Club de fuerza')
  // Makes the group and its message by direct calls in the coach's page, so that the message is
  // there before the trainer signs in. The group borrows its collaborator from the club.
  await coach.evaluate(`(async () => {
    const groupId = await qvCall('addCommunityGroup', {
      name: 'Notices',
      collaboratorId: CommunityGroups.findOne({ name: 'Club de fuerza' }).collaboratorId,
      contentOwner: 'professional',
      clientPublications: 'false',
    })
    await qvCall('addCalEventCommunity', { groupId, type: 'message', comment: 'Closed on Monday' })
  })()`)
  const phone = { viewport: { width: 360, height: 740 } }
  const trainer = await app.openAs('trainer@demo.test', '/clientes/grupos', phone)
  const card = trainer.getByRole('button', { name: /^Notices/ })
  // The click lands on the dot inside the card and thereby opens the group.
  await card.getByLabel('Something new').click()
  await shows(trainer, 'Closed on Monday')
  await trainer.goBack()
  await card.waitFor()
  // Awaits the card first, so that the count isn't taken while the list is still coming back.
  await expect.poll(() => card.getByLabel('Something new').count()).toBe(0)
})
