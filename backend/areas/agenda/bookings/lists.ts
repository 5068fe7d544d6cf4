/*
 * Answers staff requests for the clients around a session, a reminder or an item still being
 * drafted. A request's checked arguments become a selector that says which clients are meant, and
 * `pageOf` adds the search, the order and the row limit. That page then goes to `published`, which
 * describes it for a publication, or to `answered`, which reads it from the store and cuts each
 * record down. Counts use the same selectors without a page, so neither search nor limit touches
 * them.
 */
import { mayUseClient, type Client } from '@/records'
import {
  clientLists,
  mayChangeItem,
  type Audience,
  type ClientList,
  type ListedClient,
  type LiveSession,
  type Reminder,
} from '@/records/agenda'
import type { Selector } from '@/store'
import {
  chosenTags,
  chosenClients,
  matching,
  ownClient,
  searchText,
  clientTableSelector,
  staff,
  tickedClients,
  type Staff,
} from '@backend/access'
import { is, publication, query, type Published, type ReadContext } from '@backend/engine'
import { seenItem, seenSession } from '../viewing'

type Asking = ReadContext & Staff

const names = ['personalData.name', 'personalData.surname']
const byName = { 'personalData.name': 1, 'personalData.surname': 1 } as const
const standing = ['professionalId', 'collaboratorId', 'pendingInvitation']
/**
 * Has to stay in step with `listed`: publications send these fields, queries send what `listed`
 * picks, and a field added to one alone would make the two kinds of answer differ.
 */
const listedFields = [...names, 'imgId', 'tags', ...standing.map((field) => `subscriptionData.${field}`)]

/**
 * Builds the answer field by field, so that nothing else from the client's record leaves with a
 * query, whatever is added to the record later.
 */
function listed({ _id, imgId, tags, personalData, subscriptionData }: Client): ListedClient {
  const { professionalId, collaboratorId, pendingInvitation } = subscriptionData
  return {
    _id,
    imgId,
    tags,
    personalData: { name: personalData.name, surname: personalData.surname },
    subscriptionData: { professionalId, collaboratorId, pendingInvitation },
  }
}

/**
 * A request without a number gets 20 rows. The upper bound isn't set here but in `pageOf`.
 */
const rows = is.optional(is.whole(), 20)
const tagNamesOrIds = is.list(is.text(100), 100)
const tagsLogic = is.optional(is.oneOf(['or', 'and']))

/**
 * `$and` keeps the two conditions apart, so a search can narrow `whose` but never replace part of
 * it. Asking for 5000 rows isn't refused, it yields at most 1000.
 */
const pageOf = (whose: Selector, limit: number, search = '') => ({
  where: { $and: [whose, ...matching(search, names)] },
  sort: byName,
  limit: Math.min(limit, 1000),
})

const published = (page: ReturnType<typeof pageOf>): Published[] => [
  { from: 'Clients', ...page, fields: listedFields, count: 'clientsAllCount' },
]

export const pageOfClients = (whose: Selector, limit: number, search?: string) =>
  published(pageOf(whose, limit, search))

const answered = ({ store }: Asking, { where, ...options }: ReturnType<typeof pageOf>) =>
  store.Clients.find(where, options).map(listed)

/**
 * The caller's active clients for whom an item is meant: all of them, or those with
 * its tags, which clients carry by name.
 */
export function audienceOf(caller: Asking, { tags = 'public', tagsLogic }: Audience): Selector {
  const active = clientTableSelector(caller, 'allActiveClients')
  if (tags === 'public') return active
  // Each entry is tried as the id of one of the team's tags and otherwise taken as a name. If `t1`
  // is the tag “Morning”, `['t1', 'Yoga']` becomes `['Morning', 'Yoga']`.
  const carried = tags.map((tag) => caller.store.Tags.findOne({ _id: tag, team: caller.team })?.name ?? tag)
  // An empty list goes to `$in` even under 'and' and matches nobody. Whoever means all clients has
  // to pass 'public', as `clientsAssigned` does when it gets no tags.
  const wantsAll = tagsLogic === 'and' && carried.length > 0
  return { $and: [active, { tags: { [wantsAll ? '$all' : '$in']: carried } }] }
}

/**
 * Selects the clients in one of a session's lists. Except in `all`, clients of the caller's colleagues are among
 * them.
 */
function clientsIn(caller: Asking, session: LiveSession, list: ClientList): Selector {
  if (list === 'all') return audienceOf(caller, session)
  // A client who has cancelled twice is in `canceled` twice, but `$in` matches him once, so lists
  // and counts are about people, not cancellations.
  const ids = {
    booked: session.participants,
    queue: session.clientsQueue,
    canceled: session.participantsLog.filter(({ canceled }) => canceled).map(({ clientId }) => clientId),
  }
  return { _id: { $in: ids[list] } }
}

/**
 * Whoever may see the reminder but not change it gets an empty page, not an error.
 */
