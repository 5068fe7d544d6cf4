/*
 * Sends every chosen task on every chosen date to one client and keeps count of what arrived. The
 * returned function starts all sends at once, waits for all of them, and then either finishes,
 * passes on the first failure, or refuses with the counts. A set shared by all calls of one sender
 * records the finished sends, so a retry has to use the same sender.
 */
import { isToday, placeForm } from '@/areas/forms'
import { refuse, type Methods } from '@/records'
import { completeVerticalStep } from '@/shell/account/onboarding'
import { reasonText } from '@/shell/kit'
import { caller, qvCall } from '@/shell/live'
import type { AssignedType } from './tracking'

type Sent = Parameters<Methods['addEventToClient']>[0]
/**
 * Only types that the server call accepts and that tracking also has an event for.
 */
type SentType = AssignedType & Sent['type']

/** A task without its client and date, which the dialog adds. */
export type TaskContent = {
  /**
   * Omit is applied to each type separately, because on the whole union it would keep only the
   * fields that all tasks have in common.
   */
  [Type in SentType]: Omit<Extract<Sent, { type: Type }>, 'clientId' | 'date'>
}[SentType]

export type SendTasks = (tasks: TaskContent[], dates: Date[]) => Promise<void>

/** Adds each task on each date. If some fail, pressing the button again sends only those that are still missing. */
export function taskSender(clientId: string): SendTasks {
  // Lives as long as the sender; a new sender starts empty and would send everything again.
  const stored = new Set<string>()

  async function send(task: TaskContent, date: Date, isSeries: boolean): Promise<void> {
    // Tasks with the same type, title and time count as the same one.
    const key = `${task.type} ${task.title} ${date.getTime()}`
    if (stored.has(key)) return
    const professionalId = caller().professional?._id
    const sent = { ...task, clientId, professionalId, date, completed: false }
    // Forms take their own way. placeForm gets true for today, null for another date of a series,
    // and undefined for another single date.
    if (sent.type !== 'programForm') await qvCall('addEventToClient', sent)
    else await placeForm({ ...sent, insertToday: isToday(date) || (isSeries ? null : undefined) })
    // Reached only after the call has succeeded, so a failed send stays open for the next try.
    stored.add(key)
  }

  return async (tasks, dates) => {
    // One failure doesn't stop the others. Two tasks on three dates give six answers.
    const answers = await Promise.allSettled(
      tasks.flatMap((task) => dates.map((date) => send(task, date, dates.length > 1))),
    )
    const failed = answers.filter((answer) => answer.status === 'rejected')
    // If nothing arrived, the original reason is passed on without counts. Sends skipped as
    // already stored count as successes here, so a retry that fails again for 1 of 3 reports the
    // counts instead.
    if (failed.length === answers.length) throw failed[0]!.reason
    // Also reached when only a part was stored.
    completeVerticalStep('addClientPlan')
    if (failed.length === 0) return
    // These names fill the placeholders `__failed__`, `__all__` and `__why__` in the error text.
    refuse('tasks-not-placed', {
      failed: failed.length,
      all: answers.length,
      why: reasonText(failed[0]!.reason),
    })
  }
}
