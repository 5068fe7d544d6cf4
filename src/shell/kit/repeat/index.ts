/**
 * Fields to repeat something on several days. They have to be in a form, which can't be submitted while the rule is
 * invalid:
 *
 *     <RepeatTask v-model="repetition" :series="{ zone, start, addDay: true }" />
 *
 *     const dates = repetition.value ? datesOfSeries(repetition.value, series) : [series.start]
 */
export { default as RepeatTask } from './repeatTask.vue'
export { keepEndMode } from './endMode'
export { tellsMissingWeekDay } from './weekDayAlert'
