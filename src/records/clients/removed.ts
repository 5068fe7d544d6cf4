import type { Client } from '../people'

/**
 * What stays of a deleted client, under his former id, for the figures of the business. It lies in a collection of its
 * own, so that nothing that asks for clients has to remember to leave him out.
 */
export type RemovedClient = ReturnType<typeof traceOf>

export function traceOf({ _id, createdAt, status, personalData, subscriptionData }: Client, removedAt: Date) {
  const { name, surname, email } = personalData
  const { professionalId, collaboratorId, archived, archivedAt, updatedAt } = subscriptionData
  return {
    _id,
    createdAt,
    removedAt,
    status,
    personalData: { name, surname, email },
    subscriptionData: { professionalId, collaboratorId, archived, archivedAt, updatedAt },
  }
}
