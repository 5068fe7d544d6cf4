/*
 * Serves the library's nutrition plans: a searchable list, single plans, copies, and the usual
 * methods to add, change, validate and remove them. Those usual methods come from libraryMethods,
 * which gets planShape to check what is sent and renameInGroups to run on a stored plan. That hook
 * keeps the names in the team's groups in step with the library.
 */
import { addItem, maySeeItem } from '@/records/library'
import type { NutritionPlan } from '@/records/nutrition'
import {
  inLibrary,
  leaderOfStaff,
  libraryItem,
  pageFields,
  pageOf,
  searchText,
  staff,
  type StaffContext,
} from '@backend/access'
import { libraryMethods } from '@backend/areas/library/libraryMethods'
import { libraryOf } from '@backend/areas/library/libraryOf'
import { is, method, publication, query } from '@backend/engine'
import { nameOfCopy } from './libraryPlans'
import { planShape } from './shape'

const usual = libraryMethods(libraryOf('NutritionPlans', { stored: renameInGroups }), planShape)

/** A group that has no name of its own for a plan gives it under the library's. */
function renameInGroups({ store, team }: StaffContext, plan: NutritionPlan, before?: NutritionPlan): void {
  // Without an earlier state there is no old name to replace, and an unchanged name needs no
  // search through the groups.
  if (!before || before.name === plan.name) return
  for (const { _id, planes } of store.GroupsPlanNutri.find({ team })) {
    // If "Oats" is renamed "Porridge", an entry still called "Oats" follows, while one the group
    // calls "Monday" keeps its name. The comparison has to use the old name, as the plan already
    // carries the new one.
    const isMeant = ({ id, name }: (typeof planes)[number]) => id === plan._id && name === before.name
    if (planes.some(isMeant))
      store.GroupsPlanNutri.update(_id, {
        planes: planes.map((entry) => (isMeant(entry) ? { ...entry, name: plan.name } : entry)),
      })
  }
}

/**
 * The keys are the orders a caller may ask for, the values the fields sorted by. For updatedAt,
 * createdAt follows as a second field.
 */
const orders = {
  updatedAt: ['updatedAt', 'createdAt'],
  name: ['name'],
  description: ['description'],
  'valuesPlan.currentEnergy': ['valuesPlan.currentEnergy'],
  ownerName: ['ownerName'],
  createdAt: ['createdAt'],
}

export const plans = {
  allNutritionPlans: publication({
    who: staff,
    args: [
      is.object({
        _str: searchText,
        _toSkip: is.optional(is.whole(), 0),
        _limit: pageFields.limit,
        _sort: is.optional(is.dictionary(is.oneOf([1, -1]), 2), { updatedAt: -1 }),
        _control: is.ignored<number>(),
      }),
    ],
    run: (context, { _str: search, _toSkip: skip, _limit: limit, _sort: sort }) => [
      {
        from: 'NutritionPlans',
        where: inLibrary(context, 'NutritionPlans', { search, beside: ['description'] }),
        ...pageOf({ limit, skip, sort }, orders, 500),
        count: 'nutritionPlansCount',
      },
    ],
  }),

  /** Also one that has left the library: programs go on giving it. */
  getNutriPlanById: query({
    who: staff,
    args: [is.id],
    run(context, id): NutritionPlan | null {
      const plan = context.store.NutritionPlans.get(id)
      // An unknown id and a plan the caller may not see both give null, so the answer does not
      // tell them apart.
      return plan && maySeeItem(context, plan, leaderOfStaff(context)) ? plan : null
    },
  }),

  duplicateNutritionPlan: method({
    who: staff,
    args: [libraryItem('NutritionPlans')],
    run(context, plan): NutritionPlan & { id: string } {
      // nameOfCopy is evaluated first, so a copy whose name is already taken is refused before
      // anything is stored.
      const copy = addItem(context, 'NutritionPlans', { ...plan, name: nameOfCopy(context, plan) })
      return { ...copy, id: copy._id }
    },
  }),

  addNutritionPlanPrivate: usual.add,
  updateNutritionPlan: usual.update,
  removeNutritionPlan: usual.remove,
  addNutritionPlanToValidate: usual.addToValidate,
  updateNutritionPlanReturnValidation: usual.returnValidation,
  updateNutritionPlanToValidate: usual.updateToValidate,
  validateNutritionPlan: usual.validate,
}
