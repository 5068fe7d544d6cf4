import { endTaskOf, PROGRAM_LIMITS, type NextProgram, type ProgramContent } from './program'

/** What happens when the program ends, as the editor holds it: `days` is still the text that was typed. */
export type Ending =
  { kind: 'none' } | { kind: 'link'; days: string; programId?: string } | { kind: 'archive'; days: string }

export type EndingProblem = 'no-next-program' | 'link-days' | 'archive-days'

function wholeBetween(text: string, least: number, most: number): number | undefined {
  const number = /^\d+$/.test(text.trim()) ? Number(text) : NaN
  return number >= least && number <= most ? number : undefined
}

/** Read from the leading digits, so that "3 days" counts too. */
export const linkDaysOf = (text: string) => wholeBetween(String(parseInt(text, 10)), 1, 7)

export const archiveDaysOf = (text: string) => wholeBetween(text, 0, PROGRAM_LIMITS.archiveDays)

/** The link is a field of the record; the archiving is known only from its task. */
export function endingOf({ program, nextProgram }: Pick<ProgramContent, 'program' | 'nextProgram'>): Ending {
  if (nextProgram)
    return { kind: 'link', programId: nextProgram.nextProgramId, days: String(nextProgram.daysBefore) }
  const end = endTaskOf(program)
  return end?.type === 'archiveClient' ? { kind: 'archive', days: end.days } : { kind: 'none' }
}

export function problemOfEnding(ending: Ending): EndingProblem | undefined {
  if (ending.kind === 'none') return undefined
  if (ending.kind === 'archive') return archiveDaysOf(ending.days) === undefined ? 'archive-days' : undefined
  if (!ending.programId) return 'no-next-program'
  return linkDaysOf(ending.days) ? undefined : 'link-days'
}

export function nextProgramOf(ending: Ending): NextProgram | undefined {
  if (ending.kind !== 'link' || !ending.programId) return undefined
  const daysBefore = linkDaysOf(ending.days)
  return daysBefore ? { nextProgramId: ending.programId, startDate: 'daysBeforeProg', daysBefore } : undefined
}
