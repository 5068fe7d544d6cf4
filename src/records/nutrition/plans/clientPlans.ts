import type { Client } from '../../people/client'
import type { PlanContent } from './plan'

export const MOST_PLANS_OF_CLIENT = 300

/** A client's own copy of a plan. It and the library's plan never change each other. */
export interface ClientPlan extends PlanContent {
  /** For the client's first copy of a library plan, that plan's id. The days on the client's calendar name it. */
  _id: string
  /** The library plan of which this is a copy or a program's version. If missing, it is the one with the same id. */
  copyOf?: string
  /** Whether somebody has changed the copy for this client, for instance because of an allergy. */
  adapted?: boolean
  /** The client sees the plan unless this is false. */
  userVisibility?: boolean
  createdAt: Date
  updatedAt: Date
}

type Holder = Pick<Client, 'nutrition'> | undefined

export const plansOf = (client: Holder): ClientPlan[] => client?.nutrition?.plan ?? []

export const planOf = (client: Holder, id: string | undefined) =>
  plansOf(client).find(({ _id }) => _id === id)

/**
 * The client's copy of a library plan that was changed for this client. It is used in place of the plan and of all its
 * versions in programs.
 */
export const adaptedCopyOf = (client: Holder, planId: string | undefined) =>
  plansOf(client).find(({ _id, copyOf = _id, adapted }) => adapted && copyOf === planId)

export const isShownToClient = ({ userVisibility }: Pick<ClientPlan, 'userVisibility'>) =>
  userVisibility !== false
