import { storeOf } from '@/areas/accounts'
import { ownProfessional } from '@/shell/account/account'
import { openUrlMobileDesktop } from '@/shell/device/phone'

/** Opens the store's page of the app that this client should have. */
export function redirectToNewQuelvoLink(): void {
  const system = /iPad|iPhone|iPod|Macintosh/.test(navigator.userAgent) ? 'iOS' : 'Android'
  openUrlMobileDesktop(storeOf(ownProfessional()?.personalData.linkToStores, system))
}
