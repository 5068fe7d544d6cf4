import { warningOnPlans } from '@/areas/assigning'
import { problemOfEnding, type EndingProblem, type ProgramBody } from '@/records/programs'
import { quelvoSwal } from '@/shell/kit'
import { t } from '@/shell/language'
import type { ProgramForm } from '../drafts'

const warnings: Record<EndingProblem | 'no-name', string> = {
  'no-next-program': 'library.nutrition.programs.NOTSAY',
  'link-days': 'library.nutrition.programs.NOTSAYDAY',
  'archive-days': 'library.nutrition.programs.NOTSAYNUMBERDAYS',
  'no-name': 'library.createprogram.COMPLETENAME',
}

/** Whether the program can be saved. If not, a message says what is missing. */
export function isComplete({ name, ending }: ProgramForm): boolean {
  const problem = problemOfEnding(ending) ?? (name.trim() ? undefined : 'no-name')
  if (!problem) return true
  void quelvoSwal({
    title: t('clients.clientside.swal.WOW'),
    text: t(warnings[problem]),
    icon: 'warning',
    buttons: {
      confirm: { text: t('clients.clientside.swal.ACCEPT'), value: true, type: 'primary', closeModal: true },
    },
  })
  return false
}

/**
 * Asks whether to change a program for its clients too. True for the library and the clients, null for the library
 * alone. If the question is closed without a choice, the promise never resolves.
 */
export async function askWhomToUpdate(program: ProgramBody, clients: number): Promise<true | null> {
  const answer = await quelvoSwal({
    title: t('library.createprogram.UPDATE_QUESTION'),
    icon: 'warning',
    text: t('library.createprogram.UPDATE_TITLE', { clients, count: clients }),
    textClass: 'body-regular',
    attention: warningOnPlans(program),
    list: [t('library.createprogram.UPDATE_WARNING_ALL'), t('library.createprogram.UPDATE_WARNING_LIBRARY')],
    listClass: 'test-list-style',
    buttonStyle: 'row',
    buttons: {
      confirm: {
        text: t('library.createprogram.UPDATE_ALL'),
        value: true,
        type: 'primary',
        closeModal: true,
      },
      cancel: {
        text: t('library.createprogram.UPDATE_LIBRARY'),
        value: null,
        type: 'secondary',
        closeModal: true,
      },
    },
  })
  return answer === true || null
}
