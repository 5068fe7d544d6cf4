import { together } from '@backend/engine'
import { publishProgramDay } from './programDays'
import { programs } from './programs'
import { feed } from './feed'
import { reading } from './reading'
import { results } from './results'
import { saving } from './saving'
import { training } from './training'

// prettier-ignore
export const groups = together(
  programs,
  feed,
  reading,
  results,
  saving,
  training,
  { publishProgramDay },
)
