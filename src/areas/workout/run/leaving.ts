import type { RouteLocationRaw } from 'vue-router'
import { dayIn } from '@/records/planning'
import { confirmed, confirmedLoss } from '@/shell/kit'
import { t } from '@/shell/language'
import { router } from '@/shell/pages/router'
import { getTimeZone } from '@/shell/words/dates'
import { verticalText } from '@/shell/words/verticals'
import { isBeingCorrected } from './storedRun'
import type { useRun } from './useRun'

type Run = ReturnType<typeof useRun>

/** A client gets to his home page; the team to the client's calendar, with the task open. */
function placeAfter({ byProfessional, task }: Run): RouteLocationRaw {
  if (!byProfessional) return { name: 'dashboardClient' }
  const query = { task: task._id, day: dayIn(getTimeZone(), task.date) }
  return { name: 'clientPlanification', params: { clientId: task.clientId }, query }
}

/** A workout that was begun from a group's publication leads back to the group, where the result is shown. */
export function placeAfterFinishing(run: Run): RouteLocationRaw {
  const groupId = router.currentRoute.value.query.group?.toString()
  return groupId ? { name: 'clientGroupView', params: { groupId } } : placeAfter(run)
}

/**
 * Leaves the workout, which can be continued later. From the finishing form it leads back to the exercises first, as
 * long as the result hasn't been sent.
 */
export async function goBack(run: Run): Promise<void> {
  if (run.finishing && !run.isSent) return void (run.finishing = false)
  const asks = run.isStandard && run.isUnderWay && !run.isSent && !router.currentRoute.value.query.publication
  if (asks && !(await asksToLeave(run))) return
  run.markLeft()
  await router.push(placeAfter(run))
}

function asksToLeave({ byProfessional, task }: Run): Promise<boolean> {
  // A correction that somebody of the team leaves unfinished is dropped when the results are next edited.
  if (byProfessional && isBeingCorrected(task._id)) return confirmedLoss()
  return confirmed({
    title: t('clients.clientside.swal.MOMENT'),
    text: t('clients.clientside.swal.MOMENTTEXT'),
    confirm: verticalText('clients.clientside.swal.EXITWORKOUT'),
  })
}
