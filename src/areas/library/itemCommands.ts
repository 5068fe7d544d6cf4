import { assignedKinds } from '@/records/assigning'
import type { LibraryItem, LibraryKind } from '@/records/library'
import type { Command } from '@/shell/kit/table'

interface ItemCommand extends Omit<Command<LibraryItem>, 'action'> {
  kinds: LibraryKind[]
  /** Loads its area when it is pressed: `(item, kind) => import('@/areas/…').then((area) => area.assign(item, kind))`. */
  run(item: LibraryItem, kind: LibraryKind): unknown
}

const assigning = () => import('@/areas/assigning')
const assignable = Object.values(assignedKinds).map(({ from }) => from)

/** What other areas do with an item, such as assigning it. Each kind's list offers these after its own commands. */
const itemCommands: ItemCommand[] = [
  { type: 'assign', kinds: assignable, run: async (item, kind) => (await assigning()).assign(item, kind) },
  {
    type: 'unassign',
    kinds: assignable,
    run: async (item, kind) => (await assigning()).unassign(item, kind),
  },
]

export function commandsFor(kind: LibraryKind): Command<LibraryItem>[] {
  return itemCommands
    .filter(({ kinds }) => kinds.includes(kind))
    .map((command) => ({ see: 'all', ...command, action: (item) => command.run(item, kind) }))
}
