/*
 * Plays random sequences of steps against a real backend and checks after each one that every
 * person's open page holds exactly the texts he may read. A step that writes something stores a
 * predicate in `readers` and puts its index in the text. The test later asks these predicates who
 * may read what at that moment and compares the answer with what `foundBy` collects from the page.
 * `shop`, `readers` and `pages` are shared by all helpers and are new for each seed, so the
 * helpers work only while a test runs.
 */
import { beforeEach, expect, test } from 'vitest'
import { isActiveClient, type ClientTag } from '@/records'
import { conversationIdOf } from '@/records/chat'
import type { TestPage } from '..'
import { drawsFrom, errors } from './anySteps'
import { addGroup, shop } from './world'

/** People write, share, come and go in any order. After each step everybody finds all that is his, and nothing else. */

const staff = ['ann', 'col']
const clients = ['eva', 'tom', 'ida']
const everybody = [...staff, ...clients]
const tagNames = ['gold', 'new']

const records = () => shop.backend.service.records
const clientOf = (name: string) => shop.clientOf(name)
const idOf = (name: string) => (staff.includes(name) ? name : clientOf(name)._id)
const tagOf = (name: string) => records().Tags.findOne({ type: 'client', name })
/**
 * Ann looks after every client, Col only after those assigned to him at the moment of the call.
 */
const looksAfter = (member: string, client: string) =>
  member === 'ann' || !!clientOf(client).subscriptionData.collaboratorId?.includes(member)
const chatsOf = (person: string) =>
  clients.filter((client) => (staff.includes(person) ? looksAfter(person, client) : person === client))

/** Each text is a number, so it is recognised everywhere. Each has a function that tells who may read it now. */
let readers: ((person: string) => boolean)[]
/**
 * `push` returns the new length, so the first text is `<0>` and belongs to `readers[0]`. The
 * brackets keep `<1>` from being found inside `<12>`.
 */
const write = (isFor: (person: string) => boolean) => `<${readers.push(isFor) - 1}>`
/**
 * One text can occur in several records, hence the set. The order is that of strings, `<10>`
 * before `<2>`, so the expected list must be sorted the same way.
 */
const textsIn = (value: unknown) => [...new Set(JSON.stringify(value).match(/<\d+>/g))].toSorted()

/** A tag that was deleted opens nothing any more, also when there is another of its name. */
const opensBy =
  ({ name, createdAt }: ClientTag) =>
  (person: string) => {
    if (staff.includes(person)) return true
    const client = clientOf(person)
    // With the tag gone, `tagOf` finds nothing and the comparison fails. Deleting and creating
    // again are separate steps with a minute between them, so a namesake differs in `createdAt`.
    return isActiveClient(client) && client.tags!.includes(name) && tagOf(name)?.createdAt === createdAt
  }

let pages: Record<
  string,
  { page: TestPage; followed: Map<string, Awaited<ReturnType<TestPage['subscribe']>>> }
>

/**
 * The thread is always the client's, whoever writes. `write` runs inside the returned function,
 * because `readers` is emptied before each test.
 */
const writes = (from: string, client: string) => () =>
  pages[from]!.page.call('addMessage', {
    _content: write((person) => chatsOf(person).includes(client)),
    _to: idOf(from === client ? 'ann' : client),
    _target: 'clients',
  })

const reads = (person: string) => async () => {
  for (const client of chatsOf(person))
    await pages[person]!.page.call('readMessage', '', '', conversationIdOf(idOf(client)))
}

const isTagged = (client: string, tags: string[]) => () =>
  shop.ann.call('addMultiTagsClient', { _inputTags: tags, _clientList: [idOf(client)], overWriteTags: true })

const getsCol = (client: string) => () =>
  shop.ann.call('assignClientToCollaborator', {
    _collaborator: 'col',
    _clients: [idOf(client)],
    _profId: 'ann',
  })

const deletes = (name: string) => async () => {
  const _tagId = tagOf(name)?._id
  // Without such a tag the step changes nothing, yet it counts as one of the twenty.
  if (_tagId) await shop.ann.call('deleteClientTags', { _tagId, _profId: 'ann', _type: 'client' })
}

async function standing(name: string): Promise<ClientTag> {
  if (!tagOf(name)) await shop.ann.call('createNewTag', { _tagName: name })
  return tagOf(name)!
}

const sharesVideo = (tag: string) => async () => {
  // The tag is fetched first, so that the predicate remembers this very tag and not just its name.
  const name = write(opensBy(await standing(tag)))
  const video = { name, url: 'https://vimeo.com/1', description: '', tags: [], visibility: [tag] }
  await shop.ann.call('addVideoSessionPrivate', video)
}

const publishes = (tag: string) => async () => {
  const audience = await standing(tag)
  // Each post gets a group of its own, so that the tag alone decides which clients see it. The
  // group takes the tag's id, while a video takes its name.
  const groupId = await addGroup({ collaboratorId: ['col'], tags: [audience._id] })
  const comment = write(opensBy(audience))
  await shop.ann.call('addCalEventCommunity', { type: 'message', comment, groupId })
}

