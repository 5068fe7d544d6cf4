import { together } from '@backend/engine'
import { account } from './account'
import { agenda } from './agenda'
import { results } from './results'

/** The queries and methods of a client's own pages. */
// prettier-ignore
export const home = together(
  account,
  agenda,
  results,
)
