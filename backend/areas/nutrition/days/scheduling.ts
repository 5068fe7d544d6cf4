import { mayUseClient, refuse } from '@/records'
import { planOf } from '@/records/nutrition'
import { dayIn, daysIn, planificationFields } from '@/records/planning'
import { ownClient, staff } from '@backend/access'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import {
  aboutPlan,
  addNutritionDays,
  ownNutritionDay,
  removeNutritionDays,
} from '@backend/areas/planning/nutritionDays'
import { is, method, publication, query } from '@backend/engine'
import { trackAssignment } from '@backend/outside/tracking'

const seriesText = is.transformed(is.text(40), (text) =>
  /^[DLMXJVS](,[DLMXJVS])* hasta \d\d\/\d\d\/\d{4}$/.test(text) ? text : refuse('invalid-argument'),
)

/** The team's side of a client's days of eating. */
export const scheduling = {
  addEventNutritionToClient: method({
    who: staff,
    args: [
      is.object({
        clientId: ownClient,
        professionalId: is.ignored<string>(),
        type: is.exactly('nutritionPlan'),
        title: is.ignored<string>(),
        nutritionPlanId: is.id,
        completed: is.ignored<boolean>(),
        userVisibility: is.ignored<boolean>(),
        date: is.date,
        ...is.partial({ repeatNutrition: is.id, daysRepeat: seriesText }).entries,
      }),
    ],
    run(context, { clientId: { _id: clientId }, completed: _open, ...day }) {
      const about = aboutPlan(context, clientId, day.nutritionPlanId)
      trackAssignment(context, 'nutritionPlan')
      addNutritionDays(context, [{ ...day, ...about, clientId, professionalId: context.professional._id }])
    },
  }),

  /** From today on. Of a series, only the first open day is listed. */
  getScheduledClientPlans: query({
    who: staff,
    args: [is.idOf(ownClient)],
    run({ store, now }, clientId) {
      const { $gte } = daysIn(zoneOfClient(store, clientId), now)
      const open = store.CalEventsNutrition.find(
        { clientId, date: { $gte }, removed: false, completed: false },
        { sort: { date: 1 } },
      )
      const told = new Set<string>()
      return open
        .filter(({ _id, repeatNutrition = _id }) => !told.has(repeatNutrition) && told.add(repeatNutrition))
        .map(({ _id, nutritionPlanId, date, repeatNutrition, daysRepeat }) => ({
          _id,
          nutritionPlanId,
          date,
          ...(repeatNutrition && { repeatNutrition, daysRepeat }),
        }))
    },
  }),

  /** Days that the client has recorded stay. */
  removeRepeatEventNutritionToClient: method({
    who: staff,
    args: [is.id, is.idOf(ownClient)],
    run(context, repeatNutrition, clientId) {
      const open = { clientId, repeatNutrition, removed: false, completed: false }
      removeNutritionDays(context, context.store.CalEventsNutrition.find(open))
    },
  }),

  /** The day with all other nutrition days of its date, also those that colleagues have placed. */
  viewedNutritionDay: publication({
    who: staff,
    args: [is.id],
    run(context, _id) {
      const { store, team } = context
      const day = store.CalEventsNutrition.get(_id)
      if (!day || !mayUseClient(context, store.Clients.get(day.clientId))) return []
      const zone = zoneOfClient(store, day.clientId)
      const where = { clientId: day.clientId, date: daysIn(zone, dayIn(zone, day.date)), removed: false }
      const programs = store.CalEventsNutrition.find(where).flatMap(
        ({ programOrigin }) => programOrigin ?? [],
      )
      return [
        { from: 'CalEventsNutrition', where, fields: planificationFields.CalEventsNutrition },
        { from: 'Programs', where: { _id: { $in: programs }, team }, fields: ['name'] },
      ]
    },
  }),

  'client.getNutriPlan': query({
    who: staff,
    args: [ownClient, is.id],
    run(_, client, planId) {
      const plan = planOf(client, planId)
      return { nutrition: { plan: plan ? [plan] : [] } }
    },
  }),

  'calEventNutri.getById': query({ who: staff, args: [ownNutritionDay], run: (_, day) => day }),
}
