import { refuse, type Doc } from '@/store'
import type { Readers } from '../collections'
import { seesAsAttendee } from '../booking/rights'
import { conversationIdOf, memberOf, takesPart } from '../chat/conversations'
import { maySeeNote } from '../clients/notes'
import { seesDocumentOf } from '../forms/documents'
import { isInGroup, isMember } from '../groups/members'
import { seesGroupResult } from '../groups/results'
import { isStaff, mayUseClient, nobody, ownId, teamAround, type Caller } from '../people/rights'

export type FileCollection = 'Images' | 'Documents' | 'VoiceNotes'

export interface StoredFile extends Doc {
  name: string
  size: number
  /** Without the dot, as in the name. */
  extension: string
  /** Found out from the content, never from the name. */
  mime: string
  /** The uploader's own record, and the uploader's team. */
  owner: string
  team: string
  meta: FileMeta & { createdAt: Date }
  /** True for a cover that was taken out of the gallery; items that use it keep it. */
  unlisted?: boolean
}

/** What a file belongs to. It decides how large the file may be and who sees it. */
export interface FileMeta {
  type?: ImageKind | 'massiveVoiceChat'
  professionalId?: string
  clientId?: string
  team?: string
  groupId?: string
  conversation?: string
  /** Who speaks in a voice note, and whom it is for: the ids of their own records. */
  from?: string
  to?: string
  /** "mm:ss" */
  duration?: string
  name?: string
  description?: string
  visibleAllClients?: boolean | string[]
}

export type ImageKind =
  | 'bodyPhoto'
  | 'chatVideo'
  | 'customAppIcon'
  | 'customAppSplash'
  | 'customAppVideo'
  | 'exercisePhoto'
  | 'fromChat'
  | 'fromCommunity'
  | 'groupProfilePhoto'
  | 'landingPhoto'
  | 'liveSession'
  | 'logo'
  | 'noteFileClient'
  | 'profilePhoto'
  | 'recipePhoto'
  | 'resultWorkoutPhoto'
  | 'videoCommunity'

interface Kind {
  /** Who sees such a file, besides its uploader. Somebody who would not see it may not upload one either. */
  seenBy: Sight
  /** Who else may look at such a file, but not upload one. */
  shownTo?: Sight
  /** The largest size in MiB, for files other than pictures. Without either field, only pictures are accepted. */
  largestVideo?: number
  largest?: number
  /** The picture itself is used outside the application, not only the versions that screens show. */
  whole?: true
}

type Sight = (file: FileToJudge, caller: Caller, records: Readers) => boolean
type FileToJudge = Pick<StoredFile, '_id' | 'owner' | 'team' | 'meta'>

const everybody: Sight = () => true
const team: Sight = (file, caller) => file.team === teamAround(caller)
const staff: Sight = (file, caller) => isStaff(caller.user) && file.team === teamAround(caller)
const clientAndTrainers: Sight = ({ meta }, caller, records) =>
  meta.clientId !== undefined && mayUseClient(caller, records.Clients.get(meta.clientId))
const fellowAttendees: Sight = ({ meta }, caller, records) =>
  meta.clientId !== undefined && seesAsAttendee(records, caller, meta.clientId)
/** As private as the notes to which the file is attached; the client sees neither. */
const noteReaders: Sight = (file, caller, records) => {
  if (!staff(file, caller, records) || !clientAndTrainers(file, caller, records)) return false
  const notes = records.Notes.find({ clientId: file.meta.clientId, files: file._id })
  return notes.length === 0 || notes.some((note) => maySeeNote(caller, note))
}
/** The team's leader may read what its trainers have written, also to clients with whom the leader doesn't chat. */
const chatters: Sight = (file, caller, records) => {
  const member = memberOf(records, file.meta.conversation ?? '')
  if (!member) return false
  return takesPart(caller, member) || mayUseClient(caller, records.Clients.get(member._id))
}
const groupMembers: Sight = ({ meta }, caller, records) =>
  isInGroup(caller, records.CommunityGroups.get(meta.groupId ?? ''), records)
/** The members of a group see each other's profile pictures. */
const fellowMembers: Sight = ({ _id, team, meta }, caller, records) => {
  const client = records.Clients.get(meta.clientId ?? '')
  if (client?.imgId !== _id) return false
  return records.CommunityGroups.find({ team }).some(
    (group) => isMember(records, group, client) && isInGroup(caller, group, records),
  )
}
/** A result's photos go wherever the result may be seen. */
const resultReaders: Sight = (file, caller, records) =>
  clientAndTrainers(file, caller, records) ||
  records.CalEvents.find({ clientId: file.meta.clientId ?? '', 'workout.images': file._id }).some((task) =>
    seesGroupResult(caller, task, records),
  )
/**
 * A picture is public only while the landing page shows it: neither before it is saved there, nor after it is
 * removed.
 */
const pageVisitors: Sight = ({ _id, team }, _caller, records) =>
  Object.values(records.Professionals.get(team)?.landingInfo?.transformations ?? {}).includes(_id)
