/*
 * Names the analytics event for activating Stripe from the payments area.
 */
import { trackingEvents } from '@/shell/tracking'

export const TRACKING_EVENTS = trackingEvents({ payments: ['PRO_Payments_general_activate_Stripe'] })
