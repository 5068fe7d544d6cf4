/*
 * Opens tasks of one client, Eva, in the viewer on her coach's calendar and reads, moves, edits,
 * sends and deletes them there. A test gets a window and its helpers from withEva, picks a task
 * out of the page's collections, opens it by its address, and acts on the dialog on top.
 * Afterwards it opens the task again or queries the collections, so that it judges stored data and
 * not just a notice. The application and Eva's calendar are shared by the tests, while the windows
 * are not, so a test has to reckon with tasks that an earlier one renamed, moved or deleted.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import type { CalendarEvent, TaskOf } from '@/records/planning'
import { told } from '../alerts'
import { Application, foundBackend, openEva, type Window } from '../application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/**
 * Confirmations and editors open as further modal dialogs, and the last in the document is taken
 * for the one in use. The locator is resolved anew at each use, so it follows dialogs as they open
 * and close.
 */
const top = (page: Window) => page.locator('dialog:modal').last()
const press = (page: Window, name: string | RegExp) =>
  top(page).getByRole('button', { name, exact: true }).click()
const inDays = (days: number) => new Date(Date.now() + days * 86_400_000)
const typed = (date: Date) => date.toLocaleDateString('en-GB')

async function choose(page: Window, command: string): Promise<void> {
  await press(page, 'More options')
  await page.getByRole('menuitem', { name: command }).click()
}

/** The coach's window, with functions that find Eva's tasks of the last and the next weeks. */
async function withEva() {
  const page = await app.openAs('coach@demo.test')
  const clientId = await openEva(page)
  const calendar = `${app.url}/clientes/${clientId}/planificacion`
  // The type parameter is a promise by the caller; nothing checks the records against it. The
  // filter travels as JSON, so it can hold plain values but no dates or patterns.
  async function find<Task = CalendarEvent>(where: object): Promise<Task[]> {
    const range = `new Date(${+inDays(-28)}), new Date(${+inDays(28)})`
    await page.waitForFunction('window.subscribe')
    // The subscription is kept on the window, so repeated calls on one page share it and its range
    // of four weeks either way. A reload or a visit to another address clears the window, and the
    // next call subscribes again. The void keeps Playwright from sending the subscription object
    // back.
    await page.evaluate(`void (window.planned ??= subscribe('planningCalEvents', '${clientId}', ${range}))`)
    await page.waitForFunction('planned.state.ready')
    return page.evaluate(`CalEvents.find(${JSON.stringify(where)}, { sort: { date: 1 } })`)
  }
  // Going to the address loads the page afresh, which drops whatever was typed but not stored.
  const view = ({ _id }: { _id: string }) => page.goto(`${calendar}?task=${_id}`)
  return { page, clientId, find, view }
}

