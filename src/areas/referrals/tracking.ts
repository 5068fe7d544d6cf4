/*
 * Groups the referral events under mgm, where sharing.ts finds PRO_MGM_SHARE.
 */
import { trackingEvents } from '@/shell/tracking'

export const TRACKING_EVENTS = trackingEvents({
  mgm: ['PRO_MGM_LINK', 'PRO_MGM_SHARE', 'PRO_MGM_how_it_works_click'],
})
