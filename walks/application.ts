import { execFileSync, spawn, type ChildProcess } from 'node:child_process'
import { mkdtempSync, rmSync } from 'node:fs'
import { createServer, type AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium, type Browser, type BrowserContextOptions, type Page } from 'playwright-core'

/** The built application with a real backend of its own, on fresh demo data, and a browser to walk through it. */
export class Application {
  private backend: ChildProcess | undefined
  private browser!: Browser
  private readonly folder = mkdtempSync(join(tmpdir(), 'walk-'))
  private port = 0

  static async start(): Promise<Application> {
    const application = new Application()
    application.port = await freePort()
    await application.startBackend()
    application.browser = await chromium.launch({
      executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
      // Inside a container there is no room for its sandbox.
      args: process.getuid?.() === 0 ? ['--no-sandbox'] : [],
    })
    return application
  }

  get url(): string {
    return `http://localhost:${this.port}`
  }

  private get environment() {
    return {
      ...process.env,
      PORT: String(this.port),
      DATA_DIR: this.folder,
      HOST: '',
      ROOT_URL: '',
      BEHIND_PROXY: '',
      DEMO_PASSWORD: '',
      SMTP_URL: '',
    }
  }

  async startBackend(): Promise<void> {
    const backend = spawn('node', ['--import', 'tsx', 'backend/main.ts'], { env: this.environment })
    this.backend = backend
    let said = ''
    await new Promise<void>((resolve, reject) => {
      const hear = (chunk: Buffer) => {
        said += String(chunk)
        if (said.includes('http://')) resolve()
      }
      backend.stdout.on('data', hear)
      backend.stderr.on('data', hear)
      backend.once('exit', () => reject(new Error(`The backend did not start:\n${said}`)))
    })
  }

  /** As by a power cut: nothing is tidied up. */
  async killBackend(): Promise<void> {
    const { backend } = this
    if (!backend || backend.exitCode !== null || backend.signalCode !== null) return
    const gone = new Promise((resolve) => backend.once('exit', resolve))
    backend.kill('SIGKILL')
    await gone
  }

  /** What happens while the backend cannot be reached; afterwards it runs again, whatever the outcome. */
  async withoutBackend(work: () => Promise<void>): Promise<void> {
    await this.killBackend()
    try {
      await work()
    } finally {
      await this.startBackend()
    }
  }

  /** What whoever runs the backend types, as `npm run account -- …`. */
  command(...args: string[]): string {
    const command = ['--import', 'tsx', 'backend/commands/main.ts', ...args]
    return execFileSync('node', command, { env: this.environment, encoding: 'utf8' })
  }

  /** A browser window of somebody new; `errors` collects what went wrong inside the page. */
  async open(path = '/', options: BrowserContextOptions = {}): Promise<Window> {
    const context = await this.browser.newContext({
      locale: 'en-US',
      viewport: { width: 1440, height: 900 },
      ...options,
    })
    context.setDefaultTimeout(20_000)
    const page = await context.newPage()
    const errors: string[] = []
    page.on('pageerror', (error) => errors.push(error.message))
    await page.goto(this.url + path)
    return Object.assign(page, { errors })
  }

  async openAs(email: string, path = '/', options: BrowserContextOptions = {}): Promise<Window> {
    const page = await this.open('/', options)
    await signIn(page, email)
    if (path === '/') return page
    await page.locator('#password').waitFor({ state: 'detached' })
    await page.goto(this.url + path)
    return page
  }

  async stop(): Promise<void> {
    await this.browser?.close()
    await this.killBackend()
    rmSync(this.folder, { recursive: true, force: true })
  }
}

export type Window = Page & { errors: string[] }

export async function signIn(page: Page, email: string, password = 'demo1234'): Promise<void> {
  await page.locator('#email').fill(email)
  await page.locator('#password').fill(password)
  await page.locator('#password').press('Enter')
}

/** Leads somebody who looks after Eva from his home page to hers; answers her id. */
export async function openEva(page: Page): Promise<string> {
  await page.getByText('Eva').first().waitFor()
  const id = await page.evaluate<string>(`Clients.findOne({ 'personalData.name': 'Eva' })._id`)
  await page.goto(new URL(`/clientes/${id}/informacion`, page.url()).href)
  return id
}

async function freePort(): Promise<number> {
  const probe = createServer()
  await new Promise<void>((resolve) => probe.listen(0, 'localhost', resolve))
  const { port } = probe.address() as AddressInfo
  await new Promise((resolve) => probe.close(resolve))
  return port
}
