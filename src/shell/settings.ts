import { version } from '../../package.json'

/** The subdomain of the application that belongs to nobody in particular. */
export const DOMAIN_QUELVO = 'app'

/** Decided when the application is built, and open to everybody. */
export const publicSettings = {
  appVersion: version,
  /** Names the professional in a build that is made for one alone. */
  subdomain: import.meta.env.VITE_SUBDOMAIN ?? DOMAIN_QUELVO,
  /** The domain under which the subdomains lie; without it links lead to where the application runs. */
  mainDomain: import.meta.env.VITE_MAIN_DOMAIN,
  /** Id of the one account with which the service shows itself to the public. */
  demoAccount: import.meta.env.VITE_DEMO_ACCOUNT,
  /** Answers in which country a device is; without it nobody is asked. */
  ipLocationUrl: import.meta.env.VITE_IP_LOCATION_URL,
  /** Pages that play a video, in Spanish, on the payments and on their account; without them none is offered. */
  paymentsTutorial: import.meta.env.VITE_PAYMENTS_TUTORIAL,
  paymentAccountTutorial: import.meta.env.VITE_PAYMENT_ACCOUNT_TUTORIAL,
}

/** The platform's own names at the payment provider; neither is a secret. Those of the machine come first. */
export const STRIPEPUBLISHABLEKEY =
  import.meta.env.STRIPE_PUBLISHABLE_KEY ?? import.meta.env.VITE_STRIPE_PUBLISHABLE_KEY
export const STRIPECLIENTID = import.meta.env.STRIPE_CLIENT_ID ?? import.meta.env.VITE_STRIPE_CLIENT_ID

/** Where professionals open their accounts at the payment provider; without it, on the local provider's pages. */
export const STRIPECONNECTURL = import.meta.env.VITE_STRIPE_CONNECT_URL
