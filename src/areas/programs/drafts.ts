/*
 * Defines the drafts of the program editor: what a form contains, which place a draft belongs to,
 * and how both are derived from a stored program or from none. A form and its place should be made
 * from the same item, so that a draft is kept under the program it was filled from.
 */
import { endingOf, newProgramBody, type Ending, type Program, type ProgramBody } from '@/records/programs'
import { defineDrafts } from '@/shell/kit'

/** All that is entered on the editor's page. */
export interface ProgramForm {
  name: string
  description: string
  program: ProgramBody
  ending: Ending
}

interface ProgramPlace {
  to: 'library'
  /** None for a new program. */
  id?: string
}

export const programDrafts = defineDrafts<ProgramForm, ProgramPlace>('autoSaveProgram')

/**
 * For a new program the id key is absent, not present with the value undefined.
 */
export const placeOf = (item: Program | undefined): ProgramPlace => ({
  to: 'library',
  ...(item && { id: item._id }),
})

export function formOf(item: Program | undefined): ProgramForm {
  // A new program starts with an empty name, which has to be filled in before it can be saved, and
  // with a newly requested body.
  if (!item) return { name: '', description: '', program: newProgramBody(), ending: { kind: 'none' } }
  const { name, description, program } = item
  // The ending is worked out from the whole item, not read from one field. The body is the item's
  // own object, not a copy, so changing it in place would change the item too.
  return { name, description, program, ending: endingOf(item) }
}
