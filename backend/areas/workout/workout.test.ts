/*
 * Plays the workout methods and publications through a test backend, with a page for a client and
 * one for her coach. A fresh backend is filled before each test, so no test sees the tasks of
 * another. `place` puts a task into the store without going through a page; the test then calls or
 * subscribes as one of the users and compares the answer or the stored record.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import type { NewTask, TaskOf } from '@/records/planning'
import { addExercise, usesOf, type SimpleItem, type SupersetItem, type WorkoutItem } from '@/records/training'
import { commentPlace, withSet } from '@/records/workout'
import { addTask } from '@backend/areas/planning/writing'
import { dayMs, type Context } from '@backend/engine'
import { addClientOf, addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'

/**
 * Both clients belong to the same coach, and each has one result photo, `of-eva` or `of-luis`.
 * That lets a test offer a photo which the coach's other client owns.
 */
function fill(context: Context): void {
  const { store, now } = context
  addStaff(context, 'coach')
  for (const _id of ['eva', 'luis']) {
    addClientOf(context, 'coach', _id)
    const file = { name: 'a.jpg', size: 1, extension: 'jpg', mime: 'image/jpeg', owner: _id, team: 'coach' }
    store.Images.insert({
      _id: `of-${_id}`,
      ...file,
      meta: { type: 'resultWorkoutPhoto', clientId: _id, createdAt: now },
    })
  }
}

let backend: Awaited<ReturnType<typeof startTestBackend>>
let eva: TestPage
let coach: TestPage
beforeEach(async () => {
  backend = await startTestBackend(fill)
  eva = await backend.open('eva')
  coach = await backend.open('coach')
})
afterEach(() => backend.stop())

const comment = { comment: 'My knee', date: new Date(), readed: false }
/**
 * With one set each, a single entered set finishes an exercise. In `entered` the squat is done and
 * the row is open, which makes a compliance of 50.
 */
const [squat, row] = ['back-squat', 'barbell-row'].map(
  (_id) => ({ ...addExercise([], { _id, name: _id })[0], sets: 1 }) as SimpleItem,
)
const set = { reps: '10', weight: '61.23' }
const entered = withSet([squat!, row!], { position: 0, set: 0 }, set)
/**
 * The blanks around the comment are stored too: the first test expects `general` back just as it
 * stands here.
 */
const general = { comments: ' Good ', rpe: '7', rate: 4, dateCompleted: '2026-03-01' }

/**
 * `fields` is spread last and so replaces any default, including the whole workout. By default the
 * squat already carries a comment, which results must not lose.
 */
async function place(inDays = 0, fields: object = {}) {
  const workout = { name: 'Legs', description: '', exercises: [{ ...squat, comment }, row] }
  const date = new Date(Date.now() + inDays * dayMs)
  const task = {
    type: 'workout',
    clientId: 'eva',
    professionalId: 'coach',
    title: 'Legs',
    date,
    workout,
    ...fields,
  }
  let id = ''
  await backend.service.run((context) => void (id = addTask(context, task as NewTask)._id))
  // `stored` looks the record up at each call, so it shows the state after the latest change.
  return { id, stored: () => backend.service.records.CalEvents.get(id) as TaskOf<'workout'> }
}

test('a result is stored with the coach’s plan and the stored comments, and can be taken back', async () => {
  const { id, stored } = await place()
  const planned = stored()
  // The notes stand for a change to the plan that is sent along with a result. The stored notes
  // must stay empty.
  const forged = entered.map((item) => ({ ...item, notes: 'Take it easy' }))
  // Sharing is asked for, but this task names no group, so `null` is stored. The last argument is
  // ignored: that a client entered the result follows from who calls.
  await eva.call('setWorkoutResults', id, forged, general, ['of-eva'], true, true)

  expect(stored()).toMatchObject({ completed: true, shareWithGroup: null })
  expect(stored().completedByProfessional).toBeUndefined()
  expect(stored().workout).toMatchObject({
    exercises: [{ status: 'completed', notes: '', comment, result: { sets: [set] } }, { status: 'pending' }],
    images: ['of-eva'],
    resultGeneral: { ...general, dateCompleted: new Date('2026-03-01T00:00Z'), compliance: 50 },
  })

  await coach.call('setWorkoutResults', id, entered, general, ['of-eva'], null)
  expect(stored().completedByProfessional).toBe(true)

  const reset = await eva.call('resetWorkoutResults', { _id: id })
  // Apart from the time of the update, nothing may remain of the result: images, rating, sharing
  // and the mark of the professional are all gone, while the plan and its comment are as before.
  expect({ ...reset, updatedAt: planned.updatedAt }).toEqual(planned)
})

