/*
 * Runs the client commands and lists end to end, with pages signed in as a team leader, her
 * collaborator and the leader of another team. The staff is filled in once for the whole run,
 * while clients and tags are rebuilt before each test, so a test may change clients freely but has
 * to reset what it alters on the staff. Commands go through a page's call and are checked by their
 * answer, by the records in the service, or by what a subscription of a page then shows. Where a
 * starting state can't be reached with a plain command, a test writes it straight into the store.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import { DEFAULT_PREFERENCES, type Client } from '@/records'
import type { ClientTable, FollowedBy } from '@/records'
import { addTask } from '@backend/areas/planning/writing'
import type { Context } from '@backend/engine'
import { addAccount, addStaff, startTestBackend, until, type TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'

let backend: Awaited<ReturnType<typeof startTestBackend>>
let ann: TestPage
let carl: TestPage
let rob: TestPage

beforeAll(async () => {
  backend = await startTestBackend()
  await backend.service.run(fillTeams)
  ann = await backend.open('ann')
  carl = await backend.open('carl')
  rob = await backend.open('rob')
})
beforeEach(() => backend.service.run(fillClients))
afterAll(() => backend.stop())

/** Ann leads Carl and Dan; Rob leads a team of his own. */
function fillTeams(context: Context) {
  addStaff(context, 'ann')
  for (const name of ['carl', 'dan']) addStaff(context, name, { leader: 'ann' })
  addStaff(context, 'rob')
}

type Row = [name: string, about?: Partial<Client['subscriptionData']>, tags?: string[], status?: string]

/** Ann's clients but for Zoe, who is Rob's. Each has his first name as id. */
const rows: Row[] = [
  ['José Navarro', { status: 'active', collaboratorId: ['carl'] }, ['gold', 'run']],
  ['Josefa Nadal', { status: 'past_due' }, ['run']],
  ['Eva Muñoz', { status: 'active' }, ['gold']],
  ['Olga Old', { archived: true }, ['gold']],
  ['Leo Lead', {}, [], 'lead'],
  ['Zoe Zander', { professionalId: 'rob' }],
]

/**
 * Starts from empty collections of clients and tags, so nothing a former test tagged, archived or
 * assigned carries over. Accounts stay, as the pages signed in with them do.
 */
function fillClients(context: Context) {
  const { Clients, Tags, Users } = context.store
  for (const collection of [Clients, Tags]) for (const { _id } of collection.all()) collection.remove(_id)
  for (const [fullName, about, tags, status] of rows) {
    // The cast holds only while each full name in the rows has exactly two words; a third would be
    // dropped.
    const [name, surname] = fullName.split(' ') as [string, string]
    // The account is still there from the test before, unless that test deleted the client.
    if (!Users.get(name)) addAccount(context, name, 'client')
    // The row's own subscription data is spread last, so Zoe's professional, rob, replaces the ann
    // that the others get. A status is set only for Leo.
    Clients.insert({
      _id: name,
      userId: name,
      createdAt: context.now,
      ...(status && { status }),
      tags,
      personalData: { name, surname, email: `${name}@x.test`.toLowerCase() },
      subscriptionData: { professionalId: 'ann', ...about },
    })
  }
}

/**
 * Looks the client up anew on each call, so an expectation after a command sees the changed
 * record.
 */
const client = (id: string) => backend.service.records.Clients.get(id)!

/**
 * Takes the first state of the list and unsubscribes at once. An error is returned in place of the
 * ids, so that a refused subscription shows up in the comparison. The limit of 20 is above the
 * number of rows, so one page holds them all.
 */
async function listed(page: TestPage, table: ClientTable, filters: FollowedBy<'clientList', 1> = {}) {
  const { state, stop } = await page.subscribe('clientList', table, filters, { limit: 20, skip: 0 })
  stop()
  return state.error ?? state.pages!.clients!
}

