/**
 * The plan editor serves every place where a plan is kept. Its opener says where the plan goes:
 *
 *     openPlanEditor({ place: { to: 'client', id: copy._id, within: { clientId } }, store: (plan) => … }, copy)
 */
export { openLibraryPlan, openPlanEditor, resumeQuestion } from './openPlan'
export { planDrafts, type PlanDestination, type PlanPlace } from './destination'
