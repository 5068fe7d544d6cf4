import { together } from '@backend/engine'
import { foods } from './foods'
import { plans } from './plans'
import { recipes } from './recipes'

// prettier-ignore
export const nutrition = together(
  foods,
  plans,
  recipes,
)
