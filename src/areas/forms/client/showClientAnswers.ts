import type { Client } from '@/records'
import type { SentForm } from '@/records/forms'
import { openDialog } from '@/shell/kit'

/** Shows a client's answers to one of the questionnaires sent, or to the initial one. */
export const showClientAnswers = (client: Client, form: SentForm | 'initialForm') =>
  openDialog(() => import('./viewInitialFormModal.vue'), { client, form })
