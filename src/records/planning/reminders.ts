import type { Doc } from '@/store'

/** A note on the calendars of some clients and members of a team. */
export interface Reminder extends Doc {
  title: string
  details?: string
  /** Noon, for a whole day. */
  date: Date
  allDay: boolean
  /** In minutes. */
  duration: number
  /** Ids of `Clients`. */
  participants: string[]
  completed?: boolean
  removed?: boolean
}
