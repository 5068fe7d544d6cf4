/*
 * Plays out a community group between phones: a client and a coach have the same group open, and
 * what one does must show up at the other without a reload. Most tests begin by opening the group
 * as Eva and then sending the coach to the same one through her address. The application and its
 * groups are shared by the tests in order, so posts pile up and a changed permission lasts.
 * Several tests interrupt something half done, by a deletion, a held upload or a lost right, and
 * check that the typed text or the file ends up where it belongs.
 */
import { readFileSync } from 'node:fs'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, press, tracked, type Window } from '../application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const phone = { viewport: { width: 360, height: 740 } }
/**
 * With a thread open over the feed more than one box can match. Taking the last lets the same
 * helper serve the thread and, once that is closed, the feed.
 */
const box = (page: Window) => page.getByRole('textbox', { name: 'Message' }).last()
/**
 * Matches any part of the text, so callers pass a piece that tells the post apart. The last match
 * is the one furthest down.
 */
const post = (page: Window, text: string) => page.getByRole('article').filter({ hasText: text }).last()

/**
 * Returns only when the text stands in an article, so a caller can act on it at once and several
 * writes in a row keep their order.
 */
async function write(page: Window, text: string): Promise<void> {
  await box(page).fill(text)
  await press(page, 'Send')
  await post(page, text).waitFor()
}

async function openAsEva(name: string): Promise<Window> {
  const eva = await app.openAs('eva@demo.test', '/inicio', phone)
  await eva.getByRole('link', { name: 'Community' }).click()
  await eva.getByRole('button', { name }).click()
  await eva.getByRole('article').first().waitFor()
  return eva
}

/** Opens the group that Eva has open on the coach's phone. */
async function joinAsCoach(eva: Window): Promise<Window> {
  // The coach's address is the client's with /clientes before it, so Eva must already be inside
  // the group when her address is read.
  const coach = await app.openAs('coach@demo.test', `/clientes${new URL(eva.url()).pathname}`, phone)
  await coach.getByRole('article').first().waitFor()
  return coach
}

test('a member follows the feed, reacts, and writes where she may', async () => {
  const board = await openAsEva('Tablón')
  // Eva may read this group but not write in it, so it offers her no box.
  await expect.poll(() => box(board).count()).toBe(0)
  const eva = await openAsEva('Club de fuerza')
  const coach = await joinAsCoach(eva)

  // The tags have to come out as plain characters. Were they taken as markup, the article would
  // read “Bring chalk” and the wait inside `write` would run out.
  await write(coach, 'Bring <b>chalk</b>')
  await post(eva, 'Bring <b>chalk</b>').getByRole('button', { name: 'React' }).click()
  await press(eva, 'Love it')
  await post(coach, 'chalk').getByRole('button', { name: 'Reactions: 1' }).click()
  await coach.getByRole('dialog').getByText('Eva').waitFor()
  await coach.keyboard.press('Escape')

  await press(coach, 'Publish')
  // Listening starts before the press, since the file chooser could otherwise open before anyone
  // waits for it. It is awaited only afterwards.
  const choice = coach.waitForEvent('filechooser')
  await press(coach, 'Photo or video')
  const buffer = readFileSync('public/img/livesession1.jpg')
  await (await choice).setFiles({ name: 'photo.jpg', mimeType: 'image/jpeg', buffer })
  const picture = eva.getByRole('img', { name: 'Photo' })
  // The natural width stays 0 until the picture has really loaded, so an image element with a
  // broken source doesn't pass.
  await expect
    .poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth))
    .toBeGreaterThan(0)

  await write(eva, 'See you on Firday')
  await post(eva, 'Firday').getByRole('button', { name: 'More' }).click()
  await eva.getByRole('menuitem', { name: 'Edit text' }).click()
  await eva.getByRole('textbox', { name: 'Edit text' }).fill('See you on Friday')
  await eva.keyboard.press('Enter')
  await post(coach, 'Friday').getByRole('button', { name: 'More' }).click()
  await coach.getByRole('menuitem', { name: 'Delete' }).click()
  await press(coach, 'Yes, delete')
  await post(eva, 'Friday').waitFor({ state: 'detached' })
  expect([...coach.errors, ...eva.errors]).toEqual([])
})

