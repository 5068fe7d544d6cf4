import { together } from '@backend/engine'
import { opening } from './opening'
import { printing } from './printing'
import { results } from './results'

// prettier-ignore
export const workout = together(
  opening,
  printing,
  results,
)