// Zoe is in none of the expected lists, as she is Rob's. Searching ignores case, accents, surplus
// spaces and the order of words: "jose na" finds José Navarro and Josefa Nadal. The pattern ".*"
// is taken literally and finds nobody. Several tags widen the result unless "and" is asked for,
// which leaves José as the one with both gold and run.
test.each<[ClientTable, FollowedBy<'clientList', 1>, string[]]>([
  ['allActiveClients', {}, ['Eva', 'José', 'Josefa']],
  ['asigned', {}, ['José']],
  ['pending', {}, ['Eva', 'Josefa']],
  ['archived', {}, ['Olga']],
  ['leads', {}, ['Leo']],
  ['allActiveClients', { _searchClients: 'jose na' }, ['José', 'Josefa']],
  ['allActiveClients', { _searchClients: ' NAVARRO  jose ' }, ['José']],
  ['allActiveClients', { _searchClients: 'eva@x' }, ['Eva']],
  ['allActiveClients', { _searchClients: '.*' }, []],
  ['allActiveClients', { _filterTags: ['gold', 'run'] }, ['Eva', 'José', 'Josefa']],
  ['allActiveClients', { _filterTags: ['gold', 'run'], _andOrTags: 'and' }, ['José']],
  ['allActiveClients', { _filter: { status: ['past_due', 'canceled'] } }, ['Josefa']],
  ['allActiveClients', { _filter: { professional: 'carl', asignated: true, tagsNames: true } }, ['José']],
  ['allActiveClients', { _filterTags: ['gold'], _excludedClients: ['Eva'] }, ['José']],
])('the table %s with %j shows, counts and changes the same clients', async (table, filters, expected) => {
  // Compares arrays, so the order of the list is checked as well, by first name here.
  expect(await listed(ann, table, filters)).toEqual(expected)

  // With no ids and _allClients set, the command has to find its clients by table and filters, the
  // same two values the list was given. That is what ties the list and the command together.
  const change = {
    _inputTags: ['new'],
    _clientList: null,
    _allClients: true,
    _table: table,
    _findFilters: filters,
  }
  expect(await ann.call('addMultiTagsClient', change)).toBe(expected.length)
  // No row carries the tag "new", so whoever has it now got it from this command.
  const changed = backend.service.records.Clients.find({ tags: 'new' })
  expect(new Set(changed.map(({ _id }) => _id))).toEqual(new Set(expected))
})

test('a professional follows the number of clients in each table and with each tag', async () => {
  const counters = ['active', 'assigned', 'unassigned', 'archived', 'lead'] as const
  const counts = () => Promise.all(counters.map((name) => ann.call(`${name}ClientsCount`)))
  // Active are Eva, José and Josefa; of these José has a collaborator and the other two have none.
  // Olga is archived and Leo is the lead.
  expect(await counts()).toEqual([3, 1, 2, 1, 1])
  const archived = await ann.subscribe('archivedClientsCount')
  await ann.call('archiveClient', { clientId: 'Eva' })
  // Archiving Eva, who had no collaborator, lowers active and unassigned by one each and raises
  // archived to 2. The subscription has its new answer by the time the call returns, so nothing
  // has to wait.
  expect([archived.state.answer, await counts()]).toEqual([2, [2, 1, 1, 2, 1]])
  expect(client('Eva').subscriptionData.updatedAt).toBeInstanceOf(Date)

  await ann.call('createNewTag', { _tagName: ' Gold ' })
  // The name is stored trimmed and in lower case, which is why " Gold " is found as "gold" and
  // matches the tag the rows carry.
  const { _id } = backend.service.records.Tags.findOne({ name: 'gold' })!
  const withTag = await ann.subscribe('clientsCountByTags')
  // José, Eva and Olga make three, so archived clients count too. The tag run is on clients but
  // has no record of its own yet, and is not listed.
  expect(withTag.state.answer).toEqual([{ _id, countClient: 3 }])
  await ann.call('automationsAssignClient', { _id }, 'ann', 'josefa@x.test')
  await carl.call('updateClientTagsOfProfessional', 'ann')
  // Josefa, found by her email, is the fourth with gold.
  expect(withTag.state.answer).toContainEqual({ _id, countClient: 4 })
  // The second entry fits run, which José and Josefa carry.
  expect(await ann.call('clientsCountByTags')).toMatchObject([{ countClient: 4 }, { countClient: 2 }])
  // Deleting a tag also takes it off the clients, and leaves their other tags alone.
  await ann.call('deleteClientTags', { _tagId: _id, _profId: 'ann', _type: 'client' })
  expect(client('José').tags).toEqual(['run'])
})

test('a collaborator sees a client as soon as he is assigned, and no others', async () => {
  const list = await carl.subscribe('clientList', 'allActiveClients', {}, { limit: 20, skip: 0 })
  expect(list.state.pages).toEqual({ clients: ['José'] })

  const assign = { _collaborator: 'carl', _clients: ['Eva', 'José'], _profId: 'ann' }
  // José already has Carl and is still counted, so the answer is 2 although only Eva is new to
  // him.
  expect(await ann.call('assignClientToCollaborator', assign)).toBe(2)
  // Carl's page learns of Ann's command by a push, so the test has to wait for it.
  await until(() => list.state.pages!.clients!.length === 2)
  expect(carl.records.Clients.all().map(({ _id }) => _id)).toEqual(['José', 'Eva'])

  await ann.call('deassignPt', 'carl', 'José')
  await until(() => list.state.pages!.clients!.length === 1)
  // The record itself leaves Carl's page along with the entry in the list.
  expect(carl.records.Clients.get('José')).toBeUndefined()
})

