import { mayUseClientFiles, refuse, type Client } from '@/records'
import {
  assignedKinds,
  assignedTypes,
  typeOfWord,
  type AssignedItem,
  type AssignedType,
} from '@/records/assigning'
import {
  datesOfSeries,
  dayIn,
  dayMeant,
  daysIn,
  daysRepeatText,
  isDayOver,
  repetitionProblems,
  taskDate,
  zoneOf,
  type RecurrenceChoice,
} from '@/records/planning'
import type { Program } from '@/records/programs'
import type { Selector } from '@/store'
import {
  chosenTags,
  chosenClients,
  libraryItem,
  searchText,
  staff,
  staffWho,
  tickedClients,
  type Staff,
  type StaffContext,
} from '@backend/access'
import { audienceOf, pageOfClients } from '@backend/areas/agenda/bookings/lists'
import { is, method, publication, query, type ReadContext, type Taken } from '@backend/engine'
import { readArgs } from '@backend/engine/shapes'
import { runErrand } from './errands'
import { handlingOf, type From, type Order } from './kinds'
import { refuseRepeated } from './programs'

type Asking = ReadContext & Staff

const zoneOfTeam = ({ store, team }: Asking) => zoneOf(store.Professionals.get(team))

const idsOf = (clients: Client[]) => clients.map(({ _id }) => _id)

/** Finds the item. Its library follows from `type`, which is another field of the call. */
function itemOf(caller: Asking, type: AssignedType, id: string): AssignedItem {
  if (type === 'document') staffWho(mayUseClientFiles)(caller)
  return readArgs([libraryItem(assignedKinds[type].from)], [id], caller)[0] as AssignedItem
}

const sentRecord = is.transformed(is.object({ _id: is.id }), ({ _id }) => _id)

const assignment = is.object({
  typeEvent: is.transformed(is.text(100), (word) => typeOfWord(word) ?? refuse('invalid-argument')),
  selectedClients: is.list(sentRecord, 10_000),
  filterTags: is.object({ tags: chosenTags, andOr: is.oneOf(['or', 'and']) }),
  event: sentRecord,
  dateObject: is.optional(is.date),
  repeatValue: is.optional(is.boolean),
  repeatDates: is.optional(
    is.object({ toDateRepeat: is.date, weekDaysArray: is.optional(is.list(is.nullable(is.boolean), 7), []) }),
  ),
  allClientsCheck: is.optional(is.boolean),
  // The backend uses the team's time zone. The offset that is sent is today's, which is wrong for days after the
  // clocks change.
  offset: is.ignored<number>(),
})

type Assignment = Taken<typeof assignment>

/**
 * The clients who get the item. It uses the same selector as `clientsAssigned`, so that the number shown before is
 * the number reached. A client who has been archived or handed over since is left out, and the others get it.
 */
function recipients(
  caller: Asking,
  { selectedClients: listed, filterTags, allClientsCheck }: Assignment,
): string[] {
  const { tags, andOr: tagsLogic } = filterTags
  const found = (where: Selector) => idsOf(caller.store.Clients.find(where))
  if (!allClientsCheck && tags.length > 0) return found(audienceOf(caller, { tags, tagsLogic }))
  return found({ $and: [audienceOf(caller, {}), { _id: { [allClientsCheck ? '$nin' : '$in']: listed } }] })
}

