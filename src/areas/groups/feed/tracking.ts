/*
 * Declares the names of the tracking events for community comment threads.
 */
import { trackingEvents } from '@/shell/tracking'

export const TRACKING_EVENTS = trackingEvents({
  community: ['PRO_COMMUNITY_COMMENT_THREAD', 'PRO_COMMUNITY_COMMENT_THREAD_SEND'],
})
