import { archivingDay } from '@/records/assigning'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { daySlashed } from '@/shell/words/dates'

/**
 * For the question before a program is given to clients: a warning that it will archive them, and when. Nothing for a
 * program that doesn't.
 */
export async function archivingWarning(programId: string, firstDay: string): Promise<string | undefined> {
  const { program } = await qvCall('findProgramById', { programId })
  const day = archivingDay(program, firstDay)
  return day && t('assigning.ARCHIVES', { day: daySlashed(day) })
}
