export { openFood } from './foods/openers'
export { openLibraryPlan, openPlanEditor, type PlanDestination, type PlanPlace } from './plans'
export { openRecipe, viewRecipe } from './recipes'
