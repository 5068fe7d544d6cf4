import { defineAsyncComponent } from 'vue'

export { eventIcons, iconOfItem, kindColours, nameOfKind, titleOfItem } from './looks'
export { getSessionTypeName, sessionTypeColor, useSessionTypes } from './types/look'
export { default as FilterOrSearchTypes } from './types/filterOrSearchTypes.vue'
export { default as FilterSessionType } from './types/filterSessionType.vue'
export { default as SessionTypeChip } from './types/sessionTypeChip.vue'
export { default as FactLine } from './viewer/factLine.vue'
export { openWizardForNew, openWizardToDuplicate, openWizardToEdit } from './wizard/open'
export { openQuickDialog } from './quick/open'
export { openAgendaItem } from './viewer/open'
export { trackSessionAssignment, trackedVenue } from './viewer/tracking'

/** The pieces of a session as a client's calendar shows it. */
export const SessionDetails = defineAsyncComponent(() => import('./viewer/sessionDetails.vue'))
export const ItemOwner = defineAsyncComponent(() => import('./viewer/itemOwner.vue'))
export const BookedClient = defineAsyncComponent(() => import('./viewer/people/bookedClient.vue'))
