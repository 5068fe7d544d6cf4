import { expect } from 'vitest'
import { freshPlan, newMeal, plansOf } from '@/records/nutrition'
import type { PublicationOf } from '@/records/groups'
import { dayIn, zoneOf, type TaskOf } from '@/records/planning'
import {
  addWeek,
  deleteTask,
  deleteWeek,
  endTaskOf,
  moveTask,
  moveWeek,
  replaceTask,
  tasksOf,
  withEndTask,
  type PlannedTask,
  type ProgramContent,
} from '@/records/programs'
import { addExercise, exerciseIdsOf, type WorkoutItem } from '@/records/training'
import { changeSession } from '@backend/areas/agenda/news/changing'
import { placeProgram } from '@backend/areas/assigning/programs'
import { givePlan } from '@backend/areas/nutrition/clientPlans/giving'
import { addTask } from '@backend/areas/planning/writing'
import { dayMs } from '@backend/engine'
import type { TestPage } from '..'
import { itemOfCoach, programOf } from '../programs'
import { addClass, addGroup, addType, days, eva, expectAfterwards, moveTo, shop } from './world'
import { refused } from '../refused'

const addProgram = (_id: string, content: ProgramContent) =>
  shop.backend.service.run(({ store, now }) =>
    store.Programs.insert({ _id, ...itemOfCoach(now), team: 'ann', ...content }),
  )

/** From today on by Ann's clocks, unless another day is given. */
const follow = (programId: string, { name = 'eva', day }: { name?: string; day?: string } = {}) =>
  shop.backend.service.run((context) => {
    const today = dayIn(zoneOf(context.store.Professionals.get('ann')), context.now)
    placeProgram(context, programId, [shop.clientOf(name)._id], day ?? today)
  })

/** On its last day the first program leads to the second. */
async function followTwoPrograms(day?: string, weeks = 1) {
  const { backend } = shop
  const link = { type: 'nextProgramStart', id: 'nextidProgram', title: 'Next', cardioText: null } as const
  await addProgram('first', {
    ...programOf(weeks, [], { ...link, days: 1, updatedAt: backend.service.clock.now() }),
    nextProgram: { nextProgramId: 'second', startDate: 'daysBeforeProg', daysBefore: 1 },
  })
  await addProgram('second', programOf(1, [[1, { type: 'bodyStats', title: 'Weigh' } as never]]))
  await follow('first', { day })
  return () => {
    const [weigh] = backend.service.records.CalEvents.find({ clientId: eva()._id, type: 'bodyStats' })
    return weigh && dayIn(zoneOf(backend.service.records.Professionals.get('ann')), weigh.date)
  }
}

async function followProgramInTheArchive() {
  const { ann } = shop
  const clientId = eva()._id
  const dayOfSecond = await followTwoPrograms()
  await ann.call('archiveClient', { clientId })
  await days(30)
  const before = eva().programs!.length
  await ann.call('removeArchiveClient', { clientId })
  await days(1)
  return [before, eva().programs!.length, dayOfSecond()]
}

/** Her program of a week archives her when its last day is over. */
async function leaveWithProgram(meanwhile: () => Promise<unknown>) {
  await addProgram('trial', programOf(1, [], { type: 'archiveClient', title: 'End', days: '0' }))
  await follow('trial')
  await shop.backend.moveClock({ days: 5, hours: 12 })
  await meanwhile()
  await days(5)
  return eva().subscriptionData.archived
}

/** Eva's program has two workouts, a run and a call. Ann changes it, for her too. */
async function followProgram() {
  const { backend, ann } = shop
  const clientId = eva()._id
  const legs = { name: 'Legs', description: '', exercises: [] }
  const session = { owner: 'ann', title: 'Call', details: '', date: '18:30', duration: 30, joinURL: '' }
  const stamps = { removed: false, createdAt: new Date(), updatedAt: new Date() }
  const content = programOf(2, [
    [1, { type: 'workout', title: 'Legs', workout: legs }],
    [2, { type: 'workout', title: 'Arms', workout: { ...legs, name: 'Arms' } }],
    [3, { type: 'cardio', title: 'Run', cardioText: '' }],
    [4, { type: 'liveSession', title: 'Call', session: { ...session, sessionType: 'online', ...stamps } }],
  ])
  await addProgram('strength', content)
  await follow('strength')
  const tasks = () =>
    backend.service.records.CalEvents.find({ clientId, removed: false }, { sort: { date: 1 } })
  const task = (title: string) => tasks().find((one) => one.title === title)!
  const save = (program = content.program) =>
    ann.call('updateProgram', { ...content, program, description: 'Four days a week' }, 'strength', true)
  return {
    ann,
    program: content.program,
    task,
    save,
    async changeLegsAndRun() {
      await backend.moveClock({ minutes: 5 })
      const now = backend.service.clock.now()
      const workout = { ...legs, description: 'Slowly' }
      const quick = { type: 'workout', title: 'Quick legs', workout } as const
      const long = { type: 'cardio', title: 'Long run', cardioText: '' } as const
      const changed = replaceTask(content.program, task('Legs').programTaskId!, quick, now)
      return save(replaceTask(changed, task('Run').programTaskId!, long, now))
    },
    calendar: () =>
      tasks().map(
        ({ title, date, completed }) => `${date.getUTCDate()} ${title}${completed ? ', done' : ''}`,
      ),
  }
}

const exercises = (...names: string[]) =>
  names.reduce<WorkoutItem[]>((items, name) => addExercise(items, { _id: name, name }), [])

/** Her program is changed after its coach has swapped an exercise and an activity for her alone. */
async function changeWhatWasSwapped() {
  const { ann, backend } = shop
  const [run, swim, bike] = backend.service.records.Cardio.all().map(({ _id }) => _id)
  const legs = (...names: string[]) => ({ name: 'Legs', description: '', exercises: exercises(...names) })
  const cardio = (title: string, cardioLibraryId: string) =>
    ({ type: 'cardio', title, cardioLibraryId, cardioText: '5 km' }) as const
  const content = programOf(1, [
    [2, { type: 'workout', title: 'Legs', workout: legs('squat', 'row', 'plank') }],
    [3, cardio('Run', run!)],
  ])
  await addProgram('legs', content)
  await follow('legs')
  await follow('legs', { name: 'tom' })
  const tasksOf = (clientId: string) =>
    backend.service.records.CalEvents.find({ clientId, removed: false }, { sort: { date: 1 } })
  const [workout, activity] = tasksOf(eva()._id)
  await ann.call('updateEventToClient', { workout: legs('press', 'row', 'plank') }, workout!._id)
  await ann.call('updateEventToClient', { title: 'Swim', cardioLibraryId: swim }, activity!._id)

  const change = async (items: string[], title: string, id: string) => {
    await backend.moveClock({ minutes: 5 })
    const now = backend.service.clock.now()
    const next = { type: 'workout', title: 'Legs', workout: legs(...items) } as const
    const changed = replaceTask(content.program, workout!.programTaskId!, next, now)
    const program = replaceTask(changed, activity!.programTaskId!, cardio(title, id), now)
    await ann.call('updateProgram', { ...content, program }, 'legs', true)
  }
  await change(['lunge', 'row', 'plank', 'curl'], 'Bike', bike!)
  await change(['lunge', 'plank', 'curl'], 'Bike', bike!)
  return [eva()._id, shop.clientOf('tom')._id].map((clientId) =>
    tasksOf(clientId).map((task) =>
      task.type === 'workout' ? exerciseIdsOf(task.workout.exercises).join() : task.title,
    ),
  )
}