test('a done workout is read, adjusted with the later ones, saved to the library and sent', async () => {
  const { page, find, view } = await withEva()
  const [done] = await find<TaskOf<'workout'>>({ title: 'Día de pierna', completed: true })
  await view(done!)
  const deadlift = top(page).locator('details', { hasText: 'Romanian deadlift' })
  await deadlift.locator('summary').click()
  // The results are remembered as text, such as "1º 10 reps X 40", to prove further down that
  // editing the workout leaves them alone.
  const sets = await deadlift.getByRole('list').innerText()
  expect(sets).toMatch(/^1º \d+ reps X \d/)

  await top(page)
    .getByLabel('Training date')
    .fill(typed(inDays(-1)))
  await press(page, 'Save date')
  await told(page, 'Date changed')

  await press(page, 'Edit')
  await page.locator('.workout-editor').getByLabel(/^Name/).fill('Pierna pesada')
  // The draft has to be in the storage before the page is reloaded, or there would be nothing to
  // continue.
  await page.waitForFunction(`JSON.stringify(localStorage).includes('pesada')`)
  await page.reload()
  await press(page, 'Continue')
  await page.locator('.workout-editor').getByRole('button', { name: 'Schedule' }).click()
  await press(page, /^This and later ones/)
  await told(page, 'The workouts have been updated.')
  await expect.poll(() => page.locator('dialog:modal').count()).toBe(0)
  // The done workout is excluded here, so a match must be one of the later tasks that took over
  // the new name.
  expect(await find({ title: 'Pierna pesada', completed: false })).not.toEqual([])

  // The done task was the one edited, so it is opened again to see that its sets and the date
  // changed earlier have survived.
  await view(done!)
  await deadlift.locator('summary').click()
  await expect.poll(() => deadlift.getByRole('list').innerText()).toBe(sets)
  await expect.poll(() => top(page).getByLabel('Training date').inputValue()).toBe(typed(inDays(-1)))

  await choose(page, 'Save to the library')
  await press(page, 'Save to library')
  await told(page, 'Perfect!')
  await choose(page, 'Send by e-mail')
  await press(page, 'Continue')
  await told(page, 'The workout is on its way.')
  const outbox = await app.open('/outbox')
  // In the pattern, [^]* also runs across line breaks, which a dot wouldn't: the address and the
  // exercise are on different lines of the mail.
  await expect
    .poll(() => outbox.locator('article').first().innerText())
    .toMatch(/eva@demo\.test[^]*Romanian deadlift/)

  await page.goto(`${app.url}/libreria/workouts`)
  await page.getByRole('row', { name: 'Pierna pesada' }).getByRole('button', { name: 'Actions' }).click()
  await page.getByRole('menuitem', { name: 'View as a task' }).click()
  await deadlift.waitFor()
  // The library's copy is searched as text, so a result or a completion mark would be found at any
  // depth.
  expect(await page.evaluate(`JSON.stringify(Workouts.find({ name: 'Pierna pesada' }))`)).not.toMatch(
    /result|completed/,
  )
  await press(page, 'Edit')
  await page.locator('.workout-editor').waitFor()
  expect(page.errors).toEqual([])
})

test('a day that is typed before its workout is edited waits until it is saved', async () => {
  const { page, find, view } = await withEva()
  const [next] = await find({ title: 'Torso: empuje', completed: false })
  await view(next!)
  // This date is typed but not saved. It has to wait in the viewer while the editor is open above
  // it.
  await top(page)
    .getByLabel('Scheduled for')
    .fill(typed(inDays(9)))
  await press(page, 'Edit')
  await top(page).getByRole('textbox', { name: 'Description', exact: true }).fill('Lighter')
  await press(page, 'Schedule')
  await page.getByText('This workout repeats').waitFor()
  // Escape answers the question of which workouts to change with none of them; the editor must
  // still be there for the second attempt.
  await page.keyboard.press('Escape')
  await press(page, 'Schedule')
  await press(page, 'Only this one')
  await told(page, 'The workout has been updated.')
  // Saving the workout hasn't sent the typed date. The viewer still holds it, and it is saved by
  // its own button.
  await press(page, 'Save date')
  await told(page, 'Date changed')
  await expect.poll(() => page.locator('dialog:modal').count()).toBe(0)
})

test('a workout that was left half edited is continued although it has been moved since', async () => {
  const { page, find, view } = await withEva()
  const [next] = await find({ title: 'Torso: tirón', completed: false })
  await view(next!)
  await press(page, 'Edit')
  await page.locator('.workout-editor').getByLabel(/^Name/).fill('Torso en casa')
  await page.waitForFunction(`JSON.stringify(localStorage).includes('en casa')`)
  // Opening the task anew leaves the editor without scheduling, and the draft stays behind in the
  // storage while the task moves.
  await view(next!)
  await top(page)
    .getByLabel('Scheduled for')
    .fill(typed(inDays(9)))
  await press(page, 'Save date')
  await told(page, 'Date changed')

  await page.reload()
  await press(page, 'Continue')
  await page.locator('.workout-editor').getByRole('button', { name: 'Schedule' }).click()
  await press(page, 'Only this one')
  await told(page, 'The workout has been updated.')
  expect(await find({ _id: next!._id })).toMatchObject([{ title: 'Torso en casa' }])
  // Once the workout is saved its draft must be gone, or it would be offered again.
  expect(await page.evaluate(`JSON.stringify(localStorage).includes('en casa')`)).toBe(false)
})

