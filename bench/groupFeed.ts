/*
 * Measures a busy community group from two sides: opening a feed of 10,000 publications, and
 * bringing a new publication to 500 members who have it open. The members connect to the service
 * directly, with a function that hands each written text to a counter. The coach then publishes
 * through an ordinary call, and the time runs until the counter has reached the number of members.
 * Waiting time and processor time are both kept.
 */
import type { CommunityGroup } from '@/records/groups'
import type { Update } from '@/store'
import { postPublication, setGroupUnread } from '@backend/areas/groups/feed/posting'
import type { Context } from '@backend/engine'
import { written } from '@backend/engine/connections/bounds'
import type { Service } from '@backend/engine/service'
import { addClientOf, addStaff, startTestBackend, until } from '@backend/testing'
import { timed, type Row } from './measure'
import { both, timeUntilSent, type Taken } from './sending'

const publications = 10_000
const members = Array.from({ length: 500 }, (_, number) => `client${number}`)
const feed = { name: 'allCalEventsCommunity', args: [{ groupId: 'group', limit: 30 }] }

function fill(context: Context): void {
  const { store, now } = context
  addStaff(context, 'coach')
  const group: CommunityGroup = {
    _id: 'group',
    owner: 'coach',
    team: 'coach',
    name: 'Everybody',
    description: '',
    tags: 'all',
    tagsLogic: 'or',
    collaboratorId: [],
    permissions: { contentOwner: 'all', clientPublications: true },
    lastMessageDate: now,
    createdAt: now,
  }
  store.CommunityGroups.insert(group)
  const coach = store.Professionals.get('coach')!
  for (let i = 0; i < publications; i++) {
    postPublication(context, group, coach, { type: 'message', comment: `Publication ${i}` })
  }
  // The members come after the publications, so the 10,000 posts above are made while this
  // function has added no client yet.
  for (const name of members) {
    addClientOf(context, 'coach', name)
  }
}

/**
 * Connects every member, with the list of groups and the feed open. `heard` gets each text that they would be sent.
 */
function openWindows(service: Service, heard: (text: string) => void): void {
  for (const token of members) {
    function* send(update: Update) {
      // The update is really turned into text here, so the work of writing it is part of what is
      // measured.
      heard(yield* written(update))
    }
    const peer = service.connect({ connectionId: token, address: token, send, disconnect() {} })
    peer.hello({ number: 1, token, language: 'en', subscriptions: [], calls: [] })
    peer.subscribe({ id: 1, name: 'communityGroupsToClient', args: [] })
    peer.subscribe({ id: 2, ...feed })
    peer.deliver()
  }
}

function readByAll(context: Context): void {
  for (const client of context.store.Clients.find()) setGroupUnread(context, client, 'group')
}

export async function groupFeedRows(): Promise<Row[]> {
  const backend = await startTestBackend(fill)
  try {
    // Taken before the members connect, so that their 500 windows do not add to the time of
    // opening a feed.
    const opened = Array.from({ length: 9 }, () =>
      timeUntilSent(backend.service, [[feed.name, ...feed.args]], 30),
    )

    let [comment, reached] = ['nothing yet', 0]
    // Reads `comment` anew for each text, so the same windows serve all rounds. Texts without the
    // current comment are not counted.
    openWindows(backend.service, (text) => text.includes(comment) && reached++)
    const coach = await backend.open('coach')
    const publish = async (text: string): Promise<Taken> => {
      ;[comment, reached] = [text, 0]
      const busy = process.cpuUsage()
      const waited = await timed(async () => {
        await coach.call('addCalEventCommunity', { type: 'message', comment, groupId: 'group' })
        // The count has to stop at exactly 500, which holds as long as each window is sent the
        // comment in a single text.
        await until(() => reached === members.length)
      })
      const { user, system } = process.cpuUsage(busy)
      // `cpuUsage` gives microseconds for the whole process, the coach's page included: 30,000
      // user and 10,000 system become 40 ms.
      return { waited, worked: (user + system) / 1000 }
    }
    const [marking, further]: [Taken[], Taken[]] = [[], []]
    // The order within a round matters. The first publication finds the group read and marks it as
    // unread, the second finds it unread already, and the last two steps bring back the state that
    // the next round starts from.
    for (let round = 0; round < 7; round++) {
      marking.push(await publish(`News ${round}`))
      further.push(await publish(`More news ${round}`))
      await backend.service.run(readByAll)
      await coach.call('readGroupProfessional', 'group')
    }
    return [
      { name: `A feed of ${publications} publications is opened (goal 10 ms)`, result: both(opened) },
      { name: `A new one reaches ${members.length} open windows (goal 100 ms)`, result: both(further) },
      { name: 'The same when it also marks the group as unread for each of them', result: both(marking) },
    ]
  } finally {
    await backend.stop()
  }
}
