import type { FileCollection, FileMeta, StoredFile } from '../links/files'

export interface FileMethods {
  /** Makes a file of an upload whose bytes have all arrived; its id is the upload's. */
  storeFile(collection: FileCollection, uploadId: string, name: string, meta: FileMeta): StoredFile
  /** Takes a cover out of the gallery. */
  updatePreviewImage(fileId: string): void
  /** The pictures of the own profile; without an id the present one stays. */
  updateLogoOrImage(professionalId: string, photoId?: string, logoId?: string): void
}

export interface FilePublications {
  /** The covers that the caller has uploaded, in `Images`. */
  liveSessionImages(): void
}
