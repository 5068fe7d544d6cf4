/*
 * Keeps the pages light to load, by limits on the number of files and on their compressed size,
 * and checks that the start page names the files it needs. For the limits, a fresh window notes
 * when a given element appears, and the scripts and texts that had arrived by then are counted and
 * weighed. The other tests look at the start page's own text, at what the page sends on its
 * connection, or at whether the page still comes up when other files are refused.
 */
import { brotliCompressSync } from 'node:zlib'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application } from '../application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/** The scripts and texts that the page has loaded by the time when it shows an element. */
async function loadedFor(email: string | undefined, selector: string, path = '') {
  const page = await app.blankWindow(email)
  // Has to be added before the page is opened, so that the observer is at work before the page's
  // own scripts can show anything.
  await page.addInitScript((selector) => {
    new MutationObserver(() => document.querySelector(selector) && performance.mark('seen')).observe(
      document,
      {
        childList: true,
        subtree: true,
      },
    )
  }, selector)
  await page.goto(app.url + path)
  await page.locator(selector).first().waitFor()
  const addresses = await page.evaluate(() => {
    // The observer sets a mark at each later change too, so only the first one tells when the
    // element appeared.
    const seen = performance.getEntriesByName('seen')[0]!.startTime
    const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[]
    // Takes addresses that end in .js or .json. With the element seen at 800 ms, a file complete
    // at 790 counts and one complete at 810 doesn't.
    return files
      .filter(({ name, responseEnd }) => /\.js(on)?$/.test(name) && responseEnd <= seen)
      .map(({ name }) => name)
  })
  // The files are fetched again as plain text, so the weight doesn't depend on how the server
  // compresses them.
  return Promise.all(
    addresses.map(async (address) => ({ address, text: await (await fetch(address)).text() })),
  )
}

type Files = Awaited<ReturnType<typeof loadedFor>>

/** The size of the compressed files in KB. */
const weightOf = (files: Files) =>
  files.reduce((sum, { text }) => sum + brotliCompressSync(text).length, 0) / 1024

test('the first page takes less than 100 KB of script and texts, in a few files', async () => {
  const files = await loadedFor(undefined, '#password')
  expect(files.length).toBeLessThan(14)
  expect(weightOf(files)).toBeLessThan(100)
})

test('a client loads the texts of her page, in her language alone, and not those of the professional’s', async () => {
  const all = await loadedFor('eva@demo.test', 'main *', '/inicio')
  // On a phone's connection, the number of files matters as much as their size.
  expect(all.length).toBeLessThan(26)
  expect(weightOf(all)).toBeLessThan(170)
  const files = all.filter(({ address }) => address.endsWith('.json'))
  const keys = files.flatMap(({ text }) => Object.keys(JSON.parse(text)))
  expect(files.filter(({ address }) => !address.endsWith('.en.json'))).toEqual([])
  expect(keys).toContain('bars.ACCOUNT')
  expect(keys).not.toContain('modals.clientnotes.EDIT')
})

test('the start page says who is asking, and the application has nothing to add', async () => {
  const page = await app.blankWindow('eva@demo.test')
  const greetings: unknown[] = []
  // Listens before the page is opened, so that the first message on the connection is caught as
  // well.
  page.on('websocket', (line) =>
    line.on('framesent', ({ payload }) => String(payload).includes('hello') && greetings.push(payload)),
  )
  await page.goto(`${app.url}/inicio`)
  await page.locator('.day-card').first().waitFor()
  expect(greetings).toHaveLength(1)
})

test('the application starts from a handful of files', async () => {
  const startPage = await (await fetch(`${app.url}/index.html`)).text()
  expect(startPage.match(/\/assets\//g)!.length).toBeLessThan(5)
})

test.each([
  ['/?lang=de', undefined, '#password'],
  ['/estudionorte/landing', undefined, '#pricingSection'],
  ['/inicio', 'eva@demo.test', 'main'],
])('%s stands on the files that its start page names', async (path, email, selector) => {
  const page = await app.blankWindow(email)
  // The application's own script is replaced by an empty one, so only what the start page asks for is loaded.
  await page.route('**/assets/index-*.js', (route) =>
    route.fulfill({ contentType: 'text/javascript', body: '' }),
  )
  // Waits until the network is quiet, or the list of files read next could be too short.
  await page.goto(app.url + path, { waitUntil: 'networkidle' })
  const named = await page.evaluate(() => performance.getEntriesByType('resource').map(({ name }) => name))

  const again = await app.blankWindow(email)
  // Refuses each asset that wasn't loaded in the first window. If the page needed another one to
  // show the element, the wait below would run out.
  await again.route('**/assets/**', (route) =>
    named.includes(route.request().url()) ? route.continue() : route.abort(),
  )
  await again.goto(app.url + path)
  await again.locator(selector).waitFor({ state: 'attached' })
})
