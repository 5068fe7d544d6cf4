import { is } from '@backend/engine/shapes'
import { json, text, webAddress, type Environment } from '@backend/environment'
import type { OutsideServices, PublicService, ServiceAccount } from '@/records/outside'

type Setting = [key: string, url: string, usualUrl: string]

/**
 * For each service the settings that hold its key and its address, and the usual address. These keys may be seen in
 * browsers.
 */
const open: Record<PublicService, Setting> = {
  amplitude: ['AMPLITUDE_API_KEY', 'AMPLITUDE_URL', 'https://api2.amplitude.com'],
  mixpanel: ['MIXPANEL_TOKEN', 'MIXPANEL_URL', 'https://api.mixpanel.com'],
  intercom: ['INTERCOM', 'INTERCOM_URL', 'https://widget.intercom.io'],
  hubspot: ['HUBSPOT', 'HUBSPOT_URL', 'https://js.hs-scripts.com'],
  webAnalytics: ['WEB_ANALYTICS', 'WEB_ANALYTICS_URL', 'https://www.googletagmanager.com'],
  tagManager: ['TAG_MANAGER', 'TAG_MANAGER_URL', 'https://www.googletagmanager.com'],
  clarity: ['CLARITY', 'CLARITY_URL', 'https://www.clarity.ms'],
  adPixel: ['AD_PIXEL', 'AD_PIXEL_URL', 'https://connect.facebook.net'],
}

/** The same for services whose keys never leave the backend. */
const secret = {
  crm: ['HUBSPOT_TOKEN', 'HUBSPOT_API_URL', 'https://api.hubapi.com'],
  push: ['ONESIGNAL_API_KEY', 'ONESIGNAL_URL', 'https://api.onesignal.com'],
} satisfies Record<string, Setting>

export interface OutsideAccounts {
  open: OutsideServices
  crm?: ServiceAccount
  push?: ServiceAccount & { appId?: string }
}

const articles = is.dictionary(is.either([is.text(), is.number()]))

export function readOutsideAccounts(read: Environment): OutsideAccounts {
  const account = ([keyName, urlName, usualUrl]: Setting) => {
    const key = read(keyName, text)
    const url = read(urlName, webAddress) ?? usualUrl
    return key ? { key, url } : undefined
  }
  const push = account(secret.push)
  const listed = Object.entries({
    ...Object.fromEntries(Object.entries(open).map(([name, setting]) => [name, account(setting)])),
    sessionReplay: read('AMPLITUDE_REPLAY_SCRIPT', webAddress),
    adConversion: read('AD_CONVERSION', text),
    articles: read('INTERCOM_ARTICLES', json(articles, '{"clientStatuses":123}')),
  })
  return {
    open: Object.fromEntries(listed.filter(([, value]) => value)),
    crm: account(secret.crm),
    push: push && { ...push, appId: read('ONESIGNAL_APP_ID', text) },
  }
}
