import { together } from '@backend/engine'
import { cardio } from './cardio'
import { exercises } from './exercises'
import { videos } from './videos'
import { videoSessions } from './videoSessions'
import { videosOfClients } from './videosOfClients'
import { workouts } from './workouts/workouts'

// prettier-ignore
export const training = together(
  cardio,
  exercises,
  videos,
  videosOfClients,
  videoSessions,
  workouts,
)
