/*
 * Duplicates and removes programs in the store of the method's context, through the library's
 * shared helpers for adding and removing items.
 */
import { addItem, removeItem } from '../library'
import { copyName } from '../library/copyName'
import type { MethodContext } from '../method'
import { PROGRAM_LIMITS, type Program } from './program'

/** The copy starts without automations, and no client follows it yet. */
export function addCopy(
  context: MethodContext,
  original: Program,
  kind: 'Programs' | 'ProgramsNutrition' = 'Programs',
) {
  const { automation: _automation, runningProcess: _process, ...program } = original
  // The professional's setting comes before the user's own language; it decides how the copy is
  // named.
  const language = context.professional?.preferences.settings?.language ?? context.user?.profile.language
  return addItem(context, kind, {
    ...program,
    name: copyName(program.name, language, PROGRAM_LIMITS.name),
  })
}

/** What the list shows before the backend has answered. */
export const programMethods = {
  // An id that isn't in the store is passed over silently. Without a `kind`, the copy goes to
  // `Programs`.
  duplicateProgramWorkout(context: MethodContext, id: string) {
    const program = context.store.Programs.get(id)
    if (program) addCopy(context, program)
  },
  removeProgram(context: MethodContext, id: string) {
    if (context.store.Programs.get(id)) removeItem(context, 'Programs', id)
  },
}