test('a workout that was left half edited goes on as a new task if its own has been deleted', async () => {
  const { page, find, view } = await withEva()
  // The last of these workouts is taken because the test before this one works on the first. Its
  // date is kept to compare with the new task's.
  const { _id, date } = (await find({ title: 'Torso: tirón', completed: false })).at(-1)!
  await view({ _id })
  await press(page, 'Edit')
  await page.locator('.workout-editor').getByLabel(/^Name/).fill('Torso en el parque')
  await page.waitForFunction(`JSON.stringify(localStorage).includes('el parque')`)
  // The task is deleted behind the open editor, so the draft now refers to a task that doesn't
  // exist.
  await page.evaluate(`qvCall('removeEventToClient', { _id: '${_id}' })`)
  // The storage is so full that it can't hold a second copy of the work.
  await page.evaluate(() => {
    // Sizes go down by halves from 8,388,608 characters to 1, and a piece that doesn't fit is left
    // out. Names of the entries aside, room for 11 characters would be filled by 8, 2 and 1, since
    // 4 fails once only 3 are left. Next to nothing remains free.
    for (let size = 2 ** 23; size >= 1; size /= 2)
      try {
        localStorage.setItem(`filler ${size}`, 'x'.repeat(size))
      } catch {}
  })

  await page.reload()
  await press(page, 'Continue')
  await page.locator('.workout-editor').getByRole('button', { name: 'Schedule' }).click()
  // This is the notice for a new task; a change to an existing one says that the workout has been
  // updated.
  await told(page, 'Workout planned')
  // The list must hold exactly one task, on the day of the deleted one.
  expect(await find({ title: 'Torso en el parque' })).toMatchObject([{ date }])
  expect(page.errors).toEqual([])
})

test('a message moves to another day at its hour, is reworded, and deleted', async () => {
  const { page, find, view } = await withEva()
  const [message] = await find({ type: 'programMsg', completed: false })
  await view(message!)
  await press(page, 'Change date')
  // An empty date has to be refused with a reason while the dialog stays open for a proper one.
  await top(page).getByLabel('Scheduled for').fill('')
  await press(page, 'Save date')
  await page.getByText('Enter a valid date.').waitFor()
  await top(page)
    .getByLabel('Scheduled for')
    .fill(typed(inDays(5)))
  await press(page, 'Save date')
  await told(page, 'Date changed')

  await view(message!)
  await top(page)
    .getByText(typed(inDays(5)))
    .waitFor()
  // The day alone was changed, so the message must still have its old hour.
  await top(page).getByText('08:00').waitFor()
  await press(page, 'Edit')
  await top(page).getByLabel('Choose the time').selectOption('18:00')
  await top(page)
    .getByLabel('Scheduled for')
    .fill(typed(inDays(6)))
  await top(page).getByLabel('Message').fill('See you tomorrow')
  // The day, the hour and the text are entered before the connection goes. The second press of
  // Save sends them without retyping, so the failure mustn't clear the form.
  await app.withoutBackend(async () => {
    await press(page, 'Save')
    await page.locator('.toast-danger').waitFor()
  })
  await foundBackend(page)
  await press(page, 'Save')
  await told(page, 'The task has been updated.')

  await view(message!)
  await top(page).getByText('See you tomorrow').waitFor()
  await top(page)
    .getByText(typed(inDays(6)))
    .waitFor()
  await top(page).getByText('18:00').waitFor()
  await press(page, 'Delete')
  await press(page, 'Yes, delete')
  await expect.poll(() => find({ _id: message!._id })).toEqual([])
  expect(page.errors).toEqual([])
})

