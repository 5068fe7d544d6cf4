import { together } from '@backend/engine'
import { account } from './account'
import { agenda } from './agenda'
import { results } from './results'

/** What a client asks for on his own pages. */
// prettier-ignore
export const home = together(
  account,
  agenda,
  results,
)