test('a set that is entered later counts, also where its exercise stays unfinished', async () => {
  const plan = [{ ...squat!, sets: 4 }]
  const { id, stored } = await place(0, { workout: { name: 'Legs', description: '', exercises: plan } })
  const first = withSet(plan, { position: 0, set: 0 }, set)
  // The second call raises the sets done from one to two of four. As that differs from what is
  // stored, the compliance of the first call isn't kept, and 2 of 4 gives 50.
  for (const items of [first, withSet(first, { position: 0, set: 1 }, set)])
    await eva.call('setWorkoutResults', id, items, general, [], null)
  expect(stored().workout.resultGeneral!.compliance).toBe(50)
})

test('what was done stays when the coach edits the plan, before its result comes and after', async () => {
  const { id, stored } = await place()
  const lunge = addExercise([], { _id: 'lunge', name: 'lunge' })[0]!
  const replan = (...exercises: WorkoutItem[]) =>
    coach.call('updateEventToClient', { workout: { name: 'Legs', description: '', exercises } }, id)
  // An exercise that has left the plan but is kept for its result or comment is recognised by its
  // `unplanned` property.
  const kept = () => stored().workout.exercises.filter((item) => 'unplanned' in item)

  // She has sent her result before she could know of the change.
  const { seenVersion: heard } = eva.connection
  // `heard` was read before the coach's first change, so each `finish` arrives as from a page that
  // doesn't know the new plan.
  const finish = () =>
    eva.connection.call('setWorkoutResults', [id, entered, general, [], null], { title: 'Finish', heard })
  await replan(row!)
  // Accepted although the page is behind, because the task isn't completed yet. The squat is no
  // longer planned and comes back as an unplanned item; with the open row beside it, the
  // compliance is 50.
  await finish()
  const done = { exerciseId: 'back-squat', status: 'completed', result: { sets: [set] } }
  expect([kept(), stored().workout.resultGeneral!.compliance]).toMatchObject([[done], 50])

  await replan(lunge, row!)
  // The same call now meets a completed task that has changed since, and would overwrite a result.
  await refused(finish(), 'changed-meanwhile')
  // Correcting a comment is no answer to what was planned since.
  await eva.call(
    'setWorkoutResults',
    id,
    stored().workout.exercises,
    { ...general, comments: 'Hm' },
    [],
    null,
  )
  // The list now holds lunge, row and squat, with only the squat done. Worked out anew, the
  // compliance would no longer be 50; it stays because the sets done are the same.
  expect([kept(), stored().workout.resultGeneral]).toMatchObject([[done], { comments: 'Hm', compliance: 50 }])

  // Emptying the only set changes what is done, so this time the compliance is worked out again
  // and falls to 0.
  const emptied = withSet(entered, { position: 0, set: 0 }, { reps: '', weight: '' })
  await eva.call('setWorkoutResults', id, emptied, general, [], null)
  // What she has said about it stays too.
  expect([kept(), stored().workout.resultGeneral!.compliance]).toMatchObject([
    [{ comment, status: 'pending' }],
    0,
  ])
})

