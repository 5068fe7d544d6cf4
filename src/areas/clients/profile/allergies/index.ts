import type { Client } from '@/records'
import { openDialog } from '@/shell/kit'
import { merged } from '@/store'

export { allergyNames } from './names'

/** The checklist over a form, which goes on taking in meanwhile what a colleague saves. */
export async function editAllergies(form: { allergies: string[] }): Promise<void> {
  const before = [...form.allergies]
  const edited = await openDialog(() => import('./addAllergiesModal.vue'), { allergies: before })
  if (edited) form.allergies = merged(before, edited, [...form.allergies]).value
}

export const showAllergies = (client: Client) => openDialog(() => import('./allergiesModal.vue'), { client })
