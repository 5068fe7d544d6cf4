/*
 * Joins the methods and publications of the settings area into one object, so a new module must be
 * added here.
 */
import { together } from '@backend/engine'
import { collaborators } from './collaborators'
import { customMetrics } from './customMetrics'
import { look } from './look'
import { preferences } from './preferences'
import { profile } from './profile'
import { publicSide } from './publicSide'
import { team } from './team'

export const settings = together(look, profile, preferences, customMetrics, publicSide, team, collaborators)
