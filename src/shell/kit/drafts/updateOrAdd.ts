import { t } from '@/shell/language'
import type { Refusal } from '@/store'
import { confirmed } from '../alerts/alert'
import { reasonText } from '../alerts/reasonText'

/**
 * Saves the content of an editor, either as a change to a stored record or as a new one. If the record has been
 * deleted meanwhile, or can't be changed any more, the user can save the content as a new record, so that nothing is
 * lost:
 *
 *     await updateOrAdd(stored && (() => qvCall('updateForm', { ...form, _id })), () => qvCall('addFormQuestions', form))
 */
export async function updateOrAdd<Updated, Added>(
  update: (() => Promise<Updated>) | false | undefined,
  add: () => Promise<Added>,
): Promise<Updated | Added> {
  if (!update) return add()
  try {
    return await update()
  } catch (error) {
    const isGone = /^((note-)?not-found|approved-meanwhile)$/.test((error as Refusal).reason ?? '')
    if (!isGone || !(await savesAnew(reasonText(error)))) throw error
  }
  return add()
}

const savesAnew = (why: string) =>
  confirmed({
    title: t('kit.draft.SAVE_ANEW'),
    text: why,
    cancel: t('dashboard.swal.CANCEL'),
    confirm: t('payments.resume.SAVE'),
  })
