import type { Professional } from '@/records'
import { surroundings } from '@/shell/device/surroundings'

type Links = Professional['personalData']['linkToStores']

/** The store's page of the app that a client should have: the professional's own app, or else the common one. */
export function storeOf(links: Links, system: string): string {
  const { appStore, playStore } = surroundings.clientApp
  return system === 'iOS' ? (safe(links?.ios) ?? appStore) : (safe(links?.android) ?? playStore)
}

/** The store's page in a language. Where the address names a country, the language takes its place; "en" is none. */
export function localStoreOf(links: Links, system: string, language: string): string {
  const address = storeOf(links, system)
  if (system === 'iOS') return language === 'en' ? address : address.replace('/us/', `/${language}/`)
  const page = new URL(address)
  page.searchParams.set('hl', language)
  return page.href
}

/**
 * Where a phone that asks for a professional's app is sent: the address of a store, "stay" for a system without such
 * apps, or else "home".
 */
export function redirectOf(links: Links, system: string): string {
  if (system === 'Windows Phone') return 'stay'
  if (system === 'iOS') return storeOf(links, system)
  return (system === 'Android' && safe(links?.android)) || 'home'
}

/** The package to install without a store. */
export function appFileOf(packageId: string): string {
  return `${surroundings.appFiles}/apps/${packageId}/app-release.apk`
}

/** People type these addresses; one that runs a script must not be opened. */
function safe(address: string | undefined): string | undefined {
  return address && /^https?:\/\//i.test(address) ? address : undefined
}
