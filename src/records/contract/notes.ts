import type { ClientNote, NoteType } from '../clients/notes'
import type { TablePage, TableRequest } from '../figures/pages'

export interface NoteSaveRequest {
  name: string
  type: NoteType
  /** "YYYY-MM-DD" */
  date: string
  noteBody: string
  isPublic: boolean
  client: string
  files: string[]
  /** Of the note that is changed; without it a new one is made. */
  noteId?: string
}

export interface NoteMethods {
  notesByClientPaginated(asked: TableRequest & { clientId: string }): TablePage<ClientNote>
  addOrEditNote(note: NoteSaveRequest): void
  removeNote(noteId: string): void
}

/** The same question, asked once or followed. */
export type NotePublications = Pick<NoteMethods, 'notesByClientPaginated'>
