import { showMessage, showDone, showAlertAndWait } from '@/shell/kit'
import { t } from '@/shell/language'

/** Says why nothing was sent or stored. The text is markup. */
export function tellRefusal(text: string): void {
  showMessage(text, { icon: 'warning' })
}

/** The same for several reasons, each when the one before has been read. */
export async function tellRefusals(texts: string[]): Promise<void> {
  const buttons = { confirm: { text: t('dashboard.swal.OK'), closeModal: true } }
  for (const text of texts) await showAlertAndWait({ text, icon: 'warning', buttons })
}

export function tellPreferencesUpdated(): void {
  showDone(t('dashboard.swal.CONGRAT'), t('dashboard.swal.PREFERENCESUPDATED'))
}
