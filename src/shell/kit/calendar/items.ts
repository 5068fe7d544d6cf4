import type { CalendarView } from './periods'

export interface CalendarItem {
  id: string
  title: string
  /** A point in time, or a day ("YYYY-MM-DD") that is the same in every time zone. */
  start: Date | string
  /** The end, exclusive: the first point in time, or the first day, that no longer belongs to the item. */
  end?: Date | string
  allDay?: boolean
  /** Unless given, the colour of the brand. */
  colour?: string
  /** The item can't be moved or resized. */
  fixed?: boolean
  /** The item is drawn as a coloured background of its days, behind the other items. */
  background?: boolean
  /** The position among the items of a day, lowest first. Items with the same `order` are sorted by time. */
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

/** The props and events of the calendar. */
export interface CalendarProps<Item> {
  items: readonly Item[]
  /** The number of lines per day in the views of a month or a week. Further items are behind a link to the day. */
  limit?: number
  /** The height of the views with hours, as a CSS value. With "auto" the hours scroll with the page. */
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
