import type { Window } from '../application'
import { faultsOf, sidewaysScrolling } from './faults'
import { watchForRest } from './rest'

export type Tour = Awaited<ReturnType<typeof startTour>>

const router = `document.querySelector('#app').__vue_app__.config.globalProperties.$router`

/**
 * Opens one address after the other in a blank window. Returns the faults of each on a wide screen and on a phone.
 */
export async function startTour(page: Window, url: string) {
  // With `saveData`, the application loads no pages ahead, so each page has to load all that it needs.
  await page.addInitScript(`Object.defineProperty(navigator, 'connection', { value: { saveData: true } })`)
  page.on('console', (line) => {
    if (line.type() === 'error') page.errors.push(`${line.text()} ${line.location().url}`)
  })
  const rest = watchForRest(page)

  async function faultsAt(width: number): Promise<string[]> {
    await rest()
    return (await faultsOf(page)).map((fault) => `at ${width}, ${fault}`)
  }

  /** Checks the page with text of twice the size, since many people enlarge the text on their phone. */
  async function faultsWithBigLetters(): Promise<string[]> {
    await page.evaluate(`document.documentElement.style.fontSize = '200%'`)
    await rest()
    const faults = await sidewaysScrolling(page)
    await page.evaluate(`document.documentElement.style.fontSize = ''`)
    return faults.map((fault) => `with big letters, ${fault}`)
  }

  return {
    async visit(address: string): Promise<string[]> {
      await page.setViewportSize({ width: 1440, height: 900 })
      if (page.url().startsWith(url))
        await page.evaluate(`${router}.push(${JSON.stringify(address)}).then(() => {})`)
      else await page.goto(url + address)
      const faults = await faultsAt(1440)
      await page.setViewportSize({ width: 360, height: 740 })
      faults.push(...(await faultsAt(360)), ...(await faultsWithBigLetters()))
      if (await page.locator('#topNavMobile > a + .title:empty').count())
        faults.push('has no title in the phone’s bar (`placeOf`)')
      if (await page.locator('.not-found').isVisible()) faults.push(`finds nothing at ${address}`)
      return [...page.errors.splice(0), ...faults]
    },
    end: () => page.context().close(),
  }
}
