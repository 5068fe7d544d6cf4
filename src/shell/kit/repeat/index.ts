/**
 * Turns something on one day into a series. It stands in a form, which its fields hold back while the rule is wrong:
 *
 *     <RepeatTask v-model="repetition" :series="{ zone, start, addDay: true }" />
 *
 *     const dates = repetition.value ? datesOfSeries(repetition.value, series) : [series.start]
 */
export { default as RepeatTask } from './repeatTask.vue'
export { keepEndMode } from './endMode'
export { tellsMissingWeekDay } from './weekDayAlert'
