/*
 * Lets staff give a client nutrition plans, edit, hide or take away the client's copies, and copy
 * one back into the library. Each method checks who calls and turns ids into records through its
 * `args`; the writing is left to the functions in `giving`, which check no rights. Methods that
 * can add a copy count the client's plans afterwards.
 */
import { refuse, type Client } from '@/records'
import { addEntry, addItem, mustBeReviewed } from '@/records/library'
import { contentOfPlan, MOST_PLANS_OF_CLIENT, planOf, plansOf } from '@/records/nutrition'
import { planificationFields } from '@/records/planning'
import { leaderOfStaff, libraryItem, ownClient, staff } from '@backend/access'
import { is, method, publication, type Context } from '@backend/engine'
import { clientPlanShape } from '../plans/shape'
import { libraryPlan, nameOfCopy } from '../plans/libraryPlans'
import { giveGroup, givePlan, namesBeside, rewritePlan, showPlans, takePlan } from './giving'
import { copiesOfOlderFolders } from './olderFolders'

const namedPlan = is.object({ _id: is.id })

const copyOf = (client: Client, planId: string) => planOf(client, planId) ?? refuse('not-found')

/**
 * Runs after the giving and reads the client from the store again, so the new copies count.
 * Exactly `MOST_PLANS_OF_CLIENT` plans pass; one more is refused.
 */
function checkRoom({ store }: Context, { _id }: Client): void {
  if (plansOf(store.Clients.get(_id)).length > MOST_PLANS_OF_CLIENT) refuse('too-many-entries')
}

export const clientPlans = {
  copiesOfOlderFolders,

  /** Gives the client the plan as the library has stored it, unless he has a copy. Answers the copy's id. */
  addNutritionPlanToClient: method({
    who: staff,
    args: [namedPlan, ownClient, is.ignored<boolean>()],
    // The client's copy is looked for before the library, so the call still succeeds if the client
    // has a copy of a plan that the library has lost.
    run(context, { _id }, client) {
      if (planOf(client, _id)) return _id
      givePlan(context, client._id, libraryPlan(context, _id) ?? refuse('not-found'))
      checkRoom(context, client)
      return _id
    },
  }),

  /**
   * Saves a client's plan from the editor: the copy with that `_id` or, if the client has none, a new one. Answers
   * the copy's id.
   */
  updateNutritionPlanToClient: method({
    who: staff,
    args: [clientPlanShape, ownClient],
    run(context, { _id: named, userVisibility, content }, client) {
      // Only an existing copy can hold somebody else's newer changes, so only this case is checked
      // for them. `rewritePlan` keeps the copy's visibility, whatever the editor sent.
      if (planOf(client, named)) {
        context.refuseIfChangedSince(client)
        rewritePlan(context, client._id, { ...content, _id: named! })
        return named!
      }
      const template = named && libraryPlan(context, named)
      // A taken name gets a number: beside a copy called "Week", a second "Week" is saved as "Week
      // 2".
      const plan = { ...content, name: namesBeside(plansOf(client))(content.name) }
      // An id that neither the client nor the library knows is not kept, so the answer can differ
      // from the id that was sent.
      const _id = template ? named : context.newId()
      // The template goes in unedited first. The rewrite below then has something to compare with,
      // and can note the template's hash and any food that was taken out.
      givePlan(context, client._id, { ...(template || plan), _id }, userVisibility)
      // What the editor has changed in the template is noted as a change of the client's copy.
      if (template) rewritePlan(context, client._id, { ...plan, _id })
      checkRoom(context, client)
      return _id
    },
  }),

  addNutritionPlansGroup: method({
    who: staff,
    args: [libraryItem('GroupsPlanNutri'), ownClient],
    run(context, group, client) {
      if (group.planes.length === 0) refuse('group-without-plans')
      giveGroup(context, client._id, group)
      checkRoom(context, client)
    },
  }),

  removeNutritionPlanToClient: method({
    who: staff,
    args: [is.idOf(ownClient), is.id],
    run: takePlan,
  }),

  updateNutPlanVisibility: method({
    who: staff,
    args: [ownClient, is.id, is.boolean],
    // `copyOf` refuses a plan that the client doesn't have before anything is written.
    run: (context, client, planId, visible) =>
      showPlans(context, client._id, [copyOf(client, planId)._id], visible),
  }),

  updateMultiplePlanVisibility: method({
    who: staff,
    args: [is.idOf(ownClient), is.list(is.id, MOST_PLANS_OF_CLIENT), is.boolean],
    run: showPlans,
  }),

  /** Copies the client's version into the library as a new plan. */
  duplicateNutritionPlanFromClient: method({
    who: staff,
    args: [namedPlan, ownClient],
    run(context, { _id }, client) {
      const plan = copyOf(client, _id)
      const add = mustBeReviewed(context, leaderOfStaff(context)) ? addEntry : addItem
      add(context, 'NutritionPlans', { ...contentOfPlan(plan), name: nameOfCopy(context, plan) })
    },
  }),

  calEventsCompletedNutritionById: publication({
    who: staff,
    args: [is.object({ _clientId: is.idOf(ownClient), nutritionPlanId: is.id })],
    // Entries stored as removed, which only let a client finish today's page, stay out of this
    // list.
    run: (_, { _clientId: clientId, nutritionPlanId }) => [
      {
        from: 'CalEventsNutrition',
        where: { clientId, nutritionPlanId, completed: true, removed: false },
        fields: planificationFields.CalEventsNutrition,
      },
    ],
  }),
}
