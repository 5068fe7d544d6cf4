import { isIOSMobileApp } from '@/shell/device/device'
import { isCordova, openUrlMobileDesktop } from '@/shell/device/phone'
import { surroundings } from '@/shell/device/surroundings'
import { openBare, openInAppBrowser } from '@/shell/outside/phone/inAppBrowser'
import { router } from '@/shell/pages/router'

/** How a phone app opens the club's page: as any address, or as if it were a part of the app. */
export type Way = 'withAddress' | 'bare'

export function enterClub(way: Way = 'withAddress'): void {
  const { clubPage } = surroundings
  if (!isCordova() || !clubPage) void router.push({ name: 'pexoClubHome' })
  else if (way === 'bare') openBare(clubPage)
  else if (isIOSMobileApp()) openInAppBrowser(clubPage, '_system')
  else openUrlMobileDesktop(clubPage)
}
