import type { LocationQuery } from 'vue-router'
import { asWritten } from '@/records'

/** The contents of a sign-up link. */
export type SignUpLink = ReturnType<typeof readLink>

export function readLink(query: LocationQuery, hash = '') {
  const first = (name: string) => [query[name]].flat()[0] ?? undefined
  const [product, addon, email] = ['product', 'addon', 'email'].map((name) => first(name) || undefined)
  return {
    product,
    planId: product === 'invitation' ? undefined : product,
    addon,
    email: email?.trim().toLowerCase(),
    name: asWritten((email && first('name')) || ''),
    surname: asWritten((email && first('surname')) || ''),
    tags: Object.keys(query)
      .filter((name) => /^tags\[\d*\]$/.test(name))
      .flatMap((name) => query[name] ?? [])
      .filter((tag) => tag !== null),
    /**
     * The secret key in a link that was mailed to a client whom the professional has added: it gives access to the
     * client's record.
     */
    key: hash.slice(1),
    mgmCampaign: first('mgmCampaing'),
    mgmClient: first('mgmclient'),
  }
}

/** The page on which the link's offer is paid for; undefined if the link only invites. */
export function checkoutOf({ planId, addon }: SignUpLink, subdomain: string) {
  const params = { subdomain }
  if (planId) return { name: 'checkoutPay', params, query: { product: planId } }
  return addon ? { name: 'checkoutPayAddon', params, query: { addon } } : undefined
}

/** The property by which the visit is counted. */
export function kindOfLink({ email, product, addon }: SignUpLink): string {
  if (!email) return 'link'
  return product || addon ? 'link_invitation_with_sales' : 'link_invitation_withouth_sales'
}