test('a run becomes a walk without a goal, and a video another with instructions', async () => {
  const { page, find, view } = await withEva()
  const [run] = await find({ type: 'cardio', completed: false })
  const [video] = await find({ type: 'videoSession', completed: false })
  await view(run!)
  await press(page, 'Edit')
  await top(page).getByLabel('Goal').fill('Easy')
  await press(page, 'Save')
  await told(page, 'Your changes are saved.')
  // A new goal leaves the title as it was, whereas choosing another activity below also changes
  // the title.
  expect(await find({ _id: run!._id })).toMatchObject([{ title: run!.title, cardioText: 'Easy' }])

  await view(run!)
  await press(page, 'Edit')
  await top(page).getByRole('radio', { name: 'Walking' }).check()
  await top(page).getByLabel('Goal').fill('')
  await press(page, 'Save')
  await told(page, 'Your changes are saved.')
  // The emptied goal is stored as an empty string and not left at "Easy", and the date stays the
  // same.
  expect(await find({ _id: run!._id })).toMatchObject([{ title: 'Walking', cardioText: '', date: run!.date }])

  await view(video!)
  const day = typed(inDays(20))
  // Here the date is typed before editing and isn't saved on its own; the check at the end shows
  // that saving the video took it along.
  await top(page).getByLabel('Scheduled for').fill(day)
  await press(page, 'Edit')
  await top(page).getByRole('radio', { name: 'Kettlebell para empezar' }).check()
  await top(page).getByLabel('Instructions').fill('With 8 kg')
  await press(page, 'Save')
  await told(page, 'The task has been updated.')
  await view(video!)
  await page.getByRole('dialog', { name: 'Kettlebell para empezar' }).waitFor()
  await press(page, 'Show instructions')
  await page.getByText('With 8 kg').waitFor()
  await expect.poll(() => top(page).getByLabel('Scheduled for').inputValue()).toBe(day)
  expect(page.errors).toEqual([])
})

test('what a client has done on her own is read in miles, and her photo enlarges', async () => {
  const { page, clientId, view } = await withEva()
  const eva = await app.openAs('eva@demo.test')
  // Eva's window must have received her own record before the script calls the backend in her
  // name.
  await eva.waitForFunction('window.Clients?.find({}).length')
  // The script sends the picture in one request that both creates the upload and carries its
  // bytes. The last part of the returned location names the upload, storeFile makes a photo of it,
  // and the activity refers to that photo by its _id.
  const hike = await eva.evaluate<{ _id: string }>(`(async () => {
    const body = await (await fetch('/img/bodyFront.jpg')).blob()
    const { headers } = await fetch('/upload', { method: 'POST', body, headers: {
      authorization: 'Bearer ' + localStorage['login-token'], 'tus-resumable': '1.0.0',
      'upload-length': body.size, 'content-type': 'application/offset+octet-stream' } })
    const upload = headers.get('location').split('/').at(-1)
    const photo = await qvCall('storeFile', 'Images', upload, 'top.jpg', { type: 'resultWorkoutPhoto', clientId: '${clientId}' })
    return qvCall('addEventToClient', { type: 'registerActivity', clientId: '${clientId}', title: 'Hike',
      date: new Date(), payload: { distance: '5,25', multimedia: [photo._id] } })
  })()`)

  await view(hike)
  // The distance was given as "5,25" with a decimal comma. It reads 5.3 when rounded to one
  // decimal, and 5.25 × 0.6214 = 3.26 miles reads 3.3.
  await top(page).getByText('5.3', { exact: true }).waitFor()
  await page.evaluate(`qvCall('savePreferencesMetricSystem', { _imperialSystem: true })`)
  // The viewer stays open while the preference changes, so the new unit has to appear without a
  // reload.
  await top(page).getByText('3.3', { exact: true }).waitFor()
  await press(page, 'Enlarge photo')
  // The width is above 0 only when the browser has really loaded and decoded the picture.
  await page.waitForFunction(`document.querySelector('img.viewer')?.naturalWidth > 0`)
  await page.keyboard.press('Escape')
  await top(page).getByText('Distance (mi)').waitFor()
  // The preference belongs to the coach's account, which the tests share, so it is put back.
  await page.evaluate(`qvCall('savePreferencesMetricSystem', { _imperialSystem: false })`)
  expect(page.errors).toEqual([])
})

