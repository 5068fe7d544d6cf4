/*
 * Answers with the backend's time, after trusting the machine's clock or moving the backend's own
 * if the words ask for it.
 */
import { dayMs, hourMs, minuteMs } from '@backend/engine'
import type { Service } from '@backend/engine/service'

const usage = `npm run clock                 tells the backend's time
npm run clock -- 3 days       moves it forwards by minutes, hours, days or weeks
npm run clock -- right        trusts the machine's clock, which the log has doubted at the start`

const unitMs = { m: minuteMs, h: hourMs, d: dayMs, w: 7 * dayMs }

/** Moves the clock forward, for trying out the application. All jobs that are due by then are run. */
export async function runClockCommand(service: Service, args: string[]): Promise<string> {
  if (args.join() === 'right') service.clock.trust()
  else if (args.length > 0) {
    // Reads "3 days", "3days" and "+3d" alike. A minus sign doesn't match, so time can't be turned
    // back.
    const [, amount, unit] = /^\+?(\d{1,3}) ?([mhdw]|(?:minute|hour|day|week)s?)$/.exec(args.join(' ')) ?? []
    if (!unit) throw new Error(usage)
    if (!service.settings.isPrivate) throw new Error('The clock moves only where nobody else can come.')
    // The unit's first letter is enough: "2 weeks" gives 2 * 7 * dayMs.
    await service.moveClock(Number(amount) * unitMs[unit[0] as keyof typeof unitMs])
  }
  return `It is ${service.clock.now().toLocaleString('en-GB', { dateStyle: 'full', timeStyle: 'short' })}`
}
