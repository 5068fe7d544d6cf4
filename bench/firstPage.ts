/*
 * Measures what the browser loads, and how long it takes, until the log-in form is in the
 * document. A script in the page marks that moment, and the files requested up to then are added
 * up from the browser's own timing entries.
 */
import { Application } from '../walks/application'
import { shown, type Row } from './measure'

/** What a new visitor has to load before the log-in form can be used. */
export async function firstPageRows(): Promise<Row[]> {
  const application = await Application.start()
  try {
    const page = await application.open('/outbox')
    // Must be registered before `goto`, because it only runs in documents that are opened
    // afterwards.
    await page.addInitScript(() => {
      const observer = new MutationObserver(() => {
        if (!document.querySelector('#password')) return
        performance.mark('form')
        observer.disconnect()
      })
      observer.observe(document, { childList: true, subtree: true })
    })
    await page.goto(application.url)
    await page.locator('#password').waitFor()
    const { weight, time } = await page.evaluate(() => {
      const time = performance.getEntriesByName('form')[0]!.startTime
      const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[]
      // Counts addresses that end in .js or .json. The document, styles and images do not add to
      // the weight.
      const scripts = files.filter(({ name, startTime }) => /\.js(on)?$/.test(name) && startTime <= time)
      return { weight: scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0), time }
    })
    return [
      { name: 'Script and texts of the first page, compressed', result: `${Math.round(weight / 1024)} KB` },
      { name: 'First page stands after', result: shown(time) },
    ]
  } finally {
    await application.stop()
  }
}
