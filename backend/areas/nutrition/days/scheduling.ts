/*
 * Lets staff place nutrition days for a client, list or remove the open ones, and read days and
 * plans. Placing and removing go through the shared functions of the planning area. Listing and
 * removing a series both start from `openDays`, so they agree on what is still open.
 * `viewedNutritionDay` takes a bare day id, so it checks access to the client itself.
 */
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
import { is, method, publication, query, type ReadContext } from '@backend/engine'
import { trackAssignment } from '@backend/outside/tracking'

/**
 * Weekday letters from D for Sunday to S for Saturday, then the last day: "L,X,V hasta 07/08/2030"
 * passes, while "7/8/2030" at the end is refused for its single digits.
 */
const seriesText = is.transformed(is.text(40), (text) =>
  /^[DLMXJVS](,[DLMXJVS])* hasta \d\d\/\d\d\/\d{4}$/.test(text) ? text : refuse('invalid-argument'),
)

/** The client's days from today on that aren't recorded yet. */
function openDays({ store, now }: ReadContext, clientId: string) {
  // Only the start of the client's today is used, so a day placed earlier today still counts as
  // open and there is no upper limit.
  const { $gte } = daysIn(zoneOfClient(store, clientId), now)
  return store.CalEventsNutrition.find(
    { clientId, date: { $gte }, removed: false, completed: false },
    { sort: { date: 1 } },
  )
}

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
      // The order of the spreads matters: what `aboutPlan` answers replaces fields of the same
      // name in the call, and the client and professional come last so that nothing before can
      // override them.
      addNutritionDays(context, [{ ...day, ...about, clientId, professionalId: context.professional._id }])
    },
  }),

  /** From today on. Of a series, only the first open day is listed. */
  getScheduledClientPlans: query({
    who: staff,
    args: [is.idOf(ownClient)],
    run(context, clientId) {
      const told = new Set<string>()
      // Relies on `openDays` sorting by date, so the first day met is the earliest of its series.
      // A day without a series counts under its own id: of a and b in one series and c alone, a
      // and c are listed.
      return openDays(context, clientId)
        .filter(({ _id, repeatNutrition = _id }) => !told.has(repeatNutrition) && told.add(repeatNutrition))
        .map(({ _id, nutritionPlanId, date, repeatNutrition, daysRepeat }) => ({
          _id,
          nutritionPlanId,
          date,
          ...(repeatNutrition && { repeatNutrition, daysRepeat }),
        }))
    },
  }),

  /** What the client has recorded stays, and so does what was missed before today. */
  removeRepeatEventNutritionToClient: method({
    who: staff,
    args: [is.id, is.idOf(ownClient)],
    run(context, repeatNutrition, clientId) {
      const ofSeries = openDays(context, clientId).filter((day) => day.repeatNutrition === repeatNutrition)
      removeNutritionDays(context, ofSeries)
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
      // The stored moment is turned into a date in the client's zone and then into that date's
      // whole range. In a zone two hours ahead, 22:30 UTC belongs to the next date.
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