test('from the list clients are handed over, and from a profile they get one more trainer', async () => {
  const trainers = () => client('José').subscriptionData.collaboratorId
  // The presence of _findFilters, even empty, is what marks a command as coming from the list.
  // With it the client changes hands; without it the trainer is added to those he has.
  const assign = (page: TestPage, _collaborator: string, fromList: boolean) =>
    page.call('assignClientToCollaborator', {
      _collaborator,
      _clients: ['José'],
      _profId: page === ann ? 'ann' : 'carl',
      ...(fromList && { _findFilters: {} }),
    })
  expect(trainers()).toEqual(['carl'])
  await assign(ann, 'ann', false)
  expect(trainers()).toEqual(['carl', 'ann'])
  // Ann is one of his trainers already, so handing him to herself changes nothing.
  await assign(ann, 'ann', true)
  expect(trainers()).toEqual(['carl', 'ann'])
  // Ann gives up her own place, and Carl, who was there before, is not entered twice.
  await assign(ann, 'carl', true)
  expect(trainers()).toEqual(['carl'])
  // A collaborator can hand a client back to his leader and drops out himself.
  await assign(carl, 'ann', true)
  expect(trainers()).toEqual(['ann'])
  await assign(ann, 'carl', true)
  // Ann has no place of her own here, yet handing him to herself puts her in for Carl.
  await assign(ann, 'ann', true)
  expect(trainers(), 'taken back').toEqual(['ann'])
})

// Each case gives the trainers before, the one who receives the client and the trainers after.
// Under the filter for Carl, it is Carl's place that passes on: ann and carl become ann and dan.
// If Carl is the one who receives, Ann's place goes instead: ann and dan become dan and carl. The
// newcomer stands last.
test.each([
  [['ann', 'carl'], 'dan', ['ann', 'dan']],
  [['dan'], 'ann', ['ann']],
  [['ann', 'dan'], 'carl', ['dan', 'carl']],
  [['ann', 'carl'], 'carl', ['carl']],
])(
  'in the list of Carl’s clients, the leader hands over one of %j to %s, which leaves %j',
  async (before, _collaborator, after) => {
    // The dotted path replaces the trainers alone and leaves the rest of the subscription data.
    await backend.service.run(({ store }) =>
      store.Clients.update('José', { 'subscriptionData.collaboratorId': before }),
    )
    await ann.call('assignClientToCollaborator', {
      _collaborator,
      _clients: ['José'],
      _profId: 'ann',
      _findFilters: { _filter: { professional: 'carl' } },
    })
    expect(client('José').subscriptionData.collaboratorId).toEqual(after)
  },
)

test('a collaborator who may not edit clients takes nobody but himself off a client', async () => {
  // The right is kept in the leader's preferences for collaborators, so it is written to Ann's
  // record, though it is Carl who is held to it.
  const grant = (editUserInfo: boolean) =>
    backend.service.run(({ store }) =>
      store.Professionals.update('ann', {
        'preferences.colab': { ...DEFAULT_PREFERENCES.colab, editUserInfo },
      }),
    )
  // Without _findFilters this adds Ann, so José has two trainers and Carl has somebody else to try
  // to remove.
  await ann.call('assignClientToCollaborator', { _collaborator: 'ann', _clients: ['José'], _profId: 'ann' })
  await grant(false)
  await refused(carl.call('deassignPt', 'ann', 'José'), 'not-allowed')
  await carl.call('deassignPt', 'carl', 'José')
  expect(client('José').subscriptionData.collaboratorId).toEqual(['ann'])
  // Staff is not refilled between tests, so a right left off here would hold for those that
  // follow.
  await grant(true)
})

