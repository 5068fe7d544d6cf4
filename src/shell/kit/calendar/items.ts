import type { CalendarView } from './periods'

export interface CalendarItem {
  id: string
  title: string
  /** A moment, or a day ("YYYY-MM-DD") that is the same in every time zone. */
  start: Date | string
  /** The first moment or day after it. */
  end?: Date | string
  allDay?: boolean
  /** The brand's, if there is none. */
  colour?: string
  /** Can be neither dragged nor stretched. */
  fixed?: boolean
  /** Shades its days, behind the other items. */
  background?: boolean
  /** Among the items of a day, lower ones come first; equal ones go by their time. */
  order?: number
  class?: string
}

export const isAllDay = ({ allDay, start }: CalendarItem) => allDay ?? typeof start === 'string'

/** Whole days begin and end at midnight in the application's time zone. */
export interface CalendarSpan {
  start: Date
  end: Date
  allDay: boolean
}

export interface CalendarChange<Item> extends Omit<CalendarSpan, 'end'> {
  item: Item
  end?: Date
}

/** What a screen can give the calendar, and hear from it. */
export interface CalendarProps<Item> {
  items: readonly Item[]
  /** How many lines a day of the month or the week has; what doesn't fit hides behind a link to the day. */
  limit?: number
  /** Of the week's and the day's hours, as CSS. With "auto" they scroll with the page. */
  height?: string
  move?: (change: CalendarChange<Item>) => unknown
  resize?: (change: CalendarChange<Item>) => unknown
  onOpen?: (item: Item) => void
  /** A click on a day ("YYYY-MM-DD"), with the hour ("HH:mm") where the view has hours. */
  onPick?: (day: string, hour?: string) => void
  /** A click on a day's heading in the list. */
  onHeading?: (day: string) => void
  /** Several days or hours, marked by dragging. */
  selection?: CalendarSpan
  'onUpdate:selection'?: (span: CalendarSpan | undefined) => void
}

export interface ItemSlot<Item> {
  item: Item
  view: CalendarView
  /** Empty for a whole day, except in the list. */
  time: string
}
