/*
 * Merges two sets of entries into the one the backend registers.
 */
import { together } from '@backend/engine'
import { queue } from './queue'
import { uses } from './uses'

export const library = together(queue, uses)
