/*
 * Creates and edits the agenda items that aren't sessions, each directly in its own collection.
 * Creating lays the sent fields over the defaults of newItem; editing first refuses if the item
 * has changed since. On an edit, lists of people aren't replaced: the difference between what the
 * form showed and what it sent is applied to the stored list. An owner is kept out of a meeting's
 * participants but belongs to a reminder's professionals.
 */
import { AGENDA_LIMITS, busy, wholeDay } from '@/records/agenda'
import { taskDate } from '@/records/planning'
import { chosenTags, chosenClients, staff, type StaffContext } from '@backend/access'
import { zoneOnScreen } from '@backend/areas/accounts/whereabouts'
import { is, method } from '@backend/engine'
import { changeableItem } from '../access'
import { applied, clientsChanged, except, membersChanged, whoCanMeet } from './people'
import { field, given, ownerFor, ownerOfStored, venueOf } from './shapes'

/**
 * Meetings, reminders and private events. A series of them is sent as one call for each date. Fields that an edit
 * leaves out stay as they are.
 */

const { title, details, date, duration, sessionType, url, location, flag, people, seriesMark, recurrence } =
  field

/**
 * wholeDay is the lowest duration allowed, so no value can lie below the one that marks a whole
 * day.
 */
const meeting = {
  ...{ title, details, date, sessionType, url, location },
  duration: is.whole(wholeDay, AGENDA_LIMITS.minutes),
  visibilityPublic: flag,
  participants: people,
}

/**
 * Unlike a meeting, a reminder says with a flag of its own that it lasts all day.
 */
const reminder = {
  ...{ title, details, date, duration },
  owner: is.optional(ownerFor('reminder')),
  allDay: flag,
  participants: people,
  professionals: people,
}

/**
 * Of publicName only one thing matters: whether it equals `busy`.
 */
const privateEvent = {
  ...{ title, details, date, duration, location },
  owner: is.optional(ownerFor('privateEvent')),
  publicName: is.optional(is.text(AGENDA_LIMITS.title)),
}

/**
 * Has to be spread first, because its empty details and its allDay are defaults that later fields
 * override.
 */
const newItem = ({ newId, now, team, professional }: StaffContext, owner = professional._id) => ({
  _id: newId(),
  owner,
  team,
  details: '',
  allDay: false,
  removed: false,
  createdAt: now,
})

/**
 * An all-day meeting is stored at noon, as an all-day reminder is, so that it is on the
 * same day wherever somebody reads it.
 */
function timeOf(context: StaffContext, date: Date, duration: number) {
  // The zone decides which day is meant: 23:30 UTC on 3 May is already 4 May in Madrid.
  return duration === wholeDay
    ? { duration, allDay: true, date: taskDate(zoneOnScreen(context), 'workout', date) }
    : { duration, allDay: false, date }
}

/** What colleagues read of a private event: that the owner is busy, or the present title. */
const publicNameOf = (publicName: string, title: string) => (publicName === busy ? busy : title)