test('the workload of a team counts active clients, and the tasks of those who have any', async () => {
  await backend.service.run(({ store }) => {
    // The update replaces subscriptionData as a whole, so the present values are spread in first
    // to keep status, professional and the archived flag.
    const give = (id: string, about: object) =>
      store.Clients.update(id, {
        subscriptionData: { ...client(id).subscriptionData, collaboratorId: ['carl'], ...about },
      })
    give('José', { compliance: { week: 100, month: 40 } })
    give('Eva', { compliance: { week: 51 } })
    give('Josefa', { status: 'activeGuest' })
    give('Olga', { compliance: { week: 0, month: 0 } })
  })
  // Carl's week is the mean of 100 and 51, 75.5, rounded to 76. His month is 40 from José alone,
  // since Eva has no value for it and is not counted as zero. Josefa counts as a guest but has no
  // compliance to add. Archived Olga is left out altogether; with her zeros the week would fall to
  // 50.
  expect(await carl.call('teamWorkload')).toEqual([
    {
      _id: 'ann',
      calculatedClients: { activeClientsPay: 0, activeClientsGuest: 0 },
      compliance: {},
    },
    {
      _id: 'carl',
      calculatedClients: { activeClientsPay: 2, activeClientsGuest: 1 },
      compliance: { week: 76, month: 40 },
    },
    {
      _id: 'dan',
      calculatedClients: { activeClientsPay: 0, activeClientsGuest: 0 },
      compliance: {},
    },
  ])
})

test('commands for many change nobody when one of the clients is not theirs, or none is ticked', async () => {
  const gold = { _inputTags: ['gold'], _clientList: ['Josefa', 'Zoe'] }
  // Josefa is Ann's and Zoe is not. The whole command is refused, and Josefa must not have been
  // tagged before Zoe was checked.
  await expect(ann.call('addMultiTagsClient', gold)).rejects.toMatchObject({ reason: 'not-allowed' })
  expect(client('Josefa').tags).toEqual(['run'])
  // An empty list means nobody, and must not be read as everybody.
  expect(await ann.call('addMultiTagsClient', { ...gold, _clientList: [] })).toBe(0)
  // Everybody means everybody of the caller's: for Rob that is Zoe.
  expect(await rob.call('addMultiTagsClient', { ...gold, _clientList: null, _allClients: true })).toBe(1)
  expect(client('Zoe').tags).toEqual(['gold'])
})

test('commands for ticked clients leave out who is no longer in that table, whatever the search says by now', async () => {
  // The search and the tag filter match neither Eva nor Olga, so any change shows that ticked ids
  // are not narrowed by them. The table still counts.
  const tag = (_clientList: string[], _table?: ClientTable) =>
    ann.call('addMultiTagsClient', {
      ...{ _inputTags: ['slow'], _clientList, _table },
      _findFilters: { _searchClients: 'nobody', _filterTags: ['run'] },
    })
  // With no table given, archived Olga is left out.
  expect(await tag(['Eva', 'Olga'])).toBe(1)
  // José has a collaborator, so he is not in the table of pending clients.
  expect(await tag(['Eva', 'José'], 'pending')).toBe(1)
  expect(await tag(['Eva', 'Olga'], 'archived')).toBe(1)
  // Eva was tagged twice and carries the tag once.
  expect(['Eva', 'José', 'Olga'].map((id) => client(id).tags)).toEqual([
    ['gold', 'slow'],
    ['gold', 'run'],
    ['gold', 'slow'],
  ])
  // Without a table or filters, an archived client can still be assigned.
  const fromProfile = { _collaborator: 'carl', _clients: ['Olga'], _profId: 'ann', _allClients: false }
  expect(await ann.call('assignClientToCollaborator', fromProfile)).toBe(1)
})

test('commands for many leave out whom somebody has deleted or taken over meanwhile', async () => {
  const run = { _inputTags: ['slow'], _clientList: ['Eva', 'José', 'deleted'] }
  expect(await ann.call('addMultiTagsClient', run)).toBe(2)
  // Eva belongs to Carl's leader but not to Carl, so she is skipped. That differs from a client of
  // another team, such as Zoe for Ann, who makes the whole command fail.
  expect(await carl.call('addMultiTagsClient', { ...run, _inputTags: ['fast'] })).toBe(1)
  expect([client('Eva').tags, client('José').tags]).toEqual([
    ['gold', 'slow'],
    ['gold', 'run', 'slow', 'fast'],
  ])
})

