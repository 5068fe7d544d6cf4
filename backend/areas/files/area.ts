/*
 * Turns finished uploads into file records, lets professionals set their photo and logo, and
 * publishes the caller's session pictures. Storing has two parts: the asynchronous one checks the
 * upload on disk and makes the smaller versions of a picture, then the synchronous one checks the
 * caller's right and inserts the record. Both receive the metadata as the browser sent it, so each
 * passes it through `metaOf`.
 */
import {
  checkFile,
  extensionOf,
  fileTypes,
  hasRole,
  mayUploadFile,
  ownId,
  refuse,
  teamAround,
  unknownType,
  type FileMeta,
  type ImageKind,
} from '@/records'
import type { FileMethods, FilePublications } from '@/records/contract/files'
import { isRecord } from '@/store'
import { waiting, type Area, type Context, type MethodsOf, type PublicationsOf } from '@backend/engine/area'
import { oneOf, text, texts } from '@backend/engine/given'
import { FileFolder, type Arrived } from './folder'
import { makeVersions } from './pictures'

const collections = ['Images', 'Documents', 'VoiceNotes'] as const

export function filesArea(dataDir: string): Area {
  const folder = new FileFolder(dataDir)
  return {
    methods: {
      storeFile: waiting<'storeFile', Arrived>(
        async ({ user }, collection, uploadId, name, meta) => {
          // Knowing an upload's id isn't enough: it must have been sent by the same user.
          if (!user || (await folder.uploaderOf(text(uploadId))) !== user._id) refuse('not-allowed')
          const file = (await folder.arrived(uploadId)) ?? refuse('upload-failed')
          // Takes the type as an argument because a picture that can't be drawn is checked a
          // second time, as a file of unknown type.
          const check = (mime: string) =>
            checkFile(oneOf(collections, collection), metaOf(meta).type, { ...file, name: text(name), mime })
          check(file.mime)
          if (collection !== 'Images' || !file.mime.startsWith('image/')) return file
          if (await makeVersions(folder, uploadId)) return file
          // It begins like a picture and is none: taken only where any file is.
          check(unknownType)
          return { ...file, mime: unknownType }
        },
        (context, { size, mime }, collection, uploadId, name, given) => {
          const { store, now } = context
          const known = store[collection].get(uploadId)
          // A repeated call gets the record of the first one, and its new name and metadata are
          // ignored.
          if (known) return known
          const meta = metaOf(given)
          if (meta.type === 'fromChat' && mime.startsWith('video/')) meta.type = 'chatVideo'
          const file = {
            _id: uploadId,
            name,
            size,
            extension: extensionOf(name),
            mime,
            owner: ownId(context) ?? refuse('not-allowed'),
            team: teamAround(context) ?? refuse('not-allowed'),
            meta: { ...meta, createdAt: now },
          }
          // The right is judged on the finished record, whose owner and team come from the
          // caller's context and not from the arguments.
          if (!mayUploadFile(context, collection, file, store)) refuse('not-allowed')
          store[collection].insert(file)
          return file
        },
      ),

      updateLogoOrImage(context, professionalId, photoId, logoId) {
        const { store, user, professional } = context
        if (!professional || professional._id !== professionalId) refuse('not-allowed')
        if (photoId) {
          checkOwnPicture(context, photoId, 'profilePhoto')
          store.Professionals.update(professional._id, { 'personalData.images.profileId': photoId })
        }
        if (logoId) {
          // The brand is the team's, and its owner's to change.
          if (!hasRole(user, 'professional')) refuse('not-allowed')
          // Checked before the update, so that a refused logo isn't written.
          checkOwnPicture(context, logoId, 'logo')
          store.Professionals.update(professional._id, { 'personalData.images.logoId': logoId })
        }
      },
    } satisfies MethodsOf<Omit<FileMethods, 'updatePreviewImage'>>,

    publications: {
      liveSessionImages: ({ professional }) => {
        if (!professional) refuse('not-allowed')
        // `unlisted: null` leaves out pictures taken from the gallery, though their records and
        // files remain.
        return [
          { from: 'Images', where: { owner: professional._id, 'meta.type': 'liveSession', unlisted: null } },
        ]
      },
    } satisfies PublicationsOf<FilePublications>,
  }
}

function checkOwnPicture(context: Context, id: string, type: ImageKind): void {
  const picture = context.store.Images.get(text(id))
  // A missing picture has no type, so the second test refuses it too.
  if (picture?.owner !== ownId(context) || picture?.meta.type !== type) refuse('not-allowed')
}

const textFields = [
  'professionalId',
  'clientId',
  'team',
  'groupId',
  'conversation',
  'from',
  'to',
  'duration',
  'name',
  'description',
] as const

/** Only what the table of kinds knows, and of the right type. */
function metaOf(given: FileMeta): FileMeta {
  if (!isRecord(given)) refuse('invalid-argument')
  const meta: FileMeta = {}
  if (given.type) meta.type = oneOf(fileTypes, given.type)
  // Empty values are left out, so a field that is present holds a text that isn't empty.
  for (const field of textFields) if (given[field]) meta[field] = text(given[field])
  const { visibleAllClients: visible } = given
  // Compared with undefined because false is a valid value. Anything but a boolean has to be a
  // list of texts.
  if (visible !== undefined) meta.visibleAllClients = typeof visible === 'boolean' ? visible : texts(visible)
  return meta
}
