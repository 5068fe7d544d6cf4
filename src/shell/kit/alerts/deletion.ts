import { t } from '@/shell/language'
import { confirmed, type Question } from './alert'

/** "Are you sure?" before something goes for good; the text says what. */
export function confirmedDeletion(question: Partial<Question>): Promise<boolean> {
  return confirmed({
    title: t('dashboard.swal.SURE'),
    cancel: t('dashboard.swal.NOBACK'),
    confirm: t('dashboard.swal.YESDELETE'),
    danger: true,
    ...question,
  })
}
