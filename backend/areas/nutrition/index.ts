import { together } from '@backend/engine'
import { clientPlans } from './clientPlans'
import { clinicalData } from './clinicalData'
import { recording } from './days/recording'
import { scheduling } from './days/scheduling'
import { foods } from './foods'
import { handout } from './handout'
import { plans } from './plans'
import { groups } from './plans/groups'
import { recipes } from './recipes'

// prettier-ignore
export const nutrition = together(
  clientPlans,
  clinicalData,
  foods,
  groups,
  handout,
  plans,
  recipes,
  recording,
  scheduling,
)
