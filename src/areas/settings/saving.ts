import { showMessage, showDone, showAlertAndWait } from '@/shell/kit'
import { t } from '@/shell/language'

/** Shows why something was not sent or saved. The text is HTML. */
export function tellRefusal(text: string): void {
  showMessage(text, { icon: 'warning' })
}

/** Shows several reasons, one after the other. */
export async function tellRefusals(texts: string[]): Promise<void> {
  const buttons = { confirm: { text: t('dashboard.swal.OK'), closeModal: true } }
  for (const text of texts) await showAlertAndWait({ text, icon: 'warning', buttons })
}

export function tellPreferencesUpdated(): void {
  showDone(t('dashboard.swal.CONGRAT'), t('dashboard.swal.PREFERENCESUPDATED'))
}
