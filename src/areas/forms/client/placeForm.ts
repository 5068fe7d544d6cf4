import type { ArgumentOf } from '@/records'
import { dayIn } from '@/records/planning'
import { qvCall, replicas } from '@/shell/live'
import { getTimeZone, today } from '@/shell/words/dates'

export type FormTask = Extract<ArgumentOf<'addEventToClient'>, { type: 'programForm' }>

export const isToday = (when: Date | string) => dayIn(getTimeZone(), when) === today()

/** Puts a questionnaire on the calendar. Today's is sent at once; the backend sends the others on their day. */
export async function placeForm(task: FormTask): Promise<void> {
  const { _id: calEvId } = await qvCall('addEventToClient', task)
  if (!isToday(task.date)) return
  await qvCall('sendInitialForm', task.clientId, {
    ...replicas.Forms.get(task.formId),
    _id: task.formId,
    calEvId,
  })
}
