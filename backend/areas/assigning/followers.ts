import type { Client } from '@/records'
import type { Program } from '@/records/programs'
import type { ReadContext } from '@backend/engine'
import { archivingsAhead } from './tasks'

/**
 * The clients whom a change of the program concerns: those for whom it is running or still to begin, archived clients
 * included, and those whom it is still to archive.
 */
export function followersOf(context: ReadContext, { _id, team }: Program): Client[] {
  const clients = context.store.Clients.find({ 'subscriptionData.professionalId': team })
  return clients.filter(({ _id: clientId, programs = [] }) => {
    const his = programs.filter(({ idProgram, removed }) => idProgram === _id && !removed)
    return (
      his.some(({ endDate }) => endDate > context.now) ||
      (his.length > 0 && archivingsAhead(context, clientId, _id).length > 0)
    )
  })
}
