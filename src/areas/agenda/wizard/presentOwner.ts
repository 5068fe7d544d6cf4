import { watch } from 'vue'
import { caller, replicas } from '@/shell/live'

/**
 * Makes the signed-in professional the owner if the form's owner has left the team. A colleague may be dismissed
 * while the form is open, or before a draft is taken up again.
 */
export function usePresentOwner(form: () => { owner: string }): void {
  watch(
    () => replicas.Professionals.get(form().owner) !== undefined,
    (isThere) => !isThere && (form().owner = caller().professional!._id),
    { immediate: true },
  )
}
