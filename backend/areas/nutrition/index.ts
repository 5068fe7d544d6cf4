import { together } from '@backend/engine'
import { clientPlans } from './clientPlans'
import { recording } from './days/recording'
import { scheduling } from './days/scheduling'
import { foods } from './foods'
import { handout } from './handout'
import { plans } from './plans'
import { recipes } from './recipes'

// prettier-ignore
export const nutrition = together(
  clientPlans,
  foods,
  handout,
  plans,
  recipes,
  recording,
  scheduling,
)