test('a thread opens at its newest comment, reaches its first, and greys its notification', async () => {
  const trainer = await app.openAs('trainer@demo.test', '/clientes/grupos', phone)
  await trainer.getByRole('button', { name: 'Club de fuerza' }).click()
  await press(trainer, 'Comment')
  await trainer.getByRole('dialog').getByRole('article').waitFor()
  await write(trainer, 'Count me in')

  const coach = await app.openAs('coach@demo.test', new URL(trainer.url()).pathname, phone)
  await coach.getByRole('link', { name: /Notifications.*new activity/ }).click()
  const card = coach.getByRole('button', { name: /Lukas/ }).first()
  // Bold text marks the notification as unread. It is awaited here so that its disappearance below
  // means something.
  await card.locator('b').waitFor()
  await card.click()
  // The dot closes the number: “Comment 1” alone would also match “Comment 10.” and those after
  // it.
  for (let number = 1; number <= 25; number++) await write(coach, `Comment ${number}.`)
  await coach.keyboard.press('Escape')
  await card.locator('b').waitFor({ state: 'detached' })

  await card.click()
  await post(coach, 'Comment 25.').waitFor()
  const thread = coach.getByRole('log')
  // What is left below the visible part: with a height of 2000, 600 in view and a scroll position
  // of 1400 it is 0. The margin allows for fractions of a pixel.
  await expect
    .poll(() => thread.evaluate((list) => list.scrollHeight - list.scrollTop - list.clientHeight))
    .toBeLessThan(2)
  // Only the newest comments are there at first. Scrolling to the top must then bring in the older
  // ones as far as the first.
  await expect.poll(() => post(coach, 'Comment 5.').count()).toBe(0)
  await thread.evaluate((list) => (list.scrollTop = 0))
  await post(coach, 'Comment 1.').waitFor({ state: 'attached' })
  expect((await tracked(coach)).map(({ event }) => event)).toContain('PRO_COMMUNITY_COMMENT_THREAD_SEND')
})

test('a comment on a post that is deleted meanwhile stays in its box, away from what clients read', async () => {
  const eva = await openAsEva('Club de fuerza')
  const coach = await joinAsCoach(eva)
  await write(eva, 'Wrong group')
  await post(coach, 'Wrong group').getByRole('button', { name: 'Comment' }).click()
  await coach.getByRole('dialog').getByRole('article').waitFor()
  await box(coach).fill('Never mi')
  await post(eva, 'Wrong group').getByRole('button', { name: 'More' }).click()
  await eva.getByRole('menuitem', { name: 'Delete' }).click()
  await press(eva, 'Yes, delete')
  await coach.getByRole('dialog').getByText('Post deleted').waitFor()
  // While the dialog is open this is the thread's box. After Close the same helper finds the
  // feed's box, which must be empty, or the half comment could go out as a post to the whole
  // group.
  await expect.poll(() => box(coach).inputValue()).toBe('Never mi')
  await press(coach, 'Close')
  await expect.poll(() => box(coach).inputValue()).toBe('')
})

test('an edit of a post that is deleted meanwhile stands in the message box', async () => {
  const eva = await openAsEva('Club de fuerza')
  const coach = await joinAsCoach(eva)
  await write(eva, 'Lost and found')
  await post(eva, 'Lost and found').getByRole('button', { name: 'More' }).click()
  await eva.getByRole('menuitem', { name: 'Edit text' }).click()
  await eva.getByRole('textbox', { name: 'Edit text' }).fill('Found: a towel')
  await post(coach, 'Lost and found').getByRole('button', { name: 'More' }).click()
  await coach.getByRole('menuitem', { name: 'Delete' }).click()
  await press(coach, 'Yes, delete')
  await eva.getByText('This post has been deleted').waitFor()
  // The edited post no longer exists, so the new wording moves to the box for new messages instead
  // of being lost.
  await expect.poll(() => box(eva).inputValue()).toBe('Found: a towel')
})

test('what can be chosen beside a button is there without a line', async () => {
  const eva = await openAsEva('Club de fuerza')
  // Waits until the code for the popover has been fetched in advance. Going offline before that
  // would make the test fail for lack of a file.
  await eva.waitForFunction(
    `performance.getEntriesByType('resource').some(({ name }) => name.includes('/PopoverContent'))`,
  )
  // From here on nothing more can be loaded, so the reactions must open from what the page already
  // has.
  await eva.context().setOffline(true)
  await press(eva, 'React')
  await eva.getByRole('button', { name: 'Love it' }).waitFor()
})

test('a comment goes as typed, and its box waits for a picture that is on its way', async () => {
  const coach = await joinAsCoach(await openAsEva('Club de fuerza'))
  await press(coach, 'Comment')
  await coach.getByRole('dialog').getByRole('article').waitFor()
  await write(coach, 'Two lines\n')
  // Read as raw text content, because matching by text ignores differences in white space and
  // would miss a dropped line break.
  await expect.poll(() => post(coach, 'Two lines').getByText('Two lines').textContent()).toBe('Two lines\n')

  // The handler neither continues nor aborts the request, so the upload hangs and the box can be
  // looked at while it waits.
  await coach.route('**/upload', () => {})
  await press(coach, 'Send a photo or video')
  const choice = coach.waitForEvent('filechooser')
  await coach.getByRole('menuitem', { name: 'Photos and videos' }).click()
  await (await choice).setFiles('public/img/livesession1.jpg')
  await coach.getByRole('progressbar').waitFor()
  await expect.poll(() => box(coach).isDisabled()).toBe(true)
})