export const otherKinds = {
  createCalEventProf: method({
    who: staff,
    args: [is.object({ ...meeting, repeatEvent: seriesMark, recurrence }), ownerFor('calEventProf')],
    // Participants, url and location are taken out so that they aren't stored as sent; they pass
    // through membersChanged and venueOf first.
    run(context, { participants, url, location, ...sent }, owner) {
      // timeOf comes after the sent fields because it may replace their date.
      context.store.CalEventsProf.insert({
        ...newItem(context, owner),
        ...given({ ...sent, ...venueOf({ ...sent, url, location }) }),
        ...timeOf(context, sent.date, sent.duration),
        participants: except(membersChanged(context, [], participants).added, [owner]),
      })
    },
  }),

  editCalEventProf: method({
    who: staff,
    args: [
      is.object({
        calEventProfId: changeableItem('calEventProf'),
        calEventProf: is.partial({ ...meeting, owner: ownerOfStored('calEventProf') }),
        participantsBefore: people,
      }),
    ],
    run(context, { calEventProfId: stored, calEventProf, participantsBefore = stored.participants }) {
      context.refuseIfChangedSince(stored)
      const { participants, url, ...sent } = calEventProf
      // If A, B and D are stored, the form showed A and B, and it sends A and C, the result is A,
      // C and D: whoever was added in the meantime stays.
      const invited = applied(stored.participants, membersChanged(context, participantsBefore, participants))
      // timeOf needs both values, so if only a duration is sent, the stored date is used, and the
      // other way round. If neither is sent, the time stays untouched. A new owner is dropped from
      // the participants.
      const edited = {
        ...given(sent),
        ...((sent.date || sent.duration !== undefined) &&
          timeOf(context, sent.date ?? stored.date, sent.duration ?? stored.duration)),
        ...venueOf({ ...sent, url }),
        participants: except(invited, [sent.owner ?? stored.owner]),
      }
      // whoCanMeet judges the meeting as it will be, with the edits laid over the stored one, and
      // its result wins over both.
      context.store.CalEventsProf.update(stored._id, {
        ...edited,
        ...whoCanMeet(context, { ...stored, ...edited }),
      })
    },
  }),

  createReminder: method({
    who: staff,
    args: [
      is.object({
        reminder: is.object({ ...reminder, repeatReminder: seriesMark, recurrence }),
        inverseSearch: flag,
        clientsTag: chosenTags,
      }),
    ],
    run(
      context,
      {
        reminder: { participants: listed = [], professionals, owner, allDay, ...sent },
        inverseSearch,
        clientsTag: tags,
      },
    ) {
      const item = newItem(context, owner)
      // The search is resolved into a list of clients here, so inverseSearch is stored as false.
      context.store.Reminders.insert({
        ...item,
        ...given(sent),
        allDay: !!allDay,
        inverseSearch: false,
        participants: chosenClients(context, item.owner, { listed, inverseSearch, tags }),
        professionals: applied([item.owner], membersChanged(context, [], professionals)),
      })
    },
  }),

  editReminder: method({
    who: staff,
    args: [
      is.object({
        reminderId: changeableItem('reminder'),
        reminder: is.partial({ ...reminder, inverseSearch: flag }),
        clientsTag: chosenTags,
        participantsBefore: people,
        professionalsBefore: people,
      }),
    ],
    run(context, { reminderId: stored, reminder, clientsTag: tags, ...before }) {
      context.refuseIfChangedSince(stored)
      // inverseSearch is taken out of `sent`, so it helps to choose the clients but isn't written.
      const { participants: listed, professionals, inverseSearch, ...sent } = reminder
      const { participantsBefore = stored.participants, professionalsBefore = stored.professionals } = before
      const owner = sent.owner ?? stored.owner
      const clients = clientsChanged(context, owner, participantsBefore, { listed, inverseSearch, tags })
      const members = applied(
        stored.professionals,
        membersChanged(context, professionalsBefore, professionals),
      )
      // Taking the owner out and putting him in front keeps him first and listed once. If A and B
      // are stored and B becomes the owner, the list is B, A.
      context.store.Reminders.update(stored._id, {
        ...given(sent),
        participants: applied(stored.participants, clients),
        professionals: [owner, ...except(members, [owner])],
      })
    },
  }),

  createPrivateEvent: method({
    who: staff,
    args: [is.object({ ...privateEvent, repeatPrivateEvent: seriesMark, recurrence })],
    // Without a publicName, colleagues read that the owner is busy.
    run(context, { owner, publicName = busy, ...sent }) {
      context.store.PrivateEvents.insert({
        ...newItem(context, owner),
        ...given(sent),
        publicName: publicNameOf(publicName, sent.title),
      })
    },
  }),

  editPrivateEvent: method({
    who: staff,
    args: [
      is.object({ privateEventId: changeableItem('privateEvent'), privateEvent: is.partial(privateEvent) }),
    ],
    run({ store, refuseIfChangedSince: expectHeard }, { privateEventId: stored, privateEvent: sent }) {
      expectHeard(stored)
      // The public name is worked out on each edit because it may be a copy of the title: when the
      // title changes, the copy must follow, while a stored `busy` stays unless another name is
      // sent.
      store.PrivateEvents.update(stored._id, {
        ...given(sent),
        publicName: publicNameOf(sent.publicName ?? stored.publicName, sent.title ?? stored.title),
      })
    },
  }),
}
