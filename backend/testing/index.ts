import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { Connection } from '@/realtime'
import {
  createCollections,
  type Client,
  type Collections,
  type MethodName,
  type Methods,
  type Professional,
  type Role,
} from '@/records'
import { Store } from '@/store'
import { entries } from '@backend/areas'
import { hashPassword } from '@backend/areas/accounts/passwords'
import { dayMs, hourMs, minuteMs, type Context, type Secret } from '@backend/engine'
import { Database } from '@backend/engine/disk/database'
import { createBackendServer, type BackendServer } from '@backend/engine/connections/server'
import { Service, type ServiceOptions } from '@backend/engine/service'
import { readSettings, type Settings } from '@backend/settings'
import { freePort } from './freePort'

/** A page without a screen: its records, and typed calls over a real connection. */
export interface TestPage {
  connection: Connection
  records: Collections
  call<M extends MethodName>(name: M, ...args: Parameters<Methods[M]>): Promise<ReturnType<Methods[M]>>
  /** Waits until the subscription is ready or refused. Its records then include all that others have done before. */
  subscribe(name: string, ...args: unknown[]): Promise<ReturnType<Connection['subscribe']>>
}

/**
 * A backend on a fresh data folder. Unless a test brings its own, a login token is simply the id of an account, so that
 * `open('eva')` is Eva's page.
 */
export async function startTestBackend(
  fill: (context: Context) => void = () => {},
  options: Partial<Omit<ServiceOptions, 'settings'>> & { settings?: Partial<Settings> } = {},
) {
  const folder = mkdtempSync(join(tmpdir(), 'backend-'))
  const pages: Connection[] = []
  let service!: Service
  let server!: BackendServer
  const port = await freePort()

  async function listen() {
    service = new Service({
      entries,
      keeper: new Database(folder),
      accountOfToken: (_hidden, token) => service.records.Users.get(token)?._id,
      mailed: () => {},
      ...options,
      settings: { ...readSettings({ DATA_DIR: folder }), rootUrl: 'http://localhost', ...options.settings },
    })
    await service.start(fill)
    server = createBackendServer(service, [])
    await new Promise<void>((resolve) => server.http.listen(port, 'localhost', resolve))
  }

  async function hangUp() {
    await server.close()
    service.close()
  }

  /** Waits until a page has received all updates so far: the answer to a call, even a refusal, is sent after them. */
  const heardAll = (page: Connection) => page.call('', []).catch(() => {})

  await listen()
  return {
    get service() {
      return service
    },
    get url() {
      return `http://localhost:${port}`
    },
    async open(token?: string): Promise<TestPage> {
      const store = new Store()
      const records = createCollections(store)
      const connection = new Connection({ url: `http://localhost:${port}`, store })
      pages.push(connection)
      connection.open('en')
      await until(() => connection.connected.value)
      if (token) await connection.login(token)
      return {
        connection,
        records,
        call: (name, ...args) => connection.call(name, args) as never,
        async subscribe(name, ...args) {
          const subscription = connection.subscribe(name, args)
          await until(() => subscription.state.ready || subscription.state.error !== undefined)
          await heardAll(connection)
          return subscription
        },
      }
    },
    /**
     * Moves the clock to a moment or by a time. Afterwards all jobs that were due have run, and the open pages are up
     * to date.
     */
    async moveClock(to: Date | { days?: number; hours?: number; minutes?: number }) {
      const { days = 0, hours = 0, minutes = 0 } = to instanceof Date ? {} : to
      const by = days * dayMs + hours * hourMs + minutes * minuteMs
      await service.moveClock(to instanceof Date ? to.getTime() - service.clock.now().getTime() : by)
      await Promise.all(pages.map(heardAll))
    },
    async restart() {
      await hangUp()
      await listen()
    },
    async stop() {
      for (const page of pages) page.close()
      await hangUp()
      rmSync(folder, { recursive: true })
    },
  }
}

/** An account that signs in by its name. */
export function addAccount({ store, backendOnly: hidden, now }: Context, name: string, role: Role): void {
  const emails = [{ address: `${name}@x.test`, verified: true }]
  store.Users.insert({ _id: name, emails, roles: [role], profile: {}, createdAt: now })
  hidden.Logins.insert({ _id: name, tokens: [], valid: true })
}

/** Gives an account a password, for tests that need one. `open` works without. */
export async function givePassword({ service }: { service: Service }, name: string, password: string) {
  const hash = await hashPassword(password as Secret)
  await service.run(({ backendOnly: hidden }) => hidden.Logins.update(name, { password: hash }))
}

/** A professional or, in the team of a `leader`, a collaborator; record and account have the same id unless told. */
export function addStaff(
  context: Context,
  name: string,
  { leader, ...about }: Partial<Professional> & { leader?: string } = {},
): void {
  addAccount(context, name, leader ? 'collaborator' : 'professional')
  context.store.Professionals.insert({
    _id: name,
    userId: name,
    createdAt: context.now,
    personalData: { name, surname: 'Smith', email: `${name}@x.test` },
    subscriptionData: leader ? { teamProfessional: leader } : {},
    preferences: {},
    ...about,
  })
}

/** A client with a login; `standing` is what his `subscriptionData` holds besides his professional. */
export function addClientOf(
  context: Context,
  professionalId: string,
  name: string,
  standing: Partial<Client['subscriptionData']> = {},
  about: Partial<Client> = {},
): void {
  addAccount(context, name, 'client')
  context.store.Clients.insert({
    _id: name,
    userId: name,
    createdAt: context.now,
    personalData: { name, surname: 'Jones', email: `${name}@x.test` },
    subscriptionData: { professionalId, ...standing },
    ...about,
  })
}

/** In Ann's library, Carl of her team sees everything and proposes what he makes. Rob is a stranger to both. */
export function addLibraryTeam(context: Context): void {
  addStaff(context, 'ann', { preferences: { colab: { visibility: 'all_content', validateContent: true } } })
  addStaff(context, 'carl', { leader: 'ann' })
  addStaff(context, 'rob')
}

export async function until(holds: () => boolean): Promise<void> {
  while (!holds()) await new Promise((resolve) => setTimeout(resolve, 5))
}
