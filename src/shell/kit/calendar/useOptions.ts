import type { CalendarOptions, EventChangeInfo, EventInput } from '@fullcalendar/vue3'
import { computed, markRaw, ref } from 'vue'
import { getAppliedLanguage, t } from '@/shell/language'
import { clockAt, getTimeZone } from '@/shell/words/dates'
import { same } from '@/store'
import { toastFailure } from '../alerts/toasts'
import { withinLimit, type Rest } from './crowded'
import { isAllDay, type CalendarItem, type CalendarProps } from './items'
import { views, type CalendarView } from './periods'
import { settings } from './settings'

export type GridProps = CalendarProps<CalendarItem> & {
  view: CalendarView
  day: string
  onMore: (day: string) => void
}

/** Translates our props into the options of the calendar library. */
export function useOptions(props: GridProps) {
  // The library draws all items anew whenever it gets a new array. So an array with equal content isn't replaced.
  const drawn = computed<ReturnType<typeof withinLimit>>((before) => {
    const { items, view, limit = Infinity } = props
    const hasCells = view === 'month' || view === 'agendaWeek'
    const next = hasCells ? withinLimit(items, limit, view !== 'month') : { shown: [...items], rests: [] }
    return same(before, next) ? before! : next
  })
  const byId = computed(() => new Map(drawn.value.shown.map((item) => [item.id, item])))
  const settled = ref(0)
  const events = computed(() => {
    // A new array moves a dragged item back if `move` or `resize` has changed nothing.
    void settled.value
    return markRaw([...drawn.value.shown.map(eventOf), ...drawn.value.rests.map(moreLink)])
  })

  async function change(save: GridProps['move'], { event }: EventChangeInfo) {
    const item = byId.value.get(event.id)
    try {
      if (item) await save?.({ item, start: event.start!, end: event.end ?? undefined, allDay: event.allDay })
    } catch (error) {
      toastFailure(error)
    }
    settled.value++
  }

  const fixed: CalendarOptions = {
    ...settings,
    initialView: views[props.view].grid,
    initialDate: props.day,
    scrollTimeReset: false,
    eventDrop: (info) => change(props.move, info),
    eventResize: (info) => change(props.resize, info),
    eventClick({ event }) {
      const item = byId.value.get(event.id)
      if (event.extendedProps.more) props.onMore(event.startStr)
      else if (item && !item.background) props.onOpen?.(item)
    },
    dateClick: ({ dateStr, allDay }) =>
      props.onPick?.(dateStr.slice(0, 10), allDay ? undefined : dateStr.slice(11, 16)),
    select({ start, end, allDay, view }) {
      // A single day counts as a click on that day, not as a selection.
      if (allDay && clockAt(start).add(1, 'day').isSame(clockAt(end))) view.calendar.unselect()
      else props['onUpdate:selection']?.({ start, end, allDay })
    },
    unselect: () => props['onUpdate:selection']?.(undefined),
  }

  const wanted = (): CalendarOptions => ({
    ...fixed,
    events: events.value,
    timeZone: getTimeZone(),
    locale: getAppliedLanguage(),
    allDayText: t('dashboard.calendar.ALLDAY'),
    timedText: t('kit.calendar.TIMED'),
    noEventsText: t('kit.calendar.EMPTY'),
    height: views[props.view].unit === 'month' ? 'auto' : (props.height ?? 'max(26rem, 100dvh - 14rem)'),
    eventStartEditable: Boolean(props.move),
    eventDurationEditable: Boolean(props.resize),
    eventInteractive: Boolean(props.onOpen),
    selectable: Boolean(props['onUpdate:selection']),
  })

  // New options would cancel a drag that is in progress. So they are only replaced when their content has changed,
  // and not, for example, because further texts have been loaded.
  const options = computed<CalendarOptions>((before) => {
    const next = wanted()
    return before && before.events === next.events && same(before, next) ? before : next
  })

  return { options, byId }
}

function moreLink({ day, count }: Rest): EventInput {
  return {
    id: `more-${day}`,
    start: day,
    more: count,
    order: Number.MAX_SAFE_INTEGER,
    className: 'calendar-more',
    editable: false,
    interactive: true,
  }
}

function eventOf(item: CalendarItem): EventInput {
  const { id, title, start, end, colour, order = 0 } = item
  return {
    id,
    title,
    start,
    end,
    order,
    allDay: isAllDay(item),
    ...(colour && { color: colour }),
    ...(item.class && { className: item.class }),
    ...(item.fixed && { editable: false }),
    ...(item.background && { display: 'background' }),
  }
}
