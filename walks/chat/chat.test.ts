/*
 * Walks through the chat in browser windows against one application, started before the first test
 * and stopped after the last. Where two accounts talk, a test acts in one window and waits for the
 * effect in the other, so progress hangs on what is shown and not on fixed pauses. Nothing resets
 * the application between tests, so what one test sends or sets can be met by the next. Locators
 * are looked up afresh at each use, which lets a test hold one while the page changes.
 */
import { readFileSync } from 'node:fs'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, openEva, press, tracked, type Window } from '../application'
import { fileOfSize } from '../chosenFile'
import { box, message, write } from './steps'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const phone = { viewport: { width: 360, height: 740 } }
/**
 * A plain string matches part of a link's name, so 'Eva' also finds an entry that shows a surname
 * or a last message.
 */
const entry = (page: Window, name: string) => page.getByRole('listitem').getByRole('link', { name })

/**
 * Returns only when a first message is shown, so that callers don't act on a half-loaded talk. A
 * talk without messages would wait here until it times out; such a one has to be opened through
 * entry instead.
 */
async function openTalk(email: string, name: string, options = {}): Promise<Window> {
  const page = await app.openAs(email, '/chat', options)
  await entry(page, name).click()
  await page.getByRole('article').first().waitFor()
  return page
}

test('a professional and her client talk, and both windows follow', async () => {
  const coach = await app.openAs('coach@demo.test')
  await openEva(coach)
  // The top bar also has a link to the chat, but that one leads to the list.
  await coach.locator('a[href*="chat?with="]').click()
  await message(coach, 'peso muerto').getByText('Seen').waitFor()
  const eva = await app.openAs('eva@demo.test', '/inicio', phone)

  await write(coach, 'Oops')
  // While something is unread, the link's name has "new" somewhere after "Chat".
  await eva.getByRole('link', { name: /Chat.*new/i }).waitFor()
  await message(coach, 'Oops').getByRole('button', { name: 'Delete message' }).click()
  await press(coach, 'Yes, delete')
  await coach.getByText('The message has been deleted').waitFor()
  await message(coach, 'Oops').waitFor({ state: 'detached' })
  // Needs exact: a partial match would also accept the name with "new" in it, and the step would
  // pass before the deletion had reached Eva.
  await eva.getByRole('link', { name: 'Chat', exact: true }).waitFor()
  await coach.getByText('The message has been deleted').waitFor({ state: 'detached' })

  await write(coach, 'see https://example.org/a, <b>now</b>')
  await eva.getByRole('link', { name: /Chat.*new/i }).click()
  // The filter compares shown text, so this finds the message only if the tags appear as typed
  // characters and haven't become bold type.
  const arrived = message(eva, 'see https://example.org/a, <b>now</b>')
  // The comma after the address must stay outside the link.
  await expect.poll(() => arrived.getByRole('link').getAttribute('href')).toBe('https://example.org/a')
  await message(coach, '<b>now</b>').getByText('Seen').waitFor()
  await expect.poll(() => coach.getByRole('button', { name: 'Delete message' }).count()).toBe(0)
  expect((await tracked(coach)).map(({ event }) => event)).toContain('PRO_CLIENTS_CHAT_SEND_MESSAGE')

  // Measured anew at each call. Three lines are filled in and sent, and the box has to come back
  // to the height of one line.
  const height = async () => (await box(eva).boundingBox())!.height
  const oneLine = await height()
  await write(eva, 'Got it,\nthank\nyou')
  await expect.poll(height).toBe(oneLine)
  await message(coach, 'Got it').waitFor()
  await press(coach, 'Mark as unread')
  await coach.getByText('Choose a conversation').waitFor()
  // After a reload, the unread mark can't come from what the page merely had in memory.
  await coach.reload()
  await entry(coach, 'Eva').getByRole('img', { name: 'Unread' }).waitFor()
  expect([...coach.errors, ...eva.errors]).toEqual([])
})

