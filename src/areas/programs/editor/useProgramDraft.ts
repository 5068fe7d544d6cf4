import { computed } from 'vue'
import { teamOf } from '@/records'
import { endTaskOf, nextProgramOf, withEndTask, type Ending, type Program } from '@/records/programs'
import { useDraft } from '@/shell/kit'
import { caller } from '@/shell/live'
import { wordsOfClash } from '../clashWords'
import { formOf, placeOf, programDrafts } from '../drafts'
import { endTaskFor } from './endTask'

/** The program in the editor. Unsaved changes are kept until it is saved. */
export function useProgramDraft(current: () => Program | undefined) {
  const item = current()
  const stored = computed(() => formOf(current()))
  const draft = useDraft(() => stored.value, {
    isNew: !item,
    drafts: programDrafts,
    destination: placeOf(item),
    wordsOf: wordsOfClash,
  })
  /**
   * The program with numbered days and its final task on the last day, which is recalculated if a colleague adds
   * weeks.
   */
  const program = computed({
    get: () => withEndTask(draft.value.program, endTaskOf(draft.value.program)),
    set: (changed) => (draft.value.program = changed),
  })

  /** The program in the form that the backend's methods take. */
  function payload() {
    const { name, description, ending } = draft.value
    const nextProgram = nextProgramOf(ending)
    const content = {
      ...{ name, description, program: program.value },
      weeksCounter: program.value.weeks.length,
      team: teamOf(caller()),
    }
    return { ...content, ...(nextProgram && { nextProgram }), ...(item && { _id: item._id }) }
  }

  function endWith(ending: Ending): void {
    draft.value.ending = ending
    draft.value.program = withEndTask(draft.value.program, endTaskFor(ending))
  }

  return { draft, program, payload, endWith }
}
