import { watch } from 'vue'
import { toastFailure } from '../alerts/toasts'
import type { QuestionState } from './useQuestion'

/** Shows a toast when a question fails. For answers without a `<Loaded>`, which would show the error itself. */
export function toastFailuresOf({ error }: Pick<QuestionState, 'error'>): void {
  watch(error, (reason) => reason && toastFailure(Object.assign(new Error(reason), { reason })))
}
