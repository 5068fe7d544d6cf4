import { imageLink } from '@/shell/account/pictures'
import { getThumbnailUrl } from '@/shell/videoThumbnails'

/** An exercise, or a workout's copy of one. */
export interface Pictured {
  /** Of the library's exercise, which then keeps its video's still image. */
  _id?: string
  url?: string | false | null
  images?: readonly string[] | false | null
  thumbnailUrl?: string | null
}

export function pictureOf({ _id, url, images, thumbnailUrl }: Pictured): string | undefined {
  if (thumbnailUrl) return thumbnailUrl
  const still = url && getThumbnailUrl(url, _id ? { _id, type: 'exercise' } : undefined)
  return still || imageLink(images ? images[0] : undefined)
}
