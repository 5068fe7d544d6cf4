import { together } from '@backend/engine'
import { clientsInNeed } from './clientsInNeed'
import { firstSteps } from './firstSteps'
import { nextTasks } from './nextTasks'
import { quickAccess } from './quickAccess'
import { recentActivity } from './recentActivity/list'

/** The home page of those who work here. Its lists are asked for when it opens; none of them is followed. */
// prettier-ignore
export const dashboard = together(
  clientsInNeed,
  firstSteps,
  nextTasks,
  quickAccess,
  recentActivity,
)
