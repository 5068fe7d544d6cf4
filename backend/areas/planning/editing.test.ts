/*
 * Tests how tasks are edited, through the methods a signed-in professional calls. Each test places
 * its own tasks directly in the backend, calls a method as the coach or the trainer, and then
 * reads the stored task again. Two clients of the same team exist, so that an edit meant for Eva
 * can be shown to leave Luis alone. The last test covers mailing a workout.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import type { NewTask, TaskOf, TaskType } from '@/records/planning'
import type { SimpleItem, WorkoutContent } from '@/records/training'
import { dayMs, type Context } from '@backend/engine'
import { addClientOf, addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { addTask } from './writing'

function fill(context: Context): void {
  const { store, now } = context
  addStaff(context, 'coach')
  // A colleague in the coach's team and a collaborator of both clients, who may edit tasks the
  // coach has planned.
  addStaff(context, 'trainer', { leader: 'coach' })
  for (const _id of ['eva', 'luis']) {
    addClientOf(context, 'coach', _id, { collaboratorId: ['trainer'] })
    const file = {
      name: 'a.wav',
      size: 1,
      extension: 'wav',
      mime: 'audio/wav',
      owner: 'coach',
      team: 'coach',
    }
    // One note for each client, for-eva and for-luis, equal in all but the recipient.
    store.VoiceNotes.insert({ _id: `for-${_id}`, ...file, meta: { from: 'coach', to: _id, createdAt: now } })
  }
}

let backend: Awaited<ReturnType<typeof startTestBackend>>
let coach: TestPage
beforeEach(async () => {
  backend = await startTestBackend(fill)
  coach = await backend.open('coach')
})
afterEach(() => backend.stop())

/**
 * Read once, so that day(2) is the same instant wherever it is used and dates can be compared
 * exactly.
 */
const start = Date.now()
const day = (offset: number) => new Date(start + offset * dayMs)

/** The id of a new task of Eva's, and a look at it as it is stored. */
async function place<Type extends TaskType>(type: Type, fields: Partial<TaskOf<Type>> = {}) {
  // The given fields come last and replace the defaults, even the client or the professional.
  const task = { type, clientId: 'eva', professionalId: 'coach', title: 'Task', date: day(2), ...fields }
  let id = ''
  // Goes past the method the page would call, so a test can also start from a task that is
  // overdue, done or planned by somebody unknown. The id is carried out of the callback.
  await backend.service.run((context) => void (id = addTask(context, task as NewTask)._id))
  // Looks the task up at each call, so it shows the state after an edit.
  return { id, stored: () => backend.service.records.CalEvents.get(id) as TaskOf<Type> }
}

const item = (exerciseId: string, more: Partial<SimpleItem> = {}): SimpleItem => ({
  type: 'simple',
  exerciseId,
  name_provisional: exerciseId,
  sets: 3,
  target: '10',
  rest: '60',
  notes: '',
  status: 'pending',
  ...more,
})
const legs: WorkoutContent = {
  name: 'Legs',
  description: 'Slowly',
  exercises: [item('back-squat'), item('plank')],
}
/**
 * What a client adds to an exercise. An edit must not carry these to another workout.
 */
const performed = {
  status: 'completed',
  result: { sets: [{ reps: '10', weight: '60' }] },
  comment: { comment: 'Hard', date: day(0), readed: false },
}
const doneLegs = {
  ...legs,
  exercises: [item('back-squat', performed)],
  resultGeneral: { rpe: 8 },
  images: ['photo'],
}

