import { chmodSync } from 'node:fs'
import type { Server } from 'node:http'
import { createServer, type AddressInfo, type Server as NetServer } from 'node:net'
import { invoicePaid } from '@backend/areas/billing/subscriptions/subscriptions'
import { accountOfToken } from './areas/accounts/logins'
import { entries } from './areas'
import { runCommand } from './commands'
import { answerCommands } from './commands/running'
import { Database } from './engine/disk/database'
import { fillDemo } from './demo'
import { makeFitForOthers } from './demo/madeFit'
import { lessonVideos } from './areas/academy/lessonVideos'
import { coursePaid } from './areas/academy/purchases'
import { filesHandler } from './areas/files'
import { linkPreviews } from './areas/publicPage/linkPreview'
import { pageIcons } from './areas/settings/pageIcons'
import { muscleDrawings } from './areas/training/exercises/muscleDrawing'
import { CannotStart } from './engine/failure'
import { MailQueue } from './engine/mailQueue'
import { outboxPage } from './engine/mails'
import { createBackendServer, type Handler } from './engine/connections/server'
import { Service } from './engine/service'
import { dispatchesShown, sendDispatches } from './outside/dispatches'
import { localPaymentPages } from './outside/payments/local/pages'
import { knownPassword, nobodysAddress, type Settings } from './settings'

export interface Backend {
  service: Service
  http: Server
  /** The address under which this machine reaches the backend. */
  url: string
  /** Resolves when no mail is being sent any more, so that the process can end. */
  stop(): Promise<void>
}

/** Opens the data, fills them with the demo if they are new, and starts the server. */
export async function startBackend(settings: Settings, pages: Handler): Promise<Backend> {
  const service = openService(settings, sendWaiting)
  await tryAddress(settings)
  const mails = new MailQueue(service)
  for (const doubt of doubtsAbout(settings)) console.warn(doubt)
  if (!settings.isPrivate) await makeFitForOthers(service)
  const password = service.isNew && settings.demoPassword
  await service.start(password ? await fillDemo(service, password) : undefined)

  // Answers nothing until the server's address is known, which `answerCommands` needs.
  let commands: Handler = () => false
  const handlers: Handler[] = [
    (request, response) => commands(request, response),
    outbox(service, settings),
    lessonVideos(service),
    filesHandler(service, settings.dataDir),
    pageIcons(service.records, settings.dataDir),
    linkPreviews(service.records, settings.rootUrl),
    muscleDrawings,
    localPaymentPages(service, { invoice: invoicePaid, checkout: coursePaid }),
    pages,
  ]
  const { http } = createBackendServer(service, handlers)
  const url = await listen(http, settings)
  if (service.isNew) console.log(firstSteps(settings))
  commands = await answerCommands(settings.dataDir, url, (args) => runCommand(service, args))

  setInterval(() => {
    service.tidy()
    sendWaiting()
  }, 60_000)
  sendWaiting()
  return { service, http, url, stop: () => mails.stop() }

  function sendWaiting(): void {
    void mails.send()
    void sendDispatches(service)
  }
}

/** Warnings about settings that are allowed but are usually a mistake. */
function doubtsAbout({ isPrivate, rootUrl, behindProxy, smtpUrl, mailFrom }: Settings): string[] {
  const doubts: [boolean, string][] = [
    [
      rootUrl.startsWith('https:') && !behindProxy,
      'ROOT_URL begins with https, so a proxy stands in front. Without BEHIND_PROXY=on all visitors seem to be one: a few wrong passwords lock everybody out.',
    ],
    [
      !isPrivate && thisMachine.test(new URL(rootUrl).host),
      `Links in mails lead to ${rootUrl}, which opens on this machine alone: ROOT_URL names the address that people use.`,
    ],
    [
      !isPrivate && !smtpUrl,
      'SMTP_URL is not set, so nobody gets a mail: no invitation, and no link for a forgotten password.',
    ],
    [
      !!smtpUrl && mailFrom === nobodysAddress,
      `MAIL_FROM is not set, so mails come from ${nobodysAddress}, which most mail servers refuse.`,
    ],
  ]
  return doubts.flatMap(([applies, doubt]) => (applies ? doubt : []))
}

function firstSteps({ demoPassword, rootUrl }: Settings): string {
  if (!demoPassword) return `Nobody has an account yet. Register at ${rootUrl}/acceso-usuarios-plataforma`
  const password = demoPassword === knownPassword ? knownPassword : 'what DEMO_PASSWORD says'
  return `Sign in as coach@demo.test, eva@demo.test or new@demo.test; the password is ${password}.`
}

const thisMachine = /^(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/

/**
 * The page that shows all mails, with the links in them that open accounts. So it answers only on a private backend,
 * and only under a local host name: a website whose name leads to this machine can't read it.
 */
function outbox(service: Service, { isPrivate }: Settings): Handler {
  return (request, response) => {
    if (request.url !== '/outbox' || !isPrivate || !thisMachine.test(request.headers.host ?? '')) return false
    response
      .writeHead(200, { 'content-type': 'text/html; charset=utf-8' })
      .end(outboxPage(service.hidden, dispatchesShown(service.hidden)))
    return true
  }
}

/**
 * Refuses an address that can't be used, before the data are changed for it: the demo accounts would be locked, and a
 * new folder would get no demo.
 */
async function tryAddress(settings: Settings): Promise<void> {
  const server = createServer((socket) => socket.destroy())
  await listen(server, settings)
  await new Promise((resolve) => server.close(resolve))
}

/** Starts listening and returns the address under which this machine reaches the backend. */
async function listen(server: NetServer, { port, host }: Settings): Promise<string> {
  await new Promise<void>((resolve, reject) => {
    server.once('error', ({ code, message }: NodeJS.ErrnoException) => {
      const why = code === 'EADDRINUSE' ? 'another program listens there' : message
      reject(
        new CannotStart(
          `Port ${port} of ${host} can't be used: ${why}. The settings PORT and HOST name another.`,
        ),
      )
    })
    server.listen(port, host, resolve)
  })
  const bound = server.address() as AddressInfo
  const isLocalhost = ['127.0.0.1', '0.0.0.0', '::'].includes(bound.address)
  const name = host.includes(':') ? `[${host}]` : host
  return `http://${isLocalhost ? 'localhost' : name}:${bound.port}`
}

/** Closes the data folder to other users of this machine: it holds illnesses, photos and payments. */
function closeToOthers(folder: string): void {
  try {
    chmodSync(folder, 0o700)
  } catch {
    console.warn(`Other users of this machine may read ${folder}, which belongs to somebody else.`)
  }
}

/** Without `mailed`, as for a command while no backend is running, mails wait for the next start. */
export function openService(settings: Settings, mailed = () => {}): Service {
  const database = new Database(settings.dataDir)
  closeToOthers(settings.dataDir)
  return new Service({ entries, keeper: database, accountOfToken, mailed, settings })
}
