import { together } from '@backend/engine'
import { clientsInNeed } from './clientsInNeed'
import { firstSteps } from './firstSteps'
import { nextTasks } from './nextTasks'
import { quickAccess } from './quickAccess'
import { recentActivity } from './recentActivity/list'

/** The home page of staff. Its lists are loaded when it opens and are not updated live. */
// prettier-ignore
export const dashboard = together(
  clientsInNeed,
  firstSteps,
  nextTasks,
  quickAccess,
  recentActivity,
)
