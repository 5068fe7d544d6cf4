import { lazyPart } from '@/shell/waiting/lazyPart'

/** What other areas show of a client. Each piece takes the client's record, and loads when it is first drawn. */

export { default as ClientHeading } from './clientHeading.vue'
export { default as ClientTitle } from './clientTitle.vue'
export const StatusChip = lazyPart(() => import('./list/statusChip.vue'))
export { default as ClientsNavbar } from './clientsNavbar.vue'
export { useRouteClient } from './useRouteClient'
export { default as NotesButton } from './notes/notesButton.vue'

/** Blocks of a client's profile. */
export { default as ChatLimitCard } from './profile/general/chatLimitCard.vue'
export { default as ContactCard } from './profile/general/contactCard.vue'
export { default as HealthCard } from './profile/general/healthCard.vue'
export { default as ParqCard } from './profile/general/parqCard.vue'
export { default as TrainersCard } from './profile/general/trainersCard.vue'
export const NotesSection = lazyPart(() => import('./profile/notesSection.vue'))

/** `editAllergies(form)` changes only the list in the form. The caller stores it when the form is saved. */
export { allergyNames, editAllergies, showAllergies } from './profile/allergies'
export const AllergiesField = lazyPart(() => import('./profile/allergies/allergiesField.vue'))

/** Opens the form for a client's profile, where the birth date is entered too. */
export { editProfile } from './profile/edit/editProfile'

/** `<FormsFilterButton v-model="filter" />`; `passesFormsFilter` in `records` applies it. */
export const FormsFilterButton = lazyPart(() => import('./profile/forms/formsFilterButton.vue'))

/** `<MetricChart :client :measure />` for each of `measuresOf(client)`; `<CheckHistory :client />` is the table. */
export {
  girthMeasures,
  measuresOf,
  metricMeasures,
  readingsFor,
  type Measure,
} from './evolution/metrics/measures'
export const MetricChart = lazyPart(() => import('./evolution/metrics/metricChart.vue'))
export const MetricMenu = lazyPart(() => import('./evolution/metrics/metricMenu.vue'))
export const CheckHistory = lazyPart(() => import('./evolution/metrics/checkHistory.vue'))

/** Inside a form: `<StatsFields v-model="form" :client />` with `emptyStats()`, then `saveStats(client, form, taskId)`. */
export { emptyStats, saveStats } from './evolution/metrics/statsEntry'
export const StatsFields = lazyPart(() => import('./evolution/metrics/statsFields.vue'))

/** Alike: `<PhotoFields v-model="form" :client />` with `savePhotos`. `<PhotoSetView :set />` shows one. */
export { savePhotos, type PhotosForm } from './evolution/photos/photoEntry'
export const PhotoFields = lazyPart(() => import('./evolution/photos/photoFields.vue'))
export { deleteCheck, deletePhotos } from './evolution/deletions'
export const PhotoSetView = lazyPart(() => import('./evolution/photos/photoSetView.vue'))
export const ServicesField = lazyPart(() => import('./add/servicesField.vue'))
export { openNewClient } from './add'
export { showInvitationLink } from './add/invitationLink'

export { choiceOf, idsOf, isNobody, type ClientChoice, type Person, type PickerWords } from './picker/choice'
export const UsersSelectorComponent = lazyPart(() => import('./picker/usersSelectorComponent.vue'))
export const TeamSelector = lazyPart(() => import('./picker/teamSelector.vue'))
/** `<ClientPicker :picker :words />` with `const picker = useClientPicker(…)`, which says whom the backend offers. */
export { useClientPicker, type PickerState, type Picked } from './picker/useClientPicker'
export { default as ClientPicker } from './picker/clientPicker.vue'
export { default as TagColumns } from './picker/tagColumns.vue'
export { default as PersonLine } from './picker/personLine.vue'
