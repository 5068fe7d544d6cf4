import type { SignUp } from '@/records'
import { signUpLinkOf } from '@/records/sales'
import { isCordova } from '@/shell/device/phone'
import { surroundings } from '@/shell/device/surroundings'
import { getAppliedLanguage } from '@/shell/language'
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

/** By which people join the signed-in person's team, each in the language of his own browser. */
export function joiningLink(signUp: SignUp): string {
  const { mainDomain, subdomain } = publicSettings
  const site = { webAddress: webAddress(), mainDomain, subdomain }
  return signUpLinkOf(ownProfessional()!, signUp, site)
}

/** The same in the language of the screen: `offerLink({ product: plan._id })`. */
export const offerLink = (signUp: SignUp) => joiningLink({ ...signUp, lang: getAppliedLanguage() })