const speakers: Sight = ({ _id, team, meta }, caller, records) => {
  const { from = '', to = '', type } = meta
  if (type === 'massiveVoiceChat' && caller.client) {
    return (
      records.Messages.count({
        conversationId: conversationIdOf(caller.client._id),
        type: 'audio',
        content: _id,
      }) > 0
    )
  }
  if (type === 'massiveVoiceChat') return team === teamAround(caller)
  return [from, to].some((id) => id === ownId(caller) || mayUseClient(caller, records.Clients.get(id)))
}

const images: Record<ImageKind, Kind> = {
  bodyPhoto: { seenBy: clientAndTrainers },
  chatVideo: { seenBy: chatters, largestVideo: 20 },
  customAppIcon: { seenBy: team, whole: true },
  customAppSplash: { seenBy: team, whole: true },
  customAppVideo: { seenBy: team, largestVideo: 50 },
  exercisePhoto: { seenBy: team },
  fromChat: { seenBy: chatters, largestVideo: 20 },
  fromCommunity: { seenBy: groupMembers, largestVideo: 20 },
  groupProfilePhoto: { seenBy: team },
  landingPhoto: { seenBy: staff, shownTo: pageVisitors },
  liveSession: { seenBy: team },
  logo: { seenBy: everybody },
  noteFileClient: { seenBy: noteReaders, largest: 50 },
  profilePhoto: {
    seenBy: (file, ...rest) => (file.meta.clientId ? clientAndTrainers : everybody)(file, ...rest),
    shownTo: (...about) => fellowAttendees(...about) || fellowMembers(...about),
  },
  recipePhoto: { seenBy: team },
  resultWorkoutPhoto: { seenBy: resultReaders, largestVideo: 20 },
  videoCommunity: { seenBy: groupMembers, largestVideo: 20 },
}

/** Everything that `type` may say. */
export const fileTypes = [...(Object.keys(images) as ImageKind[]), 'massiveVoiceChat'] as const

const documents: Kind = {
  seenBy: (file, caller, records) =>
    seesDocumentOf(file, caller, records) ?? (isStaff(caller.user) && file.owner === ownId(caller)),
  largest: 30,
}
const voiceNotes: Kind = {
  seenBy: (file, ...rest) => (file.meta.groupId ? groupMembers : speakers)(file, ...rest),
  largest: 30,
}

function kindOf(collection: FileCollection, type: FileMeta['type']): Kind {
  if (collection === 'Documents') return documents
  if (collection === 'VoiceNotes') return voiceNotes
  return type !== undefined && Object.hasOwn(images, type)
    ? images[type as ImageKind]
    : refuse('invalid-argument')
}

export function maySeeFile(
  caller: Caller,
  collection: FileCollection,
  file: FileToJudge,
  records: Readers,
): boolean {
  // A document that is deleted is gone for its uploader too.
  if (collection !== 'Documents' && file.owner === ownId(caller)) return true
  const { seenBy, shownTo } = kindOf(collection, file.meta.type)
  return seenBy(file, caller, records) || !!shownTo?.(file, caller, records)
}

export function mayUploadFile(
  caller: Caller,
  collection: FileCollection,
  file: FileToJudge,
  records: Readers,
): boolean {
  const { seenBy } = kindOf(collection, file.meta.type)
  if (!seenBy(file, caller, records)) return false
  // A voice note has to name its uploader as the speaker.
  if (collection === 'VoiceNotes' && file.meta.from !== ownId(caller)) return false
  // Files that everybody can see may only come from professionals and collaborators.
  return isStaff(caller.user) || !seenBy(file, nobody, records)
}

const mebibyte = 1024 * 1024
const largestPicture = 10
/** No upload may ever be larger. */
export const largestUpload = 50 * mebibyte

const videoNames = /mp4|quicktime|avi|wmv|mpeg|mov/i

export function extensionOf(name: string): string {
  return /\.([^.]+)$/.exec(name)?.[1] ?? ''
}

/** The most bytes that a file of its kind may have. */
export function sizeLimit(collection: FileCollection, type?: FileMeta['type'], name = ''): number {
  const { largest, largestVideo } = kindOf(collection, type)
  const isVideo = videoNames.test(extensionOf(name))
  return (largest ?? (isVideo ? largestVideo : undefined) ?? largestPicture) * mebibyte
}

/** The size limit as text: "10 MB". */
export function sizeLimitText(...about: Parameters<typeof sizeLimit>): string {
  return `${sizeLimit(...about) / mebibyte} MB`
}

/** Whether a picture may lose pixels on its way. Where files of any kind are kept, a picture is kept as it is too. */
export function mayScaleDown(collection: FileCollection, type: FileMeta['type']): boolean {
  const { largest, whole } = kindOf(collection, type)
  return !largest && !whole
}

/** Refuses a file that is too large or not what it has to be; asked before the upload and again after it. */
export function checkFile(
  collection: FileCollection,
  type: FileMeta['type'],
  { name, size, mime }: { name: string; size: number; mime: string },
): void {
  if (collection === 'Documents' && size === 0) refuse('empty-file')
  if (size > sizeLimit(collection, type, name)) {
    const reason = collection === 'Images' ? 'file-too-large' : 'document-too-large'
    refuse(reason, { limit: sizeLimitText(collection, type, name) })
  }
  const { largest, largestVideo } = kindOf(collection, type)
  if (largest || mime.startsWith('image/')) return
  if (!largestVideo) refuse('not-a-picture')
  if (!mime.startsWith('video/')) refuse('not-a-picture-or-video')
}
