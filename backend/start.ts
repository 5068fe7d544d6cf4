import type { Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { accountOfToken } from './accounts'
import { areas } from './areas'
import { runAccountCommand } from './commands/accounts'
import { answerCommands } from './commands/running'
import { Database } from './database'
import { fillDemo } from './demo'
import { filesArea, filesHandler } from './files'
import { outboxPage, sendQueued } from './mails'
import { createBackendServer, type Handler } from './server'
import { Service } from './service'
import type { Settings } from './settings'

export interface Backend {
  service: Service
  http: Server
  /** Where this machine reaches it. */
  url: string
}

/** Opens the data, fills them with the demo when they are new, and listens. */
export async function startBackend(settings: Settings, handlers: Handler[] = []): Promise<Backend> {
  const service = openService(settings)
  if (service.isNew && settings.demoPassword) {
    const fill = await fillDemo(settings.demoPassword, settings.dataDir)
    await service.run(fill)
  }

  const outbox: Handler = (request, response) => {
    // It shows everybody's links, so it is open only where nobody else can come.
    if (request.url !== '/outbox' || !settings.isPrivate) return false
    response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' }).end(outboxPage(service.hidden))
    return true
  }
  const { http } = createBackendServer(
    service,
    [
      (request, response) => commands(request, response),
      outbox,
      filesHandler(service, settings.dataDir),
      ...handlers,
    ],
    settings.behindProxy,
  )
  await new Promise<void>((resolve, reject) => {
    http.once('error', reject)
    http.listen(settings.port, settings.host, resolve)
  })
  const { port, address } = http.address() as AddressInfo
  const isLocalhost = ['127.0.0.1', '0.0.0.0', '::'].includes(address)
  const url = `http://${isLocalhost ? 'localhost' : settings.host}:${port}`
  const commands = await answerCommands(settings.dataDir, url, (args) =>
    service.run((context) => runAccountCommand(context, args)),
  )

  setInterval(() => {
    service.forgetOldAnswers()
    void sendQueued(service, settings)
  }, 60_000)
  return { service, http, url }
}

export function openService(settings: Settings): Service {
  const database = new Database(settings.dataDir)
  const service: Service = new Service({
    areas: [...areas, filesArea(settings.dataDir)],
    keeper: database,
    accountOfToken,
    mailed: () => void sendQueued(service, settings),
    rootUrl: settings.rootUrl,
  })
  return service
}
