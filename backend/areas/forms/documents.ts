/*
 * Keeps the documents that a team offers its clients. The argument checks turn ids into records
 * and refuse what the caller may not touch; the shared `library` then adds, changes, validates or
 * removes the document. What is particular to documents stands here: who they are for, the
 * uploaded file behind them, the pages of the list, and the chat message that announces a new one.
 */
import { isActiveClient, mayUseClientFiles, ownId, refuse, type Client } from '@/records'
import { clientSees, DOCUMENT_LIMITS as most, type LibraryDocument } from '@/records/forms'
import {
  callersClientsSelector,
  inLibrary,
  itemsSeenBy,
  leaderOfStaff,
  ownClient,
  pageFields,
  pageOf,
  searchText,
  staff,
  approvedItems,
  refuseDeletedTags,
  tagNames,
  type StaffContext,
} from '@backend/access'
import { postMessage } from '@backend/areas/chat/posting'
import { libraryOf } from '@backend/areas/library/libraryOf'
import {
  is,
  method,
  publication,
  query,
  withPublication,
  type ReadContext,
  type Taken,
} from '@backend/engine'

const library = libraryOf('FilesForClients')

/**
 * The audience is `true` for all clients, `false` for none, or a list of tags, of which a client
 * needs a matching one. Access given to or taken from a single client is stored with the client,
 * not here.
 */
const described = {
  name: is.filled(most.name),
  description: is.optional(is.trimmed(most.description), ''),
  visibleAllClients: is.either([is.boolean, is.transformed(tagNames, refuseDeletedTags)]),
}

/**
 * A document can be made only of a file that the caller has uploaded himself.
 */
const ownUpload = is.record('Documents', (caller, { owner }) => owner === ownId(caller))
const changes = is.object(described)
const newDocument = is.object({ ...described, docId: is.idOf(ownUpload) })
/**
 * If the text is left out it becomes `false`, and nobody is told.
 */
const notice = is.optional(is.either([is.exactly(false), is.filled(500)]), false)

export const documentPage = {
  search: searchText,
  limit: pageFields.limit,
  toSkip: is.optional(is.whole(), 0),
  sort: pageFields.sort,
}

const anyPage = is.object(documentPage)

const orders = {
  createdAt: ['createdAt'],
  name: ['name'],
  description: ['description'],
  visibleAllClients: ['visibleAllClients'],
  ownerName: ['ownerName'],
}

/** A page of the documents in the caller's library, or of those that the client `seenBy` sees. */
export function documentsPage(
  context: ReadContext,
  { search, toSkip, ...page }: Taken<typeof anyPage>,
  seenBy?: Client,
) {
  const { limit, skip, sort } = pageOf({ ...page, skip: toSkip }, orders)
  // On a client's page the library's condition on `removed` is taken out, and the conditions of
  // `approvedItems` stand in its place.
  const { removed, ...others } = inLibrary(context, 'FilesForClients', { search })
  const where = seenBy
    ? { $and: [others, approvedItems(context, seenBy.subscriptionData.professionalId)] }
    : { removed, ...others }
  const all = context.store.FilesForClients.find(where, { sort })
  // Whether a client sees a document depends on his own record too, so it is checked one by one.
  // The page must be cut afterwards: of 45 visible documents, a skip of 40 and a limit of 20 give
  // 5 files and a total of 45.
  const found = seenBy ? all.filter((document) => clientSees(seenBy, { ...document, removed: false })) : all
  return { files: found.slice(skip, skip + limit), total: found.length }
}

/** Announces a document in the chat to the caller's active clients who can see it. */
function announce(context: StaffContext, document: LibraryDocument, content: string | false): void {
  if (!content) return
  for (const client of context.store.Clients.find(callersClientsSelector(context))) {
    // A client who is no longer active may still see older documents, but gets no message.
    if (isActiveClient(client) && clientSees(client, document)) {
      postMessage(context, { from: context.professional._id, to: client._id, content })
    }
  }
}

export const documents = {
  allFilesForTrainer: withPublication(
    query({
      who: staff,
      args: [is.object({ ...documentPage, clientId: is.optional(ownClient) })],
      run(context, { clientId: client, ...page }) {
        // Naming a client makes the right to clients' files necessary. The page is still that of
        // the library and isn't narrowed to what he sees.
        if (client && !mayUseClientFiles(context, leaderOfStaff(context))) refuse('not-allowed')
        return documentsPage(context, page)
      },
    }),
    publication({
      who: staff,
      args: [],
      run: (context) => [{ from: 'FilesForClients', where: itemsSeenBy(context) }],
    }),
  ),

  /** The files of the documents that the caller sees, in the library and among the entries in review. */
  docsForTrainer: publication({
    who: staff,
    args: [],
    run(context) {
      const { FilesForClients, ItemsToValidate } = context.store
      const seen = itemsSeenBy(context)
      // Entries in review lie in a collection of their own, but they carry a `docId` as well.
      // Without them a reviewer couldn't open the file he has to judge.
      const waiting = ItemsToValidate.find({ ...seen, type: 'Documents' }) as unknown as LibraryDocument[]
      const ids = [...FilesForClients.find(seen), ...waiting].map(({ docId }) => docId)
      return [{ from: 'Documents', where: { _id: { $in: ids } } }]
    },
  }),

  addDocument: method({
    who: staff,
    args: [newDocument, notice],
    run(context, sent, text) {
      const document = library.add(context, sent)
      announce(context, document, text)
      return document._id
    },
  }),

  addDocumentToValidate: method({ who: staff, args: [newDocument], run: library.addToValidate }),

  updateDoc: method({
    who: staff,
    args: [changes, library.itemToEdit],
    run: (context, sent, document) => void library.update(context, document, sent),
  }),

  updateDocReturnValidation: method({
    who: staff,
    args: [changes, library.itemToReturn],
    run: (context, sent, document) => library.returnValidation(context, document, sent),
  }),

  updateDocToValidate: method({
    who: staff,
    args: [changes, library.entryToEdit],
    run: (context, sent, entry) => library.updateToValidate(context, entry, sent),
  }),

  validateDocument: method({
    who: staff,
    args: [library.entryToValidate, notice],
    // Clients are told now and not when the entry was handed in, because until it is validated
    // they can't see the document.
    run: (context, entry, text) => announce(context, library.validate(context, entry), text),
  }),

  removeDoc: method({ who: staff, args: [library.itemToDelete], run: library.remove }),
}
