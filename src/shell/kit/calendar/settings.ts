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

/** The calendar library needs no file for English. */
const locales: Record<Exclude<Language, 'en'>, LocaleInput> = { es, de }

const hour = ({ date }: { date: { hour: number; minute: number } }) =>
  `${date.hour}:${String(date.minute).padStart(2, '0')}`

/** In pixels. */
export const hourHeight = 50

/**
 * Lets the focus return to an item after its dialog has closed. The library draws all items anew with every change,
 * perhaps on another day, so `data-focus-name` identifies the item. The library also hides items until it has
 * measured them, and a hidden element can't take the focus; while an item is dragged, the library may hide it again.
 */
function keepsFocus({ el, event }: { el: HTMLElement; event: { id: string } }): void {
  el.dataset.focusName = event.id
  el.style.visibility = 'visible'
  el.addEventListener('pointerdown', () => (el.style.visibility = ''), { once: true })
}

/** The options that all calendars have in common. */
export const settings: CalendarOptions = {
  plugins: [theme, dayGrid, timeGrid, list, interaction],
  locales: Object.values(locales),
  headerToolbar: false,
  firstDay: 1,
  fixedWeekCount: false,
  // With this ratio, a month of five weeks fits on a laptop's screen.
  aspectRatio: 1.9,
  nowIndicator: true,
  now,
  eventDidMount: keepsFocus,
  slotMinHeight: hourHeight / 2,
  // Even the shortest item has room for one line of text.
  eventMinHeight: hourHeight / 2 - 1,
  slotEventOverlap: false,
  // In pixels: a shorter drag counts as a click.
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
