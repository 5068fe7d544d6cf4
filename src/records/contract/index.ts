import type { AccountMethods, AccountPublications } from './accounts'
import type { ClientMethods, ClientPublications } from './clients'
import type { FileMethods, FilePublications } from './files'
import type { NoteMethods, NotePublications } from './notes'
import type { TagMethods, TagPublications } from './tags'
import type { TeamMethods, TeamPublications } from './team'
import type { VideoMethods } from './videos'

/**
 * Everything that crosses the connection. An area adds an interface of its methods and one of its publications; the
 * compiler then finds the call that nobody answers, and the answer that does not fit.
 */
export interface Methods
  extends AccountMethods, TeamMethods, ClientMethods, FileMethods, NoteMethods, TagMethods, VideoMethods {}

/** What a screen can subscribe to. The result is `void` where records come, which lie in the replicas then. */
export interface Publications
  extends
    AccountPublications,
    TeamPublications,
    ClientPublications,
    FilePublications,
    NotePublications,
    TagPublications {}

export type MethodName = keyof Methods
export type PublicationName = keyof Publications
