/*
 * Checks the feeds of community groups against a test backend: who may publish, read, react and
 * delete, and what this does to threads, files, calendars, push messages and unread marks. A fresh
 * backend is filled before each test, so no test depends on another. The pages of coach, trainer
 * and Eva make the calls and hold what their subscriptions brought, while stored() reads the
 * backend's own records, so the tests can compare what a person is shown with what is kept.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { callerOf, maySeeFile, type FileCollection, type FileMeta } from '@/records'
import type { ContentOwner } from '@/records/groups'
import type { Context } from '@backend/engine'
import { addClientOf, addStaff, startTestBackend, until, type TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'

let backend: Awaited<ReturnType<typeof startTestBackend>>
let coach: TestPage, trainer: TestPage, eva: TestPage

/**
 * Each key is the file's id, followed by its collection, owner and what it was uploaded for. The
 * first three belong to the group 'all'; the last is the photo that Ben's record names as imgId.
 */
const files = {
  photo: ['Images', 'coach', { type: 'fromCommunity', groupId: 'all' }],
  clip: ['Images', 'coach', { type: 'videoCommunity', groupId: 'all' }],
  note: ['VoiceNotes', 'coach', { from: 'coach', groupId: 'all', duration: '00:07' }],
  bensFace: ['Images', 'ben', { type: 'profilePhoto', clientId: 'ben' }],
} satisfies Record<string, [FileCollection, string, FileMeta]>

/** A group for each rule of who publishes, named after it. Eva and Ben are in all of them, Cora in none. */
function fill(context: Context): void {
  const { store, now } = context
  const ofCoach = { owner: 'coach', team: 'coach', createdAt: now }
  addStaff(context, 'coach')
  addStaff(context, 'trainer', { leader: 'coach' })
  store.Tags.insert({ _id: 'gold', name: 'gold', type: 'client', ...ofCoach } as never)
  // The tag decides which clients are in the groups: they all ask for gold, which Cora lacks.
  for (const name of ['eva', 'ben', 'cora']) {
    const tags = name === 'cora' ? [] : ['gold']
    addClientOf(context, 'coach', name, {}, { imgId: `${name}sFace`, tags })
  }
  for (const contentOwner of ['professional', 'cols', 'clients', 'all'] as const) {
    // The id equals the rule, so a test can use the name of a rule as a group id.
    store.CommunityGroups.insert({
      ...ofCoach,
      _id: contentOwner,
      name: contentOwner,
      description: '',
      tags: ['gold'],
      tagsLogic: 'or',
      collaboratorId: ['trainer'],
      permissions: { contentOwner, clientPublications: true },
      lastMessageDate: now,
    })
  }
  store.Workouts.insert({ _id: 'legs', name: 'Legs', description: '', exercises: [], ...ofCoach } as never)
  for (const [_id, [collection, owner, meta]] of Object.entries(files)) {
    const about = { name: _id, size: 1, extension: 'x', mime: '' }
    store[collection].insert({ _id, ...about, owner, team: 'coach', meta: { ...meta, createdAt: now } })
  }
}

beforeEach(async () => {
  backend = await startTestBackend(fill)
  coach = await backend.open('coach')
  trainer = await backend.open('trainer')
  eva = await backend.open('eva')
})
afterEach(() => backend.stop())

const groupId = 'all'
/**
 * A function, since the backend is replaced before each test.
 */
const stored = () => backend.service.records
/**
 * Looks across all groups and includes answers in threads, so it has to be read before anything
 * else is written.
 */
const newest = () => stored().CalEventsCommunity.findOne({}, { sort: { createdAt: -1 } })!
const texts = (page: TestPage) =>
  page.records.CalEventsCommunity.find({}, { sort: { createdAt: 1 } }).map(({ comment }) => comment)

/**
 * Fields in more win over the defaults, such as another groupId. The returned id is that of the
 * newest record, so calls have to be made one after another.
 */
async function say(page: TestPage, comment: string, more = {}): Promise<string> {
  await page.call('addCalEventCommunity', { type: 'message', comment, groupId, ...more })
  return newest()._id
}

