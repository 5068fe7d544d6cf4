import { writtenDays } from '@/records/figures/dates'
import type { CalendarEvent } from '@/records/planning'
import { quelvoSwal } from '@/shell/kit'
import { getAppliedLanguage, t } from '@/shell/language'
import { isClient } from '@/shell/live'
import { router } from '@/shell/pages/router'
import { clockAt, formatHour } from '@/shell/words/dates'
import { forgetRun, isBeingCorrected, runStartedAt } from './run/storedRun'
import { tellTimer } from './timer/runningTimer'

/**
 * Opens the workout's screen: for a client, or for somebody of the team who enters the client's results. If an
 * unfinished run is stored on this device, a question asks first whether to continue it; closing that question opens
 * nothing and loses nothing. If the workout was completed elsewhere meanwhile, the run continues without a question
 * and is merged with that result. Only a correction that the team left unfinished is dropped, and starts again from
 * the stored result.
 */
export async function startWorkout(
  task: Pick<CalendarEvent, '_id' | 'clientId' | 'completed'>,
): Promise<void> {
  const { _id, clientId, completed } = task
  const startedAt = runStartedAt(_id)
  const goesOn = (since: Date) => (completed ? isClient() || !isBeingCorrected(_id) : asksToContinue(since))
  if (startedAt && !(await goesOn(startedAt))) dropRun(_id)
  await router.push(
    isClient()
      ? { name: 'workoutView', query: { task: _id } }
      : { name: 'completeWorkoutProfessional', params: { clientId, calEventId: _id } },
  )
}

export function dropRun(taskId: string): void {
  forgetRun(taskId)
  tellTimer({ do: 'stop' })
}

export function asksToContinue(startedAt: Date): Promise<unknown> {
  const shown = (parts: Intl.DateTimeFormatOptions) =>
    writtenDays(getAppliedLanguage(), parts, clockAt(startedAt))
  const when = {
    day: shown({ weekday: 'long', day: 'numeric' }),
    month: shown({ month: 'long' }),
    hour: formatHour(startedAt),
  }
  return quelvoSwal({
    icon: 'info',
    title: t('clients.clientside.swal.PENDINGTRAIN'),
    text: t('clients.clientside.swal.STARTDATE', when),
    buttons: {
      cancel: {
        text: t('clients.clientside.swal.STARTAGAIN'),
        value: false,
        type: 'secondary',
        closeModal: true,
      },
      confirm: {
        text: t('clients.clientside.swal.CONTINUE'),
        value: true,
        type: 'primary',
        closeModal: true,
      },
    },
  })
}
