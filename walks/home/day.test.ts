/*
 * Walks through a client's day on her phone: workouts, cardio, videos, her own activities and the
 * list of past days. A coach's window, held in `team`, puts tasks into her plan by evaluating code
 * there, and the tests then work on them from the client's side. Reloads, a stopped backend and
 * changes by the coach come in the middle of typing, and what was typed must neither vanish nor
 * end up in another task. The application and `team` are shared, so the tests build on one plan
 * that keeps growing.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, foundBackend, pagesLoaded, press } from '../application'
import { openPhone, planner, sees } from './steps'

let app: Application
let team: Awaited<ReturnType<typeof planner>>
beforeAll(async () => {
  app = await Application.start()
  team = await planner(app)
})
afterAll(() => app.stop())

/**
 * Source code rather than an object: it is pasted into an expression that is evaluated in the
 * coach's page. The target of 8 is what an untouched set takes on below.
 */
const squat = `{ type: 'simple', exerciseId: 'back-squat', name_provisional: 'Deep squat', sets: 2, target: '8', rest: '60', notes: '', status: '' }`

test('a workout whose hour has passed is still to do, and closing its question loses no set', async () => {
  // Midnight UTC is past at any time of the day, and falls on the same day for the coach and for Eva.
  const date = 'new Date(new Date().setUTCHours(0, 0, 0, 0))'
  await team.place(
    `{ type: 'workout', title: 'Legs', date: ${date}, workout: { name: 'Legs', description: '', exercises: [${squat}] } }`,
  )
  const eva = await openPhone(app)
  // Comes back from the home as after closing the page, so whatever appears next was kept outside
  // the workout's own screen.
  const reopen = async () => {
    await eva.goto(`${app.url}/inicio`)
    await press(eva, 'Legs')
  }
  await eva.locator('.day-card.today', { hasText: 'Deep squat' }).waitFor()
  await press(eva, 'Legs')
  await press(eva, 'Train now')
  await eva.getByLabel('Reps').first().fill('7')
  // Ticking a set whose repetitions are empty fills in the target, here 8.
  await eva.getByLabel('Set done').last().click()
  await expect.poll(() => eva.getByLabel('Reps').last().inputValue()).toBe('8')

  await reopen()
  await sees(eva, 'This workout is under way')
  // Escape answers neither yes nor no. The workout must stay under way, so that the next press can
  // offer Continue and the 7 is still there.
  await eva.keyboard.press('Escape')
  await press(eva, 'Legs')
  await press(eva, 'Continue')
  await expect.poll(() => eva.getByLabel('Reps').first().inputValue()).toBe('7')

  await reopen()
  // Starting again throws the sets away: on the next visit the workout offers “Train now” instead
  // of Continue, and the first field is empty.
  await press(eva, 'Start again')
  await eva.waitForURL(/entrenamiento/)
  await reopen()
  await press(eva, 'Train now')
  await expect.poll(() => eva.getByLabel('Reps').first().inputValue()).toBe('')
})

test('her home loads nothing of the professional’s settings, even afterwards', async () => {
  const eva = await openPhone(app)
  const loaded = () => eva.evaluate(() => performance.getEntriesByType('resource').map(({ name }) => name))
  // Waits for what the page loads ahead as well, so the list of resources is read after that and
  // not just after the first view.
  await pagesLoaded(eva)
  expect((await loaded()).filter((name) => /myAccount|metricsCard/.test(name))).toEqual([])
})

test('the past grows as she scrolls, and Back finds her place in it', async () => {
  const eva = await openPhone(app, '/inicio/anteriores')
  const cards = eva.locator('.day-card')
  await cards.first().waitFor()
  // Ten cards at first, and five more once the last of them comes into view.
  await expect.poll(() => cards.count()).toBe(10)
  await cards.last().scrollIntoViewIfNeeded()
  await expect.poll(() => cards.count()).toBe(15)
  const video = cards.locator('[data-type=videoSession]').last()
  await video.click()
  await eva.waitForURL('**/video?task=*')
  await eva.goBack()
  // The entry must lie wholly on the screen, between 0 and 740 pixels from the top. Only the first
  // check polls, because the position returns some time after the navigation.
  await expect.poll(() => video.evaluate((entry) => entry.getBoundingClientRect().top)).toBeGreaterThan(0)
  expect(await video.evaluate((entry) => entry.getBoundingClientRect().bottom)).toBeLessThan(740)
})

