import type { Doc } from '@/store'
import type { StoredFile } from '../links/files'
import { hasRole, type Caller } from '../people/rights'

/** In the order in which people choose. */
export const notesTypes = { FREE_NOTE: 'free', HISTORY: 'history', MONITORING: 'monitoring' } as const

export type NoteType = (typeof notesTypes)[keyof typeof notesTypes]

export const mostNoteFiles = 8

/** What the team writes down about a client, who never sees it. */
export interface Note extends Doc {
  clientId: string
  /** The author's own record. */
  owner: string
  /** The author's name, once the author has left the team. */
  ownerName?: string
  name?: string
  type?: NoteType
  /** The day that the note is about, "YYYY-MM-DD". */
  date?: string
  note: string
  /** False: only the author sees it. */
  public?: boolean
  /** Ids of `Images`. */
  files?: string[]
  createdAt: Date
  updatedAt: Date
  removed?: boolean
}

/** A note as screens show it: with everything that older notes lack. */
export interface ClientNote extends Required<
  Pick<Note, '_id' | 'owner' | 'name' | 'type' | 'date' | 'public'>
> {
  noteBody: string
  ownerName: string
  files: StoredFile[]
  createdAt: Date
  updatedAt: Date
}

type Judged = Pick<Note, 'owner' | 'public'>

export function maySeeNote({ professional }: Caller, note: Judged): boolean {
  return note.public !== false || note.owner === professional?._id
}

export function mayChangeNote(caller: Caller, note: Judged): boolean {
  return (
    maySeeNote(caller, note) &&
    (hasRole(caller.user, 'professional') || note.owner === caller.professional?._id)
  )
}