// In all but one case Rob reaches for a client of Ann's. In "assign a stranger to" the client is
// his own, and it is Carl who is not in his team.
test.each<[string, (page: TestPage) => Promise<unknown>]>([
  ['tag', (page) => page.call('addMultiTagsClient', { _inputTags: ['x'], _clientList: ['Eva'] })],
  [
    'assign',
    (page) =>
      page.call('assignClientToCollaborator', { _collaborator: 'rob', _clients: ['Eva'], _profId: 'rob' }),
  ],
  [
    'assign a stranger to',
    (page) =>
      page.call('assignClientToCollaborator', { _collaborator: 'carl', _clients: ['Zoe'], _profId: 'rob' }),
  ],
  ['archive', (page) => page.call('archiveClient', { clientId: 'Eva' })],
  ['bring back', (page) => page.call('removeArchiveClient', { clientId: 'Olga' })],
  ['delete', (page) => page.call('removeClient', { clientId: 'Olga' })],
  ['invite', (page) => page.call('sendMailInvitation', { _clientInfo: { _id: 'Eva' } })],
])('a professional cannot %s the client of another', async (_what, act) => {
  const before = backend.service.records.Clients.all()
  await expect(act(rob)).rejects.toMatchObject({ reason: expect.stringMatching(/not-(allowed|found)/) })
  const eva = await backend.open('Eva')
  // A client's account is refused as well, even where the client concerned is herself.
  await expect(act(eva)).rejects.toMatchObject({ reason: 'not-allowed' })
  expect(backend.service.records.Clients.all()).toEqual(before)
})

test('a client who is deleted for good leaves nothing but his name and dates, and no login', async () => {
  // Counted before the task is added, so the comparison at the end shows whether a job was left
  // behind.
  const jobs = backend.service.hidden.Jobs.size
  await backend.service.run((context) => {
    const { store, now } = context
    // Far enough ahead that nothing planned falls due while the test runs.
    const date = new Date('2100-01-01')
    addTask(context, {
      type: 'programMsg',
      clientId: 'Olga',
      professionalId: 'ann',
      title: '',
      date,
      msgText: 'Hi',
    })
    // Shared with Eva, so the reminder has to survive with Olga taken out of its participants.
    store.Reminders.insert({
      title: '',
      date,
      allDay: true,
      duration: 0,
      participants: ['Olga', 'Eva'],
      owner: 'coach',
      team: 'coach',
      professionals: [],
      removed: false,
      createdAt: date,
    })
    store.Activity.insert({ userId: 'Olga', createdAt: now })
    // Leads and guests carry no client id, only her name, email and professional, so they have to
    // be found by those.
    const olga = { professionalId: 'ann', name: 'Olga', surname: 'Old', email: 'olga@x.test', createdAt: now }
    store.Leads.insert({ ...olga, type: 'email' })
    store.Guests.insert({ ...olga, type: 'client', url: '' })
    const note = { clientId: 'Olga', owner: 'ann', note: 'Likes tea', createdAt: now, updatedAt: now }
    store.Notes.insert(note)
    const session = { _id: 'hers', title: '', date, participants: [], sessionType: 'online' as const }
    store.ActivityHistory.insert({
      type: 'create',
      createdAt: now,
      doneBy: 'client',
      ownerId: 'Olga',
      ownerName: 'Olga Old',
      professionalId: 'ann',
      liveSession: session,
    })
    const file = { name: '', size: 1, extension: '', mime: '', team: 'ann' }
    // Ann owns both files; Olga appears only in their meta, as clientId in one and as the receiver
    // in the other.
    store.Images.insert({ ...file, owner: 'ann', meta: { createdAt: now, clientId: 'Olga' } })
    store.VoiceNotes.insert({ ...file, owner: 'ann', meta: { createdAt: now, from: 'ann', to: 'Olga' } })
  })
  await ann.call('removeClient', { clientId: 'Olga' })
  const { records, hidden } = backend.service
  expect([records.Clients.get('Olga'), records.Users.get('Olga'), hidden.Logins.get('Olga')]).toEqual([
    undefined,
    undefined,
    undefined,
  ])
  expect([records.Notes.size, records.Images.size, records.VoiceNotes.size]).toEqual([0, 0, 0])
  expect([records.Leads.size, records.Guests.size, records.ActivityHistory.size]).toEqual([0, 0, 0])
  expect([records.CalEvents.size, records.Activity.size, hidden.Jobs.size]).toEqual([0, 0, jobs])
  expect(records.Reminders.findOne()!.participants).toEqual(['Eva'])
  // Compared as a whole, so tags or other details left in the record would fail here.
  expect(records.RemovedClients.get('Olga')).toEqual({
    _id: 'Olga',
    createdAt: expect.any(Date) as Date,
    removedAt: expect.any(Date) as Date,
    personalData: { name: 'Olga', surname: 'Old', email: 'olga@x.test' },
    subscriptionData: { professionalId: 'ann', archived: true },
  })
  // The address kept in the removed record does not stop it from being used again.
  expect(await ann.call('checkValidEmail', { email: 'olga@x.test', profId: 'ann' })).toBe(true)
})
