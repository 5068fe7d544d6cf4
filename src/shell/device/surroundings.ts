import { signUpApps } from '@/records/signUp'
import type { Language } from '@/texts'

const env = import.meta.env

/** The addresses of the terms of service in each language. Without one, the application's own page is used. */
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

/** The addresses of the privacy policy, in the same way. */
export const LINK_PRIVACY: Record<Language, string | undefined> = {
  en: env.VITE_PRIVACY_EN,
  es: env.VITE_PRIVACY_ES,
  de: env.VITE_PRIVACY_DE,
}

/** The phone apps and websites that belong to the application. They can be set for each build. */
export const surroundings = {
  webAddress: env.VITE_WEB_ADDRESS ?? 'https://app.quelvo.example',
  /** Without a help centre, links to it are hidden. */
  helpCentre: env.VITE_HELP_CENTRE,
  /** The club's page on the platform's website. Without it, the application itself describes the club. */
  clubPage: env.VITE_CLUB_PAGE,
  /** The website with the apps that are not in an app store. */
  appFiles: env.VITE_APP_FILES ?? 'https://files.quelvo.example',
  /** The professionals' phone app. */
  managerApp: env.VITE_MANAGER_APP ?? 'com.quelvo.manager',
  /** The app for all clients whose professional has no own app. */
  clientApp: {
    packageId: env.VITE_CLIENT_APP ?? 'com.quelvo.client',
    appStore: env.VITE_CLIENT_APP_STORE ?? 'https://apps.quelvo.example/ios',
    playStore: env.VITE_CLIENT_PLAY_STORE ?? 'https://apps.quelvo.example/android',
  },
  /** The app of a professional whose clients sign up within it, so they need no link to an app store. */
  appWithoutStorePage: env.VITE_APP_WITHOUT_STORE_PAGE,
  signUpApps: signUpApps({ packageId: env.VITE_SIGN_UP_APP, subdomain: env.VITE_SIGN_UP_SUBDOMAIN }),
}
