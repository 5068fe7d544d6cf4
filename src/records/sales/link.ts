import { checkoutLink, type SignUp } from '../links/checkoutLink'
import type { Professional } from '../people'

/** Where the service is found. */
export interface Site {
  /** Serves everybody where the service has no domain with subdomains. */
  webAddress: string
  mainDomain?: string
  /** The subdomain for which this copy of the application was built. */
  subdomain?: string
}

/** The link by which people buy a professional's plan or product, or become a client without buying. */
export function signUpLinkOf(leader: Professional, signUp: SignUp, site: Site): string {
  return checkoutLink(addressOf(leader, site), leader.personalData.subdomain ?? '', signUp)
}

function addressOf(leader: Professional, site: Site): string {
  const { linkToStores, subdomain } = leader.personalData
  return serviceAddressOf(leader, linkToStores?.android ? { ...site, subdomain } : site)
}

/** A professional's own domain, or else the service's. */
export function serviceAddressOf({ preferences }: Professional, site: Site): string {
  const { app_saas, customDomain } = preferences.terms ?? {}
  if (app_saas && customDomain) return `https://${customDomain}`
  return site.mainDomain ? `https://${site.subdomain}.${site.mainDomain}` : site.webAddress
}