test('a picture reaches whom it was chosen for, and one that is too large says so', async () => {
  const coach = await openTalk('coach@demo.test', 'Eva')
  const eva = await openTalk('eva@demo.test', 'Marta')
  const photo = 'public/img/livesession1.jpg'
  const choose = (page: Window, file: string) => page.getByLabel('Send a photo or video').setInputFiles(file)

  // 12 × 1024 × 1024 is 12,582,912 bytes, above the 10 MB that the notice names. The file begins
  // with a real picture's bytes, so that its size is what is put to the test.
  await choose(coach, fileOfSize('photo.jpg', 12 * 1024 * 1024, readFileSync(photo)))
  await coach.getByText('10 MB').waitFor()

  let letThrough!: () => void
  // The executor runs at once, so letThrough is set before the next line. Until it is called, each
  // upload waits in the route; afterwards uploads pass straight through, the video's included.
  const held = new Promise<void>((resolve) => (letThrough = resolve))
  await coach.route('**/upload', (route) => held.then(() => route.continue()))
  await choose(coach, photo)
  await coach.getByRole('progressbar').waitFor()
  // Listening has to begin before the reload, or the dialog could come and go unnoticed.
  const asked = coach.waitForEvent('dialog')
  // The timer lets evaluate return first. A direct reload would open the leaving dialog while
  // evaluate was still waiting for its answer.
  await coach.evaluate('void setTimeout(() => location.reload())')
  // Dismissing means staying on the page, so the held upload lives on.
  await (await asked).dismiss()
  // Another talk is opened while the upload is still held. The picture must go to Eva, for whom it
  // was chosen, and not to the talk that is open when the upload ends.
  await entry(coach, 'Hugo').click()
  await message(coach, 'viajo').waitFor()
  letThrough()
  const picture = eva.getByRole('img', { name: 'Photo' })
  // An image has a natural width of 0 until it has loaded, so this proves more than the presence
  // of the element.
  await expect
    .poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth))
    .toBeGreaterThan(0)
  // Hugo's talk still has its single message, so the picture hasn't landed there.
  await expect.poll(() => coach.getByRole('article').count()).toBe(1)

  // At 15 MB this is larger than the refused picture, yet it is sent: the 10 MB limit doesn't hold
  // for videos.
  await choose(eva, fileOfSize('squat.mp4', 15 * 1024 * 1024, '\0\0\0\x18ftypisom'))
  await eva.getByRole('article').getByRole('button', { name: 'Video' }).waitFor()
  await entry(coach, 'Eva').getByText('Video').waitFor()
})

test('a voice note is recorded and sent', async () => {
  const coach = await openTalk('coach@demo.test', 'Jonas', { permissions: ['microphone'] })
  await press(coach, 'Record a message')
  await press(coach, 'Record')
  // Gives the recording the full second that the check of the duration asks for.
  await coach.getByRole('timer').getByText('00:01').waitFor()
  await press(coach, 'Finish')
  await coach.getByRole('dialog').getByRole('button', { name: 'Send' }).click()
  const player = coach.getByRole('article').locator('audio')
  // The duration is NaN until the audio's metadata has loaded, and NaN fails the comparison, so
  // the poll goes on.
  await expect
    .poll(() => player.evaluate((audio: HTMLAudioElement) => audio.duration))
    .toBeGreaterThanOrEqual(1)
})

test('a reader keeps his place while older and newer messages come', async () => {
  const trainer = await openTalk('trainer@demo.test', 'Jonas')
  // The talk with Pablo is still empty, which openTalk couldn't wait for. That is why the trainer
  // comes in through Jonas.
  await entry(trainer, 'Pablo').click()
  await trainer.getByText('Write the first message').waitFor()
  for (let number = 1; number <= 60; number++) await write(trainer, `Line ${number}.`)
  await message(trainer, 'Line 60.').waitFor()
  const coach = await openTalk('coach@demo.test', 'Pablo')
  const history = coach.getByRole('log')
  const oldest = message(coach, 'Line 11.')

  // Scrolling and measuring happen in one call, so that no older messages can slip in between and
  // spoil the starting position.
  const before = await oldest.evaluate((item) => {
    item.closest('[role=log]')!.scrollTop = 0
    return item.getBoundingClientRect().top
  })
  await message(coach, 'Line 1.').waitFor({ state: 'attached' })
  await write(trainer, 'Line 61.')
  await message(coach, 'Line 61.').waitFor({ state: 'attached' })
  // Ten messages have come in above and one below, and the line being read may have moved by less
  // than two pixels.
  expect(Math.abs((await oldest.boundingBox())!.y - before)).toBeLessThan(2)

  // The distance left to the end: a height of 3000, scrolled by 2400 in a view of 600, gives 0.
  // Scroll positions can be fractions, hence the tolerance of 2.
  const below = () => history.evaluate((list) => list.scrollHeight - list.scrollTop - list.clientHeight)
  await press(coach, 'Go to the newest message')
  await expect.poll(below).toBeLessThan(2)
  // Back to the top, because here the writer's own message has to bring the list to its end,
  // unlike the trainer's message before.
  await history.evaluate((list) => (list.scrollTop = 0))
  await write(coach, 'Mine')
  await message(coach, 'Mine').waitFor({ state: 'attached' })
  await expect.poll(below).toBeLessThan(2)
})

