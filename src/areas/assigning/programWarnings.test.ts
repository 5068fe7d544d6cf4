// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { refuse } from '@/records'
import { freshPlan } from '@/records/nutrition'
import { addTask, newProgramBody, withEndTask, type TaskDraft } from '@/records/programs'
import { applyLanguage } from '@/shell/language'
import { warningOnAssigning } from './programWarnings'

/**
 * The cast allows a draft with few fields. The warnings look at its `type`.
 */
const session = { type: 'liveSession', title: 'Technique', session: { date: '18:00' } } as TaskDraft

/**
 * Refers to a plan by its id, while `ownPlan` also carries the plan itself. Both must lead to the
 * same warning.
 */
const plan = { type: 'nutrition', title: 'Cut', nutritionPlanId: 'cut' } as TaskDraft
const ownPlan = { ...plan, nutritionPlan: { ...freshPlan(1), _id: 'cut' } } as TaskDraft

/**
 * Programs of a week. The first two follow each other, "hidden" leads to one that the caller may not see, and "end"
 * archives clients.
 */
const programs: Record<string, object> = {
  base: linkTo('again'),
  again: linkTo('base'),
  start: linkTo('end'),
  hidden: linkTo('colleagues'),
  fed: { program: addTask(newProgramBody(), 1, plan, new Date()) },
  varied: { program: addTask(newProgramBody(), 1, ownPlan, new Date()) },
  coached: { program: addTask(newProgramBody(), 1, session, new Date()) },
  end: { program: withEndTask(newProgramBody(), { type: 'archiveClient', title: 'End', days: '1' }) },
}

/**
 * Both halves are needed: `archivedAfter` takes the day from the link task and the id from
 * `nextProgram`.
 */
function linkTo(nextProgramId: string) {
  const about = { id: 'nextidProgram' as const, title: 'Next', cardioText: 'Next', updatedAt: new Date() }
  const link = { ...about, type: 'nextProgramStart', days: 1 } as const
  return { program: withEndTask(newProgramBody(), link), nextProgram: { nextProgramId, daysBefore: 1 } }
}

vi.mock('@/shell/live', async (load) => ({
  ...(await load<object>()),
  // Serves both calls of the warnings: `findProgramById` passes an object, `programs.getById` a
  // bare id. An id that isn't in `programs`, such as "colleagues", is refused.
  qvCall: async (_name: string, asked: string | { programId: string }) =>
    programs[typeof asked === 'string' ? asked : asked.programId] ?? refuse('not-allowed'),
}))

// "end" archives seven days after its first day, 5 May. "start" leads to it on 11 May, hence 18
// May.
test.each([
  ['end', 'On 12/05/2031'],
  ['start', 'On 18/05/2031'],
  ['base', undefined],
  ['hidden', undefined],
  ['fed', 'If you’ve changed a nutrition plan for an individual client'],
  ['varied', 'If you’ve changed a nutrition plan for an individual client'],
  ['coached', undefined],
  ['coached', 'Each session in the programme is booked separately for every client', true],
])(
  'before the program “%s” is given to clients, a question says: %s',
  async (program, warning, isForMany = false) => {
    await applyLanguage('en')
    // Compares only the text before the first comma, which is enough to tell the warnings apart.
    const day = async () => (await warningOnAssigning(program, '2031-05-05', isForMany))?.split(',')[0]
    // Repeats the whole call until the text matches, for 20 seconds at most.
    await expect.poll(day, { timeout: 20_000 }).toBe(warning)
  },
)
