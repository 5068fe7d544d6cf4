import { together } from '@backend/engine'
import { errands } from './errands'
import { manyClients } from './manyClients'
import { oneClient } from './oneClient'
import { startNextProgram } from './programs'

export const assigning = together(errands, manyClients, oneClient, {
  nextProgramStarts: startNextProgram,
})
