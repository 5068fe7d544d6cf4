import { signUpApps } from '@/records/signUp'
import type { Language } from '@/texts'

const env = import.meta.env

/** Where the service's terms stand in each language, when not on the application's own page. */
export const LINK_TERMS: Record<Language, string | undefined> = {
  en: env.VITE_TERMS_EN,
  es: env.VITE_TERMS_ES,
  de: env.VITE_TERMS_DE,
}

/** The store pages of the professionals' phone app. */
export const QUELVO_MANAGER_LINKS_TOSTORES = {
  ios: env.VITE_MANAGER_APP_STORE,
  android: env.VITE_MANAGER_PLAY_STORE,
}

/** The same for its privacy policy. */
export const LINK_PRIVACY: Record<Language, string | undefined> = {
  en: env.VITE_PRIVACY_EN,
  es: env.VITE_PRIVACY_ES,
  de: env.VITE_PRIVACY_DE,
}

/** The apps and the places on the web around the application; whoever builds a release names his own. */
export const surroundings = {
  webAddress: env.VITE_WEB_ADDRESS ?? 'https://app.quelvo.example',
  /** Without one, what leads there is hidden. */
  helpCentre: env.VITE_HELP_CENTRE,
  /** The club's page on the service's website; without it the application shows what the club is. */
  clubPage: env.VITE_CLUB_PAGE,
  /** Keeps the apps that come from no store. */
  appFiles: env.VITE_APP_FILES ?? 'https://files.quelvo.example',
  /** The professionals' phone app. */
  managerApp: env.VITE_MANAGER_APP ?? 'com.quelvo.manager',
  /** The app of all clients whose professional has none of his own. */
  clientApp: {
    packageId: env.VITE_CLIENT_APP ?? 'com.quelvo.client',
    appStore: env.VITE_CLIENT_APP_STORE ?? 'https://apps.quelvo.example/ios',
    playStore: env.VITE_CLIENT_PLAY_STORE ?? 'https://apps.quelvo.example/android',
  },
  /** The app of a professional whose new clients are in it already, and need not be led to a store. */
  appWithoutStorePage: env.VITE_APP_WITHOUT_STORE_PAGE,
  signUpApps: signUpApps({ packageId: env.VITE_SIGN_UP_APP, subdomain: env.VITE_SIGN_UP_SUBDOMAIN }),
}
