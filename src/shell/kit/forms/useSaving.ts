import { t } from '@/shell/language'
import { showDone } from '../alerts/alert'
import { useAction, type Action } from './useAction'

/** An action that saves settings and then shows a message of success. */
export function useSaving(call: () => Promise<unknown>, textKey?: string): Action {
  return useAction(async () => {
    await call()
    tellSaved(textKey)
  })
}

export function tellSaved(textKey = 'profileprof.edit.UPDATE'): void {
  showDone(t('rovorizovide.PERFECT'), t(textKey))
}
