/*
 * Tests the list of a leader's collaborators and what happens to clients, tasks, notes and unread
 * messages when one of them is deleted. Each test gets a fresh backend with the same small team,
 * acts through the leader's page, and then looks at the answers or directly into the records.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import type { ArgumentOf, Client } from '@/records'
import type { NewTask } from '@/records/planning'
import { postMessage } from '@backend/areas/chat/posting'
import { addTask } from '@backend/areas/planning/writing'
import type { Context } from '@backend/engine'
import { addStaff, startTestBackend, type TestPage } from '@backend/testing'

let backend: Awaited<ReturnType<typeof startTestBackend>>
let ann: TestPage

beforeEach(async () => {
  backend = await startTestBackend(fill)
  ann = await backend.open('ann')
})
// Each test deletes or changes members, so no backend is shared between tests.
afterEach(() => backend.stop())

/** Ann leads Carl, Dora and Idle. Carl has a paying client, a guest together with Dora, and an archived one. */
function fill(context: Context) {
  const { store, now } = context
  addStaff(context, 'ann')
  for (const name of ['carl', 'dora', 'idle']) addStaff(context, name, { leader: 'ann' })
  // The values in about come last and so replace the defaults: unless a client says otherwise,
  // Carl alone looks after him.
  const client = (_id: string, about: Partial<Client['subscriptionData']>) =>
    store.Clients.insert({
      _id,
      createdAt: now,
      personalData: { name: _id, surname: 'X', email: `${_id}@x.test` },
      subscriptionData: { professionalId: 'ann', collaboratorId: ['carl'], ...about },
    } as Client)
  client('paying', { compliance: { week: 80, month: 50 } })
  client('guest', {
    status: 'activeGuest',
    collaboratorId: ['carl', 'dora'],
    compliance: { week: 40, month: 100 },
  })
  // The zeros would pull down Carl's averages if archived clients were counted.
  client('archived', { archived: true, compliance: { week: 0, month: 0 } })
  store.Notes.insert({
    _id: 'note',
    clientId: 'paying',
    owner: 'carl',
    note: 'Knee',
    createdAt: now,
    updatedAt: now,
  })
  // The task belongs to an archived client, so it has to find a new professional even though the
  // client himself gets no new trainer.
  const task = { type: 'bodyStats', title: 'Weigh', clientId: 'archived', professionalId: 'carl', date: now }
  addTask(context, task as NewTask)
  postMessage(context, { from: 'paying', to: 'carl', content: 'My knee hurts' })
  // The later day is inserted first, so that taking simply the last record inserted would give the
  // wrong visit.
  for (const day of ['2020-03-02', '2020-03-01'])
    store.Activity.insert({ _id: day, userId: 'carl', createdAt: new Date(day) })
}

/**
 * Deletes Carl unless the record names someone else, and makes no choice about his clients by
 * itself.
 */
const remove = (record: Partial<ArgumentOf<'professional.deleteCollaboratorV2'>>) =>
  ann.call('professional.deleteCollaboratorV2', { _collaboratorIdToDelete: 'carl', ...record })

test("a collaborator's figures are those of his active clients and his last visit", async () => {
  // The list is sorted by name, so Dora comes second and is skipped.
  const [carl, , idle] = await ann.call('professional.getCollaboratorsByUserId', 'ann', 'ann')
  // The week is (80 + 40) / 2 = 60 and the month (50 + 100) / 2 = 75. With the archived client
  // they would be 40 and 50.
  expect(carl).toMatchObject({
    calculatedClients: { activeClientsPay: 1, activeClientsGuest: 1 },
    subscriptionData: { compliance: { week: 60, month: 75 }, lastActivity: new Date('2020-03-02') },
  })
  expect(idle?.calculatedClients).toEqual({ activeClientsPay: 0, activeClientsGuest: 0 })
  expect(idle?.subscriptionData.lastActivity).toBeUndefined()
})

// The lists stand for the paying client, the guest and the archived one. Dora already looks after
// the guest and must not appear twice. The archived client only loses Carl, whatever the choice.
// Dora and Idle remain, so Ann does not work alone and the unassigned clients are not given to
// her.
test.each([
  [{ _collaboratorIdToAssign: 'dora' }, [['dora'], ['dora'], []]],
  [{ assignToProfessional: true }, [['ann'], ['dora', 'ann'], []]],
  [{ unassignClients: true }, [[], ['dora'], []]],
])('deleting with %o leaves his clients with %j', async (choice, assigned) => {
  await remove(choice)
  const clients = ['paying', 'guest', 'archived'].map((id) => backend.service.records.Clients.get(id)!)
  expect(clients.map(({ subscriptionData }) => subscriptionData.collaboratorId)).toEqual(assigned)
})

// In turn: active clients but no choice, two choices at once, Carl as his own successor, and the
// leader, who is not a collaborator of her own team.
test.each([
  [{}, 'collaborator-has-clients'],
  [{ assignToProfessional: true, unassignClients: true }, 'invalid-argument'],
  [{ _collaboratorIdToAssign: 'carl' }, 'invalid-argument'],
  [{ _collaboratorIdToDelete: 'ann', unassignClients: true }, 'not-allowed'],
])('deleting with %o is refused', async (record, reason) => {
  await expect(remove(record)).rejects.toMatchObject({ reason })
})

test('who is deleted can do nothing any more, and his notes keep his name', async () => {
  // Carl's page is opened before he is deleted, to show that a session already open stops working
  // too.
  const carl = await backend.open('carl')
  // Idle has no clients, so no choice is needed.
  await remove({ _collaboratorIdToDelete: 'idle' })
  await remove({ unassignClients: true })
  await expect(carl.call('teamWorkload')).rejects.toBeDefined()
  expect(await ann.call('professional.getCollaboratorsByUserId', 'ann', 'ann')).toMatchObject([
    { _id: 'dora' },
  ])
  expect(backend.service.records.Notes.get('note')?.ownerName).toBe('carl Smith')
})

test('his tasks can still be changed, and what he never read waits for his successor', async () => {
  await remove({ _collaboratorIdToAssign: 'dora' })
  const { CalEvents, Conversations } = backend.service.records
  // The only task in the store is the one for the archived client.
  const task = CalEvents.findOne({})!
  expect(task.professionalId).toBe('dora')
  // Ann can change the task only because its professional still belongs to her team.
  await ann.call('updateEventToClient', { date: new Date('2099-01-01') }, task._id)
  // Sorted, because the order of the readers does not matter here.
  expect(Conversations.findOne({ clientId: 'paying' })?.unreadBy.toSorted()).toEqual(['ann', 'dora'])
})
