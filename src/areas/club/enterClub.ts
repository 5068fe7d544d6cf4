import { isIOSMobileApp } from '@/shell/device/device'
import { isCordova } from '@/shell/device/phone'
import { surroundings } from '@/shell/device/surroundings'
import { openInAppBrowser } from '@/shell/outside/phone/inAppBrowser'
import { router } from '@/shell/pages/router'

/** How a phone app opens the club's page: as any address, or as if it were a part of the app. */
const ways = {
  withAddress: { ios: ['_system', 'location=yes'], other: ['_system', 'location=yes'] },
  bare: { ios: ['_blank', 'location=no'], other: ['_system', 'hideurlbar=yes'] },
} as const

export type Way = keyof typeof ways

export function enterClub(way: Way = 'withAddress'): void {
  const { clubPage } = surroundings
  if (!isCordova() || !clubPage) void router.push({ name: 'pexoClubHome' })
  else if (isIOSMobileApp()) openInAppBrowser(clubPage, ways[way].ios[0], ways[way].ios[1])
  else window.open(clubPage, ...ways[way].other)
}
