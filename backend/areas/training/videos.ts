import { refuse, teamOf, vimeoStill, youtubeStill, type Caller, type Readers } from '@/records'
import type { VideoMethods } from '@/records/contract/videos'
import { waiting, type Area, type MethodsOf } from '@backend/engine/area'
import { text } from '@backend/engine/given'

type Library = 'Exercises' | 'Recipes' | 'VideoSessions'

const methods = {
  'exercise.updateThumbnail': keepStill('Exercises'),
  'recipes.updateThumbnail': keepStill('Recipes'),
  'videoSession.updateThumbnail': keepStill('VideoSessions'),
} satisfies MethodsOf<VideoMethods>

export const videos: Area = { methods }

function keepStill(library: Library) {
  return waiting<keyof VideoMethods, string | undefined>(
    async (context, id) => {
      const address = videoOf(context, library, id)
      return youtubeStill(address) ?? (await vimeoStill(address))
    },
    (context, thumbnailUrl, id) => {
      videoOf(context, library, id)
      if (thumbnailUrl) context.store[library].update(id, { thumbnailUrl })
    },
  )
}

/** The video's address, for the team that owns the item and, with the service's own items, for every team. */
function videoOf(context: Caller & { store: Readers }, library: Library, id: string): string {
  const item = context.store[library].get(text(id))
  const team = teamOf(context)
  if (!item || !team || (item.team !== team && !item.public)) refuse('not-allowed')
  return text(item.url ?? '')
}
