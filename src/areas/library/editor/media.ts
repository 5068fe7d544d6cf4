import { mostPhotos } from '@/records/library'

export type PhotoType = 'exercisePhoto' | 'recipePhoto'

interface Media {
  url: string | false
  images: string[] | false
}

/** What people have entered. A link or photos stay here while another medium is chosen, and are not saved. */
export interface MediaForm {
  medium: 'video' | 'image' | 'none'
  link: string
  /** By slot. */
  photos: (string | undefined)[]
}

/** A new item begins with a video. */
export function mediaFormOf(item?: Media): MediaForm {
  const photos = item?.images || []
  return {
    medium: !item || item.url ? 'video' : photos.length > 0 ? 'image' : 'none',
    link: item?.url || '',
    photos: Array.from({ length: mostPhotos }, (_, slot) => photos[slot]),
  }
}

export function mediaOf({ medium, link, photos }: MediaForm): Media {
  return {
    url: medium === 'video' && link.trim(),
    images: medium === 'image' && photos.filter((id) => id !== undefined),
  }
}