function orderOf(
  context: StaffContext,
  { typeEvent: type, dateObject, repeatValue, repeatDates }: Assignment,
): Order {
  const zone = zoneOfTeam(context)
  const kind = assignedKinds[type]
  const order = { zone, by: context.professional._id, language: context.language }
  const repeats = repeatValue && 'repeats' in kind
  if (kind.day === 'none' || (kind.day === 'optional' && !dateObject && !repeats))
    return { ...order, dates: [] }

  // The date is sent as noon in the time zone of the sender, who may be travelling.
  const sentNoon = dateObject ?? refuse('invalid-argument')
  if (type === 'programForm') {
    if (isDayOver(sentNoon, context.now)) refuse('form-in-the-past')
    // A questionnaire keeps that noon, which tells when its day is over.
    return { ...order, dates: [sentNoon] }
  }

  const start = taskDate(zone, 'workout', dayMeant(zone, sentNoon))
  if (!repeats) return { ...order, dates: [start] }

  const { toDateRepeat, weekDaysArray } = repeatDates ?? refuse('invalid-argument')
  const untilDate = dayMeant(zone, toDateRepeat)
  const weekly = { eachWeeksSelect: 1, selectorRecurrency: 'concreteDay', forWeeksSelect: null } as const
  const choice: RecurrenceChoice = { ...weekly, weekDaysArray, untilDate }
  const from = { zone, start, addDay: true }
  if (repetitionProblems(choice, from).length > 0) refuse('invalid-argument')
  const series = { repeatNutrition: context.newId(), daysRepeat: daysRepeatText(weekDaysArray, untilDate) }
  return { ...order, dates: datesOfSeries(choice, from), series }
}

const held = {
  type: is.oneOf(assignedTypes),
  libraryEventId: is.id,
  date: is.either([is.day, is.date]),
}

/** The caller's active clients who have something of this item to take back. */
function holding(
  caller: Asking,
  { type, libraryEventId, date }: { type: AssignedType; libraryEventId: string; date: string | Date },
) {
  const item = itemOf(caller, type, libraryEventId)
  const zone = zoneOfTeam(caller)
  const from: From = { midnight: daysIn(zone, date).$gte, noon: taskDate(zone, 'workout', date) }
  const { holds } = handlingOf(type)
  const clients = caller.store.Clients.find(audienceOf(caller, {})).filter((client) =>
    holds(caller, item, client, from),
  )
  return { from, clients }
}

export const manyClients = {
  /** Answers with the ids of those who were chosen by name and are left out. */
  assignMassiveEvents: method({
    who: staff,
    args: [assignment],
    run(context, sent) {
      const { typeEvent: type } = sent
      const item = itemOf(context, type, sent.event)
      const clientIds = recipients(context, sent)
      if (clientIds.length === 0) refuse('nobody-chosen')
      const order = orderOf(context, sent)
      if (type === 'program')
        refuseRepeated(context, item as Program, clientIds, dayIn(order.zone, order.dates[0]!))
      runErrand(context, { do: 'give', type, itemId: item._id, order }, clientIds)
      const reached = new Set(clientIds)
      return sent.allClientsCheck ? [] : sent.selectedClients.filter((id) => !reached.has(id))
    },
  }),

  /** With tags, those who carry one of them. */
  clientsHoldingItem: publication({
    who: staff,
    args: [is.object({ ...held, limit: is.whole(), search: searchText, tags: chosenTags })],
    run(caller, { limit, search, tags, ...item }) {
      const { clients } = holding(caller, item)
      const tagged = audienceOf(caller, { tags: tags.length > 0 ? tags : 'public' })
      return pageOfClients({ $and: [{ _id: { $in: idsOf(clients) } }, tagged] }, limit, search)
    },
  }),

  /** The names of the tags that clients who have the item have. */
  tagsOfHolders: query({
    who: staff,
    args: [is.object(held)],
    run: (caller, item) => [...new Set(holding(caller, item).clients.flatMap(({ tags = [] }) => tags))],
  }),

  /** An empty choice is nobody. */
  removeClientCalEvents: method({
    who: staff,
    args: [
      is.object({
        ...held,
        clientsId: tickedClients,
        inverseSearch: is.optional(is.boolean),
        selectedTags: chosenTags,
      }),
    ],
    run(context, { clientsId, inverseSearch, selectedTags: tags, ...item }) {
      const { from, clients } = holding(context, item)
      const holders = idsOf(clients)
      const ticked = new Set(clientsId)
      const listed = holders.filter((id) => ticked.has(id))
      const meant = new Set(chosenClients(context, context.professional._id, { listed, inverseSearch, tags }))
      const clientIds = holders.filter((id) => meant.has(id))
      runErrand(context, { do: 'take', type: item.type, itemId: item.libraryEventId, from }, clientIds)
    },
  }),
}
