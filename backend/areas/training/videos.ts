import { teamOf, vimeoStill, youtubeStill } from '@/records'
import { staff } from '@backend/access'
import { is, method } from '@backend/engine'

/**
 * Each method stores the still image of an item's video with the item, so that lists don't have to look it up again.
 */
export const videos = {
  'exercise.updateThumbnail': keepStill('Exercises'),
  'recipes.updateThumbnail': keepStill('Recipes'),
  'videoSession.updateThumbnail': keepStill('VideoSessions'),
}

function keepStill(library: 'Exercises' | 'Recipes' | 'VideoSessions') {
  return method({
    who: staff,
    // The platform's items can be used by every team.
    args: [is.record(library, (caller, item) => item.team === teamOf(caller) || Boolean(item.public))],
    async prepare(_, { url }) {
      const address = String(url ?? '')
      return youtubeStill(address) ?? (await vimeoStill(address))
    },
    run({ store, prepared: thumbnailUrl }, { _id }) {
      if (thumbnailUrl) store[library].update(_id, { thumbnailUrl })
    },
  })
}
