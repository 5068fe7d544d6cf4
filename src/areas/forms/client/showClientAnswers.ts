import type { Client } from '@/records'
import type { SentForm } from '@/records/forms'
import { openDialog } from '@/shell/kit'

/** What a client has answered to one of his questionnaires, or to the first one of his record. */
export const showClientAnswers = (client: Client, form: SentForm | 'initialForm') =>
  openDialog(() => import('./viewInitialFormModal.vue'), { client, form })
