/*
 * Measures a client's home page on a phone, with two years of daily workouts behind him. The
 * coach's page places the workouts first and is closed, then each of two tabs is visited three
 * times. A visit yields the time of the first card and the weight of the scripts loaded by then.
 */
import { Application } from '../walks/application'
import { openPhone, planner } from '../walks/home/steps'
import { median, shown, type Row } from './measure'

const days = 730
const exercises = Array.from({ length: 8 }, (_, place) => ({
  ...{ type: 'simple', exerciseId: `back-squat_${place + 1}`, name_provisional: 'Back squat' },
  ...{ sets: 3, target: '8', rest: '60', notes: '', status: '' },
}))

/** The time from a cold start on a phone until the first card of a day is shown. */
async function visit(application: Application, path: string) {
  const page = await openPhone(application, '/outbox')
  // This has to be registered before `goto`, so that the observer is at work before the page's own
  // scripts. It watches `document` itself, as the elements below it may not exist yet, and stops
  // after one mark.
  await page.addInitScript(() => {
    const observer = new MutationObserver(() => {
      if (!document.querySelector('.day-card')) return
      performance.mark('card')
      observer.disconnect()
    })
    observer.observe(document, { childList: true, subtree: true })
  })
  await page.goto(application.url + path)
  await page.locator('.day-card').first().waitFor()
  const figures = await page.evaluate(() => {
    const time = performance.getEntriesByName('card')[0]!.startTime
    const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[]
    // Files that finish after the card are left out, since the card didn't wait for them. The
    // pattern takes .js and .json, and `encodedBodySize` counts bytes as they were transferred,
    // before unpacking.
    const scripts = files.filter(({ name, responseEnd }) => /\.js(on)?$/.test(name) && responseEnd <= time)
    return { weight: scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0), time }
  })
  await page.context().close()
  return figures
}

export async function clientHomeRows(): Promise<Row[]> {
  const application = await Application.start()
  try {
    const { coach, place } = await planner(application)
    const workout = JSON.stringify({ name: 'Legs', description: '', exercises })
    // Days start at 1, so the newest workout is from yesterday and the oldest from 730 days ago.
    // 864e5 is a day in milliseconds.
    for (let day = 1; day <= days; day++)
      await place(
        `{ type: 'workout', title: 'Legs', date: new Date(Date.now() - ${day} * 864e5), workout: ${workout} }`,
      )
    await coach.close()

    const rows: Row[] = []
    for (const [tab, path] of Object.entries({ next: '/inicio', past: '/inicio/anteriores' })) {
      const visits = []
      for (let run = 0; run < 3; run++) visits.push(await visit(application, path))
      // The two medians are taken separately and may stem from different visits.
      const [weight, time] = [median(visits.map((one) => one.weight)), median(visits.map((one) => one.time))]
      rows.push({
        name: `A client’s ${tab} tasks, with ${days} workouts behind him: script and texts, first card`,
        result: `${Math.round(weight / 1024)} KB, ${shown(time)}`,
      })
    }
    return rows
  } finally {
    await application.stop()
  }
}
