import { together } from '@backend/engine'
import { look } from './look'
import { customMetrics } from './customMetrics'
import { preferences } from './preferences'
import { profile } from './profile'
import { publicSide } from './publicSide'
import { team } from './team'

export const settings = together(look, profile, preferences, customMetrics, publicSide, team)
