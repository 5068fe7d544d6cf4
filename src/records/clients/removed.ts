import type { Client } from '../people'

/**
 * What is kept of a deleted client, under the same id, for the figures of the business. It has a collection of its
 * own, so that queries for clients never have to leave it out.
 */
export type RemovedClient = ReturnType<typeof traceOf>

/** When the client was given tasks and nutrition plans; what the tasks were is forgotten. */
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