test('what she has done of a workout that was deleted meanwhile brings it back, unless a result was deleted', async () => {
  const { id, stored } = await place()
  const remove = () => coach.call('removeEventToClient', { _id: id })
  await remove()
  // For the coach a deleted task is out of reach; only the client, who may still be training, can
  // bring it back by sending her result.
  await refused(coach.call('setWorkoutResults', id, entered, general, [], null))
  await eva.call('setWorkoutResults', id, entered, general, [], null)
  expect(stored()).toMatchObject({ removed: false, completed: true })
  // Whoever was asked about an open workout has not agreed to lose her results.
  await refused(coach.call('removeEventToClient', { _id: id, completed: false }), 'changed-meanwhile')
  // Without the condition `completed: false` the removal goes through. A result is deleted along
  // with the task this time, so even the client can't bring it back.
  await remove()
  await refused(eva.call('setWorkoutResults', id, entered, general, [], null))
})

test('a comment on an exercise that is no longer there arrives after the result', async () => {
  const { id, stored } = await place(0, { workout: { name: 'Legs', description: '', exercises: [row] } })
  const write = () =>
    eva.call('addExerciseComment', {
      _calEventId: id,
      ...commentPlace(squat!),
      _comment: 'Ouch',
      _date: comment.date,
    })
  // While the workout is open, the missing squat isn't added and the comment is refused. Once the
  // workout is completed, the very same call succeeds and appends the squat as an unplanned item.
  await refused(write(), 'exercise-not-in-workout')
  // The row is sent without any set, which is still enough to complete the workout.
  await eva.call('setWorkoutResults', id, [row!], general, [], null)
  await write()
  expect(stored().workout.exercises).toMatchObject([
    { exerciseId: 'barbell-row' },
    {
      exerciseId: 'back-squat',
      name_provisional: 'back-squat',
      unplanned: true,
      comment: { comment: 'Ouch' },
    },
  ])
})

test('a result is refused with another client’s photo, a weight below zero, or for another kind of task', async () => {
  const { id, stored } = await place()
  // The coach looks after both clients, so this is refused because the photo belongs to someone
  // other than the task's client.
  await refused(coach.call('setWorkoutResults', id, entered, general, ['of-luis'], null), 'file-not-found')
  const ahead = { ...general, dateCompleted: '2130-01-01' }
  await refused(coach.call('setWorkoutResults', id, entered, ahead, [], null), 'date-in-future')
  const negative = withSet(entered, { position: 0, set: 0 }, { reps: '1', weight: '-5' })
  await refused(eva.call('setWorkoutResults', id, negative, general, [], null), 'invalid-argument')
  // None of the refused calls may have completed the task on its way.
  expect(stored().completed).toBe(false)
  // `place` gives this task a workout as well, so it is the type that decides and not the content.
  const cardio = await place(0, { type: 'cardio' })
  await refused(eva.call('setWorkoutResults', cardio.id, [], general, [], null), 'invalid-argument')
})

test('a client gets, and does, only the tasks of the days that are shown to him', async () => {
  const [near, far] = [await place(2), await place(5)]
  const message = await place(1, { type: 'programMsg', msgText: 'Surprise' })
  // The empty id stands for a task that isn't there. Subscribing to it must give no records rather
  // than fail.
  for (const id of [near.id, far.id, message.id, '']) await eva.subscribe('calEventOfClient', id)
  const got = () => [near, far, message].map(({ id }) => !!eva.records.CalEvents.get(id))
  // The message is due tomorrow, earlier than both workouts, and still isn't shown to the client
  // ahead of its day.
  expect(got()).toEqual([true, true, false])

  // With three days shown, the workout in two days stays and the one in five days disappears from
  // the open subscription.
  await coach.call('visibleDaysProgram', 3)
  await expect.poll(got).toEqual([true, false, false])
  await refused(eva.call('setWorkoutResults', far.id, entered, general, [], null), 'gone-meanwhile')
  // Has to come before the subscription for the near workout: both tasks use the same exercises,
  // so afterwards an empty list could no longer be expected.
  await eva.subscribe('exercisesOfCalEvent', far.id)
  expect(eva.records.Exercises.all()).toEqual([])
  await eva.subscribe('exercisesOfCalEvent', near.id)
  expect(eva.records.Exercises.all()).toHaveLength(2)

  // Three days later the far workout is two days ahead and within the shown days again, and the
  // near one, now in the past, stays visible.
  await backend.moveClock({ days: 3 })
  await expect.poll(got).toEqual([true, true, false])
})

