import type { SignUp } from '@/records'
import { signUpLinkOf } from '@/records/sales'
import { ownProfessional } from '@/shell/account/account'
import { webAddress } from '@/shell/account/invitations'
import { getAppliedLanguage } from '@/shell/language'
import { publicSettings } from '@/shell/settings'

/** By which people join the signed-in person's team, each in the language of his own browser. */
export function joiningLink(signUp: SignUp): string {
  const { mainDomain, subdomain } = publicSettings
  const site = { webAddress: webAddress(), mainDomain, subdomain }
  return signUpLinkOf(ownProfessional()!, signUp, site)
}

/** The same in the language of the screen: `offerLink({ product: plan._id })`. */
export const offerLink = (signUp: SignUp) => joiningLink({ ...signUp, lang: getAppliedLanguage() })