const reminded = (caller: Asking, reminder: Reminder): Selector => ({
  _id: { $in: mayChangeItem(caller, 'reminder', reminder) ? reminder.participants : [] },
})

/** The clients of an item, and those who could be. */
export const participantLists = {
  clientsAssignedSessions: publication({
    who: staff,
    args: [rows, searchText, is.oneOf(clientLists), seenSession, is.ignored<boolean>()],
    run: (caller, limit, search, list, session) =>
      published(pageOf(clientsIn(caller, session, list), limit, search)),
  }),

  clientsAssignedReminder: publication({
    who: staff,
    args: [rows, seenItem('reminder'), is.ignored<boolean>()],
    run: (caller, limit, reminder) => published(pageOf(reminded(caller, reminder), limit)),
  }),

  /** The two lists above as queries. */
  clientsDashboardView: query({
    who: staff,
    args: [rows, searchText, is.oneOf(clientLists), seenSession],
    run: (caller, limit, search, list, session) =>
      answered(caller, pageOf(clientsIn(caller, session, list), limit, search)),
  }),

  clientsDashboardViewReminders: query({
    who: staff,
    args: [rows, seenItem('reminder')],
    run: (caller, limit, reminder) => answered(caller, pageOf(reminded(caller, reminder), limit)),
  }),

  /** Without tags, all of the caller's active clients. */
  clientsAssigned: publication({
    who: staff,
    args: [rows, searchText, is.optional(tagNamesOrIds, []), tagsLogic, is.ignored<object>()],
    run: (caller, limit, search, tags, tagsLogic) =>
      pageOfClients(
        audienceOf(caller, { tags: tags.length > 0 ? tags : 'public', tagsLogic }),
        limit,
        search,
      ),
  }),

  countParticipantsSession: query({
    who: staff,
    args: [seenSession],
    run(caller, session) {
      // Counts stored clients. The numbers may overlap, since somebody who is booked can belong to
      // `all` as well.
      const count = (list: ClientList) => caller.store.Clients.count(clientsIn(caller, session, list))
      return {
        all: count('all'),
        booked: count('booked'),
        queue: count('queue'),
        canceled: count('canceled'),
      }
    },
  }),

  getTotalClientsBookedBySessionId: query({
    who: staff,
    args: [seenSession],
    // Counts ids without looking the clients up, so it can be higher than `booked` above when a
    // booked client's record is gone.
    run: (_, { participants }) => participants.length,
  }),

  /** How many may book an item that is not saved yet. */
  countAllParticipants: query({
    who: staff,
    args: [is.object({ tags: is.optional(is.either([is.exactly('public'), tagNamesOrIds])), tagsLogic })],
    // Tags that are left out arrive as undefined, for which `audienceOf` puts 'public'.
    run: (caller, item) => caller.store.Clients.count(audienceOf(caller, item)),
  }),

  /** The ids of those who will take part in an item that is not saved yet. */
  clientsChosenForItem: query({
    who: staff,
    args: [
      is.object({
        owner: is.id,
        participants: is.optional(tickedClients, []),
        inverseSearch: is.optional(is.boolean),
      }),
      chosenTags,
    ],
    run(caller, { owner, participants, inverseSearch }, tags) {
      // In this case the ticked clients go to `chosenClients` together with the flag, and the tags
      // play no part. Otherwise ticked and tagged clients are joined, each id once: `eva, olga`
      // and `eva, ann` give three.
      if (inverseSearch) return chosenClients(caller, owner, { listed: participants, inverseSearch })
      // An item that is edited may already hold clients whom the caller could not choose.
      return [...new Set([...participants, ...chosenClients(caller, owner, { listed: [], tags })])]
    },
  }),

  getParticipantsEvent: query({
    who: staff,
    args: [is.object({ clientsIds: tickedClients })],
    // Ids of clients whom the caller may not use are dropped without an error, so the answer can
    // be shorter than the request.
    run: (caller, { clientsIds }) =>
      caller.store.Clients.find({ _id: { $in: clientsIds } }, { sort: byName })
        .filter((client) => mayUseClient(caller, client))
        .map(listed),
  }),

  /** What the search for somebody to add offers: the first who match, but for those who take part. */
  getClientsInfo: query({
    who: staff,
    args: [searchText, is.ignored<object>(), is.optional(tickedClients, [])],
    // The ignored second argument still takes its place in the order; without it, `participantIds`
    // would be read from the wrong position.
    run(caller, search, _professional, participantIds) {
      const others = [clientTableSelector(caller, 'allActiveClients'), { _id: { $nin: participantIds } }]
      return answered(caller, pageOf({ $and: others }, 20, search))
    },
  }),

  getClientById: query({
    who: staff,
    args: [is.object({ clientId: ownClient })],
    // `ownClient` has already turned the id into the client's record, hence the new name.
    run: (_, { clientId: client }) => listed(client),
  }),
}
