import { defineAsyncComponent } from 'vue'

/** What other areas show of a client. Each piece takes the client's record, and loads when it is first drawn. */

export { default as ClientHeading } from './clientHeading.vue'
export const StatusChip = defineAsyncComponent(() => import('./list/statusChip.vue'))
export { default as ClientsNavbar } from './clientsNavbar.vue'
export { useRouteClient } from './useRouteClient'
export { default as NotesButton } from './notes/notesButton.vue'

/** `editAllergies(list)` answers the new list, which its opener keeps until he saves. */
export { allergyNames, editAllergies, showAllergies } from './profile/allergies'

/** `<FormsFilterButton v-model="filter" />`; `passesFormsFilter` in `records` applies it. */
export const FormsFilterButton = defineAsyncComponent(() => import('./profile/forms/formsFilterButton.vue'))

/** `<MetricChart :client :measure />` for each of `measuresOf(client)`; `<CheckHistory :client />` is the table. */
export { girthMeasures, measuresOf, metricMeasures, type Measure } from './evolution/metrics/measures'
export const MetricChart = defineAsyncComponent(() => import('./evolution/metrics/metricChart.vue'))
export const MetricMenu = defineAsyncComponent(() => import('./evolution/metrics/metricMenu.vue'))
export const CheckHistory = defineAsyncComponent(() => import('./evolution/metrics/checkHistory.vue'))

/** Inside a form: `<StatsFields v-model="form" :client />` with `emptyStats()`, then `saveStats(client, form, taskId)`. */
export { emptyStats, saveStats } from './evolution/metrics/statsEntry'
export const StatsFields = defineAsyncComponent(() => import('./evolution/metrics/statsFields.vue'))

/** Alike: `<PhotoFields v-model="form" :client />` with `emptyPhotos()` and `savePhotos`. `<PhotoSetView :set />` shows one. */
export { emptyPhotos, savePhotos } from './evolution/photos/photoEntry'
export const PhotoFields = defineAsyncComponent(() => import('./evolution/photos/photoFields.vue'))
export const PhotoSetView = defineAsyncComponent(() => import('./evolution/photos/photoSetView.vue'))
export const ServicesField = defineAsyncComponent(() => import('./add/servicesField.vue'))
export { openNewClient } from './add'
export { showInvitationLink } from './add/invitationLink'

export { choiceOf, idsOf, isNobody, type ClientChoice, type Person, type PickerWords } from './picker/choice'
export const UsersSelectorComponent = defineAsyncComponent(
  () => import('./picker/usersSelectorComponent.vue'),
)
export const TeamSelector = defineAsyncComponent(() => import('./picker/teamSelector.vue'))
/** Its parts, for whoever chooses in another way. */
export { including, named, without } from './picker/choice'
export { default as PeopleColumn } from './picker/peopleColumn.vue'
export { default as PickerOutcome } from './picker/pickerOutcome.vue'
export { default as TagColumns } from './picker/tagColumns.vue'
export { default as PersonLine } from './picker/personLine.vue'
