import { version } from '../../package.json'

/** The subdomain of the general application, which belongs to no single professional. */
export const DOMAIN_QUELVO = 'app'

/** Settings that are fixed when the application is built. Everybody can read them. */
export const publicSettings = {
  appVersion: version,
  /** The professional's subdomain, in a build made for a single professional. */
  subdomain: import.meta.env.VITE_SUBDOMAIN ?? DOMAIN_QUELVO,
  /** The domain of all subdomains. Without it, links lead to the address at which the application runs. */
  mainDomain: import.meta.env.VITE_MAIN_DOMAIN,
  /** The id of the account that is used for public demonstrations. */
  demoAccount: import.meta.env.VITE_DEMO_ACCOUNT,
  /** The address of a service that tells the country of a device. Without it, the country stays unknown. */
  ipLocationUrl: import.meta.env.VITE_IP_LOCATION_URL,
  /** Pages with Spanish video tutorials about payments and the payment account. Without them, none is offered. */
  paymentsTutorial: import.meta.env.VITE_PAYMENTS_TUTORIAL,
  paymentAccountTutorial: import.meta.env.VITE_PAYMENT_ACCOUNT_TUTORIAL,
}

/** The platform's public identifiers at the payment provider. Environment variables without `VITE_` come first. */
export const STRIPEPUBLISHABLEKEY =
  import.meta.env.STRIPE_PUBLISHABLE_KEY ?? import.meta.env.VITE_STRIPE_PUBLISHABLE_KEY
export const STRIPECLIENTID = import.meta.env.STRIPE_CLIENT_ID ?? import.meta.env.VITE_STRIPE_CLIENT_ID

/** The page on which professionals open an account at the payment provider. Without it, a local page is used. */
export const STRIPECONNECTURL = import.meta.env.VITE_STRIPE_CONNECT_URL
