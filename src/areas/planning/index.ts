import { lazyPart } from '@/shell/waiting/lazyPart'

export { kindOf, type KindOfTask } from './kinds'

/** What the client's own pages share with the team's calendar. */
export { dayEntries, type DayEntry } from './calendar/dayEntries'
export { default as DayEventsDialog } from './calendar/dayEventsDialog.vue'
export { generateEventElement, type CalendarElement } from './elements'
export const ViewEventModalResult = lazyPart(() => import('./viewer/results/viewEventModalResult.vue'))

/** The cards of the dialog for a new task, and their fields, for whatever else holds tasks. */
export const KindCard = lazyPart(() => import('./newEvent/kindCard.vue'))
export const MessageFields = lazyPart(() => import('./messageFields.vue'))
export const SessionFields = lazyPart(() => import('./session/sessionFields.vue'))
export { messageHours } from './messageHours'
export { trackAssignment } from './newEvent/tracking'
export { provideReceiver, type TaskReceiver } from './newEvent/receiver'
export { useSessionForm, type EnteredSession } from './session/useSessionForm'

/** `<SearchProgram v-model="program" />`: chooses one program of the library, which comes without its body. */
export { default as SearchProgram } from './programs/searchProgram.vue'
