/*
 * Turns the recorded amounts of a free activity into labelled rows for display and leaves out the
 * rows that would be empty. The distance is converted first, so that its number and its unit both
 * follow the client's choice of units.
 */
import type { Amount, FreeActivity } from '@/records/planning'
import { getUnitSelected } from '@/shell/words/units'
import { distanceShown } from '../tasks/distance'

/**
 * Number() makes NaN of undefined and 0 of '' or '0', so a missing, blank or zero amount gives an
 * empty text, which the filter at the end drops.
 */
const told = (amount: Amount | undefined, unit: string) => (Number(amount) ? `${amount}${unit}` : '')

/** The figures of a free activity, each under the key of its name. Seconds alone are no duration. */
export function activityLines(activity: FreeActivity = {}): { label: string; value: string }[] {
  // An hour of '1' and 30 minutes make '1 h  30 min  '. Seconds are added only to a text that
  // already has hours or minutes.
  const { effort, distance, steps, calories, timeHour, timeMinute, timeSecond } = activity
  const time = told(timeHour, ' h  ') + told(timeMinute, ' min  ')
  return [
    { label: 'modals.viewevent.EFFORT', value: told(effort, '/10') },
    {
      label: 'modals.viewevent.DISTANCE',
      value: told(distanceShown(distance), getUnitSelected(' Km', ' mi')),
    },
    { label: 'clients.clientside.STEPS', value: told(steps, '') },
    { label: 'clients.clientside.nutrition.CALORIES', value: told(calories, ' Cal') },
    { label: 'clients.clientside.events.TIME', value: time && time + told(timeSecond, ' sec  ') },
  ].filter(({ value }) => value)
}