/**
 * Built on import, when there is no shop yet, so each value must be a function that looks up ids
 * only when it runs. The test draws from the keys: adding, removing or reordering steps can change
 * what a seed plays.
 */
const steps: Record<string, () => Promise<unknown>> = Object.assign(
  {},
  ...everybody.map((person) => ({ [`${person} reads`]: reads(person) })),
  ...clients.map((client) => ({
    [`${client} writes`]: writes(client, client),
    [`ann writes to ${client}`]: writes('ann', client),
    [`${client} gets col`]: getsCol(client),
    [`${client} loses col`]: () => shop.ann.call('deassignPt', 'col', idOf(client)),
    [`${client} is archived`]: () => shop.ann.call('archiveClient', { clientId: idOf(client) }),
    [`${client} comes back`]: () => shop.ann.call('removeArchiveClient', { clientId: idOf(client) }),
    [`${client} has no tag`]: isTagged(client, []),
  })),
  ...tagNames.map((tag) => ({
    ...Object.fromEntries(clients.map((client) => [`${client} is ${tag}`, isTagged(client, [tag])])),
    [`${tag} is deleted`]: deletes(tag),
    [`a video is for ${tag}`]: sharesVideo(tag),
    [`a post is for ${tag}`]: publishes(tag),
  })),
)

/** On a page that stays open all the time. */
async function foundBy(person: string): Promise<string[]> {
  const { page, followed } = pages[person]!
  // Taken from the backend and not from the page, so that a person also asks for groups he must
  // not see. The conversations below include those of other clients for the same reason.
  const groups = records().CommunityGroups.find()
  const asked = [
    staff.includes(person) ? ['allVideoSessions', '', 1000] : ['videoSessionsOfClient', '', 600],
    ...clients.map((client) => ['conversationMessages', conversationIdOf(idOf(client)), 1000]),
    ...groups.map(({ _id: groupId }) => ['allCalEventsCommunity', { groupId, limit: 1000 }]),
  ] as [string, ...unknown[]][]
  for (const one of asked) {
    const known = followed.get(JSON.stringify(one))
    // A subscription that works is kept, so that later gains and losses must reach the page by
    // themselves. One that was refused is tried again, since a step may have let the person in.
    if (!known || known.state.error) followed.set(JSON.stringify(one), await page.subscribe(...one))
  }
  const { Messages, CalEventsCommunity, VideoSessions } = page.records
  return textsIn([Messages.find(), CalEventsCommunity.find(), VideoSessions.find()])
}

// The hook in `./world` is registered on import and so runs before this one, which needs its
// `shop`.
beforeEach(async () => {
  readers = []
  pages = {}
  for (const person of everybody)
    pages[person] = { page: await shop.backend.open(person), followed: new Map() }
})

/** Each of them once led to a fault. Try some hundred others after a change to who reads what. */
test.each([1, 18, 20])('whatever happens, everybody reads what is his (seed %i)', async (seed) => {
  const draw = drawsFrom(seed)
  const done: string[] = []
  for (let count = 0; count < 20; count++) {
    const step = draw(Object.keys(steps))
    await steps[step]!()
    done.push(step)
    // Also waits until all open pages have heard the latest updates. Otherwise a page with nothing
    // new to subscribe to could be compared too early.
    await shop.backend.moveClock({ minutes: 1 })
    const because = `Seed ${seed}: ${done.join(', ')}`
    expect(errors, because).not.toHaveBeenCalled()

    for (const person of everybody) {
      // If the predicates of three texts give true, false, true, he must find `<0>` and `<2>`.
      // They are asked again after each step, so old texts can open or close.
      const his = readers.flatMap((isFor, text) => (isFor(person) ? `<${text}>` : [])).toSorted()
      expect([person, await foundBy(person)], because).toEqual([person, his])
      const { notifications } = records().Professionals.get(person) ?? clientOf(person)
      const { unread } = await pages[person]!.page.call('conversationList', 'clients', false, '', 10)
      // The stored flag and the counted unread chats must agree; a missing flag counts as false.
      expect([person, notifications?.chat ?? false], because).toEqual([person, unread.clients > 0])
    }
    for (const { conversationId, from } of records().Messages.find({ seen: false })) {
      const client = clients.find((name) => idOf(name) === from._id)
      const { unreadBy } = records().Conversations.get(conversationId)!
      // Stays undefined when staff wrote the message, which is then skipped. For Eva with Col
      // assigned it is Ann and Col, even if Col came after the message. `unreadBy` may hold others
      // too.
      const isFor = client && staff.filter((member) => looksAfter(member, client))
      if (isFor) expect(unreadBy, because).toEqual(expect.arrayContaining(isFor))
    }
  }
})