test('this and later workouts of a name take the edit, and each keeps its own results', async () => {
  const earlier = await place('workout', { date: day(-5), workout: legs })
  const edited = await place('workout', { date: day(-3), workout: doneLegs, completed: true })
  const later = await place('workout', { workout: legs })
  // Each misses by one thing: an earlier date, another name, another client, another professional.
  const others = [
    earlier,
    await place('workout', { workout: { ...legs, name: 'Arms' } }),
    await place('workout', { workout: legs, clientId: 'luis' }),
    await place('workout', { workout: legs, professionalId: 'gone' }),
  ]
  const sought = { _clientId: 'eva', _workoutName: 'Legs', _date: day(-3) }
  // The given date itself is included, so the edited workout is found along with the later one.
  expect(await coach.call('getFutureEventsToClient', sought)).toEqual([edited.id, later.id])

  // The squat brings the results of the edited workout as well as its new number of sets. Only the
  // number may reach the later one.
  const exercises = [item('deadlift'), item('back-squat', { ...performed, sets: 5 })]
  const workout = { ...doneLegs, name: 'Heavy legs', exercises }
  await coach.call('updateFutureEventToClient', { ...sought, _calEventUpdated: { _id: edited.id, workout } })

  expect(edited.stored()).toMatchObject({ title: 'Heavy legs', completed: true, workout })
  // The squat has 5 sets but is still pending, without result or comment, and the deadlift is
  // added before it.
  expect(later.stored().workout).toEqual({
    ...legs,
    name: 'Heavy legs',
    exercises: [item('deadlift'), item('back-squat', { sets: 5 })],
  })
  expect(others.map(({ stored }) => stored().title)).toEqual(['Task', 'Task', 'Task', 'Task'])
})

test('a later workout that is done stays as it is, rather than lose the sets of an exercise', async () => {
  const edited = await place('workout', { date: day(-5), workout: legs })
  const done = await place('workout', { date: day(-3), workout: doneLegs, completed: true })
  const open = await place('workout', { workout: legs })
  // Drops the squat, the one exercise with results in the finished workout.
  const workout = { ...legs, exercises: [item('deadlift')] }
  await coach.call('updateFutureEventToClient', {
    _clientId: 'eva',
    _workoutName: 'Legs',
    _date: day(-5),
    _calEventUpdated: { _id: edited.id, workout },
  })
  // The finished one is later than the edit and has the right name, yet it is left whole, while
  // the open one takes the new list.
  expect([edited, done, open].map(({ stored }) => stored().workout)).toEqual([workout, doneLegs, workout])
})

test('only what is sent changes: another activity brings its picture, and an emptied text is stored', async () => {
  const resultCardio = { rpe: 7, target: { distance: '5,25' } }
  const run = await place('cardio', { cardioText: 'Easy', image: '/img/cardio/running.svg', resultCardio })
  // Only the activity and the text are sent. The picture follows the activity, and the empty text
  // counts as a value, not as something left out.
  await coach.call('updateEventToClient', { cardioLibraryId: 'cardio-rowing', cardioText: '' }, run.id)
  expect(run.stored()).toMatchObject({
    cardioText: '',
    image: '/img/cardio/rowing.svg',
    date: day(2),
    resultCardio,
  })

  const video = await place('videoSession', {
    url: 'https://vimeo.com/1',
    notes: 'Twice',
    resultCardio,
    completed: true,
  })
  // Sent without the effort or the distance, which must survive: the results are merged, down to
  // the target inside them.
  const target = { dateCompleted: day(1) }
  await coach.call(
    'updateEventToClient',
    { notes: '', url: 'javascript:1', resultCardio: { target } },
    video.id,
  )
  // The call succeeds and stores the emptied notes, but the address that is no web link is not
  // taken over.
  expect(video.stored()).toMatchObject({ notes: '', url: 'https://vimeo.com/1' })
  expect(video.stored().resultCardio).toEqual({ rpe: 7, target: { distance: '5,25', ...target } })
})

test('an activity that was done meanwhile is not swapped, and one that is chosen again keeps its picture', async () => {
  // A picture other than the one named after the activity, which shows whether choosing the same
  // activity again resets it.
  const own = { cardioLibraryId: 'cardio-running', image: '/img/cardio/treadmill.svg' }
  const { id, stored } = await place('cardio', { ...own, completed: true })
  await expect(coach.call('updateEventToClient', { cardioLibraryId: 'cardio-rowing' }, id)).rejects.toThrow(
    'task-done',
  )
  // The activity is unchanged, so the edit passes although the task is done, and the title is
  // stored.
  await coach.call('updateEventToClient', { cardioLibraryId: 'cardio-running', title: 'Laufen' }, id)
  expect(stored()).toMatchObject({ ...own, title: 'Laufen' })
})

