import { together } from '@backend/engine'
import { team } from './team'

export const settings = together(team)
