import { together } from '@backend/engine'
import { videos } from './videos'

export const training = together(videos)
