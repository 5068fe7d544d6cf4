/*
 * Sends files through the application's pages: a profile picture, then a large attachment whose
 * upload is cut off by killing the backend. Both tests share one application, so a test added
 * after the second would meet the restarted backend. The temporary folder holds the large file.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import sharp from 'sharp'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, openEva } from './application'

const folder = mkdtempSync(join(tmpdir(), 'chosen-'))
let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(async () => {
  rmSync(folder, { recursive: true })
  await app.stop()
})

test('a photo from a phone becomes the profile picture, upright; what is none is refused', async () => {
  const page = await app.openAs('coach@demo.test', '/perfil')
  const picture = page.getByRole('group', { name: 'Profile picture' })
  // Both files claim to be JPEG by name and type, so only their content tells them apart.
  const choose = (name: string, buffer: Buffer) =>
    picture.locator('input[type=file]').setInputFiles({ name, mimeType: 'image/jpeg', buffer })
  const shown = picture.locator('img')
  const before = await shown.getAttribute('src')

  await choose('text.jpg', Buffer.from('only a text'))
  await picture.getByText('isn’t a picture').waitFor()
  await expect.poll(() => shown.getAttribute('src')).toBe(before)

  // A plain colour would shrink to a tiny JPEG. Noise keeps the file large, so that the comparison
  // with half its size means something.
  const noise = { type: 'gaussian', mean: 128, sigma: 30 } as const
  const lying = sharp({ create: { width: 4000, height: 3000, channels: 3, background: 'teal', noise } })
  // Orientation 6 asks for a quarter turn: the stored 4000 × 3000 pixels are to be shown as 3000 ×
  // 4000.
  const photo = await lying.withMetadata({ orientation: 6 }).jpeg().toBuffer()
  // The wait starts before the file is chosen, or a quick request could slip by.
  const sending = page.waitForRequest((request) => !!request.headers()['upload-length'])
  await choose('portrait.jpg', photo)
  expect(Number((await sending).headers()['upload-length'])).toBeLessThan(photo.length / 2)
  await page.getByRole('region', { name: 'Your picture' }).getByRole('button', { name: 'Save' }).click()
  await page.getByText('The profile is up to date.').waitFor()
  await page.reload()
  await expect.poll(() => shown.getAttribute('src')).not.toBe(before)
  await page.waitForFunction(`document.querySelector('form img').naturalHeight === 360`)
  expect(page.errors).toEqual([])
})

test('a large file goes on where it was after the backend was gone, and opens for the team alone', async () => {
  const page = await app.openAs('coach@demo.test')
  await openEva(page)
  await page.getByRole('button', { name: 'New note' }).click()

  const devtools = await page.context().newCDPSession(page)
  const speed = { offline: false, latency: 0, downloadThroughput: -1 }
  // At 8,000,000 bytes a second, the 41,943,040 bytes of the file need over five seconds, which
  // leaves time to kill the backend midway.
  await devtools.send('Network.emulateNetworkConditions', { ...speed, uploadThroughput: 8e6 })
  const starts: number[] = []
  page.on('request', (request) => {
    if (request.method() === 'PATCH') starts.push(Number(request.headers()['upload-offset']))
  })
  const file = join(folder, 'page.html')
  writeFileSync(file, Buffer.alloc(40 * 1024 * 1024, 'page '))
  await page.getByRole('dialog').locator('input[type=file]').setInputFiles(file)
  await expect.poll(() => starts.length, { timeout: 30_000 }).toBeGreaterThan(2)
  await app.killBackend()
  await app.startBackend()
  await devtools.send('Network.emulateNetworkConditions', { ...speed, uploadThroughput: -1 })

  const link = page.getByRole('link', { name: 'page.html' })
  const [download] = await Promise.all([page.waitForEvent('download'), link.click({ timeout: 60_000 })])
  expect(download.suggestedFilename()).toBe('page.html')
  // Each PATCH names the offset at which it begins. A single zero means that the upload went on
  // after the restart and didn't begin anew.
  expect(starts.filter((start) => start === 0)).toHaveLength(1)

  const rival = await app.openAs('rival@demo.test')
  await rival.getByText('Daniel').first().waitFor()
  // This request carries the cookies of the rival's window, so it is answered as for that account.
  const answer = await rival.request.get(app.url + (await link.getAttribute('href')))
  expect([answer.status(), await answer.text()]).toEqual([404, ''])
  await rival.goto(answer.url())
  await rival.getByRole('heading', { name: 'We can’t find this page' }).waitFor()
})
