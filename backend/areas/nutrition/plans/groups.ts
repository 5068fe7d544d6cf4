/*
 * Lists, adds, changes, copies and removes the groups of nutrition plans in a library. A group
 * stores just the id and a name for each of its plans; the plan's current name and values are
 * looked up whenever the groups are shown. A plan must be in the caller's library to enter a
 * group, but one that already stands there may stay after leaving the library.
 */
import { refuse } from '@/records'
import { addItem, changeItem, mayDeleteItem, mayEditItem, removeItem } from '@/records/library'
import { copyName } from '@/records/library/copyName'
import {
  MOST_PLANS_IN_GROUP,
  PLAN_LIMITS,
  type NutritionPlanGroup,
  type ShownGroup,
} from '@/records/nutrition'
import { inLibrary, libraryItem, matching, searchText, staff } from '@backend/access'
import { is, method, publication, type ReadContext } from '@backend/engine'
import { libraryPlan } from './libraryPlans'

/**
 * Both the page size when none is asked for and the upper bound: a limit of 5000 is cut to 1000.
 */
const mostListed = 1000

/**
 * A group with its plans, also those that have left the library since: the group goes on giving them until somebody
 * removes them from it.
 */
function shown({ store }: ReadContext, group: NutritionPlanGroup): ShownGroup {
  // Here name is the library's current name and clientName the one kept in the group; they differ
  // once a group has its own. An entry whose plan is no longer in the store at all is left out.
  const planes = group.planes.flatMap(({ id, name: clientName }) => {
    const plan = store.NutritionPlans.get(id)
    return plan ? { _id: id, name: plan.name, clientName, valuesPlan: plan.valuesPlan } : []
  })
  return { ...group, planes }
}

export const groups = {
  /** Despite its name, this sends the library's plans, to choose from. */
  allNutritionPlansClient: publication({
    who: staff,
    args: [],
    // Meals are not among the fields, which keeps the whole list small enough to choose from.
    run: (context) => [
      {
        from: 'NutritionPlans',
        where: inLibrary(context, 'NutritionPlans'),
        fields: ['name', 'valuesPlan', 'createdAt'],
      },
    ],
  }),

  /** The records hold only the groups' names; the answer has the same groups with their plans. */
  allGroupsPlanNutri: publication({
    who: staff,
    args: [is.optional(is.whole(), mostListed), is.optional(is.whole(), 0), searchText, is.ignored<number>()],
    run(context, limit, skip, search) {
      const where = inLibrary(context, 'GroupsPlanNutri', {
        where: matching(search, ['name', 'description']),
      })
      const page = { sort: { createdAt: -1 as const }, skip, limit: Math.min(limit, mostListed) }
      // Both parts use the same filter, order and page, so the names and the full groups match.
      // Changing one without the other would break that.
      return [
        {
          from: 'GroupsPlanNutri',
          where,
          ...page,
          fields: ['name', 'createdAt'],
          count: 'groupNutritionPlansCount',
        },
        { answer: context.store.GroupsPlanNutri.find(where, page).map((group) => shown(context, group)) },
      ]
    },
  }),

  addGroupNutriPlan: method({
    who: staff,
    args: [
      is.list(libraryItem('NutritionPlans'), MOST_PLANS_IN_GROUP),
      is.text(PLAN_LIMITS.name),
      is.text(PLAN_LIMITS.text),
    ],
    run(context, members, name, description) {
      if (members.length === 0 || !name || !description) refuse('invalid-argument')
      // The name is copied at this moment. renameInGroups later compares it with the plan's old
      // name to tell whether the group has chosen its own.
      const planes = members.map((plan) => ({ id: plan._id, name: plan.name }))
      // Spaces in the group's name become underscores: "Three oily days" is stored as
      // "Three_oily_days".
      return addItem(context, 'GroupsPlanNutri', { name: name.replaceAll(' ', '_'), description, planes })._id
    },
  }),

  updateGroupNutrition: method({
    who: staff,
    args: [
      is.object({
        id: libraryItem('GroupsPlanNutri', mayEditItem),
        name: is.text(PLAN_LIMITS.name),
        description: is.text(PLAN_LIMITS.text),
        planes: is.list(is.object({ id: is.id, name: is.text(PLAN_LIMITS.name) }), MOST_PLANS_IN_GROUP),
      }),
    ],
    // The id sent has already been resolved to the stored group, so the other fields are exactly
    // what will be written.
    run(context, { id: group, ...fields }) {
      context.refuseIfChangedSince(group)
      const mayStand = (id: string) =>
        group.planes.some((entry) => entry.id === id) || libraryPlan(context, id)
      // One plan that may not stand refuses the whole update, before anything is written.
      if (!fields.planes.every(({ id }) => mayStand(id))) refuse('not-found')
      changeItem(context, 'GroupsPlanNutri', group._id, fields)
    },
  }),

  duplicateGroupNutritionPlan: method({
    who: staff,
    args: [libraryItem('GroupsPlanNutri')],
    run(context, group) {
      const name = copyName(group.name, context.user.profile.language, PLAN_LIMITS.name)
      // The copy takes the list of plans as it is, with the names for clients and any plans that
      // have left the library.
      const { _id } = addItem(context, 'GroupsPlanNutri', { ...group, name })
      // A new copy has no date of its last change, since nobody has changed it yet.
      context.store.GroupsPlanNutri.update(_id, { updatedAt: undefined })
      return _id
    },
  }),

  removeGroupPlan: method({
    who: staff,
    args: [libraryItem('GroupsPlanNutri', mayDeleteItem), is.ignored<string>()],
    run: (context, group) => removeItem(context, 'GroupsPlanNutri', group._id),
  }),
}
