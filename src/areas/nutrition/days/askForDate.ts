/*
 * Shows a message with one confirm button that asks for a date, without waiting for the answer.
 */
import { quelvoSwal } from '@/shell/kit'
import { t } from '@/shell/language'

export function askForDate(): void {
  void quelvoSwal({
    text: t('clients.clientside.nutrition.EMPTYFROMDATE'),
    buttons: { confirm: { text: t('dashboard.swal.CONFIRM'), type: 'primary', closeModal: true } },
  })
}
