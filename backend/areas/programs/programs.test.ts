/*
 * Runs the program methods through a test backend as three people and checks both the answers and
 * what is stored. One backend serves the whole run, so records made by one test are still there in
 * the next, and a test keeps to the ids that its own calls returned. `program` and `linked` build
 * valid content, which the tests then spoil, enlarge or link. Where a method would refuse the
 * state that a test needs, the test writes to the store directly.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import {
  addTask,
  addWeek,
  daysOf,
  endTaskOf,
  newProgramBody,
  PROGRAM_LIMITS,
  withEndTask,
  type ProgramContent,
  type TaskDraft,
} from '@/records/programs'
import { addLibraryTeam, startTestBackend, type TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'

let backend: Awaited<ReturnType<typeof startTestBackend>>
/**
 * Ann and Carl share a team, in which a new program of Carl's needs her validation. Rob belongs to
 * another team.
 */
let ann: TestPage, carl: TestPage, rob: TestPage

beforeAll(async () => {
  backend = await startTestBackend(addLibraryTeam)
  ;[ann, carl, rob] = [await backend.open('ann'), await backend.open('carl'), await backend.open('rob')]
})
afterAll(() => backend.stop())

const now = new Date()
/**
 * Reads the record past all access checks, and anew at each call, so an assertion after a save
 * sees the result of that save.
 */
const stored = (id: string) => backend.service.records.Programs.get(id)!

function program(name: string, task: TaskDraft = { type: 'bodyStats', title: 'Measures' }): ProgramContent {
  // The body has two weeks, so the 9 is wrong and shows whether the server counts for itself. Days
  // are counted from one here: day 8 is the first day of the second week, which `full` finds at
  // index 7.
  return { name, description: '', weeksCounter: 9, program: addTask(addWeek(newProgramBody()), 8, task, now) }
}

function linked(content: ProgramContent, nextProgramId: string): ProgramContent {
  // This task disagrees with the link below: it has no name and says 1 day, while the link says 3.
  // The stored task thus shows which of the two was followed.
  const task = {
    id: 'nextidProgram',
    type: 'nextProgramStart',
    title: 'Next',
    cardioText: null,
    days: 1,
    updatedAt: now,
  } as const
  const nextProgram = { nextProgramId, startDate: 'daysBeforeProg', daysBefore: 3 } as const
  return { ...content, nextProgram, program: withEndTask(content.program, task) }
}

test('the link decides where its task stands, and a save without it removes both', async () => {
  const next = await ann.call('addProgramPrivate', program('Second'))
  const id = await ann.call('addProgramPrivate', linked(program('First'), next))
  expect(stored(id).weeksCounter).toBe(2)
  // Two weeks are 14 days, and 3 days before their end is index 14 - 3 = 11. The text is the name
  // of the linked program, in place of the null that was sent.
  expect(daysOf(stored(id).program)[11]!.dayTasks).toMatchObject([{ cardioText: 'Second', days: 3 }])

  // The body still contains the task that starts the next program. Without the link the shape
  // drops that task too.
  await ann.call('updateProgram', { ...stored(id), nextProgram: undefined }, id, null)
  expect([stored(id).nextProgram, endTaskOf(stored(id).program)]).toEqual([undefined, undefined])
})

test("a program names nothing of another team's", async () => {
  const next = await rob.call('addProgramPrivate', program('His'))
  const formId = (await rob.call('addFormQuestions', {
    name: 'His',
    questions: [{ question: 'Why?' }],
  })) as string
  // The shape refuses this while it reads the arguments, since the linked program is neither of
  // Ann's team nor of the platform. The form below meets the same check.
  await refused(ann.call('addProgramPrivate', linked(program('Hers'), next)), 'not-allowed')
  await refused(
    ann.call('addProgramPrivate', program('Hers', { type: 'programForm', title: '', formId, time: '12' })),
    'not-allowed',
  )
})

/**
 * A session that is valid as it stands, so the case that adds an address to it can fail through
 * that address alone.
 */
const session = {
  owner: 'ann',
  title: 'Call',
  details: '',
  date: '09:30',
  duration: 30,
  sessionType: 'online',
  removed: false,
  createdAt: now,
  updatedAt: now,
} as const

