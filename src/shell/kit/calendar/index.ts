/**
 * Month, week, day and list, by the application's clocks and language; weeks begin on Monday.
 *
 *     <PlanCalendar v-model:view="view" v-model:day="day" :items :move="askAndSave" @range="shown = $event" @open="show">
 *       <template #item="{ item, time }">…</template>
 *       <template #tools>filters, beside the choice of view</template>
 *     </PlanCalendar>
 *
 * `items` are `CalendarItem`s with whatever else the screen needs. `range` tells what to subscribe to, also before the
 * grid has loaded. A dragged item stays where it was dropped until `move` or `resize` has settled; then `items` decide.
 * With `v-model:selection` days and hours can be marked; they stay so until a click elsewhere than in a dialog or on
 * something with `data-keeps-selection`.
 */
export type { CalendarChange, CalendarItem, CalendarSpan } from './items'
export { isCalendarView, rangeOf, viewName, written, type CalendarRange, type CalendarView } from './periods'
export { default as CarrouselMetrics, type Metric } from './carrouselMetrics.vue'
export { default as PlanCalendar } from './planCalendar.vue'
export { default as DayCard } from './dayCard.vue'
export { default as RangeDeleteButton } from './rangeDeleteButton.vue'
