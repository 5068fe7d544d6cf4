/*
 * Declares the events for searching and assigning groups of plans.
 */
import { trackingEvents } from '@/shell/tracking'

export const events = trackingEvents({
  nutrition: ['PRO_CLIENTS_NUTRITION_SEARCH_GROUP_OF_PLANS', 'PRO_CLIENTS_NUTRITION_ASSIGN_GROUP_COMPLETE'],
}).nutrition
