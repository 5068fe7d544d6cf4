import { t } from '@/shell/language'
import { confirmed, type Question } from './alert'

/** Asks "Are you sure?" before something is deleted; `question.text` should say what. */
export function confirmedDeletion(question: Partial<Question>): Promise<boolean> {
  return confirmed({
    title: t('dashboard.swal.SURE'),
    cancel: t('dashboard.swal.NOBACK'),
    confirm: t('dashboard.swal.YESDELETE'),
    danger: true,
    ...question,
  })
}
