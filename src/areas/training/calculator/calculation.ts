/*
 * Holds the calculator's input, result rows and open tab, and makes its empty state.
 */
import type { RmRow } from '@/records/training'

export interface Calculation {
  /** In the reader's unit. */
  weight: number | undefined
  repetitions: number | undefined
  rows: RmRow[]
  tab: 'percent' | 'repetitions'
}

export const nothingCalculated = () => ({ weight: 0, repetitions: 0, rows: [] })
