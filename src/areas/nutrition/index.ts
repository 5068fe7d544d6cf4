import { lazyPart } from '@/shell/waiting/lazyPart'

export { openFood } from './foods/openers'
export { openLibraryPlan, openPlanEditor, type PlanDestination, type PlanPlace } from './plans'
export { openRecipe, viewRecipe } from './recipes'

/** Reading a plan, and putting a client's own on his calendar. */
export { clientDestination } from './clientPlans/editing'
export { askForDate } from './days/askForDate'
export { daySender } from './days/daySender'
export { openDayResult } from './days/open'
export { default as PlanChoice } from './plans/planChoice.vue'
export { default as PlanBody } from './viewer/planBody.vue'
export { default as PlanTotals } from './viewer/planTotals.vue'

/** A client's energy needs, with the way to his clinical data; takes the `client`. */
export const EnergyCard = lazyPart(() => import('./clinical/energyCard.vue'))
