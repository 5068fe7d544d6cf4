import type { Context } from '@backend/engine'
import { addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { Application, openEva } from '../walks/application'
import { median, shown, type Row } from './measure'
import { both, timeUntilSent, type Taken } from './sending'
import { task } from './size/tasks'

const number = 500
/** Every run asks for another month, so that none gains from what an earlier run has left in memory. */
const allMonths = Array.from({ length: 30 }, (_, month) => month)
/** The month before each of these is empty. */
const drawnMonths = [2, 4, 6, 8, 10]
const year = 2040

const datesIn = (month: number) =>
  Array.from({ length: number }, (_, i) => new Date(Date.UTC(year, month, 1 + (i % 28), 12)))

const period = (month: number) => [month, month + 1].map((first) => new Date(Date.UTC(year, first)))

function fill(context: Context): void {
  addStaff(context, 'coach')
  context.store.Clients.insert({
    _id: 'eva',
    createdAt: context.now,
    personalData: { name: 'Eva', surname: '', email: '' },
    subscriptionData: { professionalId: 'coach' },
  })
  for (const date of allMonths.flatMap(datesIn))
    context.store.CalEvents.insert(task('eva', 'coach', date) as never)
}

/**
 * Times two things: the backend's own work, up to the text that it would send, and the whole way over a real
 * connection until the page has the records.
 */
export async function monthSentRows(): Promise<Row[]> {
  const backend = await startTestBackend(fill)
  try {
    const sent: Taken[] = []
    const arrived: number[] = []
    for (const month of allMonths) {
      if (month % 2)
        sent.push(timeUntilSent(backend.service, [['planningCalEvents', 'eva', ...period(month)]], number))
      else arrived.push(await timeUntilArrived(await backend.open('coach'), month))
    }
    return [
      { name: `A month of ${number} tasks is sent (goal: 10 ms)`, result: both(sent) },
      { name: 'It is asked for and has arrived', result: shown(median(arrived)) },
    ]
  } finally {
    await backend.stop()
  }
}

async function timeUntilArrived(page: TestPage, month: number): Promise<number> {
  const from = performance.now()
  await page.subscribe('planningCalEvents', 'eva', ...period(month))
  if (page.records.CalEvents.count() !== number) throw new Error('The month is not whole.')
  return performance.now() - from
}

/** The time from pressing "later" until every day of the month is drawn, including the request to the backend. */
export async function monthDrawnRows(): Promise<Row[]> {
  const application = await Application.start()
  try {
    const page = await application.openAs('coach@demo.test')
    const clientId = await openEva(page)
    const workout = { name: 'Leg day', description: '', exercises: [] }
    const fields = JSON.stringify({ clientId, type: 'workout', title: workout.name, workout })
    const runs: Taken[] = []
    await page.goto(`${application.url}/clientes/${clientId}/planificacion?day=${year}-02-01`)
    await page.locator('.calendar-grid').waitFor()
    for (const month of drawnMonths) {
      await page.evaluate(`Promise.all(${JSON.stringify(datesIn(month))}.map((date) =>
        qvCall('addEventToClient', { ...${fields}, date: new Date(date) })))`)
    }
    const later = (await page.getByRole('button', { name: 'Later' }).elementHandle())!
    const tools = await page.context().newCDPSession(page)
    await tools.send('Performance.enable', { timeDomain: 'threadTicks' })
    const busy = async () =>
      (await tools.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'ThreadTime')!.value *
      1000
    for (const _ of drawnMonths) {
      await page.waitForTimeout(500)
      await page.locator('.calendar-more').nth(27).waitFor({ state: 'detached' })
      const before = await busy()
      const waited = await later.evaluate(timeUntilDrawn)
      runs.push({ waited, worked: (await busy()) - before })
      await later.click()
    }
    return [{ name: 'It is asked for and drawn (goal: 300 ms)', result: both(runs) }]
  } finally {
    await application.stop()
  }
}

async function timeUntilDrawn(button: HTMLElement | SVGElement): Promise<number> {
  const from = performance.now()
  button.dispatchEvent(new MouseEvent('click'))
  const links = document.getElementsByClassName('calendar-more')
  // The grid keeps an item hidden until it has measured it.
  while (!links[27]?.checkVisibility({ visibilityProperty: true })) {
    if (performance.now() - from > 20_000) throw new Error('The month is not whole.')
    await new Promise(requestAnimationFrame)
  }
  // Wait for one more frame: it begins when this one has been painted.
  await new Promise(requestAnimationFrame)
  return performance.now() - from
}
