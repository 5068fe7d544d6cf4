/*
 * Tests the exercise methods against a running backend with three professionals: ann, cal in her
 * team, and rob with a team of his own. The records are created once and shared by all tests, so
 * the order counts: the last test deletes the exercise that an earlier one still uses. Most checks
 * go through calls as a client would make them, and some then read the stored records directly.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { addItem, perLanguage } from '@/records/library'
import { addExercise, makeSuperset } from '@/records/training'
import type { ExerciseFields } from '@/records/training/exercise'
import { languages } from '@/texts'
import type { Context } from '@backend/engine'
import { addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { platformExercises } from './platform'

let backend: Awaited<ReturnType<typeof startTestBackend>>
let ann: TestPage, cal: TestPage, rob: TestPage

/**
 * A complete set of fields with no link and no photos; whatever is in more replaces these
 * defaults.
 */
const fields = (name: string, tags: string[] = [], more: Partial<ExerciseFields> = {}): ExerciseFields => ({
  name: perLanguage('es', name),
  description: perLanguage('es', ''),
  tags: perLanguage('es', tags),
  url: false,
  images: false,
  ...more,
})

/**
 * The id of ann's exercise, which is known only once fill has run.
 */
let lunge: string

function fill(context: Context) {
  addStaff(context, 'ann')
  addStaff(context, 'cal', { leader: 'ann' })
  addStaff(context, 'rob')
  const { Users, Professionals } = context.store
  // The context given to fill is extended with ann's records, so that addItem works in her name.
  const asAnn = { ...context, user: Users.get('ann'), professional: Professionals.get('ann') }
  const exercise = addItem(asAnn, 'Exercises', fields('Zancada'))
  lunge = exercise._id
  const chosen = { ...exercise, name: 'Zancada' }
  // The second copy of the same exercise gets the id of the first with _1 appended, which is why
  // the circuit below names both ids.
  const twice = addExercise(addExercise([], chosen), chosen)
  addItem(asAnn, 'Workouts', { name: 'Leg day', exercises: twice })
  addItem(asAnn, 'Workouts', { name: 'Circuit', exercises: makeSuperset(twice, [lunge, `${lunge}_1`]) })
  // Contains another exercise only, to show that a deletion leaves unrelated workouts alone.
  addItem(asAnn, 'Workouts', { name: 'Arms', exercises: addExercise([], { ...chosen, _id: 'dip' }) })
}

beforeAll(async () => {
  backend = await startTestBackend(fill)
  ;[ann, cal, rob] = [await backend.open('ann'), await backend.open('cal'), await backend.open('rob')]
  // 'Casa' is stored in lower case, so a search for the tag 'casa' finds this exercise and cal's.
  // The one of rob has the tag too, but must not appear for ann.
  await ann.call('addExercisePrivate', fields('Sentadilla a la silla', ['Casa', 'glúteos']))
  await cal.call('addExercisePrivate', fields('Puente lento', ['casa']))
  await rob.call('addExercisePrivate', fields('Sentadilla ajena', ['casa']))
})
afterAll(() => backend.stop())

const stored = (id: string) => backend.service.records.Exercises.get(id)!

test('the platform’s exercises have names of their own, and ids that a workout can number', () => {
  const all = platformExercises()
  // An underscore in an id would be confused with the number that a workout appends to a repeated
  // exercise.
  expect(all.filter(({ _id }) => _id.includes('_'))).toEqual([])
  for (const language of languages) {
    // A set drops duplicates, so equal sizes mean that no two exercises share a name in this
    // language.
    expect(new Set(all.map(({ name }) => name[language])).size).toBe(all.length)
  }
})

