import { tell, tellDone, useAction, type Action } from '@/shell/kit'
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

export function tellPreferencesUpdated(): void {
  tellDone(t('dashboard.swal.CONGRAT'), t('dashboard.swal.PREFERENCESUPDATED'))
}
