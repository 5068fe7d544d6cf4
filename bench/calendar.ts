import type { Context } from '@backend/engine'
import { addStaff, startTestBackend } from '@backend/testing'
import { Application, openEva } from '../walks/application'
import { median, shown, type Row } from './measure'
import { task } from './size/tasks'

const number = 500
/** Every run asks for another month, so that none lives on what the last one has left. */
const months = [0, 2, 4, 6, 8, 10]
const year = 2040

const datesIn = (month: number) =>
  Array.from({ length: number }, (_, i) => new Date(Date.UTC(year, month, 1 + (i % 28), 12)))

function fill(context: Context): void {
  addStaff(context, 'coach')
  context.store.Clients.insert({
    _id: 'eva',
    createdAt: context.now,
    personalData: { name: 'Eva', surname: '', email: '' },
    subscriptionData: { professionalId: 'coach' },
  })
  for (const date of months.flatMap(datesIn))
    context.store.CalEvents.insert(task('eva', 'coach', date) as never)
}

/** From the question to the records in the replica, over a real connection. */
export async function monthSentRows(): Promise<Row[]> {
  const backend = await startTestBackend(fill)
  try {
    const times: number[] = []
    for (const month of [...months, ...months, ...months]) {
      const page = await backend.open('coach')
      const from = performance.now()
      const period = [month, month + 1].map((first) => new Date(Date.UTC(year, first)))
      await page.subscribe('planningCalEvents', 'eva', ...period)
      times.push(performance.now() - from)
      if (page.records.CalEvents.all().length !== number) throw new Error('The month is not whole.')
    }
    return [
      { name: `A month of ${number} tasks arrives (goal: sent in 10 ms)`, result: shown(median(times)) },
    ]
  } finally {
    await backend.stop()
  }
}

/** From the press on "later" to the frame that shows them all, with the question to the backend. */
export async function monthDrawnRows(): Promise<Row[]> {
  const application = await Application.start()
  try {
    const page = await application.openAs('coach@demo.test')
    const clientId = await openEva(page)
    const workout = { name: 'Leg day', description: '', exercises: [] }
    const fields = JSON.stringify({ clientId, type: 'workout', title: workout.name, workout })
    const times: number[] = []
    await page.goto(`${application.url}/clientes/${clientId}/planificacion?day=${year}-02-01`)
    await page.locator('.calendar-grid').waitFor()
    for (const month of months.slice(1)) {
      await page.evaluate(`Promise.all(${JSON.stringify(datesIn(month))}.map((date) =>
        qvCall('addEventToClient', { ...${fields}, date: new Date(date) })))`)
    }
    const later = page.getByRole('button', { name: 'Later' })
    for (const _ of months.slice(1)) {
      await page.waitForTimeout(500)
      times.push(await later.evaluate(timeUntilDrawn, number))
      await later.click()
    }
    return [{ name: 'It is asked for and drawn (goal: 300 ms)', result: shown(median(times)) }]
  } finally {
    await application.stop()
  }
}

async function timeUntilDrawn(button: HTMLElement, number: number): Promise<number> {
  const from = performance.now()
  button.click()
  while (document.querySelectorAll('.calendar-title').length < number) {
    if (performance.now() - from > 20_000) throw new Error('The month is not whole.')
    await new Promise(requestAnimationFrame)
  }
  // The next frame begins when this one is painted.
  await new Promise(requestAnimationFrame)
  return performance.now() - from
}
