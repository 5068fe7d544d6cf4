import { together } from '@backend/engine'
import { queue } from './queue'

export const library = together(queue)
