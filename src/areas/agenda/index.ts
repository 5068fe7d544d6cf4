/*
 * Gathers what the agenda offers to other code: helpers for looks and wording, small components,
 * and the functions that open its dialogs. Most of it is passed on directly, while the pieces of a
 * session are wrapped in `lazyPart` around a dynamic import.
 */
import { lazyPart } from '@/shell/waiting/lazyPart'

export { textOfLostPlaces } from './lostPlaces'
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
export const SessionDetails = lazyPart(() => import('./viewer/sessionDetails.vue'))
/**
 * The import stays inside a function, so calling that function is what loads the component; a
 * plain re-export would load it along with this index.
 */
export const ItemOwner = lazyPart(() => import('./viewer/itemOwner.vue'))
export const BookedClient = lazyPart(() => import('./viewer/people/bookedClient.vue'))
