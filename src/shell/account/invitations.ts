import { isCordova } from '@/shell/device/phone'
import { surroundings } from '@/shell/device/surroundings'
import { publicSettings } from '@/shell/settings'
import { ownProfessional } from './account'
import { getLogo } from './brand'

/** Where others reach the application; the phone's own pages have no address to pass on. */
export const webAddress = () => (isCordova() ? surroundings.webAddress : location.origin)

/** In whose name an invitation goes out. Only an application of his own has a professional's address. */
export function invitationBrand() {
  const leader = ownProfessional()
  const { linkToStores, subdomain } = leader?.personalData ?? {}
  return {
    _logoURL: webAddress() + getLogo(),
    _subdomain: linkToStores?.android ? subdomain : publicSettings.subdomain,
  }
}
