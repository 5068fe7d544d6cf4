import { tell, tellDone, tellFirst, useAction, type Action } from '@/shell/kit'
import { t } from '@/shell/language'

/** Stores a block of the settings, and says so once the backend has. */
export function useSaving(call: () => Promise<unknown>, textKey?: string): Action {
  return useAction(async () => {
    await call()
    tellSaved(textKey)
  })
}

export function tellSaved(textKey = 'profileprof.edit.UPDATE'): void {
  tellDone(t('rovorizovide.PERFECT'), t(textKey))
}

/** Says why nothing was sent or stored. The text is markup. */
export function tellRefusal(text: string): void {
  tell(text, { icon: 'warning' })
}

/** The same for several reasons, each when the one before has been read. */
export async function tellRefusals(texts: string[]): Promise<void> {
  const buttons = { confirm: { text: t('dashboard.swal.OK'), closeModal: true } }
  for (const text of texts) await tellFirst({ text, icon: 'warning', buttons })
}

export function tellPreferencesUpdated(): void {
  tellDone(t('dashboard.swal.CONGRAT'), t('dashboard.swal.PREFERENCESUPDATED'))
}