test('a message has a text or a voice note, keeps it when moved, and goes out at its new hour', async () => {
  const { id, stored } = await place('programMsg', { msgText: 'Hello' })
  const note = (to: string) => ({ type: 'audio' as const, id: `for-${to}`, duration: '00:03' })
  // The note was recorded for the other client, so it can't be attached to Eva's message.
  await expect(coach.call('updateEventToClient', { content: note('luis') }, id)).rejects.toThrow(
    'file-not-found',
  )

  await coach.call('updateEventToClient', { content: note('eva') }, id)
  // Only the date is sent, and the note must still be there afterwards.
  await coach.call('updateEventToClient', { date: day(1) }, id)
  // About 14 minutes before the start of the test, which is already too late for a message.
  await expect(coach.call('updateEventToClient', { date: day(-0.01) }, id)).rejects.toThrow(
    'message-in-the-past',
  )
  expect(stored()).toMatchObject({ msgText: null, content: note('eva') })

  // The reverse of the step above: a text takes the place of the note.
  await coach.call('updateEventToClient', { msgText: 'Bye' }, id)
  expect(stored().content).toBeUndefined()
  // Half a day past the new date but before the original one on day 2, so the message can only
  // have gone out by its new hour.
  await backend.moveClock(day(1.5))
  expect(backend.service.records.Messages.all().map(({ content }) => content)).toEqual(['Bye'])
  await expect(coach.call('updateEventToClient', { msgText: 'Late' }, id)).rejects.toThrow('task-done')
})

test.each([
  ['task-done', 'bodyStats', { completed: true }],
  ['form-in-the-past', 'programForm', {}],
  ['not-your-task', 'bodyStats', { professionalId: 'gone' }],
] as const)('a move is refused: %s', async (reason, type, fields) => {
  // The task is placed two days ahead and moved two days back, so the form fails for its new date,
  // the others for being done or for their professional.
  const { id } = await place(type, fields)
  await expect(coach.call('updateEventToClient', { date: day(-2) }, id)).rejects.toThrow(reason)
})

test('an overdue questionnaire is swapped by a colleague whose noon is another hour', async () => {
  // Two hours of the same local day, three days ago. The form stays on its day, so the rule
  // against moving one into the past doesn't apply.
  const at = (hour: number) => new Date(day(-3).setHours(hour, 0))
  const { id, stored } = await place('programForm', { date: at(12) })
  await coach.call('updateEventToClient', { date: at(18) }, id)
  expect(stored().date).toEqual(at(18))
})

test('colleagues correct the day on which a task was done, which an open one has not', async () => {
  const trainer = await backend.open('trainer')
  const done = await place('workout', { workout: doneLegs, completed: true })
  await trainer.call('updateCalEventCompletedDate', done.id, day(-1), false)
  // The new date is added beside the effort already stored, and the rest of the workout is
  // untouched.
  expect(done.stored().workout).toEqual({ ...doneLegs, resultGeneral: { rpe: 8, dateCompleted: day(-1) } })

  const open = await place('workout', { workout: legs })
  await expect(trainer.call('updateCalEventCompletedDate', open.id, day(-1), false)).rejects.toThrow(
    'invalid-argument',
  )
})

test('a workout is mailed to the client’s stored address, in his language and without what the library has lost', async () => {
  expect(await coach.call('removedExercises', ['plank', 'gone'])).toEqual(['gone'])
  // Its video was another one when the workout was planned, by somebody who reads Spanish.
  const name = { default: 'plank', es: 'plancha' }
  // The library now differs from the copy of the exercise kept in the workout, both in name and in
  // video.
  await backend.service.run(({ store }) => store.Exercises.update('plank', { name, url: 'youtu.be/plank' }))
  const workout = {
    ...legs,
    exercises: [
      item('plank', { name_provisional: 'plancha', notes: 'Breathe', url_provisional: 'youtu.be/old' }),
      item('gone', { removed: true }),
    ],
  }
  // The address sent along differs from the stored one, to show which of them is used.
  const client = { _id: 'eva', personalData: { email: 'else@x.test' } }
  await coach.call('sendPrintWorkout', client, {}, workout)

  const [mail, ...more] = backend.service.hidden.Mails.all()
  // Exactly one mail, to the stored address.
  expect([mail!.to, more]).toEqual(['eva@x.test', []])
  // The name and the video come from the library, the sets, rest and notes from the workout. The
  // closing words follow directly, so the exercise marked as removed has left no trace.
  expect(mail!.text).toContain(
    'Slowly\n\n• plank\n  Sets: 3 × 10\n  Rest: 60 s\n  Breathe\n  https://youtu.be/plank\n\nEnjoy',
  )
})
