/*
 * Tests questionnaires and documents from end to end: pages of a coach, a collaborator and a
 * client call the backend's methods, and the tests then look at the records. The clock is moved by
 * hand, because questionnaires are delivered by the day. Questionnaires are followed from writing
 * through delivery to the answers, together with their calendar tasks. For documents, the tests
 * ask who may open the file at each stage.
 */
import { afterEach, beforeEach, describe, expect, test } from 'vitest'
import { callerOf, maySeeFile } from '@/records'
import { clockIn } from '@/records/figures/dates'
import { formsOf, type Audience } from '@/records/forms'
import { taskDate } from '@/records/planning'
import { clientJoined } from '@backend/areas/clients/joining/joined'
import type { Context } from '@backend/engine'
import { addClientOf, addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'

const zone = 'America/Mexico_City'
/** Each test begins at nine tomorrow, which is day 0. */
const tomorrow = clockIn(zone, new Date()).add(1, 'day')
/**
 * A moment in the professional's time zone: `at(0)` is noon of day 0, and `at(1, '00:10')` is ten
 * past midnight of the day after.
 */
const at = (day: number, hour = '12:00') =>
  taskDate(zone, 'programMsg', tomorrow.add(day, 'day').format('YYYY-MM-DD'), hour)

/**
 * One team: the coach leads it, and the trainer works with both clients. Only Eva has the tag
 * "gold", so an audience of that tag tells the two clients apart.
 */
function fill(context: Context): void {
  const { store, now } = context
  addStaff(context, 'coach', { preferences: { settings: { timeZone: zone, isManual: true } } })
  addStaff(context, 'trainer', { leader: 'coach' })
  for (const _id of ['eva', 'luis']) {
    const tags = _id === 'eva' ? ['gold'] : []
    addClientOf(context, 'coach', _id, { collaboratorId: ['trainer'] }, { tags })
  }
  for (const owner of ['coach', 'trainer']) {
    const file = {
      name: 'a.pdf',
      size: 1,
      extension: 'pdf',
      mime: 'application/pdf',
      meta: { createdAt: now },
    }
    // The ids are `of-coach` and `of-trainer`. Each file belongs to the person named, because a
    // document can be made only of one's own upload.
    store.Documents.insert({ _id: `of-${owner}`, owner, team: 'coach', ...file })
  }
}

let backend: Awaited<ReturnType<typeof startTestBackend>>
let coach: TestPage, trainer: TestPage, eva: TestPage
// Each test gets a new backend, so no records or clock changes carry over. The clock is set before
// the pages open.
beforeEach(async () => {
  backend = await startTestBackend(fill)
  await backend.moveClock(at(0, '09:00'))
  ;[coach, trainer, eva] = await Promise.all([
    backend.open('coach'),
    backend.open('trainer'),
    backend.open('eva'),
  ])
})
afterEach(() => backend.stop())

const records = () => backend.service.records
const run = (work: (context: Context) => unknown) => backend.service.run(work)
/**
 * The rights of collaborators are kept in their leader's preferences, so this changes the coach's
 * record to allow or forbid something to the trainer.
 */
const grant = (right: string, value: unknown) =>
  run(({ store }) => store.Professionals.update('coach', { [`preferences.colab.${right}`]: value }))

describe('questionnaires', () => {
  const questions = [{ question: 'Why?' }, { question: 'How?' }]
  const write = (name: string, by = coach, automatic = false) =>
    by.call('addFormQuestions', { name, automatic, questions })
  const copies = (clientId = 'eva') => formsOf(records().Clients.get(clientId))
  const place = (formId: string, day: number) =>
    coach.call('addEventToClient', {
      type: 'programForm',
      clientId: 'eva',
      title: 'Form',
      formId,
      date: at(day),
    })

  test('a name is the team’s only once, also among copies', async () => {
    const _id = await write('Anamnesis')
    // Blanks around the name and capital letters make no difference.
    await expect(write(' anamnesis ')).rejects.toThrow('form-already-exists')
    await expect(coach.call('addFormQuestions', { name: 'Empty', questions: [] })).rejects.toThrow(
      'invalid-argument',
    )
    // Keeping its own name is no conflict for a questionnaire that is being changed.
    await coach.call('updateForm', { _id, name: 'Anamnesis', automatic: true, questions })
    const made = [await coach.call('duplicateForm', _id), await coach.call('duplicateForm', _id)]
    expect(new Set(made.map(({ name }) => name)).size).toBe(2)
    // The original is automatic by now, but its copies are not. Otherwise new clients would get
    // the same questions several times.
    expect(made[0]).toMatchObject({ automatic: false, questions })
    // Deleting a questionnaire frees its name for a new one.
    await coach.call('deleteForm', _id)
    await write('Anamnesis')
  })

  test('a collaborator sends any, and with the right writes his own', async () => {
    const _id = await write('Anamnesis')
    // In spite of its name, this method sends an ordinary questionnaire. The trainer needs no
    // special right for it.
    await trainer.call('sendInitialForm', 'eva', { _id })
    await expect(write('Mine', trainer)).rejects.toThrow('not-allowed')
    await grant('addForms', true)
    const own = await write('Mine', trainer, true)
    // The trainer asked for an automatic one, but the wish is dropped: what he writes is not sent
    // to new clients by itself.
    expect(records().Forms.get(own)!.automatic).toBe(false)
    await expect(trainer.call('updateForm', { _id, name: 'Other', questions })).rejects.toThrow('not-allowed')
    // Without the right he can't even delete the one he wrote while he had it.
    await grant('addForms', false)
    await expect(trainer.call('deleteForm', own)).rejects.toThrow('not-allowed')
  })

  test('sent today it arrives once, and its answers complete the task', async () => {
    const _id = await write('Anamnesis')
    const task = await place(_id, 0)
    await coach.call('sendInitialForm', 'eva', { _id, calEvId: task._id })
    // The task stands for today and the coach has also sent it by hand. By evening there must
    // still be a single copy.
    await backend.moveClock(at(0, '18:00'))
    expect(copies()).toHaveLength(1)

    // The stored questions win over those sent along. The one answer goes to the first question
    // with its blanks kept, and the second question, which got none, is stored with an empty
    // answer.
    await eva.call('sendCompletedForm', 'eva', {
      ...copies()[0],
      questions: [{ question: 'Forged', answer: ' So ' }],
    })
    expect(copies()[0]).toMatchObject({
      formCompleted: true,
      questions: [
        { question: 'Why?', answer: ' So ' },
        { question: 'How?', answer: '' },
      ],
    })
    const done = records().CalEvents.get(task._id)!
    expect(done.completed).toBe(true)
    expect(records().recentTasks.find()).toMatchObject([{ text: 'Anamnesis', calEventId: task._id }])
    // Removing a completed task leaves the answered copy with the client. An open copy would go
    // with its task, as a later test shows.
    await coach.call('removeEventToClient', done)
    expect(copies()).toHaveLength(1)
  })

  test('a later one arrives when its day begins for the professional; none goes on a day that is over', async () => {
    const _id = await write('Anamnesis')
    await expect(place(_id, -1)).rejects.toThrow('form-in-the-past')
    await place(_id, 1)
    // Ten minutes before midnight nothing has arrived yet, and ten minutes after it the copy is
    // there, though the task is set for noon.
    await backend.moveClock(at(0, '23:50'))
    expect(copies()).toEqual([])
    await backend.moveClock(at(1, '00:10'))
    expect(copies()).toMatchObject([{ name: 'Anamnesis', formCompleted: false }])
  })

  test('a coach further west sends today’s when the next day has begun for the team', async () => {
    const formId = await write('Anamnesis')
    const [moved, copied] = [await place(formId, 2), await place(formId, 3)]
    // Half past midnight for the team is half past eight in the evening of day 0 in Hawaii, four
    // hours behind. So day 0 is over for the team but still today for this coach.
    await backend.moveClock(at(1, '00:30'))
    const noonInHawaii = at(0, '16:00')
    const task = { type: 'programForm', clientId: 'eva', title: 'Form', formId, date: noonInHawaii } as const
    // Four ways to put a questionnaire on that day: a new task, a moved one, a duplicate and an
    // assignment to many clients. Each must deliver one copy, which makes four.
    await coach.call('addEventToClient', task)
    await coach.call('updateEventToClient', { date: noonInHawaii }, moved._id)
    await coach.call('duplicateCalEventByDate', copied._id, noonInHawaii, false)
    await coach.call('assignMassiveEvents', {
      typeEvent: 'questionnaire',
      event: { _id: formId },
      selectedClients: [{ _id: 'eva' }],
      filterTags: { tags: [], andOr: 'or' },
      dateObject: noonInHawaii,
    })
    // The copies may arrive a little after the calls have returned, so the test waits for them.
    await expect.poll(() => copies().length).toBe(4)
  })

  test('an open copy follows its task: swapped, taken back, sent again, deleted', async () => {
    const [first, second] = [await write('First'), await write('Second')]
    await coach.call('sendInitialForm', 'eva', { _id: first })
    // The copy as the client has it open, before the coach swaps the questionnaire behind her
    // back.
    const stale = copies()[0]!
    const task = records().CalEvents.findOne({ clientId: 'eva' })!

    // The first call changes the task, and the second brings the client's copy into line with it.
    await coach.call('updateEventToClient', { formId: second }, task._id)
    await coach.call('editFormFromCalEvent', 'eva', task, task._id)
    expect(copies()).toMatchObject([{ name: 'Second' }])
    await expect(eva.call('sendCompletedForm', 'eva', stale)).rejects.toThrow('form-withdrawn')

    // Moved to day 2 the open copy is taken back, so none is left; moved to today it is sent
    // again.
    for (const [day, count] of [
      [2, 0],
      [0, 1],
    ] as const) {
      await coach.call('updateEventToClient', { date: at(day) }, task._id)
      await coach.call('editFormFromCalEventDate', 'eva', task, day === 0 || null)
      expect(copies()).toHaveLength(count)
    }
    await coach.call('removeEventToClient', task)
    expect(copies()).toEqual([])
  })

  test('answers to a copy that was taken back stand below their own questions, or are refused', async () => {
    const _id = await write('Check')
    await coach.call('sendInitialForm', 'eva', { _id })
    const stale = copies()[0]!
    const task = records().CalEvents.findOne({ clientId: 'eva' })!
    const questions = [{ question: 'How?' }, { question: 'When?' }]
    // The questionnaire gets other questions, and its task moves to a later day, which takes the
    // open copy back. The client still has the old questions before her.
    await coach.call('updateForm', { _id, name: 'Check', questions })
    await coach.call('updateEventToClient', { date: at(2) }, task._id)
    await coach.call('editFormFromCalEventDate', 'eva', task, null)

    const send = (why: string) =>
      eva.call('sendCompletedForm', 'eva', {
        ...stale,
        questions: [
          { question: 'Why?', answer: why },
          { question: 'How?', answer: 'So' },
        ],
      })
    // "Why?" no longer exists, so an answer to it has no place and everything is refused. Left
    // blank it does no harm, and "So" moves from the second place to the first, where "How?" now
    // stands.
    await refused(send('Because'), 'form-withdrawn')
    await send('')
    expect(copies()[0]!.questions).toEqual([
      { question: 'How?', answer: 'So' },
      { question: 'When?', answer: '' },
    ])
  })

  test('deleting an open copy takes its task along', async () => {
    await coach.call('sendInitialForm', 'eva', { _id: await write('Anamnesis') })
    await coach.call('deleteClientForm', { id: copies()[0]!.id, clientId: 'eva' })
    // If the task were still there, it could deliver the questionnaire again in the course of the
    // day.
    await backend.moveClock(at(0, '18:00'))
    expect([copies(), records().CalEvents.count({ removed: false })]).toEqual([[], 0])
  })

  test('a new client gets the automatic ones', async () => {
    await write('Welcome', coach, true)
    await write('Later')
    // This one is automatic too but deleted, and "Later" is not automatic, so "Welcome" alone may
    // arrive.
    await coach.call('deleteForm', await write('Old', coach, true))
    await run((context) => clientJoined(context, context.store.Clients.get('luis')!))
    expect(copies('luis')).toMatchObject([{ name: 'Welcome', automatic: true }])
  })
})

describe('documents', () => {
  const guide = (visibleAllClients: Audience, docId = 'of-coach') => ({
    name: 'Guide',
    visibleAllClients,
    docId,
  })
  // Asks for each of the four people whether he may open the file. The names come in this fixed
  // order, so the results can be compared as text.
  const readersOf = (id: string) =>
    ['coach', 'trainer', 'eva', 'luis']
      .filter((who) =>
        maySeeFile(callerOf(records(), who), 'Documents', records().Documents.get(id)!, records()),
      )
      .join(' ')

  test('the file is for exactly those who see the document', async () => {
    // As long as no document uses the file, its uploader alone may open it.
    expect(readersOf('of-coach')).toBe('coach')
    await expect(trainer.call('addDocument', guide(true))).rejects.toThrow('not-allowed')
    // "Gold" matches Eva's tag "gold". She is also the only one to get the message.
    const id = await coach.call('addDocument', guide(['Gold']), 'News')
    expect(readersOf('of-coach')).toBe('coach trainer eva')
    expect(
      records()
        .Messages.all()
        .map(({ to }) => to._id),
    ).toEqual(['eva'])
    expect(await eva.call('ownDocuments')).toEqual([
      { _id: id, name: 'Guide', description: '', docId: 'of-coach' },
    ])

    // Single decisions outweigh the tag: Luis gets in without it, and Eva is kept out in spite of
    // it. With the visibility set to own content, the trainer loses sight of the coach's document
    // as well.
    await coach.call('newAccessToDocument', id, 'luis')
    await coach.call('removeAccessToDocument', id, 'eva')
    await grant('visibility', 'own_content')
    expect(readersOf('of-coach')).toBe('coach luis')
    expect((await coach.call('clientFiles', { clientId: 'eva', limit: 20 })).total).toBe(0)
    await coach.call('removeDoc', id)
    expect(readersOf('of-coach')).toBe('')
  })

  test('an archived client keeps his documents, and neither gets nor hears of a new one', async () => {
    const former = await coach.call('addDocument', guide(true))
    await coach.call('archiveClient', { clientId: 'luis' })
    expect(readersOf('of-coach')).toBe('coach trainer eva luis')
    await coach.call('removeDoc', former)
    // The clock moves on so that the new document is clearly later than the archiving.
    await backend.moveClock({ minutes: 1 })
    await coach.call('addDocument', guide(true), 'News')
    expect(readersOf('of-coach')).toBe('coach trainer eva')
    expect(records().Messages.count({ 'to._id': 'luis' })).toBe(0)
  })

  test('a collaborator needs the right for his clients’ files', async () => {
    const id = await coach.call('addDocument', guide(false))
    await grant('fileClient', false)
    await expect(trainer.call('newAccessToDocument', id, 'eva')).rejects.toThrow('not-allowed')
    await expect(trainer.call('clientFiles', { clientId: 'eva', limit: 20 })).rejects.toThrow('not-allowed')
    // The right concerns the clients' files. The library's own list stays open to the trainer.
    expect((await trainer.call('allFilesForTrainer', { limit: 20 })).total).toBe(1)
  })

  test('under review no client has it; a rejected change brings the old one back', async () => {
    await grant('validateContent', true)
    const { _id } = await trainer.call('addDocumentToValidate', guide(['gold'], 'of-trainer'))
    // Eva has the tag already, but while the document waits for the coach she can't open its file.
    expect(readersOf('of-trainer')).toBe('coach trainer')
    await expect(trainer.call('validateDocument', _id)).rejects.toThrow('not-allowed')
    await coach.call('validateDocument', _id)
    // The change would open the document to all clients. After the coach rejects it the audience
    // is "gold" again, so Eva is among the readers and Luis is not.
    await trainer.call('updateDocReturnValidation', guide(true, 'of-coach'), _id)
    await coach.call('removeItemToValidate', _id)
    expect(readersOf('of-trainer')).toBe('coach trainer eva')
  })
})
