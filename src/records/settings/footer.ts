import type { Professional } from '../people/professional'

/** The features that can be in the bar at the foot of the clients' phone application. */
export const FOOTER_KEYS = [
  'evolution',
  'nutrition',
  'bookings',
  'videos',
  'store',
  'community',
  'files',
] as const

/** What can be hidden from clients altogether. */
// prettier-ignore
export const CLIENT_APP_OPTIONS = [
  'evolution', 'store',
  'files', 'nutrition',
  'videos', 'summary',
  'bookings', 'community',
] as const

export const APP_FOOTER_TYPES = ['nutrition', 'sessions'] as const

/** How many features the bar has, after its two fixed places. */
export const FOOTER_CHOICES = { least: 2, most: 3 }

export type FooterKey = (typeof FOOTER_KEYS)[number]
export type ClientAppOption = (typeof CLIENT_APP_OPTIONS)[number]
export type AppFooterType = (typeof APP_FOOTER_TYPES)[number]

export interface AppFooter {
  /** In the order in which the bar shows them. */
  footerConfiguration: FooterKey[]
  removeFeaturesConfiguration: ClientAppOption[]
}

type Leader = Pick<Professional, 'preferences' | 'appFooterType'> | undefined

/** What is hidden from clients is neither shown nor sent to them. */
export function offersToClients(leader: Leader, option: ClientAppOption): boolean {
  return !leader?.preferences.appFooter?.removeFeaturesConfiguration?.includes(option)
}

/**
 * Whether the client's menu shows a feature. It has room for either meals or bookings; the other one is found on the
 * account page.
 */
export function isInClientMenu(leader: Leader, option: ClientAppOption): boolean {
  const left = leader?.appFooterType === 'sessions' ? 'nutrition' : 'bookings'
  return option !== left && offersToClients(leader, option)
}

/**
 * Puts a feature into the bar while there is room, or takes it out. In both cases it is no longer hidden from
 * clients.
 */
export function toggleFooterItem(footer: AppFooter, key: FooterKey): AppFooter {
  return {
    footerConfiguration: toggled(footer.footerConfiguration, key).slice(0, FOOTER_CHOICES.most),
    removeFeaturesConfiguration: footer.removeFeaturesConfiguration.filter((hidden) => hidden !== key),
  }
}

export function toggleHiddenOption(footer: AppFooter, key: ClientAppOption): AppFooter {
  if (isInFooter(footer, key)) return footer
  return { ...footer, removeFeaturesConfiguration: toggled(footer.removeFeaturesConfiguration, key) }
}

export function isInFooter({ footerConfiguration }: AppFooter, key: ClientAppOption): boolean {
  return footerConfiguration.some((chosen) => chosen === key)
}

function toggled<Key>(keys: Key[], key: Key): Key[] {
  return keys.includes(key) ? keys.filter((other) => other !== key) : [...keys, key]
}
