/*
 * Declares the tracking event for payments, grouped under `payments`.
 */
import { trackingEvents } from '@/shell/tracking'

export const TRACKING_EVENTS = trackingEvents({ payments: ['PRO_PAYMENTS_GENERAL_S'] })
