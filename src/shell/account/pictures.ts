import { fileAddress, type FileVersion } from '@/records'
import { Professionals } from '@/shell/live'

const unknownPerson = '/img/user-profile.png'

/** The address of a stored picture; `undefined` without a file id. */
export function imageLink(fileId: string | undefined, version: FileVersion = 'bigSize'): string | undefined {
  return fileId ? fileAddress('Images', fileId, version) : undefined
}

export const imageProfile = (fileId: string | undefined) => imageLink(fileId) ?? unknownPerson
export const imageProfileThumbnail = (fileId: string | undefined) =>
  imageLink(fileId, 'thumbnail') ?? unknownPerson

/** The file id of a team member's picture. */
export function professionalOwnerImg(professionalId: string): string | undefined {
  return Professionals.get(professionalId)?.personalData.images?.profileId
}

export function getAudioUrl(voiceNoteId: string): string {
  return fileAddress('VoiceNotes', voiceNoteId)
}