function sees(userId: string, id: keyof typeof files): boolean {
  const [collection] = files[id]
  return maySeeFile(callerOf(stored(), userId), collection, stored()[collection].get(id)!, stored())
}

test('what is published is told only to those for whom the group opens', async () => {
  await backend.service.run(({ store, backendOnly: hidden, now }) => {
    // Eva and Ben both get a device that could be told; Ben's account is unconfirmed, which is why
    // he is missing below.
    for (const name of ['eva', 'ben'])
      hidden.Logins.update(name, { tokens: [{ hash: name, createdAt: now, playerId: name }] })
    store.Users.update('ben', { unconfirmed: true })
  })
  const told = () =>
    backend.service.hidden.Dispatches.find().flatMap((one) => (one.to === 'push' ? one.playerIds : []))
  await say(coach, 'Ida has a new knee')
  expect(told()).toEqual(['eva'])
  const hidden = {
    'preferences.appFooter': { footerConfiguration: [], removeFeaturesConfiguration: ['community'] },
  }
  await backend.service.run(({ store }) => store.Professionals.update('coach', hidden))
  await say(coach, 'Nobody reads this')
  // The dispatches add up over the test, so an unchanged list means that the second message was
  // pushed to nobody.
  expect(told()).toEqual(['eva'])
})

test.each<[ContentOwner, string[]]>([
  ['professional', ['coach']],
  ['cols', ['coach', 'trainer']],
  ['clients', ['coach', 'eva']],
  ['all', ['coach', 'trainer', 'eva']],
])('where %s publish, only they do', async (groupId, allowed) => {
  // The order of the pages is the order of the expected owners. Cora belongs to none of the groups
  // and so appears in no row.
  for (const page of [coach, trainer, eva, await backend.open('cora')]) {
    // Refusals are swallowed because the stored publications are what counts. Staff send
    // fromClient too, which must not change what they may do.
    await say(page, 'Hello', { groupId, fromClient: true }).catch(() => {})
  }
  const posts = stored().CalEventsCommunity.find({}, { sort: { createdAt: 1 } })
  expect(posts.map(({ owner }) => owner)).toEqual(allowed)
})

test('the feed brings the newest publications, and a client nothing of their threads', async () => {
  await say(coach, 'one')
  await say(eva, 'two')
  const thread = { groupId, calEventsCommunityParentId: await say(coach, 'three') }
  await say(trainer, 'an answer', thread)
  await coach.call('setGroupThreadsAsRead', thread)
  // The answer in the thread is the newest record, yet it takes no place in the limit of 2, so Eva
  // gets 'two' and 'three'.
  await eva.subscribe('allCalEventsCommunity', { groupId, limit: 2 })
  await eva.subscribe('getAllTypesCommunityCommentEvents', { groupId, limit: 1, limitDate: '2020-01-01' })
  expect(texts(eva)).toEqual(['two', 'three'])
  expect(eva.records.CalEventsCommunity.get(thread.calEventsCommunityParentId)).not.toHaveProperty(
    'participantsRead',
  )
  await refused(say(eva, 'me too', thread), 'not-allowed')
  // The parent is in 'all', so an answer can't be filed under 'cols'.
  await refused(say(coach, 'elsewhere', { ...thread, groupId: 'cols' }), 'invalid-argument')
})

test('a thread comes with its publication, and goes with it', async () => {
  const parentId = await say(eva, 'question')
  for (const text of ['a', 'b', 'c']) await say(trainer, text, { calEventsCommunityParentId: parentId })
  // The limit of 2 applies to the answers and picks the newest, while the publication comes in
  // addition. The count covers them all: 1 + 3 = 4.
  const thread = await coach.subscribe('allCalEventsCommunityParentId', { groupId, parentId, limit: 2 })
  expect(texts(coach)).toEqual(['question', 'b', 'c'])
  expect(thread.state.counts).toEqual({ allThreadComments: 4 })

  // The newest record is 'c', the trainer's own, so he may delete it and the count falls from 3 to
  // 2.
  await trainer.call('removeCalEventCommunity', { _idCalEventCommunity: newest()._id })
  expect(stored().CalEventsCommunity.get(parentId)!.commentCount).toBe(2)
  await refused(trainer.call('removeCalEventCommunity', { _idCalEventCommunity: parentId }), 'not-allowed')
  // The coach may delete what others wrote, as below, but not rewrite it.
  await refused(
    coach.call('updateCalEventCommunity', { calEventCommunityId: parentId, comment: 'no' }),
    'not-allowed',
  )
  await coach.call('removeCalEventCommunity', { _idCalEventCommunity: parentId })
  expect(stored().CalEventsCommunity.count()).toBe(0)
})

