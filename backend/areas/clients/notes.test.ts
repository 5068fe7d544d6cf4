/*
 * Runs the notes of clients against a test backend, as a leader and as a trainer of his team, with
 * a few calls by people outside. One backend serves the whole file and is filled once, so a test
 * that writes a note also has to remove it. The four visible notes made at the start are the basis
 * for the totals in both groups, first for listing and following, then for writing and refusals.
 */
import { afterAll, beforeAll, describe, expect, it } from 'vitest'
import type { ClientNote, Note, TablePage } from '@/records'
import type { ArgumentOf } from '@/records'
import type { Context } from '@backend/engine'
import { addAccount, addStaff, startTestBackend, until, type TestPage } from '@backend/testing'

const createdAt = new Date('2026-01-01')

/**
 * The trainer belongs to the coach's team and looks after Eva but not Hugo, which gives the tests
 * a client that only the coach may use. The rival leads nobody here and has no part in either
 * client.
 */
function fill(context: Context): void {
  const { store } = context
  addStaff(context, 'coach', { _id: 'coachProf' })
  addStaff(context, 'trainer', { _id: 'trainerProf', leader: 'coachProf' })
  addStaff(context, 'rival', { _id: 'rivalProf' })
  addAccount(context, 'eva', 'client')
  for (const _id of ['eva', 'hugo']) {
    store.Clients.insert({
      _id: `${_id}Client`,
      userId: _id,
      createdAt,
      personalData: { name: _id, surname: '', email: '' },
      subscriptionData: { professionalId: 'coachProf', collaboratorId: _id === 'eva' ? ['trainerProf'] : [] },
    })
  }
  // The minute sets the order of the last changes: 12:01 UTC for `old` up to 12:05 for `gone`.
  // Whatever `more` leaves out is really absent from the record, which is how the fallbacks of the
  // list get tested.
  const note = (_id: string, owner: string, minute: number, more: Partial<Note> = {}) =>
    store.Notes.insert({
      _id,
      clientId: 'evaClient',
      owner,
      note: `About ${_id}`,
      createdAt,
      updatedAt: new Date(Date.UTC(2026, 2, 5, 12, minute)),
      ...more,
    })
  // It has neither name, type, date nor `public`, like the first notes.
  note('old', 'coachProf', 1)
  note('review', 'coachProf', 2, { name: 'Revisión', type: 'history', date: '2026-02-10' })
  note('secret', 'coachProf', 3, { name: 'Revisión secreta', public: false })
  note('trainers', 'trainerProf', 4, { name: 'Knee', type: 'monitoring', date: '2026-02-20', public: true })
  // It would come first in the list if removed notes were shown, so every expected total of 4 also
  // proves that it is left out.
  note('gone', 'coachProf', 5, { name: 'Gone', removed: true })
}

let backend: Awaited<ReturnType<typeof startTestBackend>>
let coach: TestPage
let trainer: TestPage
beforeAll(async () => {
  backend = await startTestBackend(fill)
  coach = await backend.open('coach')
  trainer = await backend.open('trainer')
})
afterAll(() => backend.stop())

/**
 * Fields in `asked` replace the defaults, so a case names only what it is about. The ids alone are
 * enough to check both the choice and the order.
 */
const list = async (page: TestPage, asked = {}) => {
  const request = { clientId: 'evaClient', limit: 10, skip: 0, sort: { updatedAt: -1 }, ...asked } as const
  const { items, total } = await page.call('notesByClientPaginated', request)
  return { ids: items.map(({ _id }) => _id), items, total }
}

const saved: ArgumentOf<'addOrEditNote'> = {
  name: 'Plan',
  type: 'free',
  date: '2026-03-01',
  noteBody: 'Run more',
  isPublic: true,
  client: 'evaClient',
  files: [],
}

