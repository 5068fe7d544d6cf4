import type { Client } from '@/records'
import { idOfTask } from '@/records/assigning'
import { plansOf, type ClientPlan } from '@/records/nutrition'
import { planIdOf, tasksOf } from '@/records/programs'
import { same } from '@/store'
import { atStart, type ReadContext } from '@backend/engine'

/**
 * For data of older versions, which don't say which copies of plans were adapted to their clients. A copy that was
 * saved again has a later date. One that was changed before the client got it differs from the library's plan, which
 * proves it only if that plan has not been changed since. Each team is looked through once, because the plans have to
 * be read from the disk.
 */
export const copiesOfOlderFolders = atStart((context) => {
  const { Clients, NutritionPlans, Professionals } = context.store

  function wasAdapted({ _id, createdAt, updatedAt, meals, description }: ClientPlan): boolean {
    const original = NutritionPlans.get(_id)
    const isAsItWas = !!original && original.updatedAt <= createdAt
    return (
      updatedAt > createdAt ||
      (isAsItWas && !same([meals, description], [original.meals, original.description]))
    )
  }
  const markedFor = (client: Client) =>
    plansOf(client).map((plan) => ({
      ...plan,
      copyOf: plan.copyOf ?? planOfProgram(context, client._id, plan._id),
      adapted: plan.adapted ?? wasAdapted(plan),
    }))
  for (const { _id } of Professionals.find({
    'subscriptionData.teamProfessional': null,
    marksAdaptedPlans: null,
  })) {
    for (const client of Clients.find({ 'subscriptionData.professionalId': _id }))
      if (plansOf(client).length > 0) Clients.update(client._id, { 'nutrition.plan': markedFor(client) })
    Professionals.update(_id, { marksAdaptedPlans: true })
  }
})

/** The library plan of which a program has brought the client its own version, which has an id of its own. */
function planOfProgram(
  { store }: ReadContext,
  clientId: string,
  nutritionPlanId: string,
): string | undefined {
  if (store.NutritionPlans.get(nutritionPlanId)) return undefined
  for (const { programOrigin, programTaskId } of store.CalEventsNutrition.find({
    clientId,
    nutritionPlanId,
  })) {
    const program = programTaskId && store.Programs.get(programOrigin)
    const task = program && tasksOf(program.program).find((one) => idOfTask(one) === programTaskId)
    if (task && task.type === 'nutrition') return planIdOf(task)
  }
  return undefined
}
