import type { Client } from '../../people/client'
import type { PlanContent } from './plan'

export const MOST_PLANS_OF_CLIENT = 300

/** A client's own copy of a plan. It and the library's plan never change each other. */
export interface ClientPlan extends PlanContent {
  /** For the client's first copy of a library plan, that plan's id. The days on the client's calendar name it. */
  _id: string
  /** The id of the library plan of which the copy was made, if a plan group or program has made it. */
  madeFrom?: string
  /**
   * Whether the copy was ever saved without food that it had. That may have been because of an allergy, so the copy is
   * also used in place of the versions of its plan that programs and groups have.
   */
  lacksFood?: boolean
  /** The hash of the content before its first change, which recognises a program's version that comes again. */
  changedFrom?: string
  /** The client sees the plan unless this is false. */
  userVisibility?: boolean
  createdAt: Date
  updatedAt: Date
}

type Holder = Pick<Client, 'nutrition'> | undefined

export const plansOf = (client: Holder): ClientPlan[] => client?.nutrition?.plan ?? []

export const planOf = (client: Holder, id: string | undefined) =>
  plansOf(client).find(({ _id }) => _id === id)

export const isShownToClient = ({ userVisibility }: Pick<ClientPlan, 'userVisibility'>) =>
  userVisibility !== false

const optionsOf = ({ meals }: Pick<PlanContent, 'meals'>) => meals.flatMap(({ option }) => option)

/**
 * Whether a plan has a food or recipe, in any option, that the other one has nowhere. Foods are compared by their names
 * too, because a food's second row has an id of its own.
 */
export function lacksFoodOf(before: Pick<PlanContent, 'meals'>, after: Pick<PlanContent, 'meals'>): boolean {
  const left = new Set(
    optionsOf(after).flatMap(({ foodInTheMeal, recipes }) => [
      ...recipes,
      ...foodInTheMeal.flatMap(({ _id, name }) => [_id, name]),
    ]),
  )
  return optionsOf(before).some(
    ({ foodInTheMeal, recipes }) =>
      recipes.some((id) => !left.has(id)) ||
      foodInTheMeal.some(({ _id, name }) => !left.has(_id) && !left.has(name)),
  )
}