// The odd part of each case is laid over a valid program, so that nothing else can cause the
// refusal.
test.each<[string, Partial<ProgramContent>]>([
  ['no name', { name: ' ' }],
  ['no week', { program: { weeks: [] } }],
  ['a short week', { program: { weeks: [{ id: 'short', weekNumber: 1, weekDays: [] }] } }],
  [
    'archive days in words',
    { program: withEndTask(newProgramBody(), { type: 'archiveClient', title: '', days: 'five' }) },
  ],
  [
    'a script for a link',
    program('Odd', {
      type: 'liveSession',
      title: '',
      session: { ...session, joinURL: 'javascript:alert(1)' },
    }),
  ],
])('a program with %s is refused', (_, odd) =>
  refused(ann.call('addProgramPrivate', { ...program('Odd'), ...odd }), 'invalid-argument'),
)

test('a program has only so many tasks, and one that has more can only become smaller', async () => {
  const full = (name: string, more: number) => {
    const content = program(name)
    const days = daysOf(content.program)
    const [task] = days[7]!.dayTasks
    // The program already has one task, so counting starts at 1 and the total is the limit plus
    // `more`. The copies are spread over all 14 days.
    for (let count = 1; count < PROGRAM_LIMITS.tasks + more; count++) days[count % 14]!.dayTasks.push(task!)
    return content
  }
  const refusal = 'too-many-tasks'
  await refused(ann.call('addProgramPrivate', full('Too large', 1)), refusal)
  const id = await ann.call('addProgramPrivate', full('Large', 0))
  // No method would accept five tasks above the limit, so this record goes straight into the
  // store.
  const older = { ...stored(id), ...full('Older', 5), _id: 'older' }
  await backend.service.run(({ store }) => store.Programs.insert(older))
  const save = (more: number) =>
    ann.call('updateProgram', { ...stored('older'), ...full('Older', more) }, 'older', null)
  await refused(save(6), refusal)
  // This save lowers the stored excess from 5 to 4. That is the new ceiling, so the next save with
  // 5 is refused although the program once had as many.
  await save(4)
  await refused(save(5), refusal)
  // A copy has no earlier version to be compared with, so only the limit itself counts.
  await refused(ann.call('duplicateProgramWorkout', 'older'), refusal)
})

test('the copy of a busy program is free', async () => {
  const id = await ann.call('addProgramPrivate', program('Busy'))
  await backend.service.run(({ store }) =>
    store.Programs.update(id, {
      automation: true,
      runningProcess: { inProgress: true, progressMessage: '1/9' },
    }),
  )
  const copy = stored(await carl.call('duplicateProgramWorkout', id))
  expect(copy).toMatchObject({ name: 'Busy - copy', owner: 'carl', program: stored(id).program })
  // Running work and automation belong to the original. The copy is a new record that takes part
  // in neither.
  expect([copy.runningProcess, copy.automation]).toEqual([undefined, undefined])
})

test("a collaborator's program waits for review with its link, and a rejected change leaves it as it was", async () => {
  const next = await ann.call('addProgramPrivate', program('Later'))
  await refused(carl.call('addProgramPrivate', program('His')), 'needs-validation')
  const { _id } = await carl.call('addProgramToValidate', linked(program('His'), next))
  await ann.call('validateProgram', _id)
  expect(stored(_id)).toMatchObject({ team: 'ann', owner: 'carl', nextProgram: { nextProgramId: next } })

  await carl.call('updateProgramReturnValidation', program('Changed'), _id)
  // While the change is in review, opening the program shows the changed version. Rejecting it
  // brings back the approved one.
  expect(await ann.call('itemToOpen', 'Programs', _id)).toMatchObject({ name: 'Changed', validated: false })
  await ann.call('removeItemToValidate', _id)
  expect(await ann.call('itemToOpen', 'Programs', _id)).toMatchObject({ name: 'His', weeksCounter: 2 })
})

test('nutrition programs stay on their own shelf, and within their team', async () => {
  const { Programs, ProgramsNutrition } = backend.service.records
  const id = await ann.call('addProgramNutriPrivate', program('Cut'))
  await ann.call('updateProgramNutri', program('Lean'), id)
  const copy = await carl.call('duplicateProgramNutri', id)
  await expect(rob.call('removeProgramNutri', id)).rejects.toHaveProperty('reason')
  await ann.call('removeProgramNutri', id)
  // Removal only marks the record. The copy was made before it and is a record of its own, so it
  // stays unmarked.
  expect(ProgramsNutrition.get(id)).toMatchObject({ name: 'Lean', removed: true })
  expect(ProgramsNutrition.get(copy)).toMatchObject({ owner: 'carl', team: 'ann', removed: false })
  expect([Programs.get(id), Programs.get(copy)]).toEqual([undefined, undefined])
})