test('a client who has only meals behind him finds them under “Past”', async () => {
  const coach = await app.openAs('coach@demo.test', '/libreria/nutricion')
  // The plan is looked up in the page's own data further down, so it must have arrived there
  // first.
  await coach.getByRole('row', { name: 'Víspera de carrera' }).waitFor()
  const clientId = await team.coach.evaluate<string>(`Clients.findOne({ 'personalData.name': 'Álvaro' })._id`)
  await coach.evaluate(`qvCall('assignMassiveEvents', {
    typeEvent: 'nutrition plan',
    selectedClients: [{ _id: '${clientId}' }],
    filterTags: { tags: [], andOr: 'or' },
    event: NutritionPlans.findOne({ name: 'Víspera de carrera' }),
    dateObject: new Date(Date.now() - 2 * 86_400_000),
  })`)
  const client = await app.openAs('alvaro.castillo@demo.test', '/inicio/anteriores')
  await client.locator('.day-card', { hasText: 'Víspera de carrera' }).waitFor()
})

test('a cardio’s result outlives a dead backend and a closed page', async () => {
  await team.place(`{ type: 'cardio', title: 'Hill run', cardioText: 'Slowly' }`)
  const eva = await openPhone(app)
  await eva.getByRole('button', { name: 'View this day' }).first().click()
  await eva.getByRole('dialog').getByRole('button', { name: 'Hill run' }).click()
  await eva.waitForURL(/cardio/)
  // It also opens from the home itself.
  await eva.goBack()
  await press(eva, 'Hill run')
  await eva.waitForURL(/cardio/)
  await eva.reload()
  // Typed with a decimal comma and a unit. It is kept as 5.5, which is what the field shows after
  // the reload.
  await eva.getByLabel('Distance (km)').fill('5,5 km')
  await app.withoutBackend(async () => {
    await press(eva, 'Save')
    await sees(eva, /there was no connection/i)
  })
  // The connection must be back before the reload. The value then has to come from what the device
  // kept, since the save never reached the backend.
  await foundBackend(eva)
  await eva.reload()
  await expect.poll(() => eva.getByLabel('Distance (km)').inputValue()).toBe('5.5')
  await press(eva, 'Save')
  await eva.locator('.entry', { hasText: 'Hill run' }).getByLabel('Completed').waitFor()

  // An effort that is touched afterwards doesn't look like the recorded one.
  await press(eva, 'Hill run')
  // Changes the effort of a run already recorded, without saving. After the reload she is offered
  // to discard the change, and then no number is chosen.
  await eva.getByLabel('Effort').press('ArrowRight')
  await eva.reload()
  await press(eva, 'Discard them')
  await sees(eva, 'Tap a number')
  await team.coach.close()
  // Later tests use `team`, so it gets a new window once the old one is closed. Taking its coach
  // out at the top would leave them with the closed one.
  team = await planner(app)
})

test('what she has typed of a run is never the result of the swim that her coach puts in its place', async () => {
  const id = await team.place(`{ type: 'cardio', title: 'Hill run', cardioLibraryId: 'cardio-running' }`)
  const eva = await openPhone(app, `/cardio?task=${id}`)
  const distance = eva.getByLabel('Distance (km)')
  await distance.fill('7.5')
  const swim = `{ title: 'Long swim', cardioLibraryId: 'cardio-swimming' }`
  // The task keeps its id while its content changes from a run to a swim, all with Eva's page open
  // on it.
  await team.coach.evaluate(`qvCall('updateEventToClient', ${swim}, '${id}')`)
  await sees(eva, /now asks for “Long swim”/)
  // Her page goes on showing the run with her 7.5, although the task behind it is already another.
  expect([await distance.inputValue(), await eva.getByRole('heading', { name: 'Hill run' }).count()]).toEqual(
    ['7.5', 1],
  )
  // The run is saved as an activity of its own. The task, opened again, is the swim with nothing
  // filled in.
  await press(eva, 'Save')
  await sees(eva, 'Your activity is on your calendar.')
  await eva.goto(`${app.url}/cardio?task=${id}`)
  await eva.getByRole('heading', { name: 'Long swim' }).waitFor()
  await expect.poll(() => distance.inputValue()).toBe('')
})

