import type { SignUp } from '@/records'
import { signUpLinkOf } from '@/records/sales'
import { ownProfessional } from '@/shell/account/account'
import { webAddress } from '@/shell/account/invitations'
import { getAppliedLanguage } from '@/shell/language'
import { publicSettings } from '@/shell/settings'

/** The link of the signed-in person's team, in the language of the screen: `offerLink({ product: plan._id })`. */
export function offerLink(signUp: SignUp): string {
  const { mainDomain, subdomain } = publicSettings
  const site = { webAddress: webAddress(), mainDomain, subdomain }
  return signUpLinkOf(ownProfessional()!, { ...signUp, lang: getAppliedLanguage() }, site)
}
