/*
 * Fills the demo by calling the methods that a coach's own page would call, so that copies, ids
 * and notes of changes arise as in real use. Plans are given first, each as of its day in the
 * past. Then activity factors are written straight to the clients, and two calls adapt what Eva
 * has been given.
 */
import { contentOfPlan } from '@/records/nutrition'
import type { Demo } from '@backend/demo'

/** Who has which of the library's plans, and for how many days. */
const given: [client: string, daysAgo: number, ...plans: string[]][] = [
  ['Eva', 28, 'Mediterránea de mantenimiento', 'Día de fuerza'],
  ['Eva', 3, 'Víspera de carrera'],
  ['José', 5, 'Víspera de carrera'],
  ['Carmen', 45, 'Pérdida de grasa'],
  ['Núria', 40, 'Mediterránea de mantenimiento'],
  ['Charlotte', 12, 'Vegana equilibrada'],
]

const activityFactors = { Eva: 'LIGHTLY_ACTIVE_3', José: 'MODERATELY_ACTIVE_5', Pablo: 'ACTIVE_4' }

export function fillClientPlans({ as, day, store, teams: { coach } }: Demo): void {
  const clientCalled = (name: string) =>
    store.Clients.findOne({ 'subscriptionData.professionalId': coach._id, 'personalData.name': name })!._id
  const planCalled = (name: string) => store.NutritionPlans.findOne({ team: coach._id, name })!

  for (const [client, daysAgo, ...plans] of given)
    for (const name of plans)
      as(coach, day(-daysAgo)).call('addNutritionPlanToClient', planCalled(name), clientCalled(client), false)

  for (const [client, code] of Object.entries(activityFactors))
    store.Clients.update(clientCalled(client), { 'personalData.activityFactor': code })

  const eva = clientCalled('Eva')
  const strength = planCalled('Día de fuerza')
  const description = 'Para los días que entrenas en el estudio. La leche y el batido, siempre sin lactosa.'
  // Works on the copy from the loop above. As Eva already holds this `_id`, the method rewrites
  // her copy and notes it as changed; without that copy it would give her a new one.
  as(coach, day(-28)).call(
    'updateNutritionPlanToClient',
    { ...contentOfPlan(strength), _id: strength._id, description },
    eva,
  )
  // Prepared ahead: she gets to see it in the week of her race.
  as(coach, day(-3)).call('updateNutPlanVisibility', eva, planCalled('Víspera de carrera')._id, false)
}
