import type { RouteLocationRaw } from 'vue-router'
import { dayIn } from '@/records/planning'
import { confirmed } from '@/shell/kit'
import { t } from '@/shell/language'
import { router } from '@/shell/pages/router'
import { getTimeZone } from '@/shell/words/dates'
import { verticalText } from '@/shell/words/verticals'
import type { useRun } from './useRun'

type Run = ReturnType<typeof useRun>

/** A client goes home; the team goes to the client's calendar, with the task open again. */
function placeAfter({ byProfessional, task }: Run): RouteLocationRaw {
  if (!byProfessional) return { name: 'dashboardClient' }
  const query = { task: task._id, day: dayIn(getTimeZone(), task.date) }
  return { name: 'clientPlanification', params: { clientId: task.clientId }, query }
}

/** Who has begun the workout from a group's publication shows the group his result. */
export function placeAfterFinishing(run: Run): RouteLocationRaw {
  const groupId = router.currentRoute.value.query.group?.toString()
  return groupId ? { name: 'clientGroupView', params: { groupId } } : placeAfter(run)
}

/** Out of the workout; the team goes from the form to the exercises first. The run stays, to be continued. */
export async function goBack(run: Run): Promise<void> {
  if (run.finishing && run.byProfessional) return void (run.finishing = false)
  const losesNothing = !run.isStandard || run.isSent || router.currentRoute.value.query.publication
  if (!losesNothing && !(await asksToLeave())) return
  run.markLeft()
  await router.push(placeAfter(run))
}

const asksToLeave = () =>
  confirmed({
    title: t('clients.clientside.swal.MOMENT'),
    text: t('clients.clientside.swal.MOMENTTEXT'),
    confirm: verticalText('clients.clientside.swal.EXITWORKOUT'),
  })
