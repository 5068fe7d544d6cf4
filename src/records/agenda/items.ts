import type { Doc } from '@/store'
import type { WeekDays } from '../planning/repetition'
import type { SessionTypeChoice } from './sessionTypes'

/** What the four kinds share. */
export interface ItemBase extends Doc {
  title: string
  details?: string
  /** The member of the team on whose calendar it is. */
  owner: string
  /** The owner's name, on items of somebody who has left the team since. */
  ownerName?: string
  /** The professional who leads the owner's team. */
  team: string
  date: Date
  /** In whole minutes. */
  duration: number
  allDay: boolean
  removed: boolean
  createdAt: Date
}

export type Venue = 'online' | 'face2face'

/** Who may book: all clients, or those with any or all of these tags. An empty list is nobody. */
export interface Audience {
  /** Ids of `Tags`; older records hold their names. */
  tags?: 'public' | string[]
  tagsLogic?: 'or' | 'and'
}

/** One for each client who has ever been booked. */
export interface Booking {
  clientId: string
  canceled: boolean
  bookedBy: 'professional' | 'client'
  bookedDate: Date
  /** There once attendance has been marked. */
  assistance?: boolean
}

export interface LiveSession extends ItemBase, Audience {
  sessionType: Venue
  url?: string
  joinURL?: string
  /** Whether the link is one of the library's recorded sessions, or was typed in. */
  source?: 'session' | 'live'
  location?: string
  categorySession?: SessionTypeChoice
  /** The id of a file, or the path of a stock picture. */
  image?: string
  /** Clients may book it themselves. */
  public: boolean
  /** As typed: read it with `placesOf`. */
  limit?: number | string
  useVoucher?: boolean
  inverseSearch?: boolean
  /** Ids of the `Clients` who are booked. */
  participants: string[]
  participantsLog: Booking[]
  /** Ids of the `Clients` who wait for a place. */
  clientsQueue: string[]
  repeatSession?: string
  /** A client has made it, by booking a slot of an offer. */
  fromAppointment?: boolean | string
  /** When it was last given another time. */
  movedAt?: Date
  /** Minutes around such a session in which no other appointment can be booked. */
  buffers?: { before: number; after: number }
}

/**
 * A meeting of members of the team. It lasts all day if its `duration` is `wholeDay`; its date is then that day's
 * noon.
 */
export interface Meeting extends ItemBase {
  /** `false` if it is marked as private. New meetings from the wizard don't have the field: colleagues read them. */
  visibilityPublic?: boolean
  sessionType?: Venue
  joinURL?: string
  location?: string
  /** Ids of `Professionals`. */
  participants: string[]
  repeatEvent?: string
  recurrence?: WeekDays
}

/**
 * A note on the calendars of some clients and members of a team. The date of a note for a whole day is that day's
 * noon.
 */
export interface Reminder extends ItemBase {
  /** Ids of `Clients`. */
  participants: string[]
  /** Ids of `Professionals`, the owner among them. */
  professionals: string[]
  inverseSearch?: boolean
  completed?: boolean
  repeatReminder?: string
  recurrence?: WeekDays
  /** Birthdays are made by the backend; their date is midnight UTC of their day. */
  type?: 'birthday'
  payload?: { _id: string; name: string; imgId?: string; archived: boolean }
}

/** Time that a member of the team keeps free. Colleagues get only `fieldsForColleagues` of it. */
export interface PrivateEvent extends ItemBase {
  location?: string
  /** What colleagues read: the title, or the mark `busy`. */
  publicName: string
  repeatPrivateEvent?: string
  recurrence?: WeekDays
}

export interface AgendaItems {
  liveSession: LiveSession
  calEventProf: Meeting
  reminder: Reminder
  privateEvent: PrivateEvent
}

export type AgendaKind = keyof AgendaItems
export type AgendaItem = AgendaItems[AgendaKind]

/** A record does not say which collection it is from, so the two travel together. */
export type KindAndItem = { [Kind in AgendaKind]: { kind: Kind; item: AgendaItems[Kind] } }[AgendaKind]

export const wholeDay = -1

export const busy = 'bussy'

export const isAllDay = (item: { allDay?: boolean; duration: number }) =>
  item.allDay === true || item.duration === wholeDay

export const isBirthday = (item: object) => 'payload' in item && item.payload !== undefined

export const endOf = ({ date, duration }: Pick<ItemBase, 'date' | 'duration'>) =>
  new Date(date.getTime() + Math.max(duration, 0) * 60_000)

/** 0 where there is no limit. */
export const placesOf = ({ limit }: Pick<LiveSession, 'limit'>) => Number.parseInt(String(limit), 10) || 0