test('an exercise that the library has lost is shown as gone, and nothing of that is stored', async () => {
  const { page, clientId, find, view } = await withEva()
  // This is called for its side effect: it waits until the page can talk to the backend and has
  // the tasks subscribed.
  await find({})
  const item = (exerciseId: string) => ({
    type: 'simple',
    exerciseId,
    name_provisional: exerciseId,
    sets: 3,
    rest: '0',
  })
  // Of the three ids only "gone" may be reported as missing. "plank_1" has to count as known,
  // which the exact text below confirms.
  const workout = { name: 'Core', description: '', exercises: [item('plank'), item('plank_1'), item('gone')] }
  const sent = JSON.stringify({ type: 'workout', clientId, title: 'Core', workout })
  // The date is written as code beside the JSON, because JSON would turn it into a string.
  const task = await page.evaluate<TaskOf<'workout'>>(
    `qvCall('addEventToClient', { ...${sent}, date: new Date() })`,
  )

  await view(task)
  await expect
    .poll(() => top(page).getByText('No longer in the library').innerText())
    .toBe('No longer in the library: gone')
  await top(page)
    .getByLabel('Scheduled for')
    .fill(typed(inDays(2)))
  await press(page, 'Save date')
  await told(page, 'Date changed')
  await view(task)
  await top(page).getByText('No longer in the library').waitFor()
  // Moving the task stores it again, and its workout must come out as it was sent, without any
  // mark that the viewer added for the missing exercise.
  expect(await page.evaluate(`CalEvents.get('${task._id}').workout`)).toEqual(task.workout)

  // What Eva has done of it stays in sight.
  const sets = [{ reps: '10', weight: '40' }]
  // Only the missing exercise gets a result; the other two are sent as they were planned.
  const done = [...workout.exercises.slice(0, 2), { ...item('gone'), status: 'completed', result: { sets } }]
  const today = `{ dateCompleted: new Date() }`
  await page.evaluate(
    `qvCall('setWorkoutResults', '${task._id}', ${JSON.stringify(done)}, ${today}, [], null)`,
  )
  await view(task)
  await top(page).locator('summary', { hasText: 'No longer in the library' }).click()
  await top(page).getByText('10 reps X 40').waitFor()
})

test('the programme that comes next opens from its day, as long as there is one', async () => {
  const { page, clientId, find, view } = await withEva()
  await find({})
  await page.evaluate(`void subscribe('programsPaginatedLight', 50, '', null, null, null, null)`)
  await page.waitForFunction('Programs.find({}).some(({ nextProgram }) => nextProgram)')
  // The script assigns a programme that has a successor, starting today, and returns the
  // successor's id for the address expected below.
  const nextId = await page.evaluate<string>(`(async () => {
    const program = Programs.find({}).find(({ nextProgram }) => nextProgram)
    await qvCall('addProgramToClient', program, '${clientId}', '', new Date(), 0)
    return program.nextProgram.nextProgramId
  })()`)
  const [link] = await find({ type: 'nextProgramStart' })
  await view(link!)
  await press(page, 'View next programme')
  await page.waitForURL(new RegExp(`${nextId}.*${clientId}`))

  // The successor is deleted but the task that points to it stays, so the button has to explain
  // itself instead of leading nowhere.
  await page.evaluate(`qvCall('removeProgram', '${nextId}')`)
  await view(link!)
  await press(page, 'View next programme')
  await page.getByText('The next programme no longer exists.').waitFor()
  expect(page.errors).toEqual([])
})
