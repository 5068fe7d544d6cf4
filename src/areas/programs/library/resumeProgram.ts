/*
 * Offers to continue a program that was left unsaved, by joining the kept program drafts with the
 * question to ask and the way into the editor.
 */
import { offerUnsavedItem } from '@/areas/library'
import { t } from '@/shell/language'
import { programDrafts } from '../drafts'
import { openProgramEditor } from '../open'

export const offerUnsavedProgram = () =>
  offerUnsavedItem(programDrafts, {
    kind: 'Programs',
    // Unsaved changes to a stored program and a program that was never saved get different titles.
    question: (_, isStored) => ({
      title: isStored ? t('library.nutrition.programs.NOTSAVEEDIT') : t('library.nutrition.programs.NOTSAVE'),
      text: t('library.nutrition.programs.CONTINUE'),
    }),
    // A draft without a stored program has no `_id`, so the editor opens on 'new'.
    open: (program) => openProgramEditor(program?._id ?? 'new'),
  })
