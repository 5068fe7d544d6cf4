import { watch } from 'vue'
import { toastFailure } from '../alerts/toasts'
import type { QuestionState } from './useQuestion'

/** For an answer that no `<Loaded>` draws: the page goes on without it, and says why. */
export function toastFailuresOf({ error }: Pick<QuestionState, 'error'>): void {
  watch(error, (reason) => reason && toastFailure(Object.assign(new Error(reason), { reason })))
}