/** A group follows that program, too. */
async function followInGroup(tags: 'all' | string[]) {
  const groupId = await addGroup({ tags })
  const link = { groupId, programId: 'strength', startDate: '2042-03-10' }
  await shop.ann.call('addProgramToGroup', link)
  return link
}

/** Deletes the first of a program's three weeks when a group and its member Eva have followed it for so many days. */
async function publishedWithoutFirstWeek(after: number) {
  const { ann, backend } = shop
  const workout = (name: string) =>
    ({ type: 'workout', title: name, workout: { name, description: '', exercises: [] } }) as const
  const weeks = ['One', 'Two', 'Three'].map((name, week) => [7 * week + 4, workout(name)] as const)
  await addProgram('strength', programOf(3, weeks as never))
  await follow('strength')
  await followInGroup('all')
  await days(after)
  const content = backend.service.records.Programs.get('strength')!
  const program = deleteWeek(content.program, 0)
  await ann.call('updateProgram', { ...content, program }, 'strength', true)
  await days(14)
  const { CalEvents, CalEventsCommunity } = backend.service.records
  const posts = CalEventsCommunity.all().map((post) => post.type === 'workout' && post.workout.name)
  return [posts, CalEvents.count({ clientId: eva()._id, communityOriginName: 'Club' })]
}

/** One hour a week for this client alone. */
async function holdHours() {
  const { backend, ann } = shop
  const clientId = eva()._id
  const session = { owner: 'ann', title: 'Call', date: '18:30', duration: 30, sessionType: 'online' }
  const call = { type: 'liveSession', title: 'Call', session } as never
  const content = programOf(2, [
    [3, call],
    [10, call],
  ])
  await addProgram('calls', content)
  await follow('calls')
  const held = () => backend.service.records.LiveSessions.count({ removed: false })
  return { ann, backend, clientId, held }
}

/** Her program has one call, on a Thursday at 18:30. The answer changes it for everybody. */
async function followCall() {
  const { ann, backend } = shop
  const { task } = await followProgram()
  const call = task('Call') as TaskOf<'liveSession'>
  const change = async (fields: object, dayNumber?: number) => {
    await backend.moveClock({ minutes: 5 })
    const content = backend.service.records.Programs.get('strength')!
    const tasks = content.program.weeks.flatMap(({ weekDays }) => weekDays.flatMap((day) => day.dayTasks))
    const { session } = tasks.find((one) => one.type === 'liveSession')!
    const draft = { type: 'liveSession', title: 'Call', session: { ...session, ...fields } } as const
    const id = call.programTaskId!
    const changed = replaceTask(content.program, id, draft, backend.service.clock.now())
    const program = dayNumber ? moveTask(changed, id, { dayNumber, index: 0 }) : changed
    await ann.call('updateProgram', { ...content, program }, 'strength', true)
  }
  const held = () =>
    backend.service.records.LiveSessions.find({ removed: false }).map(({ date, details, owner }) =>
      `${date.toISOString().slice(8, 16)} ${owner} ${details}`.trim(),
    )
  const sessionId = call.payload._id
  const untilItHasBegun = () => backend.moveClock(new Date(+call.date + 60_000))
  const noteAttendance = (assistance: boolean) =>
    ann.call('assistanceSessionBooked', {
      _sessionId: sessionId,
      participants: [{ clientId: eva()._id, assistance }],
      clientId: eva()._id,
    })
  return { ann, backend, task: call, sessionId, change, held, untilItHasBegun, noteAttendance }
}

/** Her coach notes on the evening of the call whether she has come, and then puts it off for everybody. */
async function putOffOnItsEvening(hasCome: boolean) {
  const { backend, sessionId, change, held, untilItHasBegun, noteAttendance } = await followCall()
  await untilItHasBegun()
  await noteAttendance(hasCome)
  await change({}, 11)
  const { participantsLog } = backend.service.records.LiveSessions.get(sessionId)!
  return [held(), participantsLog.map(({ assistance }) => assistance)]
}

/** From now on a collaborator's changes wait for Ann, as this one does. */
async function sendToReview(send: (col: TestPage) => Promise<unknown>) {
  await shop.backend.service.run(({ store }) =>
    store.Professionals.update('ann', { 'preferences.colab.validateContent': true }),
  )
  await send(await shop.backend.open('col'))
}

const planNamed = (name: string) => {
  const lunch = { ...newMeal(1, 'Lunch'), option: [{ foodInTheMeal: [], recipes: [] }] }
  return { ...freshPlan(1), meals: [lunch], name }
}

