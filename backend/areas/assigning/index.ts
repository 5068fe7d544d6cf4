/*
 * Joins the area's client methods and lists with its follow-up job, its start-up step and the
 * `later` parts of work done in rounds.
 */
import { together } from '@backend/engine'
import { errands } from './errands'
import { manyClients } from './manyClients'
import { oneClient } from './oneClient'
import { placement, startNextProgram, weeksOfOlderFolders } from './programs'
import { removal } from './tasks'
import { replacement } from './updating'

/**
 * The area's own code calls `placement.run` and `removal.run` directly, so just their `later`
 * parts are registered here.
 */
export const assigning = together(errands, manyClients, oneClient, {
  nextProgramStarts: startNextProgram,
  placeLater: placement.later,
  replaceLater: replacement.later,
  takeAwayLater: removal.later,
  weeksOfOlderFolders,
})
