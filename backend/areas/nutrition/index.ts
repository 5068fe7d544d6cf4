import { together } from '@backend/engine'
import { foods } from './foods'
import { plans } from './plans'

// prettier-ignore
export const nutrition = together(
  foods,
  plans,
)
