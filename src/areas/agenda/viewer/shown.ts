import {
  placesOf,
  showsAsBusy,
  type AgendaKind,
  type ItemBase,
  type LiveSession,
  type PrivateEvent,
  type Reminder,
} from '@/records/agenda'
import type { Action } from '@/shell/kit'
import { t } from '@/shell/language'
import { caller } from '@/shell/live'
import { nameOfKind } from '../looks'

/** An item of any kind, stored or not. People are given by their ids. */
export interface ShownItem
  extends
    Pick<ItemBase, 'title' | 'owner' | 'date' | 'duration'>,
    Partial<Omit<LiveSession, 'title' | 'owner' | 'date' | 'duration'>>,
    Partial<Pick<Reminder, 'professionals' | 'payload'>>,
    Partial<Pick<PrivateEvent, 'publicName'>> {
  /** What `source` is called until it is stored. */
  sessionSource?: LiveSession['source']
}

export interface Review {
  kind: AgendaKind
  item: ShownItem
  /** The ids of the tags whose clients take part too. */
  clientsTag?: string[]
  /** A session that belongs to a series, or will. */
  repeats?: boolean
  /** The dates of the sessions that are about to be made, if they are new. */
  dates?: Date[]
  /** Whether the sessions after an edited one are edited too. */
  wholeSeries?: boolean
  /** How it repeats, in words. */
  recurrence?: string
  save: Action
}

/** A list of clients grows by so many at a time. */
export const rowsAtOnce = 20

export const bookedOfPlaces = (booked: number, session: ShownItem) =>
  session.public && placesOf(session) ? `${booked}/${placesOf(session)}` : booked

export function eventName(kind: AgendaKind, item: ShownItem): string {
  // Colleagues don't learn where a private meeting takes place.
  if (showsAsBusy(caller(), item)) return nameOfKind(kind)
  const isOnline = item.sessionType === 'online'
  const names = {
    liveSession: isOnline ? 'dashboard.nexttasks.ONLINESESSION' : 'dashboard.nexttasks.PRESENTIALSESSION',
    calEventProf: isOnline ? 'dashboard.nexttasks.MEETINGONLINE' : 'dashboard.nexttasks.MEETINGPRESENTIAL',
    reminder: 'createEventFlow.REMINDER',
    privateEvent: 'modals.newevent.PRIVATE',
  }
  return t(names[kind])
}
