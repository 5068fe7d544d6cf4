/*
 * Runs the group methods on a test backend, through pages signed in as the coach, the trainer and
 * two clients. Each test gets a newly started backend that `fill` has stocked, so nothing carries
 * over between tests. A test usually creates a group, links a program or posts, moves the clock so
 * that due program days are published, and then compares the store with what a page may see.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import type { ArgumentOf } from '@/records'
import { linksOf } from '@/records/groups'
import { dayAfter, dayIn, taskDate } from '@/records/planning'
import type { TaskDraft } from '@/records/programs'
import type { Context } from '@backend/engine'
import { addStaff, startTestBackend, until, type TestPage } from '@backend/testing'
import { addTeam, itemOfCoach, programOf, zone } from '@backend/testing/programs'
import { refused } from '@backend/testing/refused'
import { beginAt } from '@backend/testing/today'

let backend: Awaited<ReturnType<typeof startTestBackend>>
let coach: TestPage, trainer: TestPage, eva: TestPage, ben: TestPage
/**
 * Set by `fill` from the backend's own clock and in the team's zone, so the dates that tests
 * derive from it agree with the days on which programs are published.
 */
let today: string

// A program's day is published a minute after midnight.
beginAt(new Date('2041-05-06T12:00Z'))

const legs = { _id: 'legs', name: 'Legs', description: '', exercises: [] }
const workout: TaskDraft = { type: 'workout', title: 'Legs', workout: legs }
const cardio: TaskDraft = { type: 'cardio', title: 'Run', cardioText: '5 km' }

function fill(context: Context): void {
  const { store, now } = context
  const own = itemOfCoach(now)
  today = dayIn(zone, now)
  // Eva has one tag, Ben both and Cora none, which tells "or" from "and" below. The archived
  // client has both tags and yet is missing from the expected members: archived clients do not
  // count.
  addTeam(context, {
    eva: { tags: ['gold'] },
    ben: { tags: ['gold', 'run'] },
    cora: {},
    gone: { tags: ['gold', 'run'], archived: true },
  })
  addStaff(context, 'trainer', { leader: 'coach' })
  // Id and name differ on purpose: groups hold `goldId`, clients hold `gold`, so membership has to
  // go through the tag record.
  for (const name of ['gold', 'run'])
    store.Tags.insert({ ...own, _id: `${name}Id`, name, type: 'client', automations: [] })
  store.Workouts.insert({ ...own, ...legs } as never)
  // A week with a workout on day 1 and cardio on day 3. Linked from today, it gives one post today
  // and one the day after tomorrow.
  store.Programs.insert({
    ...own,
    _id: 'base',
    ...programOf(1, [
      [1, workout],
      [3, cardio],
    ]),
  })
  const end = {
    id: 'nextidProgram',
    type: 'nextProgramStart',
    title: '',
    cardioText: null,
    days: 1,
    updatedAt: now,
  } as const
  const nextProgram = { nextProgramId: 'base', startDate: 'daysBeforeProg', daysBefore: 1 } as const
  // This program has no training, only the task that leads on to `base`, so any posts in a group
  // linked to it come from `base`.
  store.Programs.insert({ ...own, _id: 'intro', ...programOf(1, [], end), nextProgram })
  const photo = { name: 'photo', size: 1, extension: 'jpg', mime: '', owner: 'eva', team: 'coach' }
  store.Images.insert({
    _id: 'photo',
    ...photo,
    meta: { type: 'resultWorkoutPhoto', clientId: 'eva', createdAt: now },
  })
}

beforeEach(async () => {
  backend = await startTestBackend(fill)
  coach = await backend.open('coach')
  trainer = await backend.open('trainer')
  eva = await backend.open('eva')
  ben = await backend.open('ben')
})
afterEach(() => backend.stop())

/**
 * Reads the store directly, past the access rules that apply to a page.
 */
