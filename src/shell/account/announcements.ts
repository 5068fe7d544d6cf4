import type { RouteLocationNormalized } from 'vue-router'
import { Session } from '@/realtime'
import type { Campaign } from '@/records'
import { now } from '@/shell/clock'
import { isProfessional } from '@/shell/live'
import { isMobile } from '@/shell/device/screen'

declare module '@/realtime/session' {
  interface SessionKeys {
    /** Whether the professional has collapsed the banner. */
    isCampaignBannerClosed: boolean
  }
}

Session.keep('isCampaignBannerClosed')

/** Whether a page shows the banner with the platform's announcement to professionals. */
export function showsAnnouncement(
  campaigns: readonly Campaign[],
  route: Pick<RouteLocationNormalized, 'name' | 'query'>,
): boolean {
  const banner = campaigns.find(({ type }) => type === 'banner')
  if (!banner || !isProfessional() || (banner.endDate && banner.endDate <= now())) return false
  if (isMobile()) return route.name === 'dashboardProfessional'
  return !route.query.promoCode && (!banner.routes || banner.routes.includes(String(route.name)))
}
