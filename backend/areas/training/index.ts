import { together } from '@backend/engine'
import { videos } from './videos'
import { videoSessions } from './videoSessions'

// prettier-ignore
export const training = together(
  videos,
  videoSessions,
)
