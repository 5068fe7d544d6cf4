/*
 * Joins the queries, methods and hourly reminder of booking into one exported value.
 */
import { together } from '@backend/engine'
import { appointments } from './appointments'
import { tellOfComingSessions } from './notices'
import { places } from './places'
import { shownSessions } from './shown'

export const booking = together(shownSessions, places, appointments, { tellOfComingSessions })
