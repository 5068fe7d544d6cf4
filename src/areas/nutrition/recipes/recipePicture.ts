/*
 * Chooses the picture that stands for a recipe, from its stored thumbnail down to a fixed
 * placeholder, so callers get a usable path even without media.
 */
import type { Recipe } from '@/records/nutrition'
import { imageLink } from '@/shell/account/pictures'
import { getThumbnailUrl } from '@/shell/videoThumbnails'

export const noPicture = '/img/empty_recipe.svg'

export function recipeImage({ _id, thumbnailUrl, url, images }: Recipe): string {
  if (thumbnailUrl) return thumbnailUrl
  // A recipe with a video doesn't fall back to its images: without a thumbnail for the video, the
  // placeholder is used. An empty list of images is truthy, so imageLink is then called with
  // undefined.
  return (url ? getThumbnailUrl(url, { _id, type: 'recipe' }) : images && imageLink(images[0])) || noPicture
}
