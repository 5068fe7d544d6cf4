import type { Professional } from '@/records'
import { surroundings } from '@/shell/device/surroundings'

type Links = Professional['personalData']['linkToStores']

/** Where a client finds the app that he should have: his professional's, or the one for everybody. */
export function storeOf(links: Links, system: string): string {
  const { appStore, playStore } = surroundings.clientApp
  return system === 'iOS' ? (safe(links?.ios) ?? appStore) : (safe(links?.android) ?? playStore)
}

/** The same page in somebody's language. Apple's store goes by countries, and "en" is none. */
export function localStoreOf(links: Links, system: string, language: string): string {
  const address = storeOf(links, system)
  if (system === 'iOS') return language === 'en' ? address : address.replace('/us/', `/${language}/`)
  const page = new URL(address)
  page.searchParams.set('hl', language)
  return page.href
}

/** Where a phone is sent that asks for a professional's app; "stay" where there is none for it, "home" for the rest. */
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