test('who loses the tag loses the open feed, its files and its faces', async () => {
  await say(coach, 'members only')
  await eva.subscribe('allCalEventsCommunity', { groupId })
  const seen = (userId: string) =>
    (['photo', 'clip', 'note', 'bensFace'] as const).filter((id) => sees(userId, id))
  // Ben's face is among Eva's four files because she shares groups with him.
  expect([texts(eva), seen('eva').length, seen('cora')]).toEqual([['members only'], 4, []])

  await backend.service.run(({ store }) => store.Clients.update('eva', { tags: [] }))
  // The open subscription catches up some time after the change, so the test waits for it.
  await until(() => texts(eva).length === 0)
  expect(seen('eva')).toEqual([])
})

test('a professional who hides the community closes it to his clients', async () => {
  const appFooter = { footerConfiguration: [], removeFeaturesConfiguration: ['community'] }
  await backend.service.run(({ store }) =>
    store.Professionals.update('coach', { preferences: { appFooter } }),
  )
  // A refused subscription doesn't throw; the error is found in its state.
  expect((await eva.subscribe('allCalEventsCommunity', { groupId })).state.error).toBe('not-allowed')
})

test('an open list of groups hears of the latest publication', async () => {
  await eva.subscribe('communityGroupsToClient')
  // The groups were filled with the time of the start. Without this step, a date that was never
  // updated could pass for the new one.
  await backend.moveClock({ hours: 1 })
  await say(eva, 'Hello')
  expect(eva.records.CommunityGroups.get(groupId)!.lastMessageDate).toEqual(newest().createdAt)
})

test('a file is published by who has uploaded it for that group, and is deleted with its publication', async () => {
  const photo = { type: 'image', comment: { type: 'photo', id: 'photo.x' }, groupId } as const
  // Three reasons to refuse: the trainer has not uploaded the file, the coach uploaded it for
  // 'all' and not for 'cols', and a photo is no video.
  await refused(trainer.call('addCalEventCommunity', photo), 'not-allowed')
  await refused(coach.call('addCalEventCommunity', { ...photo, groupId: 'cols' }), 'not-allowed')
  await refused(coach.call('addCalEventCommunity', { ...photo, type: 'video' }), 'not-allowed')
  await coach.call('addCalEventCommunity', { type: 'audio', comment: 'note', groupId })
  // The comment carried the file's id, which moves to content; the duration comes from the stored
  // file.
  expect(newest()).toMatchObject({ content: 'note', duration: '00:07', comment: '' })
  await coach.call('addCalEventCommunity', photo)
  expect(newest()).toMatchObject({ content: 'photo.x', comment: '' })
  await coach.call('removeCalEventCommunity', { _idCalEventCommunity: newest()._id })
  expect(stored().Images.get('photo')).toBeUndefined()
})

test('a workout is copied from the library and, with a day, put on the members’ calendars', async () => {
  // The forged name must not get through: the task below is called 'Legs', as in the library. The
  // day is taken from what was sent.
  const calEvent = { _id: 'legs', name: 'Forged', date: new Date('2031-05-05T10:00Z') }
  const sent = { type: 'workout', calEvent, groupId } as const
  await refused(eva.call('addCalEventCommunity', sent), 'not-allowed')
  await coach.call('addCalEventCommunity', sent)
  // The same day was sent here, but without addToCalendar no task is made.
  expect(stored().CalEvents.count()).toBe(0)

  await coach.call('addCalEventCommunity', { ...sent, addToCalendar: true })
  const task = {
    title: 'Legs',
    date: calEvent.date,
    calEventCommunityOrigin: newest()._id,
    clientPublications: true,
  }
  expect(stored().CalEvents.find({}, { sort: { clientId: 1 } })).toMatchObject([
    { ...task, clientId: 'ben' },
    { ...task, clientId: 'eva' },
  ])
})

