import type { Client } from '@/records'
import { openDialog } from '@/shell/kit'

export { allergyNames } from './names'

/** The checklist: answers the edited list, or nothing when it is left without saving. */
export const editAllergies = (allergies: readonly string[]) =>
  openDialog(() => import('./addAllergiesModal.vue'), { allergies })

export const showAllergies = (client: Client) => openDialog(() => import('./allergiesModal.vue'), { client })