test('a message goes to the clients with either tag, once to each', async () => {
  const coach = await app.openAs('coach@demo.test', '/chat')
  await press(coach, 'Bulk message')
  await box(coach).fill('Open day on Sunday')
  await coach.getByLabel('Clients with certain tags').check()
  // Closing the dialog by mistake loses neither the text nor the chosen receivers.
  await coach.keyboard.press('Escape')
  await press(coach, 'Bulk message')
  // Without a tag nothing may be sent. That the notice is about tags shows that the choice of
  // receivers has outlived the closing.
  await press(coach, 'Send a message')
  await coach.getByText('No tag chosen').waitFor()
  await coach.getByText('No tag chosen').waitFor({ state: 'detached' })
  await coach.getByRole('combobox', { name: 'Tags' }).click()
  for (const name of ['fuerza', 'vip']) await coach.getByRole('option', { name }).click()
  await box(coach).focus()
  await press(coach, 'Send a message')
  await coach.getByText('take a moment to appear everywhere').waitFor()
  const eva = await openTalk('eva@demo.test', 'Marta')
  // A client with both tags would get two copies if the message went out once for each tag.
  await expect.poll(() => message(eva, 'Open day on Sunday').count()).toBe(1)
})

test('a professional reads what a trainer and a client have written', async () => {
  const coach = await app.openAs('coach@demo.test')
  // openEva gives the id that the address of the client's page needs.
  await coach.goto(`${app.url}/clientes/${await openEva(coach)}/informacion`)
  await coach.getByRole('button', { name: /: Lukas Brandt/ }).click()
  await coach.getByRole('menuitem', { name: 'View chat' }).click()
  await message(coach, 'Gracias, Lukas').waitFor()
  await expect.poll(() => coach.getByRole('article').count()).toBe(3)
})

test('a message beyond the allowance is refused, and stays in the box', async () => {
  const coach = await app.openAs('coach@demo.test')
  await coach.goto(`${app.url}/clientes/${await openEva(coach)}/informacion`)
  await coach.getByRole('button', { name: /limit/i }).click()
  // Sets both the monthly allowance and what is left of it to 2. Eva keeps this limit in the tests
  // that follow.
  for (const label of ['Messages a month', 'Left this month']) await coach.getByLabel(label).fill('2')
  await press(coach, 'Save')

  const eva = await openTalk('eva@demo.test', 'Marta', phone)
  await eva.getByText('Messages left this month: 2').waitFor()
  // "One" and "Two" use up the allowance, so "Three" is the first to be refused.
  for (const text of ['One', 'Two', 'Three']) await write(eva, text)
  await eva.getByText('You have sent all your messages').waitFor()
  await expect.poll(() => box(eva).inputValue()).toBe('Three')
})

test('a text that is too long to send stays whole, and its writer is told', async () => {
  const eva = await openTalk('eva@demo.test', 'Marta', phone)
  // 9 characters × 1200 are 10,800, which is over the limit of 10,000.
  const pasted = 'My week. '.repeat(1200)
  await box(eva).focus()
  // Inserts the text in one go, as pasting does, without a key press for each character.
  await eva.keyboard.insertText(pasted)
  await box(eva).press('Enter')
  await eva.getByText('Use at most 10000 characters').waitFor()
  await expect.poll(() => box(eva).inputValue()).toBe(pasted)
})
