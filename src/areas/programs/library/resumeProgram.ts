import { offerUnsavedItem } from '@/areas/library'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { programDrafts } from '../drafts'
import { openProgramEditor } from '../open'

export const offerUnsavedProgram = () =>
  offerUnsavedItem(programDrafts, {
    question: (_, isStored) => ({
      title: isStored ? t('library.nutrition.programs.NOTSAVEEDIT') : t('library.nutrition.programs.NOTSAVE'),
      text: t('library.nutrition.programs.CONTINUE'),
    }),
    load: (id) => qvCall('programToOpen', id),
    open: (program) => openProgramEditor(program?._id ?? 'new'),
  })
