/*
 * Builds the event for an activity that the client reports as already done, addressed from the
 * signed-in client to their own professional. It only assembles the object and saves nothing:
 * useResult, for one, hands it to the backend call when the coach has replaced the activity whose
 * result was being entered.
 */
import { taskDate, type Amount, type TimeSpent } from '@/records/planning'
import { caller } from '@/shell/live'
import { getTimeZone } from '@/shell/words/dates'

interface Done {
  details: string
  time?: TimeSpent
  effort?: string
  /**
   * In kilometres: useResult converts what the client typed before passing it on.
   */
  distance?: Amount
  steps?: Amount
  calories?: Amount
  multimedia?: string[]
}

/** What the signed-in client has done without being asked to, as `addEventToClient` takes it. */
export function ownActivity(title: string, day: string, { time, distance, calories, ...done }: Done) {
  // Call this only while a client is signed in, since destructuring an undefined client throws.
  const { _id: clientId, subscriptionData } = caller().client!
  // An empty or zero distance or calorie count becomes undefined, as when useResult passes '' for
  // a field left blank. The other figures go through as given, and the time is spread over three
  // separate fields.
  return {
    type: 'registerActivity' as const,
    clientId,
    professionalId: subscriptionData.professionalId,
    title,
    date: taskDate(getTimeZone(), 'registerActivity', day),
    completed: true,
    payload: {
      ...done,
      distance: distance || undefined,
      calories: calories || undefined,
      ...(time && { timeHour: time.hours, timeMinute: time.minutes, timeSecond: time.seconds }),
    },
  }
}
