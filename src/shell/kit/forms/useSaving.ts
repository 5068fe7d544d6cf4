import { t } from '@/shell/language'
import { showDone } from '../alerts/alert'
import { useAction, type Action } from './useAction'

/** Stores a block of settings, and says so once the backend has. */
export function useSaving(call: () => Promise<unknown>, textKey?: string): Action {
  return useAction(async () => {
    await call()
    tellSaved(textKey)
  })
}

export function tellSaved(textKey = 'profileprof.edit.UPDATE'): void {
  showDone(t('rovorizovide.PERFECT'), t(textKey))
}
