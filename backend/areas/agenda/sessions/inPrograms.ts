import type { ProgramBody } from '@/records/programs'
import { same } from '@/store'
import { shelvesOf } from '@backend/access'
import type { Context } from '@backend/engine'

/**
 * Changes the bodies of all the team's programs: also of those that have left the library, which may be handed out
 * again, and of changes that are in review.
 */
export function changeInPrograms(
  { store }: Pick<Context, 'store'>,
  team: string,
  change: (body: ProgramBody) => ProgramBody,
): void {
  for (const shelf of shelvesOf(store, 'Programs'))
    for (const { _id, program } of shelf.find({ team })) {
      const changed = program && change(program)
      if (!same(changed, program)) shelf.update(_id, { program: changed })
    }
}
