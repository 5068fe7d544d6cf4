import { Application } from '../walks/application'
import { shown, type Row } from './measure'

/** What a first visitor loads before he can log in. */
export async function firstPageRows(): Promise<Row[]> {
  const application = await Application.start()
  try {
    const page = await application.open()
    await page.locator('input[name=password]').waitFor()
    const { weight, time } = await page.evaluate(() => {
      const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[]
      const shownAt = performance.getEntriesByName('first-contentful-paint')[0]?.startTime ?? 0
      const scripts = files.filter(({ name, startTime }) => name.endsWith('.js') && startTime <= shownAt)
      return { weight: scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0), time: shownAt }
    })
    return [
      { name: 'Script of the first page, compressed', result: `${Math.round(weight / 1024)} KB` },
      { name: 'First page shown after', result: shown(time) },
    ]
  } finally {
    await application.stop()
  }
}
