import { mayUseClientFiles, type Client, offersToClients } from '@/records'
import { clientSees, isInAudience, type LibraryDocument } from '@/records/forms'
import { libraryItem, ownClient, staffWho, approvedItems, theClient } from '@backend/access'
import { is, method, query, type Context } from '@backend/engine'
import { documentPage, documentsPage } from './documents'

export function giveDocument({ store }: Context, document: LibraryDocument, client: Client): void {
  store.Clients.update(client._id, { [`documentAccess.${document._id}`]: true })
}

/** One of its audience becomes an exception; anybody else is as if he had never had it. */
export function takeDocument({ store }: Context, document: LibraryDocument, client: Client): void {
  const exception = isInAudience(client, document.visibleAllClients) ? false : undefined
  store.Clients.update(client._id, { [`documentAccess.${document._id}`]: exception })
}

const who = staffWho(mayUseClientFiles)

export const documentAccess = {
  clientFiles: query({
    who,
    args: [is.object({ ...documentPage, clientId: ownClient })],
    run: (context, { clientId: client, ...page }) => documentsPage(context, page, client),
  }),

  newAccessToDocument: method({ who, args: [libraryItem('FilesForClients'), ownClient], run: giveDocument }),

  removeAccessToDocument: method({
    who,
    args: [libraryItem('FilesForClients'), ownClient],
    run: takeDocument,
  }),

  /** Newest first. Who else sees them is none of the client's business. */
  ownDocuments: query({
    who: theClient,
    args: [],
    run({ store, team, client }) {
      if (!offersToClients(store.Professionals.get(team), 'files')) return []
      const standing = { team, ...approvedItems({ store }, team) }
      return store.FilesForClients.find(standing, { sort: { createdAt: -1 } })
        .filter((document) => clientSees(client, { ...document, removed: false }))
        .map(({ _id, name, description, docId }) => ({ _id, name, description, docId }))
    },
  }),
}