const stored = () => backend.service.records
/**
 * By default the group has Eva and Ben as members. `clientPublications` is text here and is stored
 * as a boolean, while an update takes a boolean at once.
 */
const create = (fields: Partial<ArgumentOf<'addCommunityGroup'>> = {}) =>
  coach.call('addCommunityGroup', {
    name: 'Runners',
    tags: ['goldId'],
    contentOwner: 'professional',
    clientPublications: 'true',
    ...fields,
  })
const members = async (groupId: string) =>
  (await coach.call('getGroupClients', { groupId })).clients.map(({ _id }) => _id)
const link = (groupId: string | { _id: string }[], startDate: string, more = {}) =>
  coach.call('addProgramToGroup', { groupId, programId: 'base', startDate, ...more })
/**
 * Sorted by creation, so index 0 is the oldest post.
 */
const feed = (groupId: string) => stored().CalEventsCommunity.find({ groupId }, { sort: { createdAt: 1 } })

// The last row guards an edge: with no tags, "has every tag" would hold for everybody, but the
// group must have nobody.
test.each<['all' | string[], 'and' | 'or', string[]]>([
  ['all', 'and', ['ben', 'cora', 'eva']],
  [['goldId', 'runId'], 'or', ['ben', 'eva']],
  [['goldId', 'runId'], 'and', ['ben']],
  [[], 'and', []],
])(
  'the count for %j with "%s" is that of the members, who alone see the group',
  async (tags, logic, expected) => {
    const groupId = await create({ tags, logic })
    await eva.subscribe('communityGroupsToClient')
    expect(await members(groupId)).toEqual(expected)
    expect(await coach.call('getCommunityCounterClients', tags, logic)).toBe(expected.length)
    expect(!!eva.records.CommunityGroups.get(groupId)).toBe(expected.includes('eva'))
    // Means something only in the rows where Eva is a member and has the record: it must then come
    // without its tags.
    expect(eva.records.CommunityGroups.get(groupId)?.tags).toBeUndefined()
  },
)

test('deleting a tag warns of its groups, and leaves a group without tags to nobody', async () => {
  const groupId = await create()
  await create({ tags: 'all' })
  await eva.subscribe('communityGroupsToClient')
  // The count is 1 and not 2, because a group for all clients does not depend on the tag.
  expect(await coach.call('allItemsTags', { _tagName: 'gold', _professionalId: 'coach' })).toEqual([
    { type: 'communityGroups', count: 1 },
  ])
  await coach.call('deleteClientTags', { _tagId: 'goldId', _profId: 'coach', _type: 'client' })
  expect(stored().CommunityGroups.get(groupId)?.tags).toEqual([])
  expect(await members(groupId)).toEqual([])
  // The subscription is live: the group has to vanish from the page that is already open, without
  // a new call.
  await until(() => !eva.records.CommunityGroups.get(groupId))
})

test('a save changes only what it may, and a collaborator needs a place in the group and the right to publish', async () => {
  const communityGroupId = await create()
  const update = (communityGroup: object, by = coach) =>
    by.call('updateCommunityGroup', { communityGroupId, communityGroup })
  const addProgram = () =>
    trainer.call('addProgramToGroup', {
      groupId: communityGroupId,
      programId: 'base',
      startDate: dayAfter(today, 9),
    })
  // The trainer is refused three times for different reasons: here he has no place in the group,
  // next he has one but only the professional may publish, and at the end he tries an update,
  // which is for the team's leader.
  await refused(trainer.call('getGroupClients', { groupId: communityGroupId }))
  await update({ collaboratorId: ['trainer'] })
  await refused(addProgram())
  await update({ permissions: { contentOwner: 'cols', clientPublications: false } })
  await addProgram()

  // The name is stored without its outer spaces. `program` and `owner` are not among the fields an
  // update takes, so the link made above and the owner must survive.
  await update({ name: ' Walkers ', program: [], owner: 'trainer' })
  await refused(update({ name: ' ' }), 'group-without-name')
  await refused(update({ name: 'Mine' }, trainer))
  expect(stored().CommunityGroups.get(communityGroupId)).toMatchObject({
    name: 'Walkers',
    owner: 'coach',
    program: [{ programId: 'base' }],
  })
})

