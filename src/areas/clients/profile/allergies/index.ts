/*
 * Opens the dialogs that edit or show a client's allergies, loading each on demand.
 */
import type { Client } from '@/records'
import { editPart, openDialog } from '@/shell/kit'

export { allergyNames } from './names'

/** The checklist over a form. */
export async function editAllergies(form: { allergies: string[] }): Promise<void> {
  const edited = await editPart(
    () => form.allergies,
    (allergies) => openDialog(() => import('./addAllergiesModal.vue'), { allergies }),
  )
  // An empty array is truthy, so a list with everything unticked is taken over too.
  if (edited) form.allergies = edited
}

export const showAllergies = (client: Client) => openDialog(() => import('./allergiesModal.vue'), { client })
