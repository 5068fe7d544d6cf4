import { together } from '@backend/engine'
import { achievements } from './achievements'
import { entries } from './entries'
import { metrics } from './metrics'

export const evolution = together(achievements, entries, metrics)
