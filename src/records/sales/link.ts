import { checkoutLink, type SignUp } from '../links/checkoutLink'
import type { Professional } from '../people'

/** Where the service is found. */
export interface Site {
  /** Serves everybody where the service has no domain with subdomains. */
  webAddress: string
  mainDomain?: string
  /** That of this build of the application. */
  subdomain?: string
}

/** The link by which people buy a professional's plan or product, or join him without either. */
export function signUpLinkOf(leader: Professional, signUp: SignUp, site: Site): string {
  return checkoutLink(addressOf(leader, site), leader.personalData.subdomain ?? '', signUp)
}

function addressOf({ personalData, preferences }: Professional, site: Site): string {
  const { app_saas, customDomain } = preferences.terms ?? {}
  if (app_saas && customDomain) return `https://${customDomain}`
  if (!site.mainDomain) return site.webAddress
  const hasOwnApp = personalData.linkToStores?.android
  return `https://${hasOwnApp ? personalData.subdomain : site.subdomain}.${site.mainDomain}`
}
