import { t } from '@/shell/language'
import { same } from '@/store'
import { quelvoSwal } from '../alerts/alert'
import type { Drafts } from './drafts'

export interface ResumeQuestion {
  title: string
  /** Markup. */
  text: string
}

/** Offers unsaved work back. Merely closing the question never answers, so only a no loses work. */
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
  /** Brings true when something was stored. */
  open(): Promise<boolean | undefined>
}

/** Opens an editor that keeps its draft. Whoever closes it on unsaved work is asked at once whether to go on with that. */
export async function openWithDraft<Value, Destination>(
  opening: Opening<Value, Destination>,
): Promise<boolean> {
  const { drafts, destination, question, open } = opening
  const { pathname } = location
  if (await open()) return true
  const left = drafts.latest((other) => same(other, destination))
  // On another page nobody thinks of it, and the page that offers it back will ask.
  if (!left || location.pathname !== pathname) return false
  if (await asksToResume(question(left.value))) return openWithDraft(opening)
  drafts.discard(destination)
  return false
}
