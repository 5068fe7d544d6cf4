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
  type Professional,
  type TablePage,
  type TableRequest,
} from '@/records'
import type { NoteMethods, NotePublications } from '@/records/contract/notes'
import { compare, matcher } from '@/store'
import type { Area, Context, MethodsOf, PublicationsOf, PublishContext } from '@backend/engine/area'
import { day, filtersOf, oneOf, pageOf, text, texts } from '@backend/engine/given'

const orders = {
  updatedAt: ['updatedAt'],
  name: ['name'],
  type: ['type'],
  ownerName: ['ownerName'],
  public: ['public'],
}

const methods = {
  notesByClientPaginated: notesPage,

  addOrEditNote(context, { client, noteId, name, type, date, noteBody, isPublic, files }) {
    const { store, now, newId } = context
    const author = checkClient(context, client)
    const before = noteId === undefined ? undefined : noteToChange(context, noteId)
    if (before && before.clientId !== client) refuse('note-not-found')
    const fields = {
      name: filled(name, 200),
      type: oneOf(Object.values(notesTypes), type),
      date: day(date),
      note: filled(noteBody, 20_000),
      // Whoever hid somebody else's note would lose it himself.
      public: before && before.owner !== author._id ? before.public : isPublic !== false,
      files: noteFiles(context, client, files),
      updatedAt: now,
    }
    if (before) store.Notes.update(before._id, fields)
    else store.Notes.insert({ _id: newId(), clientId: client, owner: author._id, createdAt: now, ...fields })
  },

  removeNote(context, noteId) {
    const { _id } = noteToChange(context, noteId)
    context.store.Notes.update(_id, { removed: true, updatedAt: context.now })
  },
} satisfies MethodsOf<NoteMethods>

const publications = {
  notesByClientPaginated: (context, asked) => [{ answer: notesPage(context, asked) }],
} satisfies PublicationsOf<NotePublications>

export const notes: Area = { methods, publications }

function notesPage(
  context: PublishContext,
  { clientId, search, filters, ...page }: TableRequest & { clientId: string },
): TablePage<ClientNote> {
  checkClient(context, clientId)
  const { limit, skip, sort } = pageOf(page, orders)
  const isAskedFor = matcher({
    ...filtersOf(filters, ['type', 'date', 'owner', 'public']),
    name: getRegex(text(search ?? '')),
  })
  const [[field, direction]] = Object.entries(sort) as [[keyof ClientNote, 1 | -1]]
  const found = context.store.Notes.find({ clientId, removed: { $ne: true } })
    .filter((note) => maySeeNote(context, note))
    .map((note) => completed(context, note))
    .filter((note) => isAskedFor({ ...note, public: String(note.public) }))
    .sort((a, b) => compare(a[field], b[field]) * direction)
  return { items: found.slice(skip, skip + limit), total: found.length }
}

/** Notes are for those who look after the client, not for the client. */
function checkClient(context: PublishContext, clientId: string): Professional {
  const client = context.store.Clients.get(text(clientId))
  if (!context.professional || !mayUseClient(context, client)) refuse('not-allowed')
  return context.professional
}

function noteToChange(context: Context, noteId: string): Note {
  const note = context.store.Notes.get(text(noteId))
  // Nobody learns that a note exists which he may not see.
  if (!note || note.removed || !maySeeNote(context, note)) refuse('note-not-found')
  checkClient(context, note.clientId)
  if (!mayChangeNote(context, note)) refuse('not-allowed')
  return note
}

function noteFiles(context: Context, clientId: string, given: unknown): string[] {
  const ids = texts(given)
  if (ids.length > mostNoteFiles) refuse('too-many-files')
  for (const id of ids) {
    const file = context.store.Images.get(id)
    const isForNotes = file?.meta.type === 'noteFileClient' && file.meta.clientId === clientId
    if (!isForNotes || !maySeeFile(context, 'Images', file, context.store)) refuse('file-not-found')
  }
  return ids
}

function filled(given: unknown, longest: number): string {
  return text(given, longest).trim() || refuse('invalid-argument')
}

/** The first notes had nothing but a text. */
function completed({ store }: PublishContext, note: Note): ClientNote {
  const { _id, owner, createdAt, updatedAt } = note
  return {
    _id,
    owner,
    ownerName: fullName(store.Professionals.get(owner)),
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
