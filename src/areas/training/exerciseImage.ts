import { imageLink } from '@/shell/account/pictures'
import { getAppliedLanguage } from '@/shell/language'
import { getThumbnailUrl } from '@/shell/videoThumbnails'

/** An exercise of the library, an item of a workout, or a member of a superset. */
export interface Pictured {
  thumbnailUrl?: string
  supersetThumbnailUrl?: string
  url?: string | false
  url_provisional?: string | false
  supersetUrl_provisional?: string | false
  images?: string[] | false
  images_provisional?: string[] | false
  supersetImages_provisional?: string[] | false
}

export const noPicture = () => (getAppliedLanguage() === 'es' ? '/img/no_video.jpg' : '/img/no_video_en.png')

export const photosOf = (of: Pictured) =>
  of.images || of.images_provisional || of.supersetImages_provisional || []

/**
 * The address of an exercise's picture: the stored thumbnail, or else the video's, or else the first photo. An
 * exercise with a video never shows a photo, even if the video has no thumbnail. Given the `_id` of a library
 * exercise, the video's thumbnail is also stored there.
 */
export function exerciseImage(of: Pictured, _id?: string): string | undefined {
  const still = of.thumbnailUrl || of.supersetThumbnailUrl
  if (still) return still
  const video = [of.url, of.url_provisional, of.supersetUrl_provisional].find((url) => url && url !== 'false')
  if (video) return getThumbnailUrl(video, _id ? { _id, type: 'exercise' } : undefined)
  return imageLink(photosOf(of)[0]) ?? noPicture()
}