test('everybody has one reaction, and only the team learns whose they are', async () => {
  const calEventCommunityId = await say(coach, 'Hello')
  // Eva's second reaction replaces her first, and the trainer's repeated one takes itself back.
  const reactions = [
    [eva, 'sad'],
    [eva, 'love'],
    [trainer, 'funny'],
    [trainer, 'funny'],
  ] as const
  for (const [page, reactionType] of reactions) {
    await page.call('addReactionToCalEventCommunity', { calEventCommunityId, reactionType })
  }
  const people = await coach.call('getReactionsUsers', calEventCommunityId)
  expect(people).toMatchObject({ love: [{ name: 'eva Jones' }], sad: [], funny: [] })
  // One blank entry stays, so Eva can tell how many reacted but not who.
  expect((await eva.call('getReactionsUsers', calEventCommunityId)).love).toEqual([{ name: '', imgId: '' }])
})

test('news are what others have written in two weeks, until the feed or their thread is opened', async () => {
  const news = () => coach.call('getGroupNewNotificationCountByGroup', { groupId: [groupId, 'cols'] })
  await say(eva, 'long ago')
  await backend.moveClock({ days: 16 })
  const thread = { groupId, calEventsCommunityParentId: await say(coach, 'my own') }
  await say(trainer, 'an answer', thread)
  await say(eva, 'fresh')
  // The answer and 'fresh' count, the coach's own post doesn't. The group 'cols' has no news and
  // is left out instead of being listed with 0.
  expect(await news()).toEqual([{ groupId, count: 2 }])
  await coach.call('readGroupProfessional', groupId)
  // Opening the feed clears 'fresh'; the answer waits until its thread is opened.
  expect(await news()).toEqual([{ groupId, count: 1 }])
  await coach.call('setGroupThreadsAsRead', thread)
  expect(await news()).toEqual([])
})

test('a publication marks the group for everybody else, until they look or it is deleted', async () => {
  const marked = { 'notifications.groupUnreadMessages': groupId }
  const waiting = () =>
    [...stored().Professionals.find(marked), ...stored().Clients.find(marked)].map(({ _id }) => _id).sort()
  await say(trainer, 'Hello')
  expect(waiting()).toEqual(['ben', 'coach', 'eva'])
  await coach.call('readGroupProfessional', groupId)
  await eva.call('updatedGroupUnreadMessages', { clientId: 'eva', groupId })
  expect(waiting()).toEqual(['ben'])
  const [slip, kept] = [await say(trainer, 'Helo'), await say(trainer, 'Hello again')]
  await coach.call('removeCalEventCommunity', { _idCalEventCommunity: slip })
  // Coach and Eva still have 'Hello again' waiting, so deleting the other publication must not
  // clear the group for them.
  expect(waiting()).toEqual(['ben', 'coach', 'eva'])
  await coach.call('removeCalEventCommunity', { _idCalEventCommunity: kept })
  // Ben has never looked, so the first 'Hello' still marks the group for him.
  expect(waiting()).toEqual(['ben'])
  await coach.call('removeCommunityGroup', groupId)
  expect([waiting(), stored().CalEventsCommunity.count()]).toEqual([[], 0])
})

test('a client who is deleted leaves neither publications nor reactions', async () => {
  await say(eva, 'mine')
  const calEventCommunityId = await say(coach, 'Hello')
  await eva.call('addReactionToCalEventCommunity', { calEventCommunityId, reactionType: 'love' })
  await coach.call('removeClient', { clientId: 'eva' })
  // The list must have exactly one element, so this also proves that Eva's own publication is
  // gone.
  expect(stored().CalEventsCommunity.find()).toMatchObject([{ comment: 'Hello', reactions: { love: [] } }])
})