describe('the list of notes', () => {
  // Expected values rest on the completed notes. `old` is sorted by its text "About old", and
  // `secret` has no type and so counts as free. Neither has a date, so both take the day of their
  // last change, 2026-03-05, and fall into the second range of days. Both ends of a range are
  // included: `review`, dated 2026-02-10, is found with that day as the end. In the paged case the
  // total stays 4 although two rows come back.
  it.each([
    ['the last changed first', {}, ['trainers', 'secret', 'review', 'old'], 4],
    ['one page', { limit: 2, skip: 2 }, ['review', 'old'], 4],
    ['by name', { sort: { name: 1 } }, ['old', 'trainers', 'review', 'secret'], 4],
    ['a search without accents', { search: 'revision' }, ['secret', 'review'], 2],
    ['by type', { filters: [{ field: 'type', values: ['free'] }] }, ['secret', 'old'], 2],
    ['by author', { filters: [{ field: 'owner', values: ['trainerProf'] }] }, ['trainers'], 1],
    ['by visibility', { filters: [{ field: 'public', values: ['false'] }] }, ['secret'], 1],
    [
      'until a day',
      { filters: [{ field: 'date', values: { startDate: '', endDate: '2026-02-10' } }] },
      ['review'],
      1,
    ],
    [
      'between two days',
      { filters: [{ field: 'date', values: { startDate: '2026-02-11', endDate: '2026-03-05' } }] },
      ['trainers', 'secret', 'old'],
      3,
    ],
  ])('shows %s', async (_what, asked, ids, total) => {
    expect(await list(coach, asked)).toMatchObject({ ids, total })
  })

  it('completes the first notes, which had only a text', async () => {
    const { items } = await list(coach, { search: 'about old' })
    expect(items).toMatchObject([
      {
        name: 'About old',
        type: 'free',
        date: '2026-03-05',
        public: true,
        ownerName: 'coach Smith',
        files: [],
      },
    ])
  })

  // The trainer gets three of the four notes, and the total has to leave out the hidden one too,
  // or it would give its existence away. `undefined` opens a page without a login.
  it('hides what is only for its author, and everything from those outside', async () => {
    expect(await list(trainer)).toMatchObject({ ids: ['trainers', 'review', 'old'], total: 3 })
    await expect(list(trainer, { clientId: 'hugoClient' })).rejects.toMatchObject({ reason: 'not-allowed' })
    for (const user of ['eva', 'rival', undefined]) {
      await expect(list(await backend.open(user))).rejects.toMatchObject({ reason: 'not-allowed' })
    }
  })

  it('follows what colleagues write, for as long as they share the client', async () => {
    const page = { clientId: 'evaClient', limit: 10, skip: 0 }
    const { state } = await trainer.subscribe('notesByClientPaginated', page)
    // The answer is read anew at each call, because the subscription replaces it while the test
    // waits.
    const found = () =>
      (state.answer as TablePage<ClientNote> | undefined)?.items.find(({ name }) => name === 'Plan')
    await coach.call('addOrEditNote', saved)
    await until(() => found() !== undefined)
    const noteId = found()!._id
    // The coach owns this note, so he can hide it. It has to leave the trainer's open list without
    // a new request.
    await coach.call('addOrEditNote', { ...saved, noteId, isPublic: false })
    await until(() => !found())
    await coach.call('addOrEditNote', { ...saved, noteId })
    // The list has to be filled again before the client is taken away. Otherwise the missing
    // answer checked below would prove nothing.
    await until(() => found() !== undefined)
    const share = (collaborators: string[]) =>
      backend.service.run(({ store }) =>
        store.Clients.update('evaClient', { 'subscriptionData.collaboratorId': collaborators }),
      )
    await share([])
    await until(() => state.error === 'not-allowed')
    expect(state.answer).toBeUndefined()
    // Later tests need the trainer back on this client and the note gone, because they count four
    // notes.
    await share(['trainerProf'])
    await coach.call('removeNote', noteId)
  })

  // `clientId` is a field of notes but not one of the four by which the table filters. The other
  // cases send objects with operators where plain values belong, or a negative limit.
  it.each([
    { filters: [{ field: 'clientId', values: 'hugoClient' }] },
    {
      filters: [
        { field: 'type', values: { $ne: 1 } },
        { field: '$or', values: [] },
      ],
    },
    { search: { $ne: '' } },
    { limit: -1 },
  ])('refuses what no table asks for: %j', async (asked) => {
    await expect(list(coach, asked)).rejects.toMatchObject({ reason: 'invalid-argument' })
  })
})

describe('writing notes', () => {
  it('makes one, changes it and removes it', async () => {
    await trainer.call('addOrEditNote', saved)
    const [note] = (await list(coach, { search: 'plan' })).items
    expect(note).toMatchObject({ name: 'Plan', noteBody: 'Run more', owner: 'trainerProf', public: true })
    // The note would vanish from the sight of whoever hides it.
    await coach.call('addOrEditNote', { ...saved, name: 'Plan B', isPublic: false, noteId: note!._id })
    // The leader may change the trainer's note, but he becomes neither its owner nor able to hide
    // it: the name is new, while `public` stays true against the `false` that was sent.
    const [changed] = (await list(coach, { search: 'plan b' })).items
    expect(changed).toMatchObject({ _id: note!._id, owner: 'trainerProf', public: true })
    await trainer.call('removeNote', note!._id)
    // "plan" also matches "Plan B", so a total of 0 shows that the renamed note is gone.
    expect((await list(coach, { search: 'plan' })).total).toBe(0)
  })

  // The calls are wrapped in functions because this table is built before `beforeAll` has opened
  // the pages. The reasons differ on purpose: `review` is visible to the trainer, so changing it
  // is not allowed, while `secret` is answered as if it didn't exist. The coach may use both Hugo
  // and the note `old`, so only their mismatch is refused.
  it.each([
    ['another author’s note', () => trainer.call('removeNote', 'review'), 'not-allowed'],
    [
      'another author’s note',
      () => trainer.call('addOrEditNote', { ...saved, noteId: 'old' }),
      'not-allowed',
    ],
    ['a note that he may not see', () => trainer.call('removeNote', 'secret'), 'note-not-found'],
    [
      'a client of others',
      () => trainer.call('addOrEditNote', { ...saved, client: 'hugoClient' }),
      'not-allowed',
    ],
    [
      'a note of another client',
      () => coach.call('addOrEditNote', { ...saved, client: 'hugoClient', noteId: 'old' }),
      'note-not-found',
    ],
    [
      'a file of somewhere else',
      () => coach.call('addOrEditNote', { ...saved, files: ['x'] }),
      'file-not-found',
    ],
    [
      'a day that does not exist',
      () => coach.call('addOrEditNote', { ...saved, date: '2026-02-30' }),
      'invalid-argument',
    ],
    ['a note without a name', () => coach.call('addOrEditNote', { ...saved, name: ' ' }), 'invalid-argument'],
  ])('refuses %s', async (_what, call, reason) => {
    await expect(call()).rejects.toMatchObject({ reason })
    // The count shows that the refused call has neither added nor removed a note.
    expect((await list(coach)).total).toBe(4)
  })
})