test('whoever is training goes on reading the exercises of a workout that is deleted meanwhile', async () => {
  const { id } = await place()
  for (const name of ['calEventOfClient', 'exercisesOfCalEvent'] as const) await eva.subscribe(name, id)
  await backend.moveClock({ minutes: 1 })
  await coach.call('removeEventToClient', { _id: id })
  await expect.poll(() => eva.records.CalEvents.get(id)).toBeUndefined()
  // The task has left the page, but its exercises stay, because `exercisesOfCalEvent` also answers
  // whoever may still record a result.
  expect(eva.records.Exercises.all()).toHaveLength(2)
})

test('a sheet is mailed to the stored address, with its look and without anything that could act', async () => {
  // Each part tests one rule: `position` isn't among the permitted styles, `url(…)` isn't a plain
  // value, and the script, the form, the `javascript:` link and the `onerror` handler must all go.
  // The colour, the link's text and the picture remain.
  const markup = `<h1 style="color:rgb(1, 2, 3);position:fixed;background-color:url(https://else.test)">Legs</h1>
    <script>a()</script><style>*{}</style><form><input></form><a href="javascript:a()">Squat &amp; row</a>
    <img src="https://pictures.test/a.jpg" onerror="a()">`
  // The address in the argument is a decoy: the mail must go to the one stored with the user.
  await eva.call(
    'sendPrint',
    { _id: 'eva', personalData: { email: 'other@else.test' } } as never,
    {},
    markup,
    'Legs',
  )
  const [mail] = backend.service.hidden.Mails.all()
  expect(mail!.to).toBe(backend.service.records.Users.get('eva')!.emails[0]!.address)
  expect(mail!.html!.replace(/\n */g, '')).toBe(
    '<h1 style="color:rgb(1, 2, 3)">Legs</h1><a>Squat &amp; row</a><img src="https://pictures.test/a.jpg" />',
  )
  // The heading starts a line of its own, and `&amp;` is turned back into a plain character for
  // the text version.
  expect(mail!.text).toBe('Legs\nSquat & row')
})

const member = { supersetExerciseId: 'back-squat_0', supersetName_provisional: 'Squat', supersetTarget: '' }
/**
 * Every superset made here has the same member, so only the id of the superset tells two of them
 * apart.
 */
const superset = (exerciseId: string, sets: object[] = []) =>
  ({
    type: 'superset',
    exerciseId,
    rounds: 1,
    status: '',
    supersetExercises: [{ ...member, result: { sets } }],
  }) as SupersetItem

test('a comment belongs to one member of one superset, and is unread until the team has seen it', async () => {
  const exercises = [squat!, superset('superset0'), superset('superset1')]
  const { id, stored } = await place(0, { workout: { name: 'Legs', description: '', exercises } })
  const at = { _calEventId: id, ...commentPlace(member, { exerciseId: 'superset1' }) }
  // Gives one mark for each use of the squat, in the order of the plan: alone, in `superset0`, in
  // `superset1`. `undefined` means that there is no comment.
  const marks = () => usesOf(stored().workout.exercises, 'back-squat').map((use) => use.comment?.readed)
  const write = (_comment: string, place = at) =>
    eva.call('addExerciseComment', { ...place, _comment, _date: comment.date })

  expect(await eva.call('searchExerciseComment', at)).toBeFalsy()
  await write('Ouch')
  expect(marks()).toEqual([undefined, undefined, false])
  expect(await coach.call('searchExerciseComment', at)).toEqual({
    comment: 'Ouch',
    date: comment.date,
    name: 'Squat',
  })
  // Marking as read is for staff, so a client can't do it for her own comment.
  await expect(eva.call('setCommentReadedTrue', at)).rejects.toThrow()
  await coach.call('setCommentReadedTrue', at)
  expect(marks()).toEqual([undefined, undefined, true])
  // An empty text is stored like any other and makes the comment unread again.
  await write('')
  expect(marks()).toEqual([undefined, undefined, false])
  // The workout is still open, so an unknown superset is refused instead of being added.
  await refused(write('Lost', { ...at, _superSetId: 'superset7' }), 'exercise-not-in-workout')
  await expect((await backend.open('luis')).call('searchExerciseComment', at)).rejects.toThrow()
})