// The first link lacks its scheme and must still lead to the player. The second is script and not
// a web address, so no button to open it may appear.
test.each([
  ['vimeo.com/76979871', 'https://player.vimeo.com/video/76979871?autoplay=1'],
  ['javascript:alert(1)', undefined],
])('a video task with the link %s', async (url, player) => {
  // The length of the link keeps the two names apart: “Video 18” and “Video 19”. The call may
  // answer with the video or just its id, and both are accepted.
  const videoId = await team.coach.evaluate<string>(
    `qvCall('addVideoSessionPrivate', { name: 'Video ${url.length}', url: '${url}', description: '', tags: [], visibility: -1 }).then((video) => video._id ?? video)`,
  )
  const id = await team.place(`{ type: 'videoSession', title: 'Hips', videoSessionId: '${videoId}' }`)
  const result = { Minutes: '45', 'Distance (km)': '2.5', Calories: '300' }
  const eva = await openPhone(app, `/video?task=${id}`)
  await sees(eva, 'Hips')
  if (player) {
    await press(eva, 'Watch video')
    await expect.poll(() => eva.locator('iframe').getAttribute('src')).toBe(player)
  } else expect(await eva.getByText(/Open the link|Watch video/).count()).toBe(0)
  await press(eva, 'Rate your effort')
  for (const [label, value] of Object.entries(result)) await eva.getByLabel(label).fill(value)
  await press(eva, 'Save')
  await sees(eva, 'You have completed the session.')
  // Opened afresh, so the fields can only be filled from the saved result.
  await eva.goto(`${app.url}/video?task=${id}`)
  for (const [label, value] of Object.entries(result))
    await expect.poll(() => eva.getByLabel(label).inputValue()).toBe(value)
})

test('she registers an hour and a half of padel with a photo, and deletes it', async () => {
  const eva = await openPhone(app)
  await eva.getByRole('button', { name: 'View this day' }).first().click()
  await press(eva, 'Add to this day')
  await eva.locator('input[type=file]').setInputFiles('public/img/bodySide.jpg')
  await eva.getByRole('button', { name: 'Remove the photo' }).waitFor()
  // A photo alone already counts as something to lose, so going back asks first.
  await eva.goBack()
  await press(eva, 'Keep editing')
  await eva.getByLabel('What did you do?').fill('Padel')
  await eva.getByLabel('Hours').fill('1')
  await eva.getByLabel('Minutes').fill('30')
  await eva.getByLabel('Steps').fill('8500')
  await press(eva, 'Save')
  await sees(eva, 'Time: 1 h 30 min')
  await sees(eva, 'Steps: 8500')
  await press(eva, 'Enlarge photo')
  // A width above 0 means that the enlarged photo has loaded, not merely that its element exists.
  await eva.waitForFunction(`document.querySelector('img.viewer')?.naturalWidth > 0`)
  await eva.keyboard.press('Escape')
  // Kept before the deletion, to show afterwards that the old address no longer leads to the task.
  const address = eva.url()
  await press(eva, 'Delete')
  await press(eva, 'Yes, delete')
  await eva.waitForURL('**/inicio')
  await eva.goto(address)
  await sees(eva, 'This task isn’t in your plan')
  expect(eva.errors).toEqual([])
})

test('days with nothing but a questionnaire don’t push what was before them out of “Past”', async () => {
  const { coach } = team
  const clientId = await coach.evaluate<string>(`Clients.findOne({ 'personalData.name': 'Álvaro' })._id`)
  await coach.goto(`${app.url}/clientes/${clientId}/planificacion`)
  await press(coach, 'New task')
  await coach.getByRole('radio', { name: 'Yes' }).check()
  await press(coach, 'Every day')
  // Matched exactly, because “For” is part of many other labels.
  await coach.getByLabel('For', { exact: true }).fill('2')
  await press(coach, 'Scheduled questionnaire')
  await coach.getByRole('radio', { name: 'Historial de salud' }).check()
  await press(coach, 'Add')
  await coach.getByRole('dialog').waitFor({ state: 'detached' })
  // The one task among the days that isn't a questionnaire. If days with only questionnaires took
  // up the first cards of the past, this run would be pushed beyond them and the list could look
  // empty.
  const run = `{ type: 'cardio', title: 'Hill run', cardioText: 'Slowly', date: new Date() }`
  await coach.evaluate(`qvCall('addEventToClient', { clientId: '${clientId}', ...${run} })`)

  app.command('clock', '15 days')
  const client = await app.openAs('alvaro.castillo@demo.test', '/inicio/anteriores')
  await client.locator('.day-card', { hasText: 'Hill run' }).waitFor()
})
