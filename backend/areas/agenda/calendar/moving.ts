/*
 * Carries out what was dragged on the calendar: a new length, a copy at another moment, or a new
 * date for one item or for the coming ones of its series. The item comes from `itemToChange`, and
 * `choice` picks the branch. Live sessions then go to `changeSessions` and `copySession`, while
 * other kinds are written here, one by one. A meeting passes through `whoCanMeet` again on each
 * change, as its time or length is different.
 */
import { refuse, zoneOf } from '@/records'
import {
  AGENDA_LIMITS,
  agendaKindNames,
  agendaKinds,
  isAllDay,
  mayChangeItem,
  moveChoices,
  seriesMarkOf,
  seriesShift,
  type AgendaItem,
  type AgendaKind,
  type LiveSession,
  type Meeting,
} from '@/records/agenda'
import { readIn } from '@/records/planning'
import { staff, type StaffContext } from '@backend/access'
import { is, method } from '@backend/engine'
import { itemsOf, itemToChange } from '../access'
import { whoCanMeet } from '../writing/people'
import { changeSessions, copySession } from '../writing/sessions'

/** Fields that a copy doesn't get. */
const ofTheOriginal = [...agendaKindNames.map((kind) => agendaKinds[kind].series), 'recurrence', 'completed']

export const moving = {
  /** What was dragged on the calendar: to a new `date`, or to a length of `minutes`. */
  moveAgendaItem: method({
    who: staff,
    args: [
      is.object({
        kind: is.oneOf(agendaKindNames),
        id: is.id,
        choice: is.oneOf(moveChoices),
        date: is.optional(is.date),
        minutes: is.optional(is.whole(1, AGENDA_LIMITS.minutes)),
      }),
    ],
    run(context, { kind, id, choice, date, minutes }) {
      const item = itemToChange(context, kind, id)
      if (choice === 'changeDurationSingle') {
        // Both `minutes` and `date` are optional in the arguments, so each choice has to refuse
        // the call when its own value is absent.
        if (!minutes || isAllDay(item)) return refuse('invalid-argument')
        return change(context, kind, [item], () => ({ duration: minutes }))
      }
      if (!date) return refuse('invalid-argument')
      if (choice === 'duplicateEvent') return copy(context, kind, item, date)
      // The dragged item leads the list and `comingOfSeries` leaves it out, so it is changed once,
      // and also when it is already past.
      const members = choice === 'updateRecurrent' ? [item, ...comingOfSeries(context, kind, item)] : [item]
      const home = zoneOf(context.store.Professionals.get(context.team))
      // All-day items are stored at noon in the time zone of the person who has planned or moved them.
      const atHome = (date: Date) => readIn(home, { date, allDay: isAllDay(item) }).date
      // The dragged item gets exactly `date`, and the others the shift measured between its old
      // and new place.
      const shift = seriesShift(home, { from: atHome(item.date), to: atHome(date) }, context.now)
      change(context, kind, members, (member) => ({
        date: member === item ? date : shift(atHome(member.date)),
      }))
    },
  }),
}

/**
 * The coming items of the same series. Anybody can give an item the mark of a series, so
 * the caller's right is checked for each.
 */
function comingOfSeries(context: StaffContext, kind: AgendaKind, item: AgendaItem): AgendaItem[] {
  const mark = seriesMarkOf(kind, item) ?? refuse('invalid-argument')
  return itemsOf(context, kind)
    .find({
      [agendaKinds[kind].series]: mark,
      _id: { $ne: item._id },
      date: { $gt: context.now },
      removed: false,
    })
    .filter((member) => mayChangeItem(context, kind, member))
}

function change(
  context: StaffContext,
  kind: AgendaKind,
  items: AgendaItem[],
  fieldsFor: (item: AgendaItem) => { date: Date } | { duration: number },
): void {
  if (kind === 'liveSession') return changeSessions(context, items as LiveSession[], fieldsFor)
  for (const item of items) {
    const fields = fieldsFor(item)
    // The new fields are laid over the item first, so that `whoCanMeet` judges the new time and
    // not the stored one.
    itemsOf(context, kind).update(item._id, { ...fields, ...whoComes(context, kind, { ...item, ...fields }) })
  }
}

const whoComes = (context: StaffContext, kind: AgendaKind, item: AgendaItem) =>
  kind === 'calEventProf' ? whoCanMeet(context, item as Meeting) : {}

function copy(context: StaffContext, kind: AgendaKind, item: AgendaItem, date: Date): void {
  if (kind === 'liveSession') return copySession(context, item as LiveSession, date)
  const fields = Object.fromEntries(Object.entries(item).filter(([field]) => !ofTheOriginal.includes(field)))
  // The last three fields must follow the copied ones, or the copy would keep the id and dates of
  // the original.
  itemsOf(context, kind).insert({
    ...(fields as AgendaItem),
    ...whoComes(context, kind, { ...item, date }),
    _id: context.newId(),
    date,
    createdAt: context.now,
  })
}
