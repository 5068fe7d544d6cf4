import { shallowReactive } from 'vue'
import { vimeoStill, youtubeStill } from '@/records'
import { isProfessionalOrCollaborator, qvCall } from './live'

/** The kinds of library items that store their still image, with the method that stores it. */
const keepers = {
  exercise: 'exercise.updateThumbnail',
  recipe: 'recipes.updateThumbnail',
  videoSession: 'videoSession.updateThumbnail',
} as const

const vimeoStills = shallowReactive(new Map<string, string>())
/** Addresses and items already handled. Lists ask again whenever they are drawn. */
const tried = new Set<string>()

/**
 * The still image of a video, for an item that has none stored yet; it is then stored. Some images have to be looked
 * up first: the result is `undefined` until then, and the component is drawn again when the image is known.
 */
export function getThumbnailUrl(
  address: string,
  item?: { _id: string; type: keyof typeof keepers },
): string | undefined {
  const still = youtubeStill(address) ?? vimeoStills.get(address)
  if (!still)
    void once(address, async () => {
      const found = await vimeoStill(address)
      if (found) vimeoStills.set(address, found)
    })
  else if (item && isProfessionalOrCollaborator()) {
    void once(`${item.type} ${item._id}`, () => qvCall(keepers[item.type], item._id))
  }
  return still
}

async function once(name: string, work: () => Promise<void>): Promise<void> {
  if (tried.has(name)) return
  tried.add(name)
  await work().catch((error: unknown) => console.error(`Error updating the thumbnail of ${name}:`, error))
}
