import type { Client } from '../people'

/**
 * What stays of a deleted client, under his former id, for the figures of the business. It lies in a collection of its
 * own, so that nothing that asks for clients has to remember to leave him out.
 */
export type RemovedClient = ReturnType<typeof traceOf>

/** When he was given something to do, and which plans of food: what, is forgotten. */
export interface PlannedWork {
  tasks: Date[]
  diets: { date: Date; nutritionPlanId?: string }[]
}

export function traceOf(
  { _id, createdAt, status, personalData, subscriptionData }: Client,
  removedAt: Date,
  planned?: PlannedWork,
) {
  const { name, surname, email } = personalData
  const { professionalId, collaboratorId, archived, archivedAt, absences, updatedAt } = subscriptionData
  return {
    _id,
    createdAt,
    removedAt,
    status,
    personalData: { name, surname, email },
    subscriptionData: { professionalId, collaboratorId, archived, archivedAt, absences, updatedAt },
    planned,
  }
}
