/*
 * Announces a card and a banner by the backend's command, then reads the dashboard in three
 * windows of one shared application: a professional's in German, another's on a narrow phone, and
 * that of an account which must see neither. The text carries a script and an image with an error
 * handler, both of which would set window.ran if they came through.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application } from './application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

test('an announcement shows without its script, in the reader’s language, and only to professionals', async () => {
  const text = '<b>Forty</b> recipes<script>window.ran = 1</script><img src="x" onerror="window.ran = 1">'
  for (const type of ['card', 'banner'])
    app.command(
      'announce',
      type,
      '--title',
      'New',
      '--title-de',
      'Neu',
      '--text',
      text,
      '--button',
      'Look',
      '--link',
      'https://x.test/new',
    )
  const page = await app.openAs('rival@demo.test', '/dashboard', { locale: 'de-DE' })
  for (const place of [page.getByRole('main'), page.getByRole('complementary')]) {
    await place.locator('b', { hasText: 'Forty' }).waitFor()
    await place.getByText('Neu', { exact: true }).waitFor()
  }
  await expect.poll(() => page.locator('[onerror], main script').count()).toBe(0)
  // Keeps the address in place of opening it, so the click can be checked without visiting the
  // link.
  await page.evaluate(`window.open = (address) => void (window.opened = address)`)
  await page.getByRole('main').getByRole('button', { name: 'Look' }).click()
  expect(await page.evaluate('[window.ran, window.opened]')).toEqual([undefined, 'https://x.test/new'])

  const phone = await app.openAs('coach@demo.test', '/dashboard', { viewport: { width: 360, height: 740 } })
  const card = phone.getByRole('main').getByText('Forty')
  const section = phone.getByRole('combobox', { name: 'Section' })
  await section.selectOption('importantSection')
  await card.waitFor()
  await section.selectOption('quickAccessSelect')
  await card.waitFor({ state: 'detached' })

  const trainer = await app.openAs('trainer@demo.test', '/dashboard')
  // Before the page has rendered, the count would be 0 for anybody, so the heading is awaited
  // first.
  await trainer.getByRole('heading', { level: 1 }).waitFor()
  await expect.poll(() => trainer.getByText('Forty').count()).toBe(0)
})
