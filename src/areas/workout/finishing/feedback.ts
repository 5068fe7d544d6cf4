import type { TaskOf } from '@/records/planning'
import { teamPreferences } from '@/shell/account/preferences'
import { t } from '@/shell/language'
import { caller, qvCall } from '@/shell/live'
import { dateSlashed } from '@/shell/words/dates'

/** `task` is the task as it was before this result. */
export function postFeedback(task: TaskOf<'workout'>, comment: string): void {
  repeatInChat(task, ` ${heading(task)}`, comment, task.workout.resultGeneral?.comments)
}

/**
 * Repeats a result's comment in the chat if the team's preferences ask for it. An unchanged comment (`before`) is not
 * repeated, since somebody else may have written it.
 */
export function repeatInChat(
  task: { clientId: string },
  opening: string,
  comment: string,
  before = '',
): void {
  if (!comment.trim() || comment === before || !teamPreferences().chat.calEventFeedBackMsg) return
  const _content = `${opening}: \n "${comment}"`
  for (const _to of recipients(task)) {
    // If the message fails, nothing is lost: the comment is also stored with the result.
    qvCall('addMessage', {
      _content,
      _to,
      _target: 'clients',
      _isMassive: false,
      _calEventCompleted: true,
    }).catch(console.warn)
  }
}

function heading({ title: name, date, completed }: TaskOf<'workout'>): string {
  const about = { name, starDate: dateSlashed(date) }
  if (!caller().client) return t('modals.newevent.WORKOUTCOMPLETEDBYPT', about)
  return completed ? t('modals.newevent.WORKOUTEDITED', about) : t('modals.newevent.WORKOUTCOMPLETED', about)
}

function recipients({ clientId }: { clientId: string }): string[] {
  const own = caller().client?.subscriptionData
  if (!own) return [clientId]
  return own.collaboratorId?.length ? own.collaboratorId : [own.professionalId]
}
