import { hasRole, type SignUp } from '@/records'
import { signUpLinkOf } from '@/records/sales'
import { isCordova } from '@/shell/device/phone'
import { surroundings } from '@/shell/device/surroundings'
import { getAppliedLanguage } from '@/shell/language'
import { caller } from '@/shell/live'
import { publicSettings } from '@/shell/settings'
import { ownProfessional } from './account'
import { getLogo } from './brand'

/** The address at which others can open the application. Within the phone app, `location` isn't a public address. */
export const webAddress = () => (isCordova() ? surroundings.webAddress : location.origin)

/**
 * Logo and subdomain for an invitation. The professional's own subdomain is used only if there is an own phone app.
 */
export function invitationBrand() {
  const leader = ownProfessional()
  const { linkToStores, subdomain } = leader?.personalData ?? {}
  return {
    _logoURL: webAddress() + getLogo(),
    _subdomain: linkToStores?.android ? subdomain : publicSettings.subdomain,
  }
}

/**
 * The link by which people join the signed-in person's team. A collaborator looks after those who join by his link. The
 * page opens in the language of their browser.
 */
export function joiningLink(signUp: SignUp): string {
  const { mainDomain, subdomain } = publicSettings
  const site = { webAddress: webAddress(), mainDomain, subdomain }
  const { user, professional } = caller()
  const sharer = hasRole(user, 'collaborator') && { collaborator: professional!._id }
  return signUpLinkOf(ownProfessional()!, { ...signUp, ...sharer }, site)
}

/** Like `joiningLink`, but the page opens in the current language: `offerLink({ product: plan._id })`. */
export const offerLink = (signUp: SignUp) => joiningLink({ ...signUp, lang: getAppliedLanguage() })
