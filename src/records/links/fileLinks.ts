import type { FileCollection } from './files'

/** A picture as it was uploaded, to look at, or small for lists. Other files have only the original. */
export type FileVersion = 'original' | 'bigSize' | 'thumbnail'

/** Where the file service hands out a file. The content behind an address never changes. */
export function fileAddress(
  collection: FileCollection,
  id: string,
  version: FileVersion = 'original',
): string {
  return `/cdn/storage/${collection}/${id}/${version}/${id}`
}
