import type { Client } from '@/records'
import type { Program } from '@/records/programs'
import type { ReadContext } from '@backend/engine'

/** The clients for whom a program is running, or still to begin, also those for whom it rests in the archive. */
export function followersOf({ store, now }: ReadContext, { _id, team }: Program): Client[] {
  return store.Clients.find({ 'subscriptionData.professionalId': team }).filter(({ programs = [] }) =>
    programs.some(({ idProgram, removed, endDate }) => idProgram === _id && !removed && endDate > now),
  )
}
