import { quelvoSwal } from '@/shell/kit'
import { t } from '@/shell/language'

/** Stays until it has been read. The text is markup. */
export function tellSuccess(title: string, text: string, button = t('modals.clientnotes.CONFIRM')): void {
  const confirm = { text: button, value: true, type: 'primary', closeModal: true } as const
  void quelvoSwal({ title, text, icon: 'success', buttons: { confirm } })
}
