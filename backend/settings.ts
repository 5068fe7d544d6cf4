import { resolve } from 'node:path'
import { CARD_FEES, type CardFee } from '@/records/sales/provider'
import { readOutsideAccounts, type OutsideAccounts } from './outside/accounts'
import { readAcademy } from './areas/academy/settings'

/** What the environment decides. Read once; nothing else looks at `process.env`. */
export interface Settings {
  port: number
  host: string
  /** Visitors come through a proxy, which tells their addresses. */
  behindProxy: boolean
  /** Only this machine can reach the backend: a known password and an open outbox do no harm. */
  isPrivate: boolean
  dataDir: string
  demoPassword: string | undefined
  /** Encrypts the keys that professionals give us for their own services. */
  secretsKey: string | undefined
  /** Where mails go out; without it they only lie in the outbox. */
  smtpUrl: string | undefined
  mailFrom: string
  /** The address under which people reach the application, for links in mails. */
  rootUrl: string
  /** Off, the external food database answers nothing, as when it is down. */
  hasFoodService: boolean
  /** Off, the payment provider answers nothing, as when it is down. */
  hasPaymentService: boolean
  /** What the provider keeps of a payment, by currency. */
  cardFees: Record<string, CardFee>
  /** Analytics, support chat, CRM and push. */
  outside: OutsideAccounts
  /** A phone app older than `newest` is asked to update, and one older than `oldest` has to. */
  phoneApp: { newest?: string; oldest?: string }
  /** Its courses and their prices. */
  academy: ReturnType<typeof readAcademy>
}

export function readSettings(env: NodeJS.ProcessEnv): Settings {
  const port = Number(env.PORT || 3000)
  const isPrivate = !env.HOST && !env.ROOT_URL && !env.BEHIND_PROXY
  const dataDir = resolve(env.DATA_DIR || 'data')
  return {
    port,
    host: env.HOST || '127.0.0.1',
    behindProxy: Boolean(env.BEHIND_PROXY),
    isPrivate,
    dataDir,
    demoPassword: env.DEMO_PASSWORD || (isPrivate ? 'demo1234' : undefined),
    secretsKey: env.SECRETS_KEY || undefined,
    smtpUrl: env.SMTP_URL || undefined,
    hasFoodService: env.FOOD_SERVICE !== 'off',
    hasPaymentService: env.PAYMENT_SERVICE !== 'off',
    cardFees: { ...CARD_FEES, ...JSON.parse(env.CARD_FEES || '{}') },
    outside: readOutsideAccounts(env),
    phoneApp: { newest: env.PHONE_APP_NEWEST, oldest: env.PHONE_APP_OLDEST },
    academy: readAcademy(dataDir),
    mailFrom: env.MAIL_FROM || 'hello@localhost',
    rootUrl: (env.ROOT_URL || `http://localhost:${port}`).replace(/\/$/, ''),
  }
}
