/*
 * Lets the leader of a team show or hide the catalogue's recipes for clients, all at once or one
 * by one. Both methods write the same field of the leader's record, which the clients' lists read.
 */
import { PLATFORM } from '@/records/library'
import { withRecipeTurned } from '@/records/nutrition'
import { teamLeader } from '@backend/access'
import { is, method } from '@backend/engine'

export const visibility = {
  /** Applies to all recipes: exceptions for single recipes are removed. */
  changeQuelvoRecipesVisibility: method({
    who: teamLeader,
    args: [is.boolean],
    run({ store, team }, show) {
      store.Professionals.update(team, { quelvoRecipes: { show, recipes: [] } })
    },
  }),

  changeSingleQuelvoRecipesVisibility: method({
    who: teamLeader,
    args: [is.record('Recipes', (_, { owner }) => owner === PLATFORM)],
    // The argument check lets only catalogue recipes through.
    run({ store, professional }, { _id }) {
      store.Professionals.update(professional._id, { quelvoRecipes: withRecipeTurned(professional, _id) })
    },
  }),
}
