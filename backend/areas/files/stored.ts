import {
  checkFile,
  extensionOf,
  fileTypes,
  hasRole,
  maySeeFile,
  mayUploadFile,
  ownId,
  refuse,
  teamAround,
  unknownType,
  updatePreviewImage,
  type FileMeta,
  type ImageKind,
  type StoredFile,
} from '@/records'
import { DOCUMENT_LIMITS } from '@/records/forms'
import { ownProfile, signedIn, staff } from '@backend/access'
import { is, method, publication, query } from '@backend/engine'
import { FileFolder } from './folder'
import { makeVersions } from './pictures'
import { countBytes } from './uploads'

/** The id of a picture that the caller has uploaded for this purpose. */
export const ownPicture = (type: ImageKind) =>
  is.record('Images', (caller, { owner, meta }) => owner === ownId(caller) && meta.type === type)

const coversOf = (owner: string) => ({ owner, 'meta.type': 'liveSession', unlisted: null })

const note = is.optional(is.text())

/** Accepts only the types in the table of file types, and leaves out empty fields. */
const fileMeta = is.transformed(
  is.object({
    type: is.optional(is.oneOf(fileTypes)),
    professionalId: note,
    clientId: note,
    team: note,
    groupId: note,
    conversation: note,
    from: note,
    to: note,
    duration: note,
    name: note,
    description: is.optional(is.text(DOCUMENT_LIMITS.description)),
    visibleAllClients: is.optional(is.either([is.boolean, is.list(is.text())])),
  }),
  (meta): FileMeta =>
    Object.fromEntries(Object.entries(meta).filter(([, value]) => value !== undefined && value !== '')),
)

export const files = {
  /** Creates the file's record when the upload is complete. The record gets the upload's id. */
  storeFile: method({
    who: signedIn,
    args: [is.oneOf(['Images', 'Documents', 'VoiceNotes']), is.id, is.text(), fileMeta],
    async prepare({ user, store, settings, address }, collection, uploadId, name, meta) {
      const folder = new FileFolder(settings.dataDir)
      if ((await folder.uploaderOf(uploadId)) !== user._id) refuse('not-allowed')
      const file = (await folder.arrived(uploadId)) ?? refuse('upload-failed')
      const check = (mime: string) => checkFile(collection, meta.type, { ...file, name, mime })
      check(file.mime)
      if (store[collection].get(uploadId)) return file
      const isPicture = collection === 'Images' && file.mime.startsWith('image/')
      const shownBytes = isPicture ? await makeVersions(folder, uploadId, user._id, address) : undefined
      await folder.flush(uploadId)
      if (!isPicture) return file
      if (shownBytes !== undefined) return { ...file, shownBytes }
      // The file begins like a picture but can't be read as one. It is accepted only where files of any type are.
      check(unknownType)
      return { ...file, mime: unknownType }
    },
    run(context, collection, uploadId, name, meta): StoredFile {
      const { store, user, now, prepared } = context
      const known = store[collection].get(uploadId)
      if (known) return known
      const isVideo = prepared.mime.startsWith('video/')
      if (isVideo && meta.type === 'fromChat') meta.type = 'chatVideo'
      if (isVideo && meta.type === 'fromCommunity') meta.type = 'videoCommunity'
      const file = {
        _id: uploadId,
        name,
        size: prepared.size,
        extension: extensionOf(name),
        mime: prepared.mime,
        owner: ownId(context) ?? refuse('not-allowed'),
        team: teamAround(context) ?? refuse('not-allowed'),
        meta: { ...meta, createdAt: now },
      }
      if (!mayUploadFile(context, collection, file, store)) refuse('not-allowed')
      if ('shownBytes' in prepared) countBytes(context, user._id, prepared.shownBytes, context.address)
      store[collection].insert(file)
      return file
    },
  }),

  /** Sets the caller's profile photo and logo. One that is not sent stays as it is. */
  updateLogoOrImage: method({
    who: staff,
    args: [ownProfile, is.optional(ownPicture('profilePhoto')), is.optional(ownPicture('logo'))],
    run({ store, user }, { _id }, photo, logo) {
      // The logo belongs to the team, so only the team's leader may change it.
      if (logo && !hasRole(user, 'professional')) refuse('not-allowed')
      if (photo) store.Professionals.update(_id, { 'personalData.images.profileId': photo._id })
      if (logo) store.Professionals.update(_id, { 'personalData.images.logoId': logo._id })
    },
  }),

  updatePreviewImage: method({
    who: staff,
    args: [is.idOf(ownPicture('liveSession'))],
    run: updatePreviewImage,
  }),

  /** The pictures for live sessions that the caller has uploaded. */
  liveSessionImages: publication({
    who: staff,
    args: [],
    run: ({ professional }) => [{ from: 'Images', where: coversOf(professional._id) }],
  }),

  'images.getAllLiveSessionImages': query({
    who: staff,
    args: [],
    run: ({ store, professional }) =>
      store.Images.find(coversOf(professional._id), { sort: { 'meta.createdAt': 1 } }),
  }),

  /** Leaves out pictures that are deleted or that the caller may not see. */
  'images.getByIds': query({
    who: signedIn,
    args: [is.list(is.id)],
    run: (context, ids) =>
      ids
        .flatMap((id) => context.store.Images.get(id) ?? [])
        .filter((file) => maySeeFile(context, 'Images', file, context.store)),
  }),
}
