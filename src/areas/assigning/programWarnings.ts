import { archivingDay, layOut, type AssignedType } from '@/records/assigning'
import { tasksOf, type Program, type ProgramBody } from '@/records/programs'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { daySlashed, getTimeZone, today } from '@/shell/words/dates'

const sentOnTheirDay = ['programMsg', 'programForm']

/**
 * For the question before a program is given to clients: that it will archive them, and when; that what it would have
 * sent on past days is left out; that the sessions of many clients will clash; and that it has nutrition plans.
 * Nothing if none of that is so.
 */
export async function warningOnAssigning(
  programId: string,
  firstDay: string,
  isForMany = false,
): Promise<string | undefined> {
  const given = await qvCall('findProgramById', { programId })
  const archivedOn = await archivedAfter(given, firstDay)
  const isLate = layOut(given.program, getTimeZone(), firstDay).some(
    ({ task, day }) => day < today() && sentOnTheirDay.includes(task.type),
  )
  const clashes = isForMany && tasksOf(given.program).some(({ type }) => type === 'liveSession')
  const warnings = [
    clashes && t('assigning.SESSIONS_CLASH'),
    isLate && t('assigning.PAST_DAYS'),
    archivedOn && t('assigning.ARCHIVES', { day: daySlashed(archivedOn) }),
    warningOnPlans(given.program),
  ]
  return warnings.filter(Boolean).join(' ') || undefined
}

/**
 * For the question before a program with nutrition plans is given to clients or changed for them: a client whose copy of
 * such a plan was changed may get the unchanged plan too.
 */
export const warningOnPlans = (program: ProgramBody) =>
  tasksOf(program).some(({ type }) => type === 'nutrition') ? t('assigning.CHECK_PLANS') : undefined

/** The day on which a program archives clients who begin it on `firstDay`, or on which one that follows it does. */
async function archivedAfter(
  { program, nextProgram }: Program,
  firstDay: string,
  followed: string[] = [],
): Promise<string | undefined> {
  const link = layOut(program, getTimeZone(), firstDay).find(({ task }) => task.type === 'nextProgramStart')
  if (!nextProgram || !link) return archivingDay(program, firstDay)
  const { nextProgramId } = nextProgram
  // Programs may follow each other for ever.
  if (followed.includes(nextProgramId)) return undefined
  // A collaborator may lack the right to see the next program, and can assign this one all the same.
  const next = await qvCall('programs.getById', nextProgramId).catch(() => undefined)
  return next && archivedAfter(next, link.day, [...followed, nextProgramId])
}

/**
 * For the question before something is taken back from clients: which nutrition plans stay. Those are copies that lack
 * food and, of a program, the library's plans that came with it.
 */
export async function warningOnTakingBack(type: AssignedType, itemId: string): Promise<string | undefined> {
  if (type === 'nutritionPlan') return t('assigning.COPIES_STAY')
  if (type !== 'program') return undefined
  const { program } = await qvCall('findProgramById', { programId: itemId })
  const bringsPlan = tasksOf(program).some((task) => task.type === 'nutrition' && !task.nutritionPlan)
  return bringsPlan ? t('assigning.PLANS_STAY') : undefined
}
