import { resolve } from 'node:path'
import { CARD_FEES, type CardFee } from '@/records/sales/provider'
import { is } from './engine/shapes'
import {
  environmentOf,
  json,
  mailAddress,
  mailServer,
  onOrOff,
  ownAddress,
  port,
  text,
  version,
} from './environment'
import { readOutsideAccounts, type OutsideAccounts } from './outside/accounts'
import { readAcademy } from './areas/academy/settings'
import { readTestimonials, type Testimonials } from './areas/signUp/testimonials/settings'

/** What the environment decides. Read once; nothing else looks at `process.env`. */
export interface Settings {
  port: number
  host: string
  /** Visitors come through a proxy, which passes on their network addresses. */
  behindProxy: boolean
  /** Only this machine can reach the backend, so a known password and a public outbox page do no harm. */
  isPrivate: boolean
  dataDir: string
  demoPassword: string | undefined
  /** Encrypts the keys that professionals give us for their own services. */
  secretsKey: string | undefined
  /** The server that sends mails. Without it they are only shown on the outbox page. */
  smtpUrl: string | undefined
  mailFrom: string
  /** The address under which people reach the application, for links in mails. */
  rootUrl: string
  /** If false, the external food database answers nothing, as when it is down. */
  hasFoodService: boolean
  /** If false, the payment provider answers nothing, as when it is down. */
  hasPaymentService: boolean
  /** What the provider keeps of a payment, by currency. */
  cardFees: Record<string, CardFee>
  /** Analytics, support chat, CRM and push. */
  outside: OutsideAccounts
  /** A phone app older than `newest` is asked to update, and one older than `oldest` has to. */
  phoneApp: { newest?: string; oldest?: string }
  /** The subdomain of the professional for whose own app this release was built. */
  signUpSubdomain: string | undefined
  /** The courses that the service sells to professionals, with their prices. */
  academy: ReturnType<typeof readAcademy>
  /** Shown to visitors who consider registering. */
  testimonials: Testimonials | undefined
}

/** The demo password that the README names. */
export const knownPassword = 'demo1234'

/** The sender of mails if `MAIL_FROM` is not set. Most mail servers refuse it. */
export const nobodysAddress = 'hello@localhost'

const cardFees = is.dictionary(is.object({ percent: is.number(0, 100), fixed: is.number(0) }))

/** Operators may write `EUR`; the payment provider's records say `eur`. */
const byCurrency = (fees: Record<string, CardFee> = {}) =>
  Object.fromEntries(Object.entries(fees).map(([currency, fee]) => [currency.toLowerCase(), fee]))

export function readSettings(env: NodeJS.ProcessEnv): Settings {
  const read = environmentOf(env)
  const listensAt = read('PORT', port) ?? 3000
  const host = read('HOST', text)
  const rootUrl = read('ROOT_URL', ownAddress)
  const behindProxy = read('BEHIND_PROXY', onOrOff) ?? false
  const isPrivate = !host && !rootUrl && !behindProxy
  const dataDir = resolve(read('DATA_DIR', text) ?? 'data')
  return {
    port: listensAt,
    host: host ?? '127.0.0.1',
    behindProxy,
    isPrivate,
    dataDir,
    demoPassword: read('DEMO_PASSWORD', text) ?? (isPrivate ? knownPassword : undefined),
    secretsKey: read('SECRETS_KEY', text),
    smtpUrl: read('SMTP_URL', mailServer),
    hasFoodService: read('FOOD_SERVICE', onOrOff) ?? true,
    hasPaymentService: read('PAYMENT_SERVICE', onOrOff) ?? true,
    cardFees: {
      ...CARD_FEES,
      ...byCurrency(read('CARD_FEES', json(cardFees, '{"eur":{"percent":1.4,"fixed":25}}'))),
    },
    outside: readOutsideAccounts(read),
    phoneApp: { newest: read('PHONE_APP_NEWEST', version), oldest: read('PHONE_APP_OLDEST', version) },
    signUpSubdomain: read('VITE_SIGN_UP_SUBDOMAIN', text),
    academy: readAcademy(dataDir),
    testimonials: readTestimonials(dataDir),
    mailFrom: read('MAIL_FROM', mailAddress) ?? nobodysAddress,
    rootUrl: rootUrl ?? `http://localhost:${listensAt}`,
  }
}
