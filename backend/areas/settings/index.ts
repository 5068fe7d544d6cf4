import { together } from '@backend/engine'
import { customMetrics } from './customMetrics'
import { preferences } from './preferences'
import { profile } from './profile'
import { publicSide } from './publicSide'
import { team } from './team'

export const settings = together(profile, preferences, customMetrics, publicSide, team)
