/*
 * Keeps files from a running page and checks what people are told and how the page recovers. The
 * loss is made in the browser by Playwright's routes, so the application itself goes on serving
 * its files and a test can end the loss at the moment it chooses. `withoutBackend` interrupts the
 * connection to the backend instead. Routes and waits are set up before the step that causes the
 * requests, since those sent earlier would escape them.
 */
import { setTimeout as pause } from 'node:timers/promises'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, press, type Window } from '../application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/** Lets every request for such files fail, until the returned function is called. */
async function losing(page: Window, files: RegExp | ((url: URL) => boolean)): Promise<() => void> {
  // The route stays in place and looks at this variable for each request, so the returned function
  // takes effect from the next one on.
  let isLost = true
  await page.route(files, (route) => (isLost ? route.abort() : route.continue()))
  return () => (isLost = false)
}

test('parts and icons that were lost come with the reload that is offered, and pictures by themselves', async () => {
  const eva = await app.blankWindow('eva@demo.test')
  const startPage = await (await fetch(`${app.url}/medidas`)).text()
  // Scripts that the start page names itself must load, or nothing would run at all. Others are
  // parts that are loaded later. Without its first slash, `/assets/a.js` is found as
  // `assets/a.js`, whichever way the page writes it.
  const isPart = ({ pathname }: URL) => pathname.endsWith('.js') && !startPage.includes(pathname.slice(1))
  const [found, seen] = [await losing(eva, isPart), await losing(eva, /\/cdn\//)]
  // A picture still on its way counts as drawn; only one that has ended without a width is lost.
  // As `every` is true for no pictures at all, one is awaited before this is asked.
  const isDrawn = `[...document.images].every((image) => !image.complete || image.naturalWidth > 0)`
  await eva.goto(`${app.url}/medidas`)
  await eva.getByRole('heading', { name: 'History' }).waitFor()
  await expect.poll(() => eva.locator('table, .icon svg.lucide-chevron-left').count()).toBe(0)
  await eva.getByRole('button', { name: 'Reload' }).waitFor()
  // Has to come before the button is pressed, because the reload would otherwise lose the same
  // parts again.
  found()
  await press(eva, 'Reload')
  await eva.getByRole('region', { name: 'History' }).getByRole('table').waitFor()
  await eva.locator('.icon svg').first().waitFor()

  await eva.goto(`${app.url}/fotos`)
  await eva.locator('main img').first().waitFor()
  await expect.poll(() => eva.evaluate(isDrawn)).toBe(false)
  seen()
  // The callback is empty, as the interruption itself is what matters: after it the pictures must
  // come without anybody pressing a button.
  await app.withoutBackend(async () => {})
  await expect.poll(() => eva.evaluate(isDrawn)).toBe(true)
})

test('the pages that were not yet loaded ahead when the connection was lost come when it is back', async () => {
  const coach = await app.blankWindow('coach@demo.test')
  // On this page, only loading ahead requests the panel of menus, and it does so first.
  const first = coach.waitForEvent('requestfinished', (request) => request.url().includes('/dropdownPanel-'))
  // Both waits begin before the page is opened, so that no early request is missed. This one is
  // for a file that may come only after the interruption, hence the longer limit.
  const late = coach.waitForResponse(/\/designSystem-.*js/, { timeout: 60_000 })
  await coach.goto(`${app.url}/clientes/listado`)
  // Once this file has arrived, loading ahead is under way, and the backend can be taken away in
  // the midst of it.
  await first
  await app.withoutBackend(() => pause(3000))
  await late
})

test('a page whose files a new version has taken away says so, and loads the new one when people are ready', async () => {
  const coach = await app.openAs('coach@demo.test', '/clientes/listado')
  const add = coach.getByRole('button', { name: 'Add client' }).first()
  await add.waitFor()
  await coach.route('**/assets/newClientModal-*', (route) => route.fulfill({ status: 404 }))
  await add.click()
  await coach.getByText('We couldn’t load this part').waitFor()
  // A missing file alone is no sign of a new version, because `index.html` still answers as
  // before.
  await expect.poll(() => coach.getByText('There’s a new version').count()).toBe(0)

  await coach.route('**/index.html', (route) => route.fulfill({ body: 'Of another version' }))
  await add.click()
  await coach.getByText('There’s a new version').waitFor()
  // Removes both routes, so that the reload gets the real start page and the part that was
  // missing.
  await coach.unrouteAll()
  // The wait for the load event is started together with the press, since the event could come
  // before the press has returned.
  await Promise.all([coach.waitForEvent('load'), press(coach, 'Reload')])
  await add.click()
  await coach.getByRole('dialog').waitFor()
})

test('the start page is no blank page while nothing has come yet; under a professional’s address it names nobody', async () => {
  const page = await app.open()
  // A handler that does nothing leaves the requests open: they neither fail nor get an answer.
  await page.route('**/assets/**', () => {})
  for (const [path, names] of [
    ['/', 1],
    ['/estudionorte/landing', 0],
  ] as const) {
    // The load event would never come while those requests are open, so this waits only until the
    // answer has begun.
    await page.goto(app.url + path, { waitUntil: 'commit' })
    await page.locator('#starting i').waitFor()
    await expect.poll(() => page.locator('#starting img').count()).toBe(names)
  }
})

test('an ad blocker keeps no coach from assigning a workout', async () => {
  const coach = await app.blankWindow('coach@demo.test')
  // Aborts what an ad blocker would judge by its name: files with `analytics` or `tracking` in
  // their address.
  await coach.route(/\/assets\/.*(analytics|tracking)/, (route) => route.abort())
  await coach.goto(`${app.url}/libreria/workouts`)
  await coach.getByRole('row').nth(1).getByRole('button', { name: 'Actions' }).click()
  await coach.getByRole('menuitem', { name: 'Assign', exact: true }).click()
  await coach.getByRole('dialog').getByRole('button', { name: 'Assign workout' }).waitFor()
})
