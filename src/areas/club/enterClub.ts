import { isCordova, openUrlMobileDesktop } from '@/shell/device/phone'
import { surroundings } from '@/shell/device/surroundings'
import { router } from '@/shell/pages/router'

export function enterClub(): void {
  if (isCordova() && surroundings.clubPage) openUrlMobileDesktop(surroundings.clubPage)
  else void router.push({ name: 'pexoClubHome' })
}
