/*
 * Walks through buying a course and then the pack of courses, in real windows against one
 * application that both tests share. What a visitor may open is read from the list of lessons,
 * where a lesson is a link only once it is open to him. Payment goes through a test page that can
 * be cancelled or paid.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, press, type Window } from './application'
import { sees } from './signUp/forms'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const lessons = (page: Window) => page.getByRole('region', { name: 'Contenidos del curso' })
/**
 * A page without a video counts as 0 seconds, so this waits for the player as well as for half a
 * second of real playback.
 */
const plays = (page: Window) =>
  page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 0.5)

test('the first lesson is free; a cancelled payment buys nothing, and a paid one opens all', async () => {
  const page = await app.openEmpty('/academy-home')
  await page
    .getByRole('link', { name: /Pon precio/ })
    .first()
    .click()
  await lessons(page).getByText('3. Subir precios').waitFor()
  await expect.poll(() => lessons(page).getByRole('link').count()).toBe(1)
  await lessons(page).getByRole('link').click()
  await plays(page)
  await page.reload()
  await sees(page, 'Módulo II: Lo que cuesta tu hora')
  await press(page, 'Atrás')

  await press(page, 'Comprar')
  await sees(page, 'EUR 19.99')
  await page.getByRole('link', { name: 'Cancel' }).click()
  await press(page, 'Comprar')
  // This window is opened before the payment and not loaded again. Its second lesson can become a
  // link further down only if the purchase reaches it by itself.
  const other = await app.openEmpty('/academy-detail?courseId=zTtZmKWQCwQBnxTA2')
  await other.getByRole('button', { name: 'Comprar' }).waitFor()
  await press(page, 'Pay with a test card')
  await page.getByRole('link', { name: 'Empezar el curso' }).click()
  await lessons(page).getByRole('link', { name: /^3\./ }).click()
  await plays(page)
  await page.evaluate(() => {
    const video = document.querySelector('video')!
    // The jump and the listener belong to one run of the script, so the end, 0.2 seconds later,
    // can't pass before somebody listens.
    video.currentTime = video.duration - 0.2
    return new Promise((ended) => video.addEventListener('ended', ended, { once: true }))
  })
  await press(page, 'Atrás')
  await lessons(page).getByText('Completado').waitFor()
  await lessons(other).getByRole('link', { name: /^2\./ }).waitFor()
  expect(page.errors).toEqual([])
})

test('the pack brings every course, and its page of thanks thanks nobody who has not paid', async () => {
  const page = await app.openAs('coach@demo.test', '/academy-completed?packCourses=1')
  // The address alone claims a purchase here; nothing has been paid yet.
  await sees(page, 'Aún no nos consta el pago')
  await page.goto(`${app.url}/academy-home?gift-academy=1`)
  await sees(page, 'You can collect your gift')
  await page.getByRole('link', { name: 'Ver pack completo' }).first().click()
  await press(page, 'Comprar')
  await sees(page, 'EUR 69.99')
  await press(page, 'Pay with a test card')
  await page.getByRole('link', { name: 'Ver mis cursos' }).click()
  await sees(page, 'Cursos comprados')
  expect([
    await page.getByText('Continuar curso').count(),
    await page.getByText('pack completo').count(),
  ]).toEqual([8, 0])
})
