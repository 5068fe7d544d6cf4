import { chromium } from 'playwright-core'
import type { Browser, BrowserContextOptions, Page, WebSocket } from 'playwright-core'
import { expect } from 'vitest'
import type { Role } from '@/records'
import { sections, type Page as Route } from '@/shell/pages/routes'
import type { TrackedEvent } from '@/shell/tracking'
import { catchAlerts } from './alerts'
import { Backend, demoPassword } from './backend'
import { watchFocus } from './focus'

/**
 * A simulated microphone, which beeps. The second flag allows its use, since a headless browser can't ask for that.
 */
const madeUpMicrophone = ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream']

/** The built application for an end-to-end test: with a real backend of its own, on fresh data, and a browser. */
export class Application {
  /** The address that the windows open: the backend's own, unless a test puts a bad connection in between. */
  url: string
  /** The WebSocket by which each window is connected to the backend. */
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
      // As root, which is usual in a container, the browser only starts without its sandbox.
      args: [...(process.getuid?.() === 0 ? ['--no-sandbox'] : []), ...madeUpMicrophone],
    })
    return new Application(...(await Promise.all([backend, launched])))
  }

  startBackend(): Promise<void> {
    return this.backend.run()
  }

  /** Ends the backend as a power cut would: it can't finish anything first. */
  killBackend(): Promise<void> {
    return this.backend.kill()
  }

  /** Runs `work` while the backend can't be reached, and starts the backend again even if `work` fails. */
  async withoutBackend(work: () => Promise<void>): Promise<void> {
    const lines = [...this.lines]
    await this.killBackend()
    try {
      // Wait until every page has noticed. A call that is made before does not fail: it is done as soon as the
      // backend is back.
      await expect.poll(() => lines.every(([page, line]) => page.isClosed() || line.isClosed())).toBe(true)
      await work()
    } finally {
      await this.startBackend()
    }
  }

  /** Runs a command for operators of the backend, such as `npm run account -- …`, and returns its output. */
  command(...args: string[]): string {
    return this.backend.command(...args)
  }

  /** Opens a window for a visitor who isn't signed in. */
  open(path = '/', options: BrowserContextOptions = {}): Promise<Window> {
    return this.openAs(undefined, path, options)
  }

  /** Opens a window that is already signed in to the account with this email address. */
  async openAs(email: string | undefined, path = '/', options: BrowserContextOptions = {}): Promise<Window> {
    const page = await this.blankWindow(email, options)
    await page.goto(this.url + path)
    return page
  }

  /** Opens a window for a professional who has just signed up: no clients, no team and an empty library. */
  openEmpty(path = '/', options: BrowserContextOptions = {}): Promise<Window> {
    return this.openAs('new@demo.test', path, options)
  }

  /**
   * A window that has not opened any page yet. `errors` collects what goes wrong in it, including a focus that people
   * who use the keyboard can't see. `told` reads its `alerts`.
   */
  async blankWindow(email: string | undefined, options: BrowserContextOptions = {}): Promise<Window> {
    const token = email && (await this.backend.tokenOf(email, options.locale))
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
    // Otherwise a page remembers its first 250 files only, and a coach's has more (`pagesLoaded`).
    await page.addInitScript('performance.setResourceTimingBufferSize(1000)')
    const errors: string[] = []
    page.on('pageerror', (error) => errors.push(error.message))
    watchFocus(page, errors)
    page.on('websocket', (line) => this.lines.set(page, line))
    // A connection that ends because its page is left is never reported as closed, so it is forgotten here.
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

/** Presses the button with this name. If there are several, it takes the last, which is in the topmost dialog. */
export const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last().click()

/** Opens Eva's page in the window of a professional who looks after her, and returns her id. */
export async function openEva(page: Page): Promise<string> {
  const herId = `Clients.findOne({ 'personalData.name': 'Eva' })?._id`
  await page.goto(new URL('/clientes/listado', page.url()).href)
  await page.waitForFunction(herId)
  const id = await page.evaluate<string>(herId)
  await page.goto(new URL(`/clientes/${id}/informacion?section=notes`, page.url()).href)
  return id
}

/** Waits until the page has its connection again. The page reconnects by itself. */
export async function foundBackend(page: Page): Promise<void> {
  const call = `qvCall('outsideServices').then(() => true, () => false)`
  await expect.poll(() => page.evaluate(call)).toBe(true)
}

/** The time zones that the page reports to the backend from now on: UTC, or one in America. The list grows. */
export function reportedZones(page: Page): string[] {
  const reported: string[] = []
  function hear(message: unknown) {
    const [, zone] = /registerActivityInApp.*?\b(UTC|America\/\w+)\b/.exec(String(message)) ?? []
    if (zone) reported.push(zone)
  }
  page.on('websocket', (line) => line.on('framesent', ({ payload }) => hear(payload)))
  // A page tries a WebSocket first, then polling. If the backend starts in between, the page stays with polling.
  page.on('request', (request) => hear(request.postData()))
  return reported
}

/**
 * Waits until the page has loaded ahead all other pages that its user may open. A person who loses the connection
 * before that can't leave the page. They are loaded one by one, in the order of the route table, so the last one tells.
 */
export async function pagesLoaded(page: Page): Promise<void> {
  const roles = await (await page.waitForFunction<Role[]>(`Users.findOne({})?.roles`)).jsonValue()
  const group = roles.includes('client') ? 'client' : 'staff'
  const last = Object.values<Route[]>(sections)
    .flat()
    .findLast((route) => route.group === group)!
  // The start page of each address names the files that its page needs.
  const startPage = await (await fetch(new URL(last.path, page.url()))).text()
  const [own] = /"files":\[.*?\],"texts":\[.*?\]/.exec(startPage)!
  const { files, texts } = JSON.parse(`{${own}}`) as Record<'files' | 'texts', string[]>
  const needed = [...files, ...texts.map((name) => `assets/texts/${name}.en.json`)]
  const areLoaded = (names: string[]) =>
    names.every((name) => performance.getEntriesByName(`${location.origin}/${name}`).length > 0)
  await page.waitForFunction(areLoaded, needed, { timeout: 60_000 })
}

/**
 * The tracking events since the page was loaded. Each is named by the last part of its key, such as `PRO_LOGIN_S`.
 */
export async function tracked(page: Page): Promise<Pick<TrackedEvent, 'event' | 'properties'>[]> {
  const events = await page.evaluate<TrackedEvent[]>('trackedEvents')
  return events.map(({ event, properties }) => ({ event: event.split('.').at(-1)!, properties }))
}
