import { mayUseClientFiles, type Client, offersToClients } from '@/records'
import { clientSees, isInAudience, type LibraryDocument } from '@/records/forms'
import { libraryItem, ownClient, staffWho, approvedItems, theClient } from '@backend/access'
import { is, method, query, type Context } from '@backend/engine'
import { documentPage, documentsPage } from './documents'

export function giveDocument({ store }: Context, document: LibraryDocument, client: Client): void {
  store.Clients.update(client._id, { [`documentAccess.${document._id}`]: true })
}

/**
 * Takes a document from one client. If he sees it because of the document's audience, an exception is stored for him;
 * otherwise only his own access is removed.
 */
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

  /** The documents that the client sees, newest first. The fields that tell who else sees them are left out. */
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
