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

/**
 * Whether a client sees a document. What the client was given or denied by name counts more than the document's
 * audience.
 */
export function clientSees(client: Client, document: LibraryDocument): boolean {
  if (document.removed || document.team !== client.subscriptionData.professionalId) return false
  const { archived, archivedAt } = client.subscriptionData
  // Archived clients keep the documents that they had, and get no new ones.
  if (archived && archivedAt && document.createdAt > archivedAt) return false
  const byName = client.documentAccess?.[document._id]
  return client.status !== 'lead' && (byName ?? isInAudience(client, document.visibleAllClients))
}

/** Whether the caller sees a document that has this file; `undefined` while no document has it. */
export function seesDocumentOf(
  { _id: docId, team }: { _id: string; team: string },
  caller: Caller,
  { FilesForClients, ItemsToValidate, Professionals }: Readers,
): boolean | undefined {
  const documents = FilesForClients.find({ team, docId })
  const items = [...documents, ...ItemsToValidate.find({ team, docId })]
  if (items.length === 0) return undefined
  const { client } = caller
  // While a changed document waits for review, clients go on seeing the approved one.
  const standing = documents.map((one) => (ItemsToValidate.get(one._id) ? { ...one, removed: false } : one))
  if (client) return standing.some((document) => clientSees(client, document))
  return items.some((item) => !item.removed && maySeeItem(caller, item, Professionals.get(team)))
}
