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
  /** Of something stored. Until it is saved it would be lost, also where nothing was changed. */
  isCopy: boolean
}

const longest = 45

/** A long one is cut, so that the question can be read at a glance. */
export function notSaved(title: string): string {
  const name = title.length > longest ? `${title.slice(0, longest - 1)}...` : title
  return t('modals.viewevent.NOTSAVE', { name })
}

/**
 * Whoever leaves such a page gives up what he has entered, and is asked once it has a title. Kept drafts are for those
 * whom a reload or a crash has interrupted.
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
