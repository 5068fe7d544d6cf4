import { t } from '@/shell/language'
import { quelvoSwal } from '../alerts/alert'

/** Offers unsaved work back; the text is markup. Merely closing the question never answers, so only a no loses work. */
export async function asksToResume(question: { title: string; text: string }): Promise<boolean> {
  return !!(await quelvoSwal({
    ...question,
    icon: 'info',
    buttons: {
      cancel: { text: t('clients.tags.NO'), value: false, type: 'secondary', closeModal: true },
      confirm: { text: t('profileprof.complete.CONTINUE'), value: true, type: 'primary', closeModal: true },
    },
  }))
}
