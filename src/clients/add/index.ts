import { openDialog } from '@/shell/kit'

/** Settles when the dialog is closed again. */
export function openNewClient(): Promise<unknown> {
  return openDialog(() => import('./newClientModal.vue'))
}