expectAfterwards([
  [
    'a client is archived on the day on which his next program was to begin',
    'it begins when he is back',
    followProgramInTheArchive,
    [1, 2, '2042-04-09'],
  ],
  [
    'a client is back from the archive',
    'what was planned meanwhile is neither missed nor part of the figures of the studio, unless he has done it',
    async () => {
      const { ann, backend } = shop
      await backend.service.run((context) => {
        for (const day of [2, 4, 6, 22]) {
          const date = new Date(context.now.getTime() + day * dayMs)
          const run = { type: 'cardio', title: 'Run', cardioText: '', professionalId: 'ann', date } as const
          addTask(context, { ...run, clientId: eva()._id })
        }
      })
      const page = await backend.open('eva')
      const [, , third] = backend.service.records.CalEvents.find({}, { sort: { date: 1 } })
      await days(3)
      await ann.call('archiveClient', { clientId: eva()._id })
      await days(4)
      await page.call('setResults', third!._id, { rpe: '5' })
      await days(10)
      await ann.call('removeArchiveClient', { clientId: eva()._id })
      await days(1)
      const to = backend.service.clock.now()
      const from = new Date(to.getTime() - 25 * dayMs)
      const { averageCompliance } = await ann.call('getServiceIndicators', { from, to })
      return [eva().subscriptionData.compliance!.month, averageCompliance]
    },
    [50, 50],
  ],
  [
    'a client is back on the morning of the day on which his next program begins',
    'it begins on that day',
    async () => {
      const { ann, backend } = shop
      const dayOfSecond = await followTwoPrograms()
      await ann.call('archiveClient', { clientId: eva()._id })
      await backend.moveClock({ days: 5, hours: 15 })
      await ann.call('removeArchiveClient', { clientId: eva()._id })
      await days(1)
      return dayOfSecond()
    },
    '2042-03-16',
  ],
  [
    'a program no longer leads to another one for whoever gets it later',
    'the other one begins for a client whose calendar announces it',
    async () => {
      const dayOfSecond = await followTwoPrograms()
      await shop.ann.call('updateProgram', programOf(1, []), 'first', null)
      await days(10)
      return dayOfSecond()
    },
    '2042-03-16',
  ],
  [
    'a coach flies to the other side of the world, and a client is archived and back before a questionnaire is due',
    'he gets it on its day',
    async () => {
      const { ann, backend } = shop
      const clientId = eva()._id
      await backend.service.run((context) => {
        const form = { ...itemOfCoach(context.now), team: 'ann', name: 'Sleep', questions: [] }
        context.store.Forms.insert({ _id: 'sleep', ...form } as never)
        const task = { type: 'programForm', title: 'Form', formId: 'sleep', professionalId: 'ann' } as const
        addTask(context, { ...task, clientId, date: new Date('2042-03-13T18:00Z') })
      })
      await moveTo('Pacific/Auckland')
      await ann.call('archiveClient', { clientId })
      await ann.call('removeArchiveClient', { clientId })
      await days(10)
      return eva().personalData.forms?.map(({ createdAt }) => dayIn('Pacific/Auckland', createdAt!))
    },
    ['2042-03-13'],
  ],
  [
    'a coach flies to the other side of the world before a client’s next program begins',
    'it begins on its day',
    async () => {
      await moveTo('America/Los_Angeles')
      const dayOfSecond = await followTwoPrograms('2042-03-13')
      await days(1)
      await moveTo('Asia/Kolkata')
      await days(20)
      return dayOfSecond()
    },
    '2042-03-19',
  ],
  [
    'a workout and a run of a program are changed while a client is doing them',
    'what he hands in are the tasks that he has begun, and no others wait for him',
    async () => {
      const { task, changeLegsAndRun, calendar } = await followProgram()
      const [legs, run] = [task('Legs'), task('Run')]
      await changeLegsAndRun()
      const page = await shop.backend.open('eva')
      await page.call('setWorkoutResults', legs._id, [], { dateCompleted: '2042-03-10' }, [], null)
      await page.call('setResults', run._id, { rpe: '5' })
      return calendar()
    },
    ['10 Quick legs, done', '11 Arms', '12 Long run, done', '14 Call'],
  ],
  [
    'a program is changed after its coach has swapped an exercise and an activity for one client',
    'hers stay, and all else is as the program has it now',
    changeWhatWasSwapped,
    [
      ['curl,plank,press', 'Swim'],
      ['curl,lunge,plank', 'Bike'],
    ],
  ],
  [
    'a workout is done a day early, and its program moves it ahead when its day is over',
    'it isn’t asked for again',
    async () => {
      const { task, save, calendar } = await followProgram()
      const { _id, programTaskId } = task('Arms')
      const page = await shop.backend.open('eva')
      await page.call('setWorkoutResults', _id, [], { dateCompleted: '2042-03-10' }, [], null)
      await days(2)
      const { program } = shop.backend.service.records.Programs.get('strength')!
      await save(moveTask(program, programTaskId!, { dayNumber: 7, index: 0 }))
      return calendar()
    },
    ['10 Legs', '11 Arms, done', '12 Run', '14 Call'],
  ],
  [
    'a coach who shows three days ahead flies over nearly as many hours as a day has',
    'yesterday’s tasks count for her client, and the days that he sees are the same',
    async () => {
      await moveTo('America/Los_Angeles')
      const { ann, task } = await followProgram()
      const page = await shop.backend.open('eva')
      await page.call('setWorkoutResults', task('Legs')._id, [], { dateCompleted: '2042-03-10' }, [], null)
      const ahead = async (day: string) => {
        const asked = { type: 'cardio', title: day, date: new Date(`${day}T19:00Z`), clientId: eva()._id }
        const { _id } = await ann.call('addEventToClient', asked as never)
        return _id
      }
      const [last, hidden] = [await ahead('2042-03-15'), await ahead('2042-03-16')]
      await ann.call('visibleDaysProgram', '3')
      await days(1)
      await moveTo('Pacific/Auckland')
      await page.call('recalculateComplianceClient', eva()._id)
      for (const id of [last, hidden]) await page.subscribe('calEventOfClient', id)
      const seen = [last, hidden].map((_id) => page.records.CalEvents.count({ _id }))
      return [eva().subscriptionData.compliance?.week, seen]
    },
    [50, [1, 0]],
  ],
  [
    'a program is saved after its coach has moved and deleted tasks of one client, and has flown to the other side of the world',
    'they stay as she has left them',
    async () => {
      const { ann, task, save, calendar } = await followProgram()
      await ann.call('updateEventToClient', { date: new Date('2042-03-15T18:00Z') }, task('Arms')._id)
      await ann.call('removeEventToClient', { _id: task('Run')._id })
      await moveTo('Pacific/Auckland')
      await save()
      return calendar()
    },
    ['10 Legs', '14 Call', '15 Arms'],
  ],
  [
    'a client has a program twice, tasks and the archiving are deleted in its first run, and all its days are moved',
    'of these, the first run has only the call again, on its new day, and the second has all',
    async () => {
      const { ann, program, task, save, calendar } = await followProgram()
      const ending = withEndTask(program, { type: 'archiveClient', title: 'End', days: '0' })
      await save(ending)
      await follow('strength', { day: '2042-04-01' })
      for (const title of ['Run', 'Call', 'End'])
        await ann.call('removeEventToClient', { _id: task(title)._id })
      await save(addWeek(moveWeek(ending, 0, 1)))
      return calendar()
    },
    ['17 Legs', '18 Arms', '21 Call', '8 Legs', '9 Arms', '10 Run', '12 Call', '21 End'],
  ],
  [
    'a program loses a task, and has it again on another day',
    'its clients have it again, too',
    async () => {
      const { program, task, save, calendar } = await followProgram()
      const id = task('Run').programTaskId!
      await save(deleteTask(program, id))
      await save(moveTask(program, id, { dayNumber: 7, index: 0 }))
      return calendar()
    },
    ['10 Legs', '11 Arms', '14 Call', '16 Run'],
  ],
  [
    'a client was in the archive on the day of a call, and it is put off when he is back',
    'he has it on its new day',
    async () => {
      const { ann, change, held } = await followCall()
      await ann.call('archiveClient', { clientId: eva()._id })
      await days(5)
      await ann.call('removeArchiveClient', { clientId: eva()._id })
      await change({}, 11)
      return held()
    },
    ['21T00:30 ann'],
  ],
  [
    'a client has attended a call, and that evening the call is put off to another day',
    'the attendance is kept, and he has another call then',
    () => putOffOnItsEvening(true),
    [['14T00:30 ann', '21T00:30 ann'], [true]],
  ],
  [
    'a client did not attend a call, and that evening the call is put off to another day',
    'that is kept, and he has another call then',
    () => putOffOnItsEvening(false),
    [['14T00:30 ann', '21T00:30 ann'], [false]],
  ],
  [
    'a client is marked as present before a call, which is then put off to another day',
    'he has it only on its new day',
    async () => {
      const { change, held, noteAttendance } = await followCall()
      await noteAttendance(true)
      await change({}, 11)
      return held()
    },
    ['21T00:30 ann'],
  ],
  [
    'a task is deleted for a client, its trainer leaves the team after its day, and the program is put off',
    'it stays deleted',
    async () => {
      const { ann, program, task, save, calendar } = await followProgram()
      await shop.backend.service.run(({ store }) => {
        for (const { _id } of store.CalEvents.all()) store.CalEvents.update(_id, { professionalId: 'col' })
      })
      await ann.call('removeEventToClient', { _id: task('Arms')._id })
      await days(2)
      await ann.call('professional.deleteCollaboratorV2', {
        _collaboratorIdToDelete: 'col',
        assignToProfessional: true,
      })
      await save(addWeek(moveWeek(program, 0, 1)))
      return calendar()
    },
    ['10 Legs', '17 Legs', '19 Run', '21 Call'],
  ],
  [
    'a client has missed a call, which is deleted that evening, and put off to another day',
    'he has it on its new day',
    async () => {
      const { ann, task, change, held, untilItHasBegun } = await followCall()
      await untilItHasBegun()
      await ann.call('removeEventToClient', { _id: task._id })
      await change({}, 11)
      return held().at(-1)
    },
    '21T00:30 ann',
  ],
  [
    'a call of a program has begun, and is put off by an hour',
    'its client has it then',
    async () => {
      const { change, held, untilItHasBegun } = await followCall()
      await untilItHasBegun()
      await change({ date: '19:30' })
      return held()
    },
    ['14T01:30 ann'],
  ],
  [
    'a call of a program is called off, and put off to another day',
    'its client has it on its new day',
    async () => {
      const { ann, sessionId, change, held } = await followCall()
      await ann.call('deleteMeeting', sessionId)
      await change({}, 11)
      return held()
    },
    ['21T00:30 ann'],
  ],
  [
    'what a client has missed is deleted, and the program is put off by a week',
    'he has all of it ahead',
    async () => {
      const { ann, program, task, save, calendar } = await followProgram()
      await days(2)
      for (const title of ['Legs', 'Arms']) await ann.call('removeEventToClient', { _id: task(title)._id })
      await save(addWeek(moveWeek(program, 0, 1)))
      return calendar()
    },
    ['17 Legs', '18 Arms', '19 Run', '21 Call'],
  ],
  [
    'a program is put off by a week, what a client had missed is deleted, and the program is put off again',
    'he still has it ahead',
    async () => {
      const { ann, program, task, save, calendar } = await followProgram()
      await days(2)
      const later = addWeek(moveWeek(program, 0, 1))
      await save(later)
      await ann.call('removeEventToClient', { _id: task('Arms')._id })
      await save(moveWeek(later, 1, 2))
      return calendar()
    },
    ['10 Legs', '24 Legs', '25 Arms', '26 Run', '28 Call'],
  ],
  [
    'a program is taken from a client from the third day on, and a later task is moved to the second',
    'he has it there',
    async () => {
      const { ann, program, task, save, calendar } = await followProgram()
      const id = task('Run').programTaskId!
      const taken = { type: 'program', libraryEventId: 'strength', date: '2042-03-12' } as const
      await ann.call('removeClientCalEvents', { ...taken, clientsId: [eva()._id], selectedTags: [] })
      await save(moveTask(program, id, { dayNumber: 2, index: 1 }))
      return calendar()
    },
    ['10 Legs', '11 Arms', '11 Run'],
  ],
  [
    'a program is taken back from tomorrow on by its coach, who has flown to the other side of the world',
    'today’s workout stays',
    async () => {
      await moveTo('America/Los_Angeles')
      const { ann, calendar } = await followProgram()
      await days(1)
      await moveTo('Asia/Kolkata')
      const program = { type: 'program', libraryEventId: 'strength', date: '2042-03-12' } as const
      await ann.call('removeClientCalEvents', { ...program, clientsId: [eva()._id], selectedTags: [] })
      return calendar()
    },
    ['10 Legs', '11 Arms'],
  ],
  [
    'a client records what she eats on two days, between which her coach flies to the other side of the world',
    'each day has its own record',
    async () => {
      const { backend } = shop
      const { CalEventsNutrition } = backend.service.records
      await moveTo('America/Los_Angeles')
      await backend.service.run((context) => givePlan(context, eva()._id, { ...freshPlan(1), _id: 'week' }))
      const page = await backend.open('eva')
      const eat = (comment: string, day: string) => {
        const result = { meals: [], extraFood: [], water: 3, comment, showMacros: true }
        return page.call('setNutritionTodayResult', 'week', result, day)
      }
      await eat('Monday', '2042-03-10')
      await days(1)
      await moveTo('Asia/Kolkata')
      await eat('Tuesday', '2042-03-11')
      return CalEventsNutrition.all().map(({ result }) => result?.comment)
    },
    ['Monday', 'Tuesday'],
  ],
  [
    'tasks that were put off for one client are changed in their program, when it would have been too late for them there',
    'he still has them, as they are now',
    async () => {
      const { ann, task, changeLegsAndRun, calendar } = await followProgram()
      const later = { date: new Date('2042-03-15T18:00Z') }
      const [legs, run] = [task('Legs'), task('Run')]
      for (const { _id } of [legs, run]) await ann.call('updateEventToClient', later, _id)
      await days(3)
      await changeLegsAndRun()
      return calendar()
    },
    ['11 Arms', '14 Call', '15 Quick legs', '15 Long run'],
  ],
  [
    'a workout is moved beyond the days that clients are shown while one is doing it',
    'its result is taken, and he goes on seeing it',
    async () => {
      const { ann, task, calendar } = await followProgram()
      await ann.call('visibleDaysProgram', '2')
      const { _id } = task('Legs')
      const page = await shop.backend.open('eva')
      await shop.backend.moveClock({ minutes: 1 })
      await ann.call('updateEventToClient', { date: new Date('2042-03-20T18:00Z') }, _id)
      await page.call('setWorkoutResults', _id, [], { dateCompleted: '2042-03-10' }, [], null)
      const seen = await page.subscribe('calEventOfClient', _id)
      return [calendar().at(-1), seen.state.error, page.records.CalEvents.count({ _id })]
    },
    ['20 Legs, done', undefined, 1],
  ],
  [
    'people join by a link with a tag that brings a program, by an invitation with it, and by a link that somebody made up',
    'those whom the team has meant begin with that program',
    async () => {
      const { ann, backend } = shop
      await addProgram('start', programOf(1, [[1, { type: 'bodyStats', title: 'Weigh' } as never]]))
      const automation = {
        id: 'x',
        type: 'workoutProgram',
        programId: 'start',
        startDate: 'buyDayP',
      } as const
      await ann.call('createNewTag', { _tagName: 'club', _automations: [automation] })
      const signature = await ann.call('signTags', ['club'])
      const person = { surname: 'Ro', tags: ['club'] }
      const join = async (name: string, link: string) => {
        const visitor = await backend.open()
        const email = `${name}@home.test`
        const originURL = `https://ann.test/checkout-form/ann?tags[0]=club${link}`
        await visitor.call('accounts.user.create', email, 'secret', 'ann')
        const form = { ...person, name, birthdate: '1990-05-31', originURL }
        await visitor.call('createClientv2', form, 'ann', email)
      }
      await join('Zoe', `&signature=${signature}`)
      await join('Max', '')
      const byHand = { ...person, name: 'Lea', email: 'lea@home.test', weight: '', height: '' }
      await ann.call(
        'createClient',
        { ...byHand, services: [], collaboratorId: [] },
        'ann',
        byHand.email,
        'clientInvitation',
      )
      return backend.service.records.Clients.find({ programs: { $exists: true } }).map(
        ({ personalData, programs }) => `${personalData.name} ${programs!.length}`,
      )
    },
    ['Zoe 1', 'Lea 1'],
  ],
  [
    'a document for some clients is away for review, and somebody writes their tag into a link',
    'he doesn’t get it, since they go on seeing the document',
    async () => {
      const { ann, backend } = shop
      const document = { name: 'Diet', description: '', visibleAllClients: ['vip'] }
      await ann.call('createNewTag', { _tagName: 'vip' })
      await backend.service.run(({ store, now }) => {
        const file = { name: 'a.pdf', size: 1, extension: 'pdf', mime: 'application/pdf' }
        store.Documents.insert({ _id: 'diet', ...file, owner: 'col', team: 'ann', meta: { createdAt: now } })
      })
      const col = await backend.open('col')
      const _id = await col.call('addDocument', { ...document, docId: 'diet' }, false)
      await sendToReview(({ call }) => call('updateDocReturnValidation', document, _id))
      const visitor = await backend.open()
      await visitor.call('accounts.user.create', 'max@home.test', 'secret', 'ann')
      const originURL = 'https://ann.test/checkout-form/ann?tags[0]=vip'
      const max = { name: 'Max', surname: 'Ro', tags: ['vip'], birthdate: '1990-05-31', originURL }
      await visitor.call('createClientv2', max, 'ann', 'max@home.test')
      const account = backend.service.records.Users.findOne({ 'emails.address': 'max@home.test' })!
      return (await backend.open(account._id)).call('ownDocuments')
    },
    [],
  ],
  [
    'an exercise is deleted and a program renamed while what is made of them waits for review',
    'it is approved with what has happened to them',
    async () => {
      const { ann, backend } = shop
      const col = await backend.open('col')
      const nothing = { url: false, images: false } as const
      const about = { ...nothing, description: { default: '' }, tags: { default: [] } }
      const squat = await ann.call('addExercisePrivate', { ...about, name: { default: 'Squat' } })
      const legs = { name: 'Legs', description: '', exercises: exercises(squat) }
      const workout = await col.call('addWorkoutPrivate', legs)
      await followTwoPrograms()
      const { Programs, Workouts } = backend.service.records
      await backend.service.run(({ store }) => store.Programs.update('first', { owner: 'col' }))
      await sendToReview(async ({ call }) => {
        await call('updateWorkoutReturnValidation', legs, workout)
        await call('updateProgramReturnValidation', Programs.get('first')!, 'first')
      })
      await ann.call('removeExercise', squat)
      await ann.call('updateProgram', { ...programOf(1, []), name: 'Power' }, 'second', null)
      await ann.call('validateWorkout', workout)
      await ann.call('validateProgram', 'first')
      return [Workouts.get(workout)!.exercises[0], endTaskOf(Programs.get('first')!.program)]
    },
    [expect.objectContaining({ removed: true }), expect.objectContaining({ cardioText: 'Power' })],
  ],
  [
    'a client loses a tag while the program that came with it is running, and gets it back',
    'he goes on with that program, and has it once',
    async () => {
      const { ann, backend } = shop
      await followProgram()
      const automation = {
        id: 'x',
        type: 'workoutProgram',
        programId: 'strength',
        startDate: 'buyDayP',
      } as const
      await ann.call('createNewTag', { _tagName: 'club', _automations: [automation] })
      const tagged = (names: string[]) =>
        ann.call('addMultiTagsClient', { _inputTags: names, _clientList: [eva()._id], overWriteTags: true })
      await tagged(['club'])
      await days(1)
      await tagged(['other'])
      await tagged(['club'])
      return [
        eva().programs!.length,
        backend.service.records.CalEvents.count({ title: 'Arms', removed: false }),
      ]
    },
    [1, 1],
  ],
  [
    'a client takes another plan that brings the program which he is following',
    'he goes on with that program, and has it once',
    async () => {
      const { ann, backend, planId, buy } = shop
      await addProgram('strength', programOf(2, [[9, { type: 'bodyStats', title: 'Weigh' } as never]]))
      const automations = [
        { id: 'x', type: 'workoutProgram', programId: 'strength', startDate: 'buyDayP' } as const,
      ]
      for (const name of ['Gold', 'Silver'] as const) {
        await backend.moveClock({ minutes: 1 })
        await ann.call('updateSubscriptionPlan', { _id: planId(name), name, automations })
      }
      await buy('eva', 'Silver')
      await days(2)
      await buy('eva', 'Gold')
      return [eva().programs!.length, backend.service.records.CalEvents.count({ title: 'Weigh' })]
    },
    [1, 1],
  ],
  [
    'a program leads to one that its client has got meanwhile',
    'he goes on with that program, and has it once',
    async () => {
      const dayOfSecond = await followTwoPrograms()
      await days(3)
      await follow('second')
      const before = dayOfSecond()
      await days(7)
      return [eva().programs!.length, dayOfSecond() === before]
    },
    [2, true],
  ],
  [
    'a client is out of his group on the day on which its program publishes a workout, and the group leaves that program',
    'he still does the one that stands on his calendar when he is back',
    async () => {
      const { ann, task, calendar } = await followProgram()
      const link = await followInGroup([])
      await days(1)
      await ann.call('removeProgramFromGroup', link)
      const communityGroup = { tags: 'all' } as const
      await ann.call('updateCommunityGroup', { communityGroupId: link.groupId, communityGroup })
      const post = shop.backend.service.records.CalEventsCommunity.findOne({ 'workout.name': 'Arms' })!
      const page = await shop.backend.open('eva')
      const { title, date } = task('Arms')
      const begun = await page.call('addEventToClient', {
        ...{
          type: 'workout',
          title,
          date,
          clientId: eva()._id,
          workout: { name: 'Arms', description: '', exercises: [] },
        },
        ...{ calEventCommunityOrigin: post._id },
      } as never)
      return [begun._id === task('Arms')._id, calendar()]
    },
    [true, ['10 Legs', '11 Arms', '12 Run', '14 Call']],
  ],
  [
    'a workout is put off for one client, whose group publishes it on its day',
    'he does his own, and has it once',
    async () => {
      const { ann, task, calendar } = await followProgram()
      await followInGroup('all')
      await ann.call('updateEventToClient', { date: new Date('2042-03-15T18:00Z') }, task('Arms')._id)
      await days(1)
      return [task('Arms').communityOriginName, calendar()]
    },
    ['Club', ['10 Legs', '12 Run', '14 Call', '15 Arms']],
  ],
  [
    'a program is taken off a group and linked to it anew, since its members were to see it',
    'the workout of that day stands there once',
    async () => {
      await followProgram()
      const link = await followInGroup('all')
      await days(1)
      await shop.ann.call('removeProgramFromGroup', link)
      await shop.ann.call('addProgramToGroup', { ...link, viewProgram: true })
      await days(1)
      return shop.backend.service.records.CalEventsCommunity.all().map(({ type }) => type)
    },
    ['workout', 'workout', 'cardio'],
  ],
  [
    'a workout is added to a program that a group follows, after the last that it had',
    'it is published, too',
    async () => {
      const { save } = await followProgram()
      await followInGroup('all')
      await days(5)
      const added = { name: 'Core', description: '', exercises: [] }
      await save(programOf(2, [[8, { type: 'workout', title: 'Core', workout: added }]]).program)
      await days(5)
      const posts = shop.backend.service.records.CalEventsCommunity.all()
      return posts.map((post) => post.type === 'workout' && post.workout.name)
    },
    ['Legs', 'Arms', false, 'Core'],
  ],
  [
    'a coach flies far west while a group follows a program',
    'each workout is published on its day',
    async () => {
      await moveTo('Pacific/Auckland')
      await followProgram()
      await followInGroup('all')
      // What is due in Auckland is published there.
      await shop.backend.moveClock({ minutes: 1 })
      await moveTo('America/Los_Angeles')
      await days(5)
      const posts = shop.backend.service.records.CalEventsCommunity.all()
      return posts.map(({ createdAt }) => dayIn('America/Los_Angeles', createdAt))
    },
    ['2042-03-10', '2042-03-12'],
  ],
  [
    'the link of a video is corrected',
    'it is right for whoever has yet to see it, and for whoever gets it by a program later',
    async () => {
      const { ann, backend } = shop
      const video = { name: 'Yoga', description: '', tags: [], visibility: -1 as const }
      const _id = await ann.call('addVideoSessionPrivate', { ...video, url: 'https://vimeo.com/1' })
      const recording = { videoSessionId: _id, title: 'Yoga', description: '', url: 'https://vimeo.com/1' }
      const content = programOf(1, [[3, { type: 'videoSession', title: 'Yoga', video: recording } as never]])
      await addProgram('videos', content)
      await follow('videos')
      await ann.call('updateVideoSession', { ...video, url: 'https://vimeo.com/2' }, _id)
      await follow('videos', { name: 'tom' })
      const tasks = backend.service.records.CalEvents.find({
        videoSessionId: _id,
      }) as TaskOf<'videoSession'>[]
      return tasks.map(({ url }) => url)
    },
    ['https://vimeo.com/2', 'https://vimeo.com/2'],
  ],
  [
    'the link of a video is corrected that a class, an offer and a group show',
    'all have the new one, and what is over keeps its own',
    async () => {
      const { ann, backend } = shop
      const video = { name: 'Yoga', description: '', tags: [], visibility: -1 as const }
      const link = 'https://vimeo.com/1'
      const _id = await ann.call('addVideoSessionPrivate', { ...video, url: link })
      const recorded = { source: 'session', sessionType: 'online', joinURL: link, url: link } as const
      await addClass('past', -1, recorded)
      await addClass('now', -0.01, recorded)
      await addClass('next', 1, recorded)
      await addClass('call', 1, { ...recorded, source: 'live' })
      await backend.service.run(({ store }) => {
        const offer = { team: 'ann', removed: false, sessionSource: 'session', joinURL: link, url: link }
        store.Appointments.insert({ _id: 'offer', ...offer } as never)
      })
      const groupId = await addGroup()
      await ann.call('addCalEventCommunity', {
        groupId,
        type: 'videoSession',
        calEvent: { _id },
      } as never)
      await ann.call('updateVideoSession', { ...video, url: 'https://vimeo.com/2' }, _id)
      await backend.moveClock({ minutes: 1 })
      const post = backend.service.records.CalEventsCommunity.findOne({}) as PublicationOf<'videoSession'>
      const { LiveSessions, Appointments } = backend.service.records
      const shown = [
        ...['past', 'now', 'next', 'call'].map((id) => LiveSessions.get(id)),
        Appointments.get('offer'),
      ]
      return [...shown.map((one) => one!.joinURL), post.videoSession.url].map((link) => link!.at(-1))
    },
    ['1', '2', '2', '1', '2', '2'],
  ],
  [
    'the session type of a program’s calls is replaced',
    'whoever gets the program later has calls of the new type',
    async () => {
      const { ann, backend } = shop
      const [duo, personal] = [await addType('Duo'), await addType('Personal')]
      const stamps = { removed: false, createdAt: new Date(), updatedAt: new Date() }
      const times = { date: '18:30', duration: 30, ...stamps }
      const session = { owner: 'ann', title: 'Call', sessionType: 'online', categorySession: duo, ...times }
      const content = programOf(1, [[3, { type: 'liveSession', title: 'Call', session } as never]])
      await addProgram('calls', content)
      await refused(ann.call('deleteSessionType', duo._id), 'session-type-in-use')
      await backend.service.run(({ store }) => store.Programs.update('calls', { owner: 'col' }))
      await sendToReview(({ call }) => call('updateProgramReturnValidation', content, 'calls'))
      await refused(ann.call('deleteSessionType', duo._id), 'session-type-in-use')
      await ann.call('updateFutureSessionTypes', { _oldSessionType: duo, _newSessionType: personal })
      await ann.call('deleteSessionType', duo._id)
      await follow('calls')
      return backend.service.records.LiveSessions.all().map(
        ({ categorySession }) => categorySession?._id === personal._id,
      )
    },
    [true],
  ],
  [
    'a nutrition plan gets another name',
    'clients who get it by a group of plans find it under that name',
    async () => {
      const { ann } = shop
      const plan = planNamed('1800 kcal')
      const _id = await ann.call('addNutritionPlanPrivate', plan)
      const group = await ann.call('addGroupNutriPlan', [_id], 'Cut', 'All')
      await ann.call('updateNutritionPlan', { ...plan, name: '2000 kcal' }, _id)
      await ann.call('addNutritionPlansGroup', group, eva()._id)
      return plansOf(eva()).map(({ name }) => name)
    },
    ['2000 kcal'],
  ],
  [
    'a client’s plan gets another name',
    'the days on which she is still to follow it have that name too',
    async () => {
      const { ann, backend } = shop
      const clientId = eva()._id
      const plan = planNamed('Cut')
      const nutritionPlanId = await ann.call('updateNutritionPlanToClient', plan, clientId)
      const date = new Date('2042-03-12T11:00Z')
      await ann.call('addEventNutritionToClient', {
        ...{ type: 'nutritionPlan', title: 'Cut', clientId, nutritionPlanId, date },
      })
      await ann.call(
        'updateNutritionPlanToClient',
        { ...plan, name: 'Maintain', _id: nutritionPlanId },
        clientId,
      )
      return backend.service.records.CalEventsNutrition.all().map(({ title }) => title)
    },
    ['Maintain'],
  ],
  [
    'a program gets another name',
    'it has it on its client’s calendar, and in the program that leads to it',
    async () => {
      const { ann, backend } = shop
      await followTwoPrograms()
      await days(10)
      await ann.call('updateProgram', { ...programOf(1, []), name: 'Power' }, 'second', null)
      const leading = backend.service.records.Programs.get('first')!
      return [eva().programs!.at(-1)!.name, endTaskOf(leading.program)]
    },
    ['Power', expect.objectContaining({ cardioText: 'Power' })],
  ],
  [
    'a group gets another name',
    'the workouts that its members have taken up name it so',
    async () => {
      const { ann, backend } = shop
      await followProgram()
      await followInGroup('all')
      await days(2)
      const group = backend.service.records.CommunityGroups.findOne({})!
      await ann.call('updateCommunityGroup', {
        communityGroupId: group._id,
        communityGroup: { name: 'Summer' },
      })
      const taken = backend.service.records.CalEvents.find({ calEventCommunityGroup: group._id })
      return [...new Set(taken.map(({ communityOriginName }) => communityOriginName))]
    },
    ['Summer'],
  ],
  [
    'a client takes back measurements that a task has asked for',
    'the task shows them to nobody any more',
    async () => {
      const { backend } = shop
      const { _id } = await shop.ann.call('addEventToClient', {
        ...{ type: 'bodyStats', title: 'Weigh', date: new Date('2042-03-10T18:00Z'), clientId: eva()._id },
      } as never)
      const page = await backend.open('eva')
      await page.call('newBodyStats', eva()._id, _id, { waist: 67 }, null)
      const [check] = eva().evolution!.checks!
      await page.call('removeCheckForClientByCheck', eva()._id, { id: check!.id })
      const task = backend.service.records.CalEvents.get(_id) as TaskOf<'bodyStats'>
      return [check!.waist, task.completed, task.result]
    },
    [67, true, undefined],
  ],
  [
    'somebody buys ninety days while he follows a program that archives him after a week',
    'he has the ninety days',
    () =>
      leaveWithProgram(async () => {
        const automations = [{ type: 'archiveClient', days: '90' }] as never
        await shop.backend.service.run(({ store }) =>
          store.Addons.update(store.Addons.findOne({ name: 'Check' })!._id, { automations }),
        )
        await shop.buy('eva', 'Check')
      }),
    undefined,
  ],
  [
    'somebody’s card is declined for a plan on the day before his program archives him',
    'he is archived all the same',
    () => leaveWithProgram(() => shop.buy('eva', 'Gold', 'pm_test_declined')),
    true,
  ],
  [
    'a client is archived',
    'the hours that his program held are free for others',
    async () => {
      const { ann, clientId, held } = await holdHours()
      const before = held()
      await ann.call('archiveClient', { clientId })
      return [before, held()]
    },
    [2, 0],
  ],
  [
    'the call of a program is moved for one client, who gets another trainer for it, and its text is changed for all',
    'she has the new text, at her own time and with her trainer',
    async () => {
      const { ann, backend, sessionId, change, held } = await followCall()
      const date = new Date('2042-03-14T23:00Z')
      await ann.call('moveAgendaItem', {
        ...{ kind: 'liveSession', id: sessionId, choice: 'moveEvent', date },
      })
      await backend.service.run((context) => changeSession(context, sessionId, { owner: 'col' }))
      await change({ details: 'Bring a band' })
      await change({ date: '10:00' })
      return held()
    },
    ['14T23:00 col Bring a band'],
  ],
  [
    'a coach flies to the other side of the world, and changes the text of a program’s call there',
    'its clients have it at their hour',
    async () => {
      const { change, held } = await followCall()
      await moveTo('Asia/Kolkata')
      await change({ details: 'Bring a band' })
      return held()
    },
    ['14T00:30 ann Bring a band'],
  ],
  [
    'the call of a program gets another hour',
    'its clients read of a new time, and not that it is cancelled',
    async () => {
      const { backend, change } = await followCall()
      await change({ date: '19:30' })
      await backend.moveClock({ minutes: 2 })
      return backend.service.hidden.Mails.find().map(({ subject }) => subject)
    },
    ['You have a place in “Call”', 'A new time for “Call”'],
  ],
  [
    'the call of a program is put off while one of its clients is in the archive',
    'it is held for him on its new day when he is back',
    async () => {
      const { ann, backend, change, held } = await followCall()
      await ann.call('archiveClient', { clientId: eva()._id })
      await change({}, 11)
      await days(1)
      await change({ date: '10:00' })
      await ann.call('removeArchiveClient', { clientId: eva()._id })
      await backend.moveClock({ minutes: 1 })
      return held()
    },
    ['20T16:00 ann'],
  ],
  [
    'somebody gets a program while he is in the archive',
    'its hours are held for him when he is back',
    async () => {
      const { ann, backend } = shop
      await ann.call('archiveClient', { clientId: eva()._id })
      const { held } = await holdHours()
      const before = held()
      await ann.call('removeArchiveClient', { clientId: eva()._id })
      await backend.moveClock({ minutes: 1 })
      return [before, held()]
    },
    [0, 2],
  ],
  [
    'a run and a call are moved to days that are over for a client, and changed there later',
    'he still has them on their days, as they are now',
    async () => {
      const { ann, backend, change, held } = await followCall()
      await days(2)
      await change({}, 1)
      const content = backend.service.records.Programs.get('strength')!
      const run = tasksOf(content.program).find(({ title }) => title === 'Run') as PlannedTask
      const moved = moveTask(content.program, run.id, { dayNumber: 2, index: 0 })
      const shorter = { type: 'cardio', title: 'Short run', cardioText: '' } as const
      for (const program of [moved, replaceTask(moved, run.id, shorter, backend.service.clock.now())])
        await ann.call('updateProgram', { ...content, program }, 'strength', true)
      await change({ date: '10:00', details: 'Bring a band' })
      const { CalEvents } = backend.service.records
      return [
        held(),
        CalEvents.find({ type: 'cardio', removed: false }).map(({ title, date }) => [title, date]),
      ]
    },
    [['13T16:00 ann Bring a band'], [['Short run', new Date('2042-03-12T18:00Z')]]],
  ],
  [
    'weeks of a program are deleted that lie behind a client, the current one, and one that is to come',
    'he loses only those, and nothing comes back that he has missed',
    async () => {
      const weigh = (title: string) => ({ type: 'bodyStats', title }) as never
      const weeks = [1, 2, 3, 4, 5, 6].map((week) => [7 * week - 2, weigh(`Week ${week}`)] as [number, never])
      await addProgram('weeks', programOf(6, weeks))
      await follow('weeks')
      await days(16)
      const { Programs, CalEvents } = shop.backend.service.records
      const calendar = () =>
        CalEvents.find({ clientId: eva()._id, removed: false }, { sort: { date: 1 } }).map(
          ({ title, date }) => `${dayIn('UTC', date).slice(5)} ${title}`,
        )
      const seen = []
      for (const index of [0, 1, 2]) {
        const content = Programs.get('weeks')!
        const program = deleteWeek(content.program, index)
        await shop.ann.call('updateProgram', { ...content, program }, 'weeks', true)
        seen.push(calendar())
      }
      return seen
    },
    [
      [
        ...['03-14 Week 1', '03-21 Week 2', '03-28 Week 3'],
        ...['04-04 Week 4', '04-11 Week 5', '04-18 Week 6'],
      ],
      ['03-14 Week 1', '03-21 Week 2', '04-04 Week 4', '04-11 Week 5', '04-18 Week 6'],
      ['03-14 Week 1', '03-21 Week 2', '04-04 Week 4', '04-11 Week 6'],
    ],
  ],
  [
    'the first week of a program is deleted while a group and its members follow the second',
    'the group goes on with the workouts that the members have on their calendars',
    () => publishedWithoutFirstWeek(8),
    [['One', 'Two', 'Three'], 3],
  ],
  [
    'the first week of a program is deleted on the day on which a group and its members begin with it',
    'the group, too, begins with the second',
    () => publishedWithoutFirstWeek(0),
    [['Two', 'Three'], 2],
  ],
  [
    'a program becomes so short that it is over for a client',
    'the next one begins for him',
    async () => {
      const dayOfSecond = await followTwoPrograms(undefined, 4)
      await days(16)
      const first = shop.backend.service.records.Programs.get('first')!
      const program = deleteWeek(deleteWeek(first.program, 3), 2)
      await shop.ann.call('updateProgram', { ...first, weeksCounter: 2, program }, 'first', true)
      await shop.backend.moveClock({ minutes: 1 })
      return dayOfSecond()
    },
    '2042-03-26',
  ],
  [
    'a client hands in what his coach has already entered for him',
    'his coach is told',
    async () => {
      const { ann, task } = await followProgram()
      const page = await shop.backend.open('eva')
      const told = () => shop.backend.service.records.recentTasks.count()
      const handIn = ({ call }: typeof ann) =>
        call('setWorkoutResults', task('Legs')._id, [], { dateCompleted: '2042-03-10' }, [], null)
      await handIn(ann)
      const before = told()
      await handIn(page)
      return [before, told()]
    },
    [0, 1],
  ],
  [
    'a client is back from the archive',
    'his program holds the hours that nobody else has by now, and a reminder stands at the others',
    async () => {
      const { ann, backend, clientId, held } = await holdHours()
      const { LiveSessions, Reminders } = backend.service.records
      const [{ date } = {}] = LiveSessions.find({}, { sort: { date: 1 } })
      await ann.call('archiveClient', { clientId })
      await backend.service.run(({ store, now }) => {
        const times = { date: date!, duration: 10, allDay: false, createdAt: now }
        const dentist = { title: 'Dentist', publicName: 'bussy', owner: 'ann', team: 'ann', removed: false }
        store.PrivateEvents.insert({ _id: 'dentist', ...dentist, ...times })
      })
      await ann.call('removeArchiveClient', { clientId })
      await days(1)
      return [held(), Reminders.find({ date }).map(({ title }) => title)]
    },
    [1, ['eva Ro: “Call” needs another time']],
  ],
  [
    'a call is taken out of a program while one of its clients is in the archive',
    'it isn’t held for him when he is back',
    async () => {
      const { ann, task, save, calendar } = await followProgram()
      const { program } = shop.backend.service.records.Programs.get('strength')!
      const withoutCall = deleteTask(program, task('Call').programTaskId!)
      await ann.call('archiveClient', { clientId: eva()._id })
      await save(withoutCall)
      await ann.call('removeArchiveClient', { clientId: eva()._id })
      await shop.backend.moveClock({ minutes: 1 })
      return calendar()
    },
    ['10 Legs', '11 Arms', '12 Run'],
  ],
  [
    'a session of a program is deleted, and its client is archived as of an earlier day and back again',
    'it stays deleted, and the others are held',
    async () => {
      const { ann, clientId, held, backend } = await holdHours()
      const first = backend.service.records.LiveSessions.findOne({}, { sort: { date: 1 } })!
      const hoursAgo = new Date(backend.service.clock.now().getTime() - 3_600_000)
      await backend.moveClock({ minutes: 1 })
      await ann.call('deleteMeeting', first._id, undefined)
      await ann.call('updateClientAccount', { _id: clientId, archivedAt: hoursAgo })
      const before = held()
      await ann.call('removeArchiveClient', { clientId })
      await backend.moveClock({ minutes: 1 })
      return [before, held()]
    },
    [0, 1],
  ],
  [
    'a client is deleted',
    'the hours that his program held are free for others',
    async () => {
      const { ann, clientId, held } = await holdHours()
      await ann.call('removeClient', { clientId })
      return held()
    },
    0,
  ],
])
