/*
 * Measures the public page on an emulated phone with a slow connection, until its offers are in
 * the document. Three visits run one after another, each in a window of its own that is closed
 * afterwards. A script in the page marks the moment, and the files that were requested before it
 * are added up.
 */
import { Application } from '../walks/application'
import { median, shown, type Row } from './measure'

const phone = { viewport: { width: 360, height: 740 }, isMobile: true, deviceScaleFactor: 2 }
/**
 * The latency is in milliseconds and the throughputs are in bytes per second: 200,000 times 8 bits
 * are the 1.6 Mbit/s named in the row.
 */
const slow4G = { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 94_000 }

/** A first visit to the demo's public page. */
export async function publicPageRows(): Promise<Row[]> {
  const application = await Application.start()
  try {
    const visits = [await visit(application), await visit(application), await visit(application)]
    return [
      {
        name: 'Public page: script, styles and texts until its offers stand, compressed',
        result: `${Math.round(median(visits.map(({ weight }) => weight)) / 1024)} KB`,
      },
      {
        name: 'Public page: its offers stand on a phone with 1.6 Mbit/s and 150 ms, after',
        result: shown(median(visits.map(({ time }) => time))),
      },
    ]
  } finally {
    await application.stop()
  }
}

async function visit(application: Application) {
  const page = await application.blankWindow(undefined, phone)
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('Network.enable')
  // Has to be in force before `goto`, or the first requests would travel at full speed.
  await devTools.send('Network.emulateNetworkConditions', slow4G)
  await page.addInitScript(() => {
    const observer = new MutationObserver(() => {
      if (!document.querySelector('#pricingSection')) return
      performance.mark('offers')
      observer.disconnect()
    })
    observer.observe(document, { childList: true, subtree: true })
  })
  await page.goto(`${application.url}/estudionorte/landing`)
  await page.locator('#pricingSection').waitFor()
  const measured = await page.evaluate(() => {
    const time = performance.getEntriesByName('offers')[0]!.startTime
    const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[]
    // Images, fonts and the document itself are left out, as is whatever was requested after the
    // mark.
    const code = files.filter(({ name, startTime }) => /\.(js|json|css)$/.test(name) && startTime <= time)
    return { weight: code.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0), time }
  })
  // Drops the cache along with the window, so nothing stored in it can speed up another visit.
  await page.context().close()
  return measured
}
