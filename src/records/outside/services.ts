import { escaped } from '@/records/links/webAddresses'

/** Our account with a service beyond us, and where that service is reached. */
export interface ServiceAccount {
  key: string
  url: string
}

export type PublicService =
  'amplitude' | 'mixpanel' | 'intercom' | 'hubspot' | 'webAnalytics' | 'tagManager' | 'clarity' | 'adPixel'

export type HelpArticle = 'clientStatuses' | 'workoutModes' | 'referrals'

/** What every page may know. A service without a key is not listed. */
export interface OutsideServices extends Partial<Record<PublicService, ServiceAccount>> {
  /** Address of the product analytics' plug-in that records sessions. */
  sessionReplay?: string
  /** The advertising account in which the web analytics count registrations. */
  adConversion?: string
  /** Their ids in the support chat. */
  articles?: Partial<Record<HelpArticle, string | number>>
}

/** What the tag manager counts where no script runs, such as in a mail. Nothing without an account. */
export function noScriptFrame(account?: ServiceAccount): string {
  if (!account) return ''
  const address = escaped(`${account.url}/ns.html?id=${encodeURIComponent(account.key)}`)
  return `<noscript><iframe src="${address}" height="0" width="0" style="display:none"></iframe></noscript>`
}

/** What is posted to a service. */
export interface ServiceRequest {
  address: string
  body: string | URLSearchParams
  headers?: Record<string, string>
}
