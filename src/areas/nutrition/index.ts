import { lazyPart } from '@/shell/waiting/lazyPart'

export { openFood } from './foods/openers'
export {
  openLibraryPlan,
  openPlanEditor,
  planDrafts,
  resumeQuestion,
  type PlanDestination,
  type PlanPlace,
} from './plans'
export { openRecipe, viewRecipe } from './recipes'

/** To show a nutrition plan, and to add one of a client's plans to his calendar. */
export { clientDestination } from './clientPlans/editing'
export { askForDate } from './days/askForDate'
export { daySender } from './days/daySender'
export { openDayResult } from './days/open'
export { default as PlanChoice } from './plans/planChoice.vue'
export { default as PlanBody } from './viewer/planBody.vue'
export { default as PlanTotals } from './viewer/planTotals.vue'

/** A card with a client's energy needs and a link to his clinical data. Takes the `client`. */
export const EnergyCard = lazyPart(() => import('./clinical/energyCard.vue'))
