import type { Client } from '../../people/client'
import type { PlanContent } from './plan'

export const MOST_PLANS_OF_CLIENT = 300

/** A client's own copy of a plan. It and the library's plan never change each other. */
export interface ClientPlan extends PlanContent {
  /** For the client's first copy of a library plan, that plan's id. The days on the client's calendar name it. */
  _id: string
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
