import { together } from '@backend/engine'
import { publicSide } from './publicSide'
import { team } from './team'

export const settings = together(publicSide, team)
