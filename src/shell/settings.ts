import { version } from '../../package.json'

/** The subdomain of the application that belongs to nobody in particular. */
export const DOMAIN_QUELVO = 'app'

/** Decided when the application is built, and open to everybody. */
export const publicSettings = {
  appVersion: version,
  /** Names the professional in a build that is made for one alone. */
  subdomain: (import.meta.env.VITE_SUBDOMAIN as string | undefined) ?? DOMAIN_QUELVO,
}
