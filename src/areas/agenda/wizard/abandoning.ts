import { onBeforeUnmount } from 'vue'
import {
  setLeaveQuestion,
  confirmed,
  asksBeforeLeaving,
  keepsDraftOverReload,
  showDone,
  type Action,
  type Draft,
} from '@/shell/kit'
import { t } from '@/shell/language'

interface Titled {
  draft: Draft<unknown>
  title: () => string
  /** The form holds a copy of a stored item. Until it is saved it would be lost, even if nothing was changed. */
  isCopy: boolean
}

const longest = 45

/** A long one is cut, so that the question can be read at a glance. */
export function notSaved(title: string): string {
  const name = title.length > longest ? `${title.slice(0, longest - 1)}...` : title
  return t('modals.viewevent.NOTSAVE', { name })
}

/**
 * Asks before the user leaves a form that has a title, since what was entered is given up then. Drafts are only kept
 * for a reload or a crash.
 */
export function useAbandoning({ draft, title, isCopy }: Titled, save: Action): void {
  asksBeforeLeaving(() => (draft.changed || (isCopy && !save.done)) && title().trim() !== '')
  keepsDraftOverReload()
  setLeaveQuestion(async () => {
    const isSure = await confirmed({
      title: notSaved(title().trim()),
      text: t('modals.viewevent.QUIT'),
      confirm: t('dashboard.swal.EXITNOSAVE'),
    })
    if (isSure) showDone(t('rovorizovide.PERFECT'), t('modals.viewevent.QUITOK'))
    return isSure
  })
  // A save that is on its way may still be refused.
  onBeforeUnmount(() => save.busy || draft.discard())
}
