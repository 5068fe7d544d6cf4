import { watch } from 'vue'
import { toast } from '../alerts/toasts'
import { loadingProblem } from './loadingProblem'
import type { QuestionState } from './useQuestion'

/** Shows a toast when a question fails. For answers without a `<Loaded>`, which would show the error itself. */
export function toastFailuresOf({ error }: Pick<QuestionState, 'error'>): void {
  watch(error, (reason) => reason && toast(loadingProblem(reason), 'danger'))
}
