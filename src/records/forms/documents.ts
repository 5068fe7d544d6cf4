import type { Readers } from '../collections'
import type { LibraryItem } from '../library/kinds'
import { maySeeItem } from '../library/rights'
import type { Client } from '../people/client'
import type { Caller } from '../people/rights'

export const DOCUMENT_LIMITS = { name: 200, description: 2000 }

/** All clients, none, or those who carry one of these tags. */
export type Audience = boolean | string[]

/** A file of the library, to be shared with clients. */
export interface LibraryDocument extends LibraryItem {
  name: string
  description: string
  visibleAllClients: Audience
  /** The stored file in `Documents`; never replaced. */
  docId: string
}

export function isInAudience({ tags = [] }: Client, audience: Audience): boolean {
  return Array.isArray(audience) ? audience.some((tag) => tags.includes(tag)) : audience
}

/** What was given to him or taken from him by name holds over the document's audience. */
export function clientSees(client: Client, document: LibraryDocument): boolean {
  if (document.removed || document.team !== client.subscriptionData.professionalId) return false
  const { archived, archivedAt } = client.subscriptionData
  // Whoever is archived keeps what he had.
  if (archived && archivedAt && document.createdAt > archivedAt) return false
  const byName = client.documentAccess?.[document._id]
  return client.status !== 'lead' && (byName ?? isInAudience(client, document.visibleAllClients))
}

/** Whether somebody sees a document that has this file; nothing while none has it yet. */
export function seesDocumentOf(
  { _id: docId, team }: { _id: string; team: string },
  caller: Caller,
  { FilesForClients, ItemsToValidate, Professionals }: Readers,
): boolean | undefined {
  const documents = FilesForClients.find({ team, docId })
  const items = [...documents, ...ItemsToValidate.find({ team, docId })]
  if (items.length === 0) return undefined
  const { client } = caller
  // While a change of it is away for review, it stays with its clients as it was approved.
  const standing = documents.map((one) => (ItemsToValidate.get(one._id) ? { ...one, removed: false } : one))
  if (client) return standing.some((document) => clientSees(client, document))
  return items.some((item) => !item.removed && maySeeItem(caller, item, Professionals.get(team)))
}
