import { chromium } from 'playwright-core'
import type { Browser, BrowserContextOptions, Page, WebSocket } from 'playwright-core'
import { expect } from 'vitest'
import type { TrackedEvent } from '@/shell/tracking'
import { catchAlerts } from './alerts'
import { Backend, demoPassword } from './backend'
import { watchFocus } from './focus'

/** It beeps. A browser without a window can't ask whether a page may listen, so the answer is given here. */
const madeUpMicrophone = ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream']

/** The built application with a real backend of its own, on fresh data, and a browser to walk through it. */
export class Application {
  /** Where its windows find it: the backend itself, unless a walk puts a bad line in between. */
  url: string
  /** What each window hears the backend by. */
  private readonly lines = new Map<Page, WebSocket>()

  private constructor(
    private readonly backend: Backend,
    private readonly browser: Browser,
  ) {
    this.url = backend.url
  }

  /** `settings` are the backend's environment variables. */
  static start(settings: Record<string, string> = {}): Promise<Application> {
    return Application.on(Backend.start(settings))
  }

  /** On an empty data folder: nobody has an account yet. */
  static withoutDemo(): Promise<Application> {
    return Application.on(Backend.withoutDemo())
  }

  private static async on(backend: Promise<Backend>): Promise<Application> {
    const launched = chromium.launch({
      executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium-headless-shell',
      // Inside a container there is no room for its sandbox.
      args: [...(process.getuid?.() === 0 ? ['--no-sandbox'] : []), ...madeUpMicrophone],
    })
    return new Application(...(await Promise.all([backend, launched])))
  }

  startBackend(): Promise<void> {
    return this.backend.run()
  }

  /** As by a power cut: nothing is tidied up. */
  killBackend(): Promise<void> {
    return this.backend.kill()
  }

  /** What happens while the backend cannot be reached; afterwards it runs again, whatever the outcome. */
  async withoutBackend(work: () => Promise<void>): Promise<void> {
    const lines = [...this.lines]
    await this.killBackend()
    try {
      // What is pressed before its page has noticed does not fail: it is done as soon as the backend is back.
      await expect.poll(() => lines.every(([page, line]) => page.isClosed() || line.isClosed())).toBe(true)
      await work()
    } finally {
      await this.startBackend()
    }
  }

  /** What whoever runs the backend types, as `npm run account -- …`. */
  command(...args: string[]): string {
    return this.backend.command(...args)
  }

  /** A browser window of somebody new. */
  open(path = '/', options: BrowserContextOptions = {}): Promise<Window> {
    return this.openAs(undefined, path, options)
  }

  /** A browser window of somebody who has signed in before. */
  async openAs(email: string | undefined, path = '/', options: BrowserContextOptions = {}): Promise<Window> {
    const page = await this.blankWindow(email, options)
    await page.goto(this.url + path)
    return page
  }

  /** The same for a professional who has only just come: no clients, no team, nothing in his library. */
  openEmpty(path = '/', options: BrowserContextOptions = {}): Promise<Window> {
    return this.openAs('new@demo.test', path, options)
  }

  /** A window that has not gone anywhere yet; `errors` collects what goes wrong inside it, also for whoever uses keys; `told` reads its `alerts`. */
  async blankWindow(email: string | undefined, options: BrowserContextOptions = {}): Promise<Window> {
    const token = email && (await this.backend.tokenOf(email))
    const localStorage = token ? [{ name: 'login-token', value: token }] : []
    const context = await this.browser.newContext({
      locale: 'en-US',
      viewport: { width: 1440, height: 900 },
      storageState: { cookies: [], origins: token ? [{ origin: this.url, localStorage }] : [] },
      ...options,
    })
    context.setDefaultTimeout(20_000)
    if (token) {
      const headers = { authorization: `Bearer ${token}` }
      await context.request.post(`${this.url}/cdn/storage/access`, { headers })
    }
    const page = await context.newPage()
    const errors: string[] = []
    page.on('pageerror', (error) => errors.push(error.message))
    watchFocus(page, errors)
    page.on('websocket', (line) => this.lines.set(page, line))
    // A line that goes with its document is never said to be closed.
    page.on('request', (request) => request.isNavigationRequest() && this.lines.delete(page))
    return Object.assign(page, { errors, alerts: await catchAlerts(page) })
  }

  /** The first link of the newest mail. */
  async mailedLink(): Promise<string> {
    const outbox = await this.open('/outbox')
    return (await outbox.locator('article a').first().getAttribute('href'))!
  }

  async stop(): Promise<void> {
    await this.browser.close()
    await this.backend.stop()
  }
}

export type Window = Page & { errors: string[]; alerts: string[] }

export async function signIn(page: Page, email: string, password = demoPassword): Promise<void> {
  await page.locator('#email').fill(email)
  await page.locator('#password').fill(password)
  await page.locator('#password').press('Enter')
}

/** Presses the button of that name; of several the last, which is that of what lies on top. */
export const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last().click()

/** Leads somebody who looks after Eva to her page; answers her id. */
export async function openEva(page: Page): Promise<string> {
  const herId = `Clients.findOne({ 'personalData.name': 'Eva' })?._id`
  await page.goto(new URL('/clientes/listado', page.url()).href)
  await page.waitForFunction(herId)
  const id = await page.evaluate<string>(herId)
  await page.goto(new URL(`/clientes/${id}/informacion?section=notes`, page.url()).href)
  return id
}

/** Until the page has its connection again, which it finds by itself. */
export async function foundBackend(page: Page): Promise<void> {
  const call = `qvCall('updateUserLanguage', 'en').then(() => true, () => false)`
  await expect.poll(() => page.evaluate(call)).toBe(true)
}

/** The tracking events since the page was loaded, by their keys: `{ event: 'PRO_LOGIN_S', properties: {} }`. */
export async function tracked(page: Page): Promise<Pick<TrackedEvent, 'event' | 'properties'>[]> {
  const events = await page.evaluate<TrackedEvent[]>('trackedEvents')
  return events.map(({ event, properties }) => ({ event: event.split('.').at(-1)!, properties }))
}
