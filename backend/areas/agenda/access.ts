import { maySeeTeamCalendars, refuse, type Caller } from '@/records'
import {
  agendaKinds,
  busy,
  calendarsToShow,
  fieldsForColleagues,
  isBirthday,
  mayChangeItem,
  seriesMarkOf,
  type AgendaItem,
  type AgendaItems,
  type AgendaKind,
} from '@/records/agenda'
import type { Collection, Selector } from '@/store'
import { collaboratorsOf, type Staff } from '@backend/access'
import { is, type Context, type Published, type ReadContext } from '@backend/engine'

export const itemsOf = <Kind extends AgendaKind>({ store }: Pick<ReadContext, 'store'>, kind: Kind) =>
  store[agendaKinds[kind].collection] as unknown as Collection<AgendaItems[Kind]>

/** Birthdays can't be changed by hand, because they follow the client's record. */
const isChangeable = (caller: Caller, kind: AgendaKind, item: AgendaItem) =>
  !item.removed && !isBirthday(item) && mayChangeItem(caller, kind, item)

/**
 * An item that was deleted meanwhile is `not-found`: an appointment is deleted when its client cancels, even while
 * the caller has the dialog open that moves it.
 */
function whyUnchangeable(context: ReadContext, kind: AgendaKind, id: string) {
  const item = itemsOf(context, kind).get(id)
  return item?.removed && mayChangeItem(context, kind, item) ? 'not-found' : 'not-allowed'
}

/** The id of an item that the caller may edit, move and delete. */
export const changeableItem = <Kind extends AgendaKind>(kind: Kind) =>
  is.record(
    agendaKinds[kind].collection as (typeof agendaKinds)[Kind]['collection'],
    (caller, item) => isChangeable(caller, kind, item as AgendaItem),
    (context, id) => whyUnchangeable(context, kind, id),
  )

/** The same check for methods that also get the kind as an argument. */
export function itemToChange<Kind extends AgendaKind>(context: Context, kind: Kind, id: string) {
  const item = itemsOf(context, kind).get(id)
  return item && isChangeable(context, kind, item) ? item : refuse(whyUnchangeable(context, kind, id))
}

/** The later items of the same series that are still to come and that the caller may change. */
export function laterInSeries<Kind extends AgendaKind>(
  context: Context | ReadContext,
  kind: Kind,
  item: AgendaItems[Kind],
): AgendaItems[Kind][] {
  const { date, team } = item
  const mark = seriesMarkOf(kind, item)
  if (!mark) return []
  const after = date > context.now ? date : context.now
  return itemsOf(context, kind)
    .find(
      { [agendaKinds[kind].series]: mark, team, removed: false, date: { $gt: after } },
      { sort: { date: 1 } },
    )
    .filter((member) => mayChangeItem(context, kind, member))
}

/**
 * The `asked` calendars that the caller may see, or undefined for all of his team's. Selectors also have to name the
 * `team`.
 */
export function calendarsFor(context: ReadContext & Staff, asked: string[]): string[] | undefined {
  const { Professionals } = context.store
  const leader = Professionals.get(context.team)
  if (!maySeeTeamCalendars(context, leader)) return asked.filter((id) => id === context.professional._id)
  return calendarsToShow(asked, [leader!, ...Professionals.find(collaboratorsOf(context.team))])
}

/** Every publication of private events uses this: the owner gets them whole, and colleagues only some fields. */
export function privateEventsFor({ professional, team }: Staff, where: Selector): Published[] {
  const from = 'PrivateEvents'
  const ofColleagues = { team, owner: { $ne: professional._id } }
  const both = (whose: Selector) => ({ ...where, $and: [whose] })
  return [
    { from, where: both({ owner: professional._id }) },
    { from, where: both({ ...ofColleagues, publicName: busy }), fields: fieldsForColleagues.busy },
    { from, where: both({ ...ofColleagues, publicName: { $ne: busy } }), fields: fieldsForColleagues.named },
  ]
}

/**
 * Every publication of meetings uses this. Colleagues who aren't invited to a meeting that is marked as private learn
 * only when it is. The leader gets `fields` of all meetings, or the whole meetings without a list.
 */
export function meetingsFor(
  { professional: { _id }, team }: Staff,
  where: Selector,
  fields?: string[],
): Published[] {
  const from = 'CalEventsProf'
  if (_id === team) return [{ from, where, fields }]
  const isOpen = { $or: [{ visibilityPublic: { $ne: false } }, { owner: _id }, { participants: _id }] }
  const isClosed = { visibilityPublic: false, owner: { $ne: _id }, participants: { $ne: _id } }
  return [
    { from, where: { ...where, $and: [isOpen] }, fields },
    { from, where: { ...where, $and: [isClosed] }, fields: fieldsForColleagues.busy },
  ]
}
