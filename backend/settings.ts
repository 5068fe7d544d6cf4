import { resolve } from 'node:path'

/** What the environment decides. Read once; nothing else looks at `process.env`. */
export interface Settings {
  port: number
  /** Set to listen beyond this machine. */
  host: string | undefined
  dataDir: string
  demoPassword: string | undefined
  /** Where mails go out; without it they only lie in the outbox. */
  smtpUrl: string | undefined
  mailFrom: string
  /** The address under which people reach the application, for links in mails. */
  rootUrl: string
}

export function readSettings(env: NodeJS.ProcessEnv): Settings {
  const port = Number(env.PORT ?? 3000)
  const host = env.HOST || undefined
  return {
    port,
    host,
    dataDir: resolve(env.DATA_DIR ?? 'data'),
    // A known password may open accounts only where nobody else can reach them.
    demoPassword: env.DEMO_PASSWORD || (host === undefined ? 'demo1234' : undefined),
    smtpUrl: env.SMTP_URL || undefined,
    mailFrom: env.MAIL_FROM ?? 'hello@localhost',
    rootUrl: (env.ROOT_URL ?? `http://localhost:${port}`).replace(/\/$/, ''),
  }
}
