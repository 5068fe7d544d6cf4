/*
 * Puts two deleted clients of the coach's team straight into `RemovedClients`, in the form that
 * `traceOf` gives them.
 */
import { formatDiacriticString } from '@/records'
import { traceOf } from '@/records/clients/removed'
import type { Demo } from '@backend/demo'

/**
 * Days relative to the demo's today: Lorena came at -310 and left at -4, a stay of 306 days.
 */
const deleted = [
  { name: 'Lorena', surname: 'Pastor', came: -310, left: -4 },
  { name: 'Simon', surname: 'Keller', came: -95, left: -17 },
]

/** Clients who were deleted. */
export function fillFormerClients({ store, teams, day, newId }: Demo): void {
  for (const { name, surname, came, left } of deleted) {
    const email = formatDiacriticString(`${name}.${surname}@demo.test`).toLowerCase()
    const client = {
      _id: newId(),
      createdAt: day(came),
      personalData: { name, surname, email },
      subscriptionData: { professionalId: teams.coach._id },
    }
    store.RemovedClients.insert(traceOf(client, day(left)))
  }
}
