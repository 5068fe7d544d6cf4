import { maySeeTeamCalendars, refuse, type Caller } from '@/records'
import {
  agendaKinds,
  busy,
  calendarsMeant,
  fieldsForColleagues,
  isBirthday,
  mayChangeItem,
  type AgendaItem,
  type AgendaItems,
  type AgendaKind,
  type LiveSession,
} from '@/records/agenda'
import type { Collection, Selector } from '@/store'
import { collaboratorsOf, type Staff } from '@backend/access'
import { is, type Context, type Published, type ReadContext } from '@backend/engine'

export const itemsOf = <Kind extends AgendaKind>({ store }: Pick<ReadContext, 'store'>, kind: Kind) =>
  store[agendaKinds[kind].collection] as unknown as Collection<AgendaItems[Kind]>

/** A birthday follows its client, and nobody's hand. */
const isChangeable = (caller: Caller, kind: AgendaKind, item: AgendaItem) =>
  !item.removed && !isBirthday(item) && mayChangeItem(caller, kind, item)

/** An appointment goes when its client cancels, also while the dialog is open that moves it. */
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

/** The same, where the kind is an argument too. */
export function itemToChange<Kind extends AgendaKind>(context: Context, kind: Kind, id: string) {
  const item = itemsOf(context, kind).get(id)
  return item && isChangeable(context, kind, item) ? item : refuse(whyUnchangeable(context, kind, id))
}

/** Those of its series that are still to come, and the caller's to change. */
export function laterInSeries(context: Context | ReadContext, { date, repeatSession, team }: LiveSession) {
  if (!repeatSession) return []
  const after = date > context.now ? date : context.now
  return context.store.LiveSessions.find(
    { repeatSession, team, removed: false, date: { $gt: after } },
    { sort: { date: 1 } },
  ).filter((session) => mayChangeItem(context, 'liveSession', session))
}

/** Of the calendars that he asks for, those that he may see, or nothing for all. Selectors name his `team` besides. */
export function calendarsFor(context: ReadContext & Staff, asked: string[]): string[] | undefined {
  const { Professionals } = context.store
  const leader = Professionals.get(context.team)
  if (!maySeeTeamCalendars(context, leader)) return asked.filter((id) => id === context.professional._id)
  return calendarsMeant(asked, [leader!, ...Professionals.find(collaboratorsOf(context.team))])
}

/** The one way in which private events are published: whole to their owner, and to nobody else. */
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
