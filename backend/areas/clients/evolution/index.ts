/*
 * Joins the methods for entries and metrics into one group.
 */
import { together } from '@backend/engine'
import { entries } from './entries'
import { metrics } from './metrics'

export const evolution = together(entries, metrics)
