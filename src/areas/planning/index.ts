export { kindOf } from './kinds'
export { previewWorkout } from './viewer/open'

/** What the client's own calendar shares with the team's. */
export { dayEntries, type DayEntry } from './calendar/dayEntries'
export { default as DayEventsDialog } from './calendar/dayEventsDialog.vue'
export { generateEventElement } from './elements'