test('a workout is published for a day', async () => {
  const eva = await openAsEva('Club de fuerza')
  const coach = await joinAsCoach(eva)
  await press(coach, 'Publish')
  await press(coach, 'Workout')
  await coach.getByRole('combobox', { name: 'Workout' }).selectOption({ index: 1 })
  await coach.getByRole('textbox', { name: 'Comment' }).fill('For the new year')
  await coach.getByRole('checkbox').check()
  await press(coach, 'Publish')
  // Day and month are the same number, so the date reads alike in either order.
  await coach.getByRole('textbox', { name: 'Day' }).fill('05/05/2031')
  await press(coach, 'Publish')
  await coach.getByText('Workout published').waitFor()
  // Auckland is many hours ahead of Europe. A day kept as a moment in time could show there as the
  // next or the previous one, while the plan must name the same day in both windows.
  const abroad = await app.openAs('eva@demo.test', new URL(eva.url()).pathname, {
    timezoneId: 'Pacific/Auckland',
  })
  for (const page of [eva, abroad])
    await post(page, 'For the new year').getByText('Planned for 05-05-2031').waitFor()
})

test('a programme that archives clients reaches the members’ calendars only after a question', async () => {
  const coach = await joinAsCoach(await openAsEva('Club de fuerza'))
  await press(coach, 'Publish')
  await press(coach, 'Programme')
  await coach.getByRole('combobox', { name: 'Programme' }).selectOption({ label: 'Reto de 21 días en casa' })
  await coach.getByRole('textbox').last().fill('05/05/2031')
  await coach.getByLabel('Add to the members’ calendars').check()
  await press(coach, 'Publish programme')
  // The date is written day first: 1 June, 27 days after the start on 5 May.
  await coach.getByText('On 01/06/2031, the programme will archive every client who has no plan').waitFor()
  await press(coach, 'No, go back')
  const linked = `CommunityGroups.findOne({ name: 'Club de fuerza' }).program`
  // Going back at the question must leave the group without any programme. The same expression
  // shows exactly one after the confirmation.
  expect(await coach.evaluate(linked)).toBeUndefined()
  await press(coach, 'Publish programme')
  await coach.getByRole('alertdialog').getByRole('button', { name: 'Publish programme' }).click()
  await coach.getByText('Programme published').waitFor()
  expect(await coach.evaluate(linked)).toMatchObject([{ startDate: '2031-05-05', addToCalendar: true }])
})

test('a voice note is published, and a video lands in the group that it was chosen for', async () => {
  const coach = await app.openAs('coach@demo.test', '/clientes/grupos', { permissions: ['microphone'] })
  const open = (name: string) => coach.getByRole('button', { name }).click()
  await open('Corredores')
  await press(coach, 'Record a message')
  await press(coach, 'Record')
  // Waits for at least one second on the timer, so that the recording has something in it.
  await coach
    .getByRole('timer')
    .getByText(/00:0[1-9]/)
    .waitFor()
  await press(coach, 'Finish')
  await coach.getByRole('dialog').getByRole('button', { name: 'Send' }).click()
  await coach.getByRole('article').locator('audio').waitFor()

  // The promise runs its callback at once, so the function is set before anyone can call it. The
  // compiler can't see that, hence the exclamation mark.
  let letThrough!: () => void
  const held = new Promise<void>((resolve) => (letThrough = resolve))
  await coach.route('**/upload', (route) => held.then(() => route.continue()))
  await press(coach, 'Publish')
  const choice = coach.waitForEvent('filechooser')
  await coach.getByRole('menuitem', { name: 'Photos and videos' }).click()
  // Twelve bytes that begin like an MP4, filled up with zeros to 1024.
  const buffer = Buffer.concat([Buffer.from('\0\0\0\x18ftypisom')], 1024)
  await (await choice).setFiles({ name: 'run.mp4', mimeType: 'video/mp4', buffer })
  await coach.getByRole('progressbar').waitFor()
  await open('Tablón')
  // Seeing a post of the other group proves that the switch is complete before the upload is let
  // go. The video thus finishes while its own group is off the screen.
  await post(coach, 'batch cooking').waitFor()
  letThrough()
  await open('Corredores')
  await coach.getByRole('article').getByRole('button', { name: 'Video' }).waitFor()
})

// Stands last because it takes from clients the right to publish in the club, which earlier tests
// need in order to write as Eva.
test('a post that is being written stays in sight when its writer loses the right to publish', async () => {
  const eva = await openAsEva('Club de fuerza')
  const coach = await joinAsCoach(eva)
  await box(eva).fill('My report')
  const permissions = `{ contentOwner: 'cols', clientPublications: true }`
  const communityGroupId = new URL(eva.url()).pathname.split('/').pop()
  await coach.evaluate(
    `qvCall('updateCommunityGroup', { communityGroupId: '${communityGroupId}', communityGroup: { permissions: ${permissions} } })`,
  )
  // Her box was filled before the change. It must still be there to press Send, and the refusal
  // must leave the text in it.
  await press(eva, 'Send')
  await eva.getByText('You don’t have permission').waitFor()
  await expect.poll(() => box(eva).inputValue()).toBe('My report')
})
