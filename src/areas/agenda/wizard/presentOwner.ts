import { watch } from 'vue'
import { caller, replicas } from '@/shell/live'

/** A colleague may be dismissed while something new is planned for him, or before it is taken up again. */
export function usePresentOwner(form: () => { owner: string }): void {
  watch(
    () => replicas.Professionals.get(form().owner) !== undefined,
    (isThere) => !isThere && (form().owner = caller().professional!._id),
    { immediate: true },
  )
}
