/*
 * Measures how long a first visit to a page takes over two slow lines. Each speed gets a line of
 * its own in front of the application, and each page is visited five times through it. A visit
 * leaves a mark inside the browser once the page has text, then reads from the browser's own
 * timing entries what had been requested by then. The quickest visit for a page and speed becomes
 * one row.
 */
import { Application } from '../walks/application'
import { shown, type Row } from './measure'
import { slowLineTo, type Speed } from './slowLine'

const phone = { viewport: { width: 360, height: 740 }, isMobile: true, hasTouch: true }

const pages = [
  { name: 'Professional’s home', email: 'coach@demo.test', path: '/dashboard' },
  { name: 'Client list', email: 'coach@demo.test', path: '/clientes/listado' },
  { name: 'Agenda', email: 'coach@demo.test', path: '/agenda' },
  { name: 'Client’s home', email: 'eva@demo.test', path: '/inicio', options: phone },
]

const lines: Speed[] = [
  { megabits: 9, milliseconds: 60 },
  { megabits: 1.6, milliseconds: 150 },
]

/** The fastest of these runs counts, since it was disturbed least. */
const runs = 5

interface Visit {
  time: number
  requests: number
  weight: number
}

/** Opens a page with an empty cache, and measures until it shows its first words. */
async function visit(app: Application, { email, path, options }: (typeof pages)[number]): Promise<Visit> {
  const page = await app.blankWindow(email, options)
  await page.addInitScript(() => {
    // The browser keeps a limited number of resource entries by default and drops later ones,
    // which would make a page with many files look lighter than it is.
    performance.setResourceTimingBufferSize(2000)
    const observer = new MutationObserver(() => {
      // An empty `main` leaves no mark, so a frame that stands before its contents does not count.
      if (!document.querySelector('main')?.textContent.trim()) return
      performance.mark('words')
      observer.disconnect()
    })
    observer.observe(document, { childList: true, subtree: true })
  })
  // Returns once the answer begins to arrive. What ends the visit is the mark, not the load of the
  // last file.
  await page.goto(app.url + path, { waitUntil: 'commit' })
  await page.waitForFunction(() => performance.getEntriesByName('words').length > 0)
  const seen = await page.evaluate(() => {
    const time = performance.getEntriesByName('words')[0]!.startTime
    const entries = [
      ...performance.getEntriesByType('navigation'),
      ...performance.getEntriesByType('resource'),
    ] as PerformanceResourceTiming[]
    // The navigation entry starts at 0, so the document itself counts too. What is requested after
    // the mark is left out.
    const files = entries.filter(({ startTime }) => startTime <= time)
    const weight = files.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0)
    return { time, requests: files.length, weight }
  })
  await page.context().close()
  return seen
}

/** How long people wait who open a page for the first time. */
export async function coldPageRows(): Promise<Row[]> {
  const app = await Application.start()
  // The loop overwrites `app.url`, and the second line has to lead to the application itself, not
  // through the first line.
  const backend = app.url
  const rows: Row[] = []
  try {
    for (const speed of lines) {
      const line = await slowLineTo(backend, speed)
      app.url = line.url
      for (const page of pages) {
        const visits: Visit[] = []
        for (let run = 0; run < runs; run++) visits.push(await visit(app, page))
        // Sorting whole visits keeps the time, requests and weight of a row from one and the same
        // run.
        const { time, requests, weight } = visits.toSorted((one, two) => one.time - two.time)[0]!
        rows.push({
          name: `${page.name} at ${speed.megabits} Mbit/s and ${speed.milliseconds} ms`,
          result: `${shown(time)}, ${requests} requests, ${Math.round(weight / 1024)} KB`,
        })
      }
      line.close()
    }
    return rows
  } finally {
    await app.stop()
  }
}
