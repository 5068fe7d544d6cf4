/*
 * Declares the wizard's tracking event, `CREATE_SESSION`, in the group `createContent`.
 */
import { trackingEvents } from '@/shell/tracking'

export const TRACKING_EVENTS = trackingEvents({ createContent: ['CREATE_SESSION'] })
