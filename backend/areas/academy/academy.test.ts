/*
 * Tests the academy through a started test backend: calls go in mostly as ann, who leads a team,
 * while a local HTTP server hosts the lesson videos and the provider's payment pages. A purchase
 * takes two steps, first a call that creates a checkout, then a card posted to its page, which
 * leads to `coursePaid`. Results are read from the stored professional and from the provider's
 * charges. Backend and server are new for each test, so no purchase carries over to the next.
 */
import { mkdtempSync, writeFileSync } from 'node:fs'
import { createServer, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { dayMs } from '@backend/engine'
import { paymentProvider } from '@backend/outside/payments'
import { localPaymentPages } from '@backend/outside/payments/local/pages'
import { addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'
import { lessonVideos } from './lessonVideos'
import { coursePaid } from './purchases'
import { readAcademy } from './settings'

let backend: Awaited<ReturnType<typeof startTestBackend>>
let pages: Server
let ann: TestPage

const first = { _id: 'zTtZmKWQCwQBnxTA1' }

beforeEach(async () => {
  backend = await startTestBackend((context) => {
    addStaff(context, 'ann')
    addStaff(context, 'rob')
    addStaff(context, 'carl', { leader: 'ann' })
  })
  ann = await backend.open('ann')
  const videos = lessonVideos(backend.service)
  // Invoices do nothing here. A paid checkout calls `coursePaid`, which grants the course.
  const provider = localPaymentPages(backend.service, { invoice() {}, checkout: coursePaid })
  // The video handler answers false for paths that aren't lessons, and only then does the
  // provider's handler get the request.
  pages = createServer(
    async (request, response) => (await videos(request, response)) || provider(request, response),
  )
  // Port 0 lets the system choose a free port, which `port` reads back later.
  await new Promise<void>((listening) => pages.listen(0, 'localhost', listening))
})
afterEach(async () => {
  pages.close()
  await backend.stop()
})

const port = () => (pages.address() as AddressInfo).port
/**
 * Redirects aren't followed, so that a test can read the `location` header after a payment.
 */
const visit = (path: string, how: RequestInit) =>
  fetch(`http://localhost:${port()}${path}`, { redirect: 'manual', ...how })
const pay = (id: string, card = 'pm_test_pays') =>
  visit(`/local-payments/checkout/${id}`, { method: 'POST', body: `card=${card}` })
const owned = () =>
  backend.service.records.Professionals.get('ann')!.academyData?.academyCourses?.map(({ id }) => id) ?? []
/**
 * Successful charges only, newest first: a pack bought after a single course gives [6999, 1999].
 */
const charged = () =>
  backend.service.run((context) =>
    paymentProvider(context)
      .platformAccount()
      .charges.list()
      .filter(({ status }) => status === 'succeeded')
      .map(({ amount }) => amount),
  )

test('a paid lesson has no address and no video until its course is paid, at our price and once', async () => {
  const addresses = async () => (await ann.call('getCourseById', first._id)).sessions.map(({ url }) => url)
  const video = async (name: string, person: string) =>
    (
      await visit(`/cdn/storage/lessons/${name}`, {
        method: 'HEAD',
        headers: { cookie: `files-${port()}=${person}` },
      })
    ).status
  expect(await addresses()).toEqual(['/cdn/storage/lessons/1-1.mp4', undefined, undefined])
  expect(JSON.stringify(await ann.call('getAllCourses'))).not.toMatch(/-[23]\.mp4/)
  // The first lesson costs nothing but still needs a signed-in professional, so the empty cookie
  // gets a 404.
  expect([await video('1-1.mp4', 'ann'), await video('1-2.mp4', 'ann'), await video('1-1.mp4', '')]).toEqual([
    200, 404, 404,
  ])

  // The sent price of 0.01 has no effect, because only `_id` is taken from the course: the charge
  // below is 1999.
  const cheap = { ...first, finalPrice: 0.01 }
  const id = await ann.call('createCheckoutSessionAcademy', cheap)
  // A declined card leaves the checkout open, and the same id can be paid on the next try.
  expect(await (await pay(id, 'pm_test_declined')).text()).toContain('declined')
  expect(owned()).toEqual([])
  expect((await pay(id)).headers.get('location')).toBe(
    `http://localhost/academy-completed?courseId=${first._id}`,
  )
  // Paying a page that is already paid must add neither a charge nor a second entry of the course.
  await pay(id)

  expect([owned(), await charged()]).toEqual([[first._id], [1999]])
  expect(await addresses()).not.toContain(undefined)
  expect([
    await video('1-2.mp4', 'ann'),
    await video('1-2.mp4', 'rob'),
    await video('2-2.mp4', 'ann'),
  ]).toEqual([200, 404, 404])
  await refused(ann.call('createCheckoutSessionAcademy', first), 'course-owned')
})

test('a lesson is completed once, and only by somebody who may watch it', async () => {
  const completed = () =>
    backend.service.records.Professionals.get('ann')!.academyData?.videoCourseCompleted ?? []
  const lesson = (name: string) => ann.call('completeLesson', `/cdn/storage/lessons/${name}.mp4`)
  await lesson('1-1')
  await lesson('1-1')
  await refused(lesson('1-2'), 'not-allowed')
  // An unknown lesson is refused just like an unpaid one, so no made-up address gets into the
  // completed list.
  await refused(lesson('none'), 'not-allowed')
  await pay(await ann.call('createCheckoutSessionAcademy', first))
  await lesson('1-2')
  expect(completed()).toEqual(['/cdn/storage/lessons/1-1.mp4', '/cdn/storage/lessons/1-2.mp4'])
})

test('the pack adds what is missing, and a page that was left open charges nothing', async () => {
  await pay(await ann.call('createCheckoutSessionAcademy', first))
  const left = await ann.call('createCheckoutSessionAcademy', 'all')
  // Creating `stale` closes `left`, as each new checkout expires the buyer's earlier ones. Two
  // days later `stale` can't be paid either, so ann still owns one course.
  const stale = await ann.call('createCheckoutSessionAcademy', 'all')
  await pay(left)
  await backend.moveClock({ days: 2 })
  await pay(stale)
  expect(owned()).toHaveLength(1)

  await pay(await ann.call('createCheckoutSessionAcademy', 'all'))
  // The pack adds the seven missing courses to the one already owned, which makes eight without a
  // duplicate.
  expect([owned().length, await charged()]).toEqual([8, [6999, 1999]])
  await refused(ann.call('createCheckoutSessionAcademy', 'all'), 'course-owned')
  await refused(ann.call('createCheckoutSessionAcademy', { _id: 'none' }), 'not-found')
  // carl is a collaborator in ann's team, and `teamLeader` refuses collaborators.
  await refused((await backend.open('carl')).call('createCheckoutSessionAcademy', 'all'), 'not-allowed')
})

test('a birthday brings one course a year, also to somebody who moves it', async () => {
  const setDaysAgo = (field: string, days: number) =>
    backend.service.run(({ store, now }) =>
      store.Professionals.update('ann', { [field]: new Date(now.getTime() - days * dayMs) }),
    )
  await refused(ann.call('activateBirthdayGift'), 'gift-not-due')
  await setDaysAgo('personalData.birthdate', 0)
  await ann.call('activateBirthdayGift')
  await refused(ann.call('activateBirthdayGift'), 'gift-taken')
  // A new gift needs 334 days since the last one: 200 are too few and 350 are enough, though the
  // birthday is still today.
  await setDaysAgo('academyData.giftDate', 200)
  await refused(ann.call('activateBirthdayGift'), 'gift-taken')
  await setDaysAgo('academyData.giftDate', 350)
  await ann.call('activateBirthdayGift')
  expect(owned()).toHaveLength(2)
})

test('joining the club makes the caller a member, and nobody whom he names', async () => {
  await ann.call('getPexoClub', { profId: 'rob' })
  const { Professionals } = backend.service.records
  expect([Professionals.get('ann')!.pexoClub, Professionals.get('rob')!.pexoClub]).toEqual([
    { active: 1 },
    undefined,
  ])
})

test('the operator’s file holds over the usual prices, and a wrong one says where', () => {
  const folder = mkdtempSync(join(tmpdir(), 'academy-'))
  const read = (content: object) => {
    writeFileSync(join(folder, 'academy.json'), JSON.stringify(content))
    return readAcademy(folder)
  }
  const course = { _id: 'own', name: 'A', descShort: 'B', descLong: [], owner: 'C', prevImg: '/d.png' }
  // A course's own `terms` go before the file's `course` values, and both before the usual ones: 5
  // comes from `terms`, 9 from `course`, and the pack keeps its usual 200 beside the given 50.
  expect(
    read({
      pack: { finalPrice: 50 },
      course: { firstPrice: 9 },
      courses: [{ ...course, terms: { finalPrice: 5 } }],
    }),
  ).toMatchObject({
    pack: { finalPrice: 50, firstPrice: 200 },
    courses: [{ finalPrice: 5, firstPrice: 9, sessions: [] }],
  })
  expect(() => read({ pack: { finalPrice: '50' } })).toThrow('pack.finalPrice')
})
