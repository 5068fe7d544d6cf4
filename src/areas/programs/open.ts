import { router } from '@/shell/pages/router'

/** On a program, an entry of the review queue, or "new". */
export const openProgramEditor = (programId: string) =>
  router.push({ name: 'libraryProgramsView', params: { programId } })
