import type { CalendarOptions, LocaleInput } from '@fullcalendar/vue3'
import dayGrid from '@fullcalendar/vue3/daygrid'
import interaction from '@fullcalendar/vue3/interaction'
import list from '@fullcalendar/vue3/list'
import de from '@fullcalendar/vue3/locales/de'
import es from '@fullcalendar/vue3/locales/es'
import theme from '@fullcalendar/vue3/themes/classic'
import timeGrid from '@fullcalendar/vue3/timegrid'
import '@fullcalendar/vue3/skeleton.css'
import '@fullcalendar/vue3/themes/classic/theme.css'
import { now } from '@/shell/clock'
import type { Language } from '@/texts'
import './calendar.scss'

/** It speaks English by itself. */
const locales: Record<Exclude<Language, 'en'>, LocaleInput> = { es, de }

const hour = ({ date }: { date: { hour: number; minute: number } }) =>
  `${date.hour}:${String(date.minute).padStart(2, '0')}`

/** In pixels. */
export const hourHeight = 50

/**
 * Items are drawn anew with every change, perhaps on another day, and whoever has opened one comes back to it by its
 * name. The grid hides them until it has measured them, which is too late to take the focus, and while they are dragged.
 */
function keepsFocus({ el, event }: { el: HTMLElement; event: { id: string } }): void {
  el.dataset.focusName = event.id
  el.style.visibility = 'visible'
  el.addEventListener('pointerdown', () => (el.style.visibility = ''), { once: true })
}

/** What is the same in all calendars. */
export const settings: CalendarOptions = {
  plugins: [theme, dayGrid, timeGrid, list, interaction],
  locales: Object.values(locales),
  headerToolbar: false,
  firstDay: 1,
  fixedWeekCount: false,
  // Low enough for a month of five weeks to fit a laptop.
  aspectRatio: 1.9,
  nowIndicator: true,
  now,
  eventDidMount: keepsFocus,
  slotMinHeight: hourHeight / 2,
  // However short, an item has room for a line.
  eventMinHeight: hourHeight / 2 - 1,
  slotEventOverlap: false,
  // Anything shorter is a click.
  selectMinDistance: 8,
  unselectCancel: 'dialog, [data-keeps-selection]',
  scrollTime: { hours: 7 },
  longPressDelay: 400,
  displayEventEnd: false,
  eventDisplay: 'block',
  eventOrder: 'order,start,-duration,allDay,title',
  eventTimeFormat: hour,
  slotHeaderFormat: hour,
  className: 'calendar-grid',
  viewClass: 'calendar-view',
  tableHeaderClass: 'calendar-head',
  eventClass: 'calendar-item',
  blockEventClass: 'calendar-block',
  listItemEventClass: 'calendar-row',
  columnEventClass: 'calendar-column',
  eventInnerClass: 'calendar-item-content',
  backgroundEventClass: 'calendar-shade',
  dayCellTopClass: 'calendar-day-top',
  dayCellInnerClass: 'calendar-day',
  slotHeaderInnerClass: 'calendar-hour',
  allDayHeaderInnerClass: 'calendar-hour',
}