// In these rows, platform true leaves the platform's exercises plus those of the named owners,
// false leaves the platform's out, and null sets no such limit. The searches also cover stray
// accents, double spaces, plurals, and beginnings of words such as 'bulg'.
test.each<[string, boolean | null, string[], 'or' | 'and', string, string[], string[]]>([
  ['sentadílla  silla', null, [], 'or', 'es', [], ['Sentadilla a la silla']],
  ['sentadillas sillas', null, [], 'or', 'es', [], ['Sentadilla a la silla']],
  ['KNIEBEUGE bulg', null, [], 'or', 'de', [], ['Bulgarian split squat']],
  ['push-ups pikes', null, [], 'or', 'en', [], ['Pike push-up']],
  ['bench dips', null, [], 'or', 'en', [], ['Bench dip']],
  ['hip thrust', null, [], 'or', 'es', [], ['Hip thrust']],
  ['', null, ['casa'], 'or', 'en', [], ['Puente lento', 'Sentadilla a la silla']],
  ['', null, ['casa', 'glúteos'], 'and', 'es', [], ['Sentadilla a la silla']],
  ['', null, ['rope', 'calves'], 'and', 'en', [], ['Jump rope']],
  ['', null, ['rope'], 'or', 'es', [], []],
  ['puente', false, [], 'or', 'es', ['cal', 'rob'], ['Puente lento']],
  ['puente', true, [], 'or', 'es', [], ['Glute bridge', 'Single-leg glute bridge']],
  ['puente', true, [], 'or', 'es', ['cal'], ['Puente lento', 'Glute bridge', 'Single-leg glute bridge']],
  ['ajena', null, [], 'or', 'es', [], []],
])('list and count agree on "%s", platform %s, tags %j %s in %s, by %j', async (...row) => {
  const [search, platform, tags, logic, language, owners, names] = row
  const { state, stop } = await ann.subscribe(
    'allExercises',
    20,
    search,
    platform,
    tags,
    logic,
    language,
    0,
    owners,
  )
  // The order counts too. The names compared are the default ones, whatever language was searched:
  // 'KNIEBEUGE bulg' in German finds 'Bulgarian split squat'.
  expect(state.pages!.exercisesGlobal!.map((id) => stored(id).name.default)).toEqual(names)
  expect(await ann.call('countVisibleExercises', search, platform, tags, logic, language, owners)).toBe(
    names.length,
  )
  stop()
})

test('his own tags follow what somebody saves', async () => {
  const ownTags = () => backend.service.records.Professionals.get('rob')!.exerciseTags
  const id = await rob.call('addExercisePrivate', fields('Remo', ['casa', 'erata']))
  expect(ownTags()).toEqual(['casa', 'erata'])
  // The last argument lists the changed tags, but the backend ignores it and compares the two
  // versions itself. 'erata' goes, as no exercise has it any more, while 'casa' stays because
  // 'Sentadilla ajena' still uses it.
  await rob.call('updateExercise', fields('Remo', ['errata']), id, ['errata', 'casa', 'erata'])
  expect(ownTags()).toEqual(['casa', 'errata'])
  await rob.call('removeExercise', id)
  expect(ownTags()).toEqual(['casa'])
})

test('a still image goes with its link', async () => {
  const video = { url: 'https://vimeo.com/1', thumbnailUrl: 'https://stills.test/1.jpg' }
  const id = await rob.call('addExercisePrivate', fields('Salto', [], video))
  expect(stored(id).thumbnailUrl).toBe(video.thumbnailUrl)
  // An update without thumbnailUrl must remove the old one instead of keeping it.
  await rob.call('updateExercise', fields('Salto'), id, [])
  expect(stored(id).thumbnailUrl).toBeUndefined()
})

test('nobody changes what is the platform’s or his leader’s, or shows a file that is not his team’s', async () => {
  // The calls are wrapped in functions so that each starts only when its turn comes and its
  // rejection is awaited at once.
  for (const refused of [
    () => ann.call('updateExercise', fields('Mine'), 'plank', []),
    () => ann.call('removeExercise', 'plank'),
    () => cal.call('updateExercise', fields('Mine'), lunge, []),
    () => ann.call('addExercisePrivate', fields('Photo', [], { images: ['unknown'] })),
  ]) {
    await expect(refused()).rejects.toMatchObject({ reason: 'not-allowed' })
  }
})

test('the workouts that use an exercise are named, and marked when it is deleted', async () => {
  // Splitting a text at n marks gives n + 1 parts, hence the - 1. Searching the JSON also finds
  // marks on exercises nested inside a superset.
  const marks = (name: string) =>
    JSON.stringify(backend.service.records.Workouts.findOne({ name })!.exercises).split('"removed":true')
      .length - 1
  // The names are expected in alphabetical order, although 'Leg day' was added first.
  expect(await ann.call('checklWorkoutsByExerciseId', lunge)).toEqual(['Circuit', 'Leg day'])
  expect(await rob.call('checklWorkoutsByExerciseId', lunge)).toEqual([])
  // This call alone must not mark anything; the marks come with the removal.
  await ann.call('updateExercisesInWorkouts', lunge)
  expect(marks('Leg day')).toBe(0)
  await ann.call('removeExercise', lunge)
  // Both copies are marked in each of the two workouts that use the exercise, inside the superset
  // as well.
  expect(['Leg day', 'Circuit', 'Arms'].map(marks)).toEqual([2, 2, 0])
})
