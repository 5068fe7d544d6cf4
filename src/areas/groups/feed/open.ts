import { linksOf, mergeGroupPrograms, type CommunityGroup } from '@/records/groups'
import { openDialog } from '@/shell/kit'
import { replicas } from '@/shell/live'
import { dialogs } from '@/shell/pages/dialogs'

export const openThread = (groupId: string, parentId: string) =>
  openDialog(() => import('./threadCommunityModal.vue'), { groupId, parentId })

/**
 * Shows all linked programs as one calendar. If there is only one, the program that follows it is named too. The
 * subscription `getProgramsGroup` has to be loaded.
 */
export function viewGroupPrograms(group: CommunityGroup): void {
  const [first, ...others] = linksOf(group).flatMap(({ programId, startDate }) => {
    const { program, nextProgram } = replicas.Programs.get(programId) ?? {}
    return program ? [{ program, startDate, nextProgram }] : []
  })
  if (!first) return
  const shown = others.length > 0 ? mergeGroupPrograms([first, ...others]) : first
  void openDialog(dialogs.wholeProgram, { ...shown, scrollToToday: true })
}
