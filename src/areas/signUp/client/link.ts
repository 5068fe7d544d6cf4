import type { LocationQuery } from 'vue-router'
import { asWritten } from '@/records'

/** What a sign-up link says. */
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
    /** Mailed to somebody whom the professional has added: it opens his record. */
    key: hash.slice(1),
    mgmCampaign: first('mgmCampaing'),
    mgmClient: first('mgmclient'),
  }
}

/** Where what the link offers is paid for; nothing for one that only invites. */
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
