/*
 * Checks who in a team may see, change and approve the items of its library. `team` has to run
 * first in each test, since it starts the shared `backend` and opens a page for each of four
 * professionals. They act through calls, and the outcome is read from what their pages list, from
 * the review queue, or straight from the stored records. Rob stands outside the team, so he shows
 * what must not cross between teams, while Dora shows what one collaborator may do with the items
 * of another.
 */
import { afterEach, expect, test } from 'vitest'
import type { Preferences } from '@/records'
import { addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'

let backend: Awaited<ReturnType<typeof startTestBackend>>
afterEach(() => backend.stop())

/** Ann leads Carl and Dora; Rob has a team of his own. */
async function team(colab: Partial<Preferences['colab']> = {}) {
  backend = await startTestBackend((context) => {
    // The preferences are put on Ann alone, and those of a leader govern her collaborators.
    addStaff(context, 'ann', { preferences: { colab } })
    addStaff(context, 'carl', { leader: 'ann' })
    addStaff(context, 'dora', { leader: 'ann' })
    addStaff(context, 'rob')
  })
  const { open } = backend
  return {
    ann: await open('ann'),
    carl: await open('carl'),
    dora: await open('dora'),
    rob: await open('rob'),
  }
}

const link = 'https://youtu.be/abcdefghijk'
const video = (name: string, more = {}) => ({
  name,
  url: link,
  description: '',
  tags: [],
  visibility: -1 as const,
  ...more,
})
/**
 * Reads the backend's own records, so it also shows fields and items that no page is sent.
 */
const stored = (id: string) => backend.service.records.VideoSessions.get(id)
/**
 * Changes one preference of Ann's directly in the store, for tests in which a rule changes
 * halfway.
 */
const set = (path: string, value: unknown) =>
  backend.service.run(({ store }) => store.Professionals.update('ann', { [`preferences.${path}`]: value }))

async function listed(page: TestPage, search = '', tags: string[] = [], logic = 'or') {
  const { state } = await page.subscribe('allVideoSessions', search, 20, tags, logic, 0)
  // The page holds ids in the order of the list; the names come from the stored items, so the
  // order is tested too.
  return state.pages!.videoSessions!.map((id) => stored(id)!.name)
}

async function waiting(page: TestPage, asked = {}) {
  const { items } = await page.call('allItemsToValidate', { limit: 20, sort: { name: 1 }, ...asked })
  return items.map(({ name }) => name)
}

// Carl sees his own items, with “half_content” also those of his professional, and with
// “all_content” Dora's too. Ann sees the whole team's in each case, and Rob's item appears in
// none.
test.each([
  ['own_content', ['Carl’s']],
  ['half_content', ['Ann’s', 'Carl’s']],
  ['all_content', ['Ann’s', 'Carl’s', 'Dora’s']],
] as const)('with %s a collaborator sees %j', async (visibility, names) => {
  const { ann, carl, dora, rob } = await team({ visibility })
  for (const [name, page] of Object.entries({ Ann: ann, Carl: carl, Dora: dora, Rob: rob }))
    await page.call('addVideoSessionPrivate', video(`${name}’s`))
  expect(await listed(carl)).toEqual(names)
  expect(await listed(ann)).toEqual(['Ann’s', 'Carl’s', 'Dora’s'])
})

test('a list is narrowed by name, and by any or all tags', async () => {
  const { ann } = await team()
  await ann.call('addVideoSessionPrivate', video('Sentadilla', { tags: ['Legs', 'home'] }))
  await ann.call('addVideoSessionPrivate', video('Yoga', { tags: ['home'] }))
  // The search ignores case and accents, and tags are compared and listed in lower case: “Legs” is
  // found as “legs”.
  expect(await listed(ann, 'sentadílla')).toEqual(['Sentadilla'])
  expect(await listed(ann, '', ['legs', 'home'])).toEqual(['Sentadilla', 'Yoga'])
  expect(await listed(ann, '', ['legs', 'home'], 'and')).toEqual(['Sentadilla'])
  expect(await ann.call('getAllVideoSessionTags')).toEqual(['home', 'legs'])
})

test('an item is changed by its maker and by the professional, and stays its maker’s', async () => {
  const { ann, carl, dora, rob } = await team()
  // The owner and the public mark sent along must have no effect: the item is stored below as
  // Carl's and not public.
  const id = await carl.call('addVideoSessionPrivate', video('Yoga', { owner: 'rob', public: true }))
  for (const other of [dora, rob]) {
    await refused(other.call('updateVideoSession', video('Mine'), id))
    await refused(other.call('removeVideoSession', id))
  }
  await ann.call('videoSession.updateThumbnail', id)
  // The link stays the same, so the thumbnail survives this change. The next one brings another
  // link, and the picture of the old video has to go.
  await ann.call('updateVideoSession', video('Pilates'), id)
  expect(stored(id)).toMatchObject({
    name: 'Pilates',
    owner: 'carl',
    ownerName: 'carl Smith',
    team: 'ann',
    public: false,
  })
  expect(stored(id)!.thumbnailUrl).toContain('abcdefghijk')
  await carl.call('updateVideoSession', video('Pilates', { url: 'https://vimeo.com/1' }), id)
  expect(stored(id)!.thumbnailUrl).toBeUndefined()
  await carl.call('removeVideoSession', id)
  expect(await listed(ann)).toEqual([])
  await refused(carl.call('updateVideoSession', video('Back'), id), 'not-found')
})

test('a form saves nothing over a change that has not reached it yet', async () => {
  const { ann, carl } = await team()
  const id = await carl.call('addVideoSessionPrivate', video('Yoga'))
  await listed(ann)
  // Copied now, because the connection's own number moves on as soon as Carl's change arrives.
  const { seenVersion: heard } = ann.connection
  // Calls through the connection itself so that the test can state which version the form had
  // seen.
  const save = (heard: number) =>
    ann.connection.call('updateVideoSession', [video('Tai chi'), id], { title: 'Save', heard })
  await carl.call('updateVideoSession', video('Pilates'), id)
  await refused(save(heard), 'changed-meanwhile')
  expect(stored(id)!.name).toBe('Pilates')
  // By now Ann's page has heard of Carl's change, so the same form is accepted.
  await save(ann.connection.seenVersion)
  expect(stored(id)!.name).toBe('Tai chi')
})

test('a reviewed collaborator reaches the library only through his professional', async () => {
  const { ann, carl, dora, rob } = await team({ validateContent: true })
  await refused(carl.call('addVideoSessionPrivate', video('Yoga')), 'needs-validation')
  const { _id, ...entry } = await carl.call('addVideoSessionToValidate', video('Yoga'))
  expect(entry).toMatchObject({ type: 'videoSessions', validated: false, owner: 'carl', team: 'ann' })
  // The item is not in the library yet. Dora sees it waiting, as a member of the team, and Rob
  // doesn't.
  expect([await listed(ann), await waiting(dora), await waiting(rob)]).toEqual([[], ['Yoga'], []])

  // Carl can't approve his own item, nor can Dora remove it. For Rob the item doesn't exist at
  // all, so he gets “not-found”.
  await refused(carl.call('validateVideoSession', _id))
  await refused(dora.call('removeItemToValidate', _id))
  await refused(rob.call('validateVideoSession', _id), 'not-found')
  await refused(rob.call('removeItemToValidate', _id), 'not-found')
  await refused(rob.call('updateVideoSessionToValidate', video('Mine'), _id), 'not-found')
  await ann.call('updateVideoSessionToValidate', video('Morning yoga'), _id)
  expect([await waiting(ann, { search: 'morn' }), await waiting(ann, { search: 'evening' })]).toEqual([
    ['Morning yoga'],
    [],
  ])

  await ann.call('validateVideoSession', _id)
  // Another window of hers may still list it.
  await refused(ann.call('validateVideoSession', _id), 'not-found')
  // A form that was saved in the same moment goes on with the library's item.
  await refused(carl.call('updateVideoSessionToValidate', video('Evening yoga'), _id), 'changed-meanwhile')
  await refused(rob.call('updateVideoSessionToValidate', video('Mine'), _id), 'not-found')
  expect([await listed(carl), await waiting(ann)]).toEqual([['Morning yoga'], []])
  // The mark belongs to the queue and must not be carried into the library, where the item keeps
  // its id.
  expect(Object.keys(stored(_id)!)).not.toContain('validated')
  // Approval covers that one version: a later change by Carl needs a review again.
  await refused(carl.call('updateVideoSession', video('Past her'), _id), 'needs-validation')
})

test('a change waits under the item’s id; rejected, the earlier version is back', async () => {
  const { ann, carl } = await team()
  const id = await carl.call('addVideoSessionPrivate', video('Yoga'))
  const original = stored(id)!
  // Turned on only now, so that “Yoga” went into the library without a review and there is an
  // earlier version to return to.
  await set('colab.validateContent', true)

  await carl.call('updateVideoSessionReturnValidation', video('Worse'), id)
  // A second change replaces the one that waits instead of queueing behind it. Meanwhile the item
  // is missing from the library's list.
  await carl.call('updateVideoSessionReturnValidation', video('Worse still'), id)
  expect([await listed(ann), await waiting(ann)]).toEqual([[], ['Worse still']])
  await refused(ann.call('updateVideoSession', video('Hers'), id), 'in-review')
  const opened = () => ann.call('itemToOpen', 'VideoSessions', id)
  expect(await opened()).toMatchObject({ name: 'Worse still', validated: false })
  expect(await ann.call('hasApprovedVersion', id)).toBe(true)
  await ann.call('removeItemToValidate', id)
  // Rejecting must restore the item exactly, down to its dates, and not merely its name.
  expect(await opened()).toEqual(original)
  expect(stored(id)).toEqual(original)

  await carl.call('updateVideoSessionReturnValidation', video('Better'), id)
  await ann.call('validateVideoSession', id)
  // An approved change takes over the content, but the item keeps the date on which it was first
  // created.
  expect(stored(id)).toMatchObject({ name: 'Better', removed: false, createdAt: original.createdAt })
})

test('the platform’s activities are every team’s to use and nobody’s to change', async () => {
  const { ann, carl } = await team({ visibility: 'own_content' })
  // Subscribes anew at each call, so that it can be polled after the preference has changed. The
  // platform's activity is found although Carl is limited to his own content.
  const found = async () =>
    (await carl.subscribe('allProfessionalCardio', { _limit: 20, _search: 'natacion' })).state.pages!.cardio
  expect(await found()).toEqual(['cardio-swimming'])
  await refused(ann.call('editCardio', 'cardio-swimming', { name: { default: 'Mine' } }))
  await refused(ann.call('deleteCardio', 'cardio-swimming'))
  await set('library.rudeZirContent', false)
  await expect.poll(found).toEqual([])
})

test('a cardio activity needs no review, a short name and a picture of ours', async () => {
  const { ann, carl } = await team({ validateContent: true })
  const named = (name: string, image = '') => ({ name: { default: name }, image })
  // 49 characters are one too many; the 48 used below are just allowed.
  await refused(carl.call('addNewCardio', named('x'.repeat(49))), 'invalid-argument')
  await refused(carl.call('addNewCardio', named('Run', 'https://elsewhere.test/a.png')), 'file-not-found')
  const { _id, createdAt } = await carl.call('addNewCardio', named('x'.repeat(48)))
  // The owner and date of creation sent with the change are ignored, so the activity remains
  // Carl's.
  await ann.call('editCardio', _id, { ...named('Run'), owner: 'ann', createdAt: new Date(0) })
  expect(backend.service.records.Cardio.get(_id)).toMatchObject({
    name: { default: 'Run' },
    owner: 'carl',
    createdAt,
  })
})
