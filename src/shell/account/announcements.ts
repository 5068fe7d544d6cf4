import type { RouteLocationNormalized } from 'vue-router'
import { Session } from '@/realtime'
import type { Campaign } from '@/records'
import { now } from '@/shell/clock'
import { isProfessional } from '@/shell/live'
import { isMobile } from '@/shell/device/screen'

declare module '@/realtime/session' {
  interface SessionKeys {
    /** The professional has folded the banner. */
    isCampaignBannerClosed: boolean
  }
}

Session.keep('isCampaignBannerClosed')

/** Whether a page shows the banner of what the service announces to its professionals. */
export function showsAnnouncement(
  campaigns: readonly Campaign[],
  route: Pick<RouteLocationNormalized, 'name' | 'query'>,
): boolean {
  const banner = campaigns.find(({ type }) => type === 'banner')
  if (!banner || !isProfessional() || (banner.endDate && banner.endDate <= now())) return false
  if (isMobile()) return route.name === 'dashboardProfessional'
  return !route.query.promoCode && (!banner.routes || banner.routes.includes(String(route.name)))
}
