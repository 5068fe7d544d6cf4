import { together } from '@backend/engine'
import { comments } from './comments'
import { history } from './history'
import { opening } from './opening'
import { printing } from './printing'
import { results } from './results'

// prettier-ignore
export const workout = together(
  comments,
  history,
  opening,
  printing,
  results,
)