test('a program is linked once from a day, and one of its links can go alone', async () => {
  // Ben is in both groups, Eva only in the first.
  const [first, second] = [await create(), await create({ tags: ['runId'] })]
  const [day, later] = [dayAfter(today, 3), dayAfter(today, 20)]
  await link([{ _id: first }, { _id: second }], day, { addToCalendar: true })
  const tasks = stored().CalEvents.find({ programOrigin: 'base' })
  // Two clients with two tasks each make four. Handing the program out per group would give Ben
  // four tasks and a total of six.
  expect(tasks.map(({ clientId }) => clientId).sort()).toEqual(['ben', 'ben', 'eva', 'eva'])

  await refused(link(first, day), 'program-already-linked')
  await link(first, later)
  // The group holds a list of links, so a call that names no program matches none of them. Only a
  // group with a single link may leave the program out.
  await refused(coach.call('removeProgramFromGroup', { groupId: first }), 'not-found')
  const remove = (startDate: string) =>
    coach.call('removeProgramFromGroup', { groupId: first, programId: 'base', startDate })
  expect(await remove(day)).toMatchObject([{ startDate: later }])
  // Ten days pass the program days at 3 and 5 but not the link from day 20. The second group
  // therefore has both posts, and the first has none, since its early link was removed along with
  // its job.
  await backend.moveClock({ days: 10 })
  expect([feed(first).length, feed(second).length]).toEqual([0, 2])
  expect(await remove(later)).toBe(0)
})

test('a program’s days reach the feed one by one, as the tasks that members have already', async () => {
  const groupId = await create()
  await link(groupId, today, { addToCalendar: true })
  await until(() => feed(groupId).length === 1)
  // The program was also put on the calendars, so Eva must get the task she already has,
  // recognisable by `programOrigin`, now marked with the group's name, and not a second copy.
  const own = await eva.call('calEventByClientFromCommunity', {
    groupId,
    calEventOrigin: feed(groupId)[0]!._id,
  })
  expect(own).toMatchObject({
    programOrigin: 'base',
    communityOriginName: 'Runners',
    clientPublications: true,
  })
  await eva.subscribe('getProgramsGroup', groupId)
  // Neither the group nor the link lets clients look through the program, so membership alone does
  // not deliver it.
  expect(eva.records.Programs.get('base')).toBeUndefined()

  await backend.moveClock({ days: 3 })
  expect(feed(groupId).map(({ type }) => type)).toEqual(['workout', 'cardio'])
})

test('a program’s day is there from midnight, and told at nine to those who have not read it', async () => {
  const { service } = backend
  const people = ['coach', 'trainer', 'eva', 'ben', 'cora']
  await service.run(({ store, backendOnly: hidden, now }) => {
    // Each device id equals the person's name, so the pushes can be read as lists of names.
    for (const name of people)
      hidden.Logins.update(name, { tokens: [{ hash: name, createdAt: now, playerId: name }] })
    // Only Eva gets this setting, and the last check expects mail to her alone.
    store.Clients.update('eva', { 'settings.notifications': 'all' })
  })
  const told = () =>
    service.hidden.Dispatches.find().flatMap((one) =>
      one.to === 'push' ? [[...one.playerIds, one.text]] : [],
    )
  const groupId = await create({ collaboratorId: ['trainer'], contentOwner: 'all' })
  const day = dayAfter(today, 1)
  await link(groupId, day)
  // Moves to an hour of the program's day in the team's zone, not in UTC.
  const clock = (hour: string) => backend.moveClock(taskDate(zone, 'liveSession', day, hour))

  await clock('08:00')
  expect([feed(groupId).length, told()]).toEqual([1, []])
  // Four things happen between publication and nine o'clock: Ben reads the feed, Eva posts, the
  // link is removed, and Cora becomes a member.
  await ben.call('updatedGroupUnreadMessages', { clientId: 'ben', groupId })
  await eva.call('addCalEventCommunity', { type: 'message', comment: 'Hi', groupId })
  await coach.call('removeProgramFromGroup', { groupId, programId: 'base' })
  await service.run(({ store }) => store.Clients.update('cora', { tags: ['gold'] }))
  const early = told()
  // Eva's message is told at once, to everyone in the group but herself. Cora had not joined yet.
  expect(early.map(([who]) => who)).toEqual(['coach', 'trainer', 'ben'])

  await clock('08:59')
  expect(told()).toEqual(early)
  await clock('09:01')
  // Removing the link does not call off the news of a day already published. Ben has read it, the
  // coach counts as its author, and Cora joined after it appeared, so only two are told.
  expect(told().slice(early.length)).toEqual([
    ['trainer', 'coach Smith: New post'],
    ['eva', 'coach Smith: New post'],
  ])
  expect(service.hidden.Mails.find().map(({ to }) => to)).toEqual(['eva@x.test'])
})

