import { t } from '@/shell/language'
import { same } from '@/store'
import { quelvoSwal } from '../alerts/alert'
import type { Drafts } from './drafts'

export interface ResumeQuestion {
  title: string
  /** HTML. */
  text: string
}

/**
 * Asks whether to continue with unsaved work. If the question is closed without an answer, the promise never settles,
 * so the work is only discarded after a "no".
 */
export async function asksToResume(question: ResumeQuestion): Promise<boolean> {
  return !!(await quelvoSwal({
    ...question,
    icon: 'info',
    buttons: {
      cancel: { text: t('clients.tags.NO'), value: false, type: 'secondary', closeModal: true },
      confirm: { text: t('profileprof.complete.CONTINUE'), value: true, type: 'primary', closeModal: true },
    },
  }))
}

interface Opening<Value, Destination> {
  drafts: Drafts<Value, Destination>
  destination: NoInfer<Destination>
  question(draft: NoInfer<Value>): ResumeQuestion
  /** Opens the editor. Resolves with true when something was saved. */
  open(): Promise<boolean | undefined>
}

/**
 * Opens an editor that keeps a draft. If it is closed with unsaved work, the user is asked whether to continue with
 * it.
 */
export async function openWithDraft<Value, Destination>(
  opening: Opening<Value, Destination>,
): Promise<boolean> {
  const { drafts, destination, question, open } = opening
  const { pathname } = location
  if (await open()) return true
  const left = drafts.latest((other) => same(other, destination))
  // After a change of page, the question would come unexpectedly. The editor's page asks it when the user returns.
  if (!left || location.pathname !== pathname) return false
  if (await asksToResume(question(left.value))) return openWithDraft(opening)
  drafts.discard(destination)
  return false
}
