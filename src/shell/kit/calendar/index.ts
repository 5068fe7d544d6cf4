/**
 * A calendar with the views month, week, day and list, in the application's time zone and language. Weeks begin on
 * Monday.
 *
 *     <PlanCalendar v-model:view="view" v-model:day="day" :items :move="askAndSave" @range="shown = $event" @open="show">
 *       <template #item="{ item, time }">…</template>
 *       <template #tools>filters, beside the choice of view</template>
 *     </PlanCalendar>
 *
 * `items` are `CalendarItem`s, which may have further fields. The event `range` tells which days are shown, so that
 * the screen can subscribe to them; it comes before the grid has loaded. A dragged item stays where it was dropped
 * until the promise of `move` or `resize` has settled; then `items` decide. With `v-model:selection`, days and hours
 * can be marked. They stay marked until a click outside, except in a dialog or on an element with
 * `data-keeps-selection`.
 */
export type { CalendarChange, CalendarItem, CalendarSpan } from './items'
export { isCalendarView, rangeOf, viewName, written, type CalendarRange, type CalendarView } from './periods'
export { default as CarrouselMetrics, type Metric } from './carrouselMetrics.vue'
export { default as PlanCalendar } from './planCalendar.vue'
export { default as DayCard } from './dayCard.vue'
export { default as RangeDeleteButton } from './rangeDeleteButton.vue'
