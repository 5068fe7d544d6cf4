import { warningOnAssigning } from '@/areas/assigning'
import { tellPlanStarted, textOfPlanStart } from '@/areas/sales'
import { escaped, fullName, hasRole } from '@/records'
import { offsetIn } from '@/records/figures/timeZones'
import { taskDate } from '@/records/planning'
import type { Program } from '@/records/programs'
import { now } from '@/shell/clock'
import { confirmed, showDone, titleAbout, toastFailure } from '@/shell/kit'
import { t } from '@/shell/language'
import { caller, qvCall, replicas } from '@/shell/live'
import { dateSlashed, getTimeZone } from '@/shell/words/dates'
import { trackNewTask } from '../newEvent/tracking'

const startOf = (day: string) => taskDate(getTimeZone(), 'workout', day)

/**
 * Asks, assigns the program and shows that it is done. The dialog in which the program was chosen is closed by then,
 * so failures are shown here.
 */
export async function assignProgram(program: Program, clientId: string, day: string): Promise<void> {
  // The browser may not have the client's record any more when the coach has gone to another page.
  const clientName = fullName(replicas.Clients.get(clientId))
  try {
    if (!(await confirmsProgram(program, clientName, day))) return
    await sendProgram(program, clientId, day)
    await tellAssigned(clientId, clientName)
  } catch (failure) {
    toastFailure(failure)
  }
}

async function confirmsProgram(
  { _id, name, weeksCounter }: Program,
  clientName: string,
  day: string,
): Promise<boolean> {
  return confirmed({
    icon: 'info',
    title: titleAbout(clientName),
    attention: await warningOnAssigning(_id, day),
    text: t('modals.newevent.ASIGNPROGRAMTEXT', {
      name: escaped(name),
      count: weeksCounter,
      day: dateSlashed(startOf(day)),
    }),
    cancel: t('dashboard.swal.NOBACK'),
    confirm: t('modals.newevent.YESPLAN'),
  })
}

function sendProgram(program: Program, clientId: string, day: string): Promise<void> {
  trackNewTask({ type: 'assign_program', title: program.name })
  const offset = offsetIn(getTimeZone(), now().getTime())
  return qvCall('addProgramToClient', program, clientId, caller().user?._id, startOf(day), offset)
}

/**
 * Tells that the program is assigned. If the client's paid plan has not started yet, the professional is asked
 * whether to start it now.
 */
async function tellAssigned(clientId: string, clientName: string): Promise<void> {
  const plan = replicas.Clients.get(clientId)?.subscriptionData
  const waits = plan?.planActive === false && !plan.ended_at && hasRole(caller().user, 'professional')
  // No question if the plan can't start yet, or if its price can't be found out.
  const payments = waits && (await textOfPlanStart(clientId).catch(() => ''))
  if (!payments) return showDone(t('rovorizovide.PERFECT'), t('modals.newevent.ASIGNPROGRAMOK'))

  const starts = await confirmed({
    icon: 'info',
    title: titleAbout(clientName, t('modals.newevent.NOACTIVE')),
    text: `${t('modals.newevent.INITPAYCLIENT')} ${payments}`,
    cancel: t('modals.newevent.NOINIT'),
    confirm: t('modals.newevent.YESINIT'),
  })
  if (!starts) return
  await qvCall('stripeInitiateService', { clientId }).then(() => tellPlanStarted(clientId), toastFailure)
}