/**
 * Serves both as the moment that picks the month and as the date expected for day 1, which the
 * history puts at noon UTC.
 */
const march = new Date('2026-03-01T12:00Z')

test('an exercise’s history goes by the day of doing, with the best of all its sets', async () => {
  const done = (day: string, exercises: object[], completed = true) =>
    place(0, {
      completed,
      workout: { name: 'Legs', exercises, resultGeneral: { dateCompleted: new Date(day) } },
    })
  // The suffix `_1` marks a use of the squat in a plan. The history is asked for `back-squat`, and
  // later for `back-squat_2`, and must find the same days.
  const lifted = (reps: string, weight: string) => ({
    ...squat,
    exerciseId: 'back-squat_1',
    result: { sets: [{ reps, weight }] },
  })
  await done('2026-03-31', [lifted('12', '9')])
  // On this day 12 repetitions come from one use and 80 from the other, so the two maxima needn't
  // belong to the same set. It is placed after the 31st, yet must be listed first.
  await done('2026-03-01', [lifted('12', '9'), superset('superset0', [{ reps: '3', weight: '80' }])])
  // Adds no day to the history, as the squat's only set is empty. The next two tasks are left out
  // as well, one for not being completed and one for falling in April; their 200 would show up in
  // a maximum.
  await done('2026-03-02', [lifted('', ''), row!])
  await done('2026-03-03', [lifted('1', '200')], false)
  await done('2026-04-01', [lifted('1', '200')])

  const days = await eva.call('getExerciseMontHistory', 'back-squat', undefined, march, 50)
  expect(days).toMatchObject([
    { day: 1, date: march, maxWeight: 80, maxReps: 12, resultsOfDay: [{}, {}] },
    { day: 31, maxWeight: 9, maxReps: 12 },
  ])
  expect(await coach.call('getExerciseMontHistory', 'back-squat_2', 'eva', march, 50)).toEqual(days)
  await expect(eva.call('getExerciseMontHistory', 'back-squat', 'luis', march, 50)).rejects.toThrow()
})

test('a cardio’s history adds up each day, also what was planned under its name alone', async () => {
  const target = {
    time: { hours: '', minutes: '40', seconds: '5' },
    distance: '0,1',
    steps: 10,
    dateCompleted: march,
  }
  const done = { type: 'cardio', workout: undefined, title: 'Run', completed: true, resultCardio: { target } }
  // The task without a library id counts because its title is `Run`. The ride has the same title
  // but an id of its own, and is left out.
  for (const cardioLibraryId of ['run', 'run', undefined, 'ride'])
    await place(0, { ...done, cardioLibraryId })

  // Three tasks are added up: 40 minutes and 5 seconds are 2405 seconds, three times that is 7215,
  // or 02:00:15. The distance `0,1`, written with a comma, adds up to 0.3, and calories that were
  // never entered count as 0.
  expect(await coach.call('getCardioMontHistory', 'run', 'eva', march, 50, 'Run')).toMatchObject({
    time: [{ day: 1, maxWeight: { seconds: 7215, hour: '02:00:15' } }],
    distance: [{ maxWeight: 0.3 }],
    steps: [{ maxWeight: 30 }],
    calories: [{ maxWeight: 0 }],
    general: [{ date: march, results: [{ time: '00:40:05' }, {}, {}] }],
  })
})
