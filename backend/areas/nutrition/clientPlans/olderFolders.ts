import { idOfTask } from '@/records/assigning'
import { contentOfPlan, lacksFoodOf, plansOf, type ClientPlan, type PlanContent } from '@/records/nutrition'
import { tasksOf } from '@/records/programs'
import { atStart, type ReadContext } from '@backend/engine'
import { hashOf } from './giving'

/**
 * For data of older versions, which don't say from which of the clients' copies of plans food was taken out. Each team
 * is looked through once, because the plans have to be read from the disk.
 */
export const copiesOfOlderFolders = atStart((context) => {
  const { Clients, Professionals } = context.store
  for (const { _id } of Professionals.find({
    'subscriptionData.teamProfessional': null,
    marksPlansLackingFood: null,
  })) {
    for (const client of Clients.find({ 'subscriptionData.professionalId': _id })) {
      const plans = plansOf(client)
      const marked = plans.map((plan) =>
        plan.lacksFood === undefined ? markedCopy(context, client._id, plan) : plan,
      )
      if (plans.length > 0) Clients.update(client._id, { 'nutrition.plan': marked })
    }
    Professionals.update(_id, { marksPlansLackingFood: true })
  }
})

/** `adapted` was once stored with copies that differed from the library's plan when the client got them. */
type OlderCopy = ClientPlan & { adapted?: boolean }

/**
 * A copy may lack food only because the plan from which it was made has got more since. That is assumed if nobody has
 * changed the copy itself. Otherwise the food may have been taken out for an allergy.
 */
function markedCopy(context: ReadContext, clientId: string, copy: OlderCopy): ClientPlan {
  const { _id, userVisibility, createdAt, updatedAt } = copy
  const original = context.store.NutritionPlans.get(_id) ?? versionOfProgram(context, clientId, _id)
  const isAsItWas = !!original && original.updatedAt <= createdAt
  const wasChanged = updatedAt > createdAt || !!copy.adapted
  return {
    ...contentOfPlan(copy),
    ...{ _id, userVisibility, createdAt, updatedAt },
    lacksFood: !!original && (isAsItWas || wasChanged) && lacksFoodOf(original, copy),
    ...(isAsItWas && wasChanged && { changedFrom: hashOf(original) }),
  }
}

/** A program's own version of a plan, of which the client has a copy with an id of its own. */
function versionOfProgram(
  { store }: ReadContext,
  clientId: string,
  nutritionPlanId: string,
): (PlanContent & { updatedAt: Date }) | undefined {
  for (const { programOrigin, programTaskId } of store.CalEventsNutrition.find({
    clientId,
    nutritionPlanId,
  })) {
    const program = programTaskId && store.Programs.get(programOrigin)
    const task = program && tasksOf(program.program).find((one) => idOfTask(one) === programTaskId)
    if (task && task.type === 'nutrition' && task.nutritionPlan)
      return { ...task.nutritionPlan, updatedAt: task.updatedAt }
  }
  return undefined
}
