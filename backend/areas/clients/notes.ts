/*
 * Lists, writes and removes the notes that staff keep about a client. The argument checks settle
 * who may see or change a note before a command runs, and the commands then check that note, files
 * and client belong together. Reading completes each visible note first, and only then filters,
 * sorts and cuts the page, so that old notes are found by values they don't store.
 */
import {
  fullName,
  getRegex,
  mayChangeNote,
  maySeeNote,
  maySeeFile,
  mayUseClient,
  mostNoteFiles,
  notesTypes,
  refuse,
  type ClientNote,
  type Note,
  type TablePage,
} from '@/records'
import { compare, matcher } from '@/store'
import { ownClient, pageFields, pageOf, searchText, staff, tableFilters } from '@backend/access'
import { is, method, query, type ReadContext } from '@backend/engine'

/**
 * Each order names a single field of the completed note, because the query sorts by the first one
 * only.
 */
const orders = {
  updatedAt: ['updatedAt'],
  name: ['name'],
  type: ['type'],
  ownerName: ['ownerName'],
  public: ['public'],
}

/** A note that the caller may not see is refused like one that doesn't exist. */
const visibleNote = is.record(
  'Notes',
  (caller, note) => !note.removed && maySeeNote(caller, note),
  'note-not-found',
)

/**
 * Visibility is checked first, so a hidden note answers `note-not-found` and not `not-allowed`.
 * The client is checked as well: whoever no longer looks after him can't change even a note of his
 * own.
 */
const noteToChange = is.transformed(visibleNote, (note, context) =>
  mayUseClient(context, context.store.Clients.get(note.clientId)) && mayChangeNote(context, note)
    ? note
    : refuse('not-allowed'),
)

const noteFile = is.record(
  'Images',
  (context, file) =>
    file.meta.type === 'noteFileClient' && maySeeFile(context, 'Images', file, context.store),
  'file-not-found',
)

/** Notes are for those who look after the client, not for the client. */
export const notes = {
  notesByClientPaginated: query({
    who: staff,
    args: [
      is.object({
        clientId: is.idOf(ownClient),
        search: searchText,
        filters: tableFilters(['type', 'date', 'owner', 'public']),
        ...pageFields,
      }),
    ],
    run(context, { clientId, search, filters, ...page }): TablePage<ClientNote> {
      const { limit, skip, sort } = pageOf(page, orders)
      // `public` is compared as text, because the table sends "true" or "false". The search looks
      // at the name only, which for an old note is its whole text.
      const isAskedFor = matcher({ ...filters, name: getRegex(search) })
      const [[field, direction]] = Object.entries(sort) as [[keyof ClientNote, 1 | -1]]
      const found = context.store.Notes.find({ clientId, removed: { $ne: true } })
        .filter((note) => maySeeNote(context, note))
        .map((note) => completed(context, note))
        .filter((note) => isAskedFor({ ...note, public: String(note.public) }))
        .sort((a, b) => compare(a[field], b[field]) * direction)
      // The total is counted before the cut: with 4 notes, `skip` 2 and `limit` 2, it answers the
      // last two and a total of 4.
      return { items: found.slice(skip, skip + limit), total: found.length }
    },
  }),

  /** Without a `noteId` a new one is made. */
  addOrEditNote: method({
    who: staff,
    args: [
      is.object({
        client: is.idOf(ownClient),
        noteId: is.optional(noteToChange),
        name: is.filled(200),
        type: is.oneOf(Object.values(notesTypes)),
        date: is.day,
        noteBody: is.filled(20_000),
        isPublic: is.optional(is.boolean, true),
        files: is.list(noteFile),
      }),
    ],
    run(
      { store, professional, now, newId, refuseIfChangedSince: expectHeard },
      { client, noteId: before, noteBody, isPublic, files, ...given },
    ) {
      // The arguments are checked one by one, so a caller with two clients could pair one with a
      // note or file of the other.
      if (before && before.clientId !== client) refuse('note-not-found')
      if (files.length > mostNoteFiles) refuse('too-many-files')
      if (files.some(({ meta }) => meta.clientId !== client)) refuse('file-not-found')
      if (before) expectHeard(before)
      // Owner, client and creation time are missing here on purpose: they are set once on insert,
      // so an edit by the leader leaves the note with its author.
      const fields = {
        ...given,
        note: noteBody,
        // Only the owner can hide a note: anybody else would no longer see it himself.
        public: before && before.owner !== professional._id ? before.public : isPublic,
        files: files.map(({ _id }) => _id),
        updatedAt: now,
      }
      if (before) store.Notes.update(before._id, fields)
      else
        store.Notes.insert({
          _id: newId(),
          clientId: client,
          owner: professional._id,
          createdAt: now,
          ...fields,
        })
    },
  }),

  removeNote: method({
    who: staff,
    args: [noteToChange],
    // The record stays and is only marked. Lists and argument checks pass over it, so removing it
    // again answers `note-not-found`.
    run({ store, now }, { _id }) {
      store.Notes.update(_id, { removed: true, updatedAt: now })
    },
  }),
}

/** Fills in the fields that old notes don't have, which were only a text. */
function completed({ store }: ReadContext, note: Note): ClientNote {
  const { _id, owner, createdAt, updatedAt } = note
  // Only an explicit `false` hides a note. A missing date becomes the UTC day of the last change,
  // and files that no longer exist are dropped.
  return {
    _id,
    owner,
    ownerName: fullName(store.Professionals.get(owner)) || note.ownerName || '',
    name: note.name ?? note.note,
    type: note.type ?? notesTypes.FREE_NOTE,
    date: note.date ?? updatedAt.toISOString().slice(0, 10),
    noteBody: note.note,
    public: note.public !== false,
    files: (note.files ?? []).flatMap((id) => store.Images.get(id) ?? []),
    createdAt,
    updatedAt,
  }
}
