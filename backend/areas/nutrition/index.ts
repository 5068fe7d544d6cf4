import { together } from '@backend/engine'
import { foods } from './foods'

// prettier-ignore
export const nutrition = together(
  foods,
)
