import type { Audience, ItemBase, LiveSession } from './items'

/** `number` is in minutes, whatever unit was typed (`prev`). */
export interface OfferedLength {
  number: number
  prev?: string
  type: 'preset' | 'mine'
}

/** Hours in which clients book a session of their own. Its `date` and `duration` are not those of an item. */
export interface Appointment
  extends
    Omit<ItemBase, 'date' | 'duration' | 'allDay'>,
    Audience,
    Pick<
      LiveSession,
      'sessionType' | 'url' | 'joinURL' | 'source' | 'location' | 'categorySession' | 'image' | 'useVoucher'
    > {
  active: boolean
  date: { type: 'nextDays' | 'datesInterval'; days?: number; dates?: { startDate: Date; endDate: Date } }
  duration: OfferedLength
  durationBefore?: OfferedLength
  durationAfter?: OfferedLength
  /** Seven, from Monday, with times "HH:mm" on the professional's clock. */
  slots: { position: number; name: string; selected: boolean; slots: { start: string; end: string }[] }[]
}
