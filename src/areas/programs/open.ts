import type { NextProgram, ProgramBody } from '@/records/programs'
import { openDialog } from '@/shell/kit'
import { router } from '@/shell/pages/router'

/** On a program, an entry of the review queue, or "new". Opened from a client's calendar, cancelling leads back there. */
export function openProgramEditor({ programId, clientId }: { programId: string; clientId?: string }) {
  return router.push({
    name: 'libraryProgramsView',
    params: { programId },
    query: clientId ? { clientId } : {},
  })
}

export interface ProgramToView {
  program: ProgramBody
  /** A moment or a day, "YYYY-MM-DD". With it the days have dates instead of numbers. */
  startDate?: Date | string
  scrollToToday?: boolean
  /** Named below the last day. */
  nextProgram?: Pick<NextProgram, 'nextProgramId'>
}

export const viewProgram = (shown: ProgramToView) =>
  openDialog(() => import('./whole/viewProgramCompleteModal.vue'), shown)
