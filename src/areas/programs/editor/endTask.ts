/*
 * Converts the ending chosen in the editor into the task that represents it on the board, either
 * archiving the client or starting the next program. An incomplete choice gives undefined, so
 * nothing is shown until the needed values are there.
 */
import { archiveDaysOf, nextProgramOf, type Ending, type EndTask } from '@/records/programs'
import { now } from '@/shell/clock'
import { t } from '@/shell/language'
import { replicas } from '@/shell/live'

/** What stands on the board for an ending; nothing until it is complete. */
export function endTaskFor(ending: Ending): EndTask | undefined {
  if (ending.kind === 'archive') {
    const days = archiveDaysOf(ending.days)
    // Compared with undefined rather than tested for truth, so that a 0 would not be taken for a
    // missing number.
    if (days === undefined) return undefined
    const title = t('library.nutrition.programs.DAYSAFTER', { count: days })
    // The title needs the days as a number to choose its wording, while the task itself carries
    // them as text.
    return { type: 'archiveClient', title, days: String(days) }
  }
  // All endings other than archiving pass through here; if there is no complete next program, the
  // undefined result is handed on below.
  const next = nextProgramOf(ending)
  // The name is looked up among the loaded programs and is null if the program is not there. The
  // time of change is read anew at each call, so two results for the same ending can differ.
  return (
    next && {
      id: 'nextidProgram',
      type: 'nextProgramStart',
      title: t('library.nutrition.programs.NEXTPROGRAM'),
      cardioText: replicas.Programs.get(next.nextProgramId)?.name ?? null,
      days: next.daysBefore,
      updatedAt: now(),
    }
  )
}