test('the program that follows takes over in the group', async () => {
  const groupId = await create()
  await link(groupId, today, { programId: 'intro' })
  await backend.moveClock({ days: 14 })
  // A single link must remain: the next program replaces the finished one and does not join it.
  expect(linksOf(stored().CommunityGroups.get(groupId)!)).toMatchObject([{ programId: 'base' }])
  expect(feed(groupId)).toHaveLength(2)
})

test('a result reaches the other clients only while it is shared', async () => {
  const groupId = await create({ collaboratorId: ['trainer'] })
  await coach.call('addCalEventCommunity', { type: 'workout', calEvent: legs, comment: '', groupId })
  const { _id: postId } = feed(groupId)[0]!
  const begin = (by: TestPage, clientId: string) =>
    by.call('addEventToClient', {
      type: 'workout',
      clientId,
      title: 'Mine',
      date: new Date(),
      workout: { ...legs, name: 'Mine' },
      calEventCommunityOrigin: postId,
    })
  // The title and workout sent by the client are ignored in favour of the post's, and starting
  // again returns the same task, so a post gives each client one task.
  const task = await begin(eva, 'eva')
  expect(task).toMatchObject({ title: 'Legs', calEventCommunityGroup: groupId, clientPublications: true })
  expect((await begin(eva, 'eva'))._id).toBe(task._id)
  await refused(begin(await backend.open('cora'), 'cora'))

  const finish = (share: boolean) =>
    eva.call('setWorkoutResults', task._id, [], { rpe: '8', dateCompleted: today }, ['photo'], share)
  // Checks four ways to the same result: the list, the average, the task itself and the photo. A
  // refused photo counts as not seen, so the catch keeps the call from failing the test.
  async function seenBy(page: TestPage) {
    const { allCalEvents, average } = await page.call('getResultsCommunityGroupEvent', {
      calEventsCommunityId: postId,
      type: 'workout',
    })
    const { ofGroup } = await page.call('getCalWorkout', task._id)
    const photo = await page.call('getWorkoutResultImage', { imgId: 'photo' }).catch(() => undefined)
    return [allCalEvents.length > 0, average.rpe > 0, !!ofGroup, !!photo]
  }
  await finish(false)
  expect(await seenBy(ben)).toEqual([false, false, false, false])
  // The trainer collaborates in the group, so sharing makes no difference to him.
  expect(await seenBy(trainer)).toEqual([true, true, true, true])
  await finish(true)
  expect(await seenBy(ben)).toEqual([true, true, true, true])

  // When a client leaves, the others no longer see his results, but the team still does.
  await coach.call('archiveClient', { clientId: 'eva' })
  expect(await seenBy(ben)).toEqual([false, false, false, false])
  expect(await seenBy(trainer)).toEqual([true, true, true, true])
})
