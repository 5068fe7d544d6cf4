import type { ClientTag } from '@/records'
import { shelvesOf } from '@backend/access'
import type { Context } from '@backend/engine'

/**
 * Removes a deleted tag from the audiences of documents and videos. An item that only clients with this tag could see
 * is shown to nobody until it gets a new audience.
 */
export function takeTagFromAudiences({ store }: Pick<Context, 'store'>, { name, team }: ClientTag): void {
  const without = (audience: unknown) => (audience as string[]).filter((tag) => tag !== name)
  for (const documents of shelvesOf(store, 'FilesForClients'))
    for (const { _id, visibleAllClients } of documents.find({ team, visibleAllClients: name })) {
      const left = without(visibleAllClients)
      documents.update(_id, { visibleAllClients: left.length > 0 && left })
    }
  for (const videos of shelvesOf(store, 'VideoSessions'))
    for (const { _id, visibility } of videos.find({ team, visibility: name }))
      videos.update(_id, { visibility: without(visibility) })
}
