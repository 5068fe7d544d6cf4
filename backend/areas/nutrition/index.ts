import { together } from '@backend/engine'
import { clientPlans } from './clientPlans'
import { foods } from './foods'
import { plans } from './plans'
import { recipes } from './recipes'

// prettier-ignore
export const nutrition = together(
  clientPlans,
  foods,
  plans,
  recipes,
)
