import { execFileSync, spawn, type ChildProcess } from 'node:child_process'
import { cpSync, mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { Connection } from '@/realtime'
import { Store } from '@/store'
import type { Context } from '@backend/engine'
import type { Service } from '@backend/engine/service'
import { readSettings } from '@backend/settings'
import { freePort } from '@backend/testing/freePort'

/** A real backend in a process of its own, with a data folder that no other test uses. */
export class Backend {
  readonly folder = mkdtempSync(join(tmpdir(), 'walk-'))
  private process: ChildProcess | undefined
  private port = 0

  private constructor(private readonly settings: Record<string, string> = {}) {}

  static async start(settings: Record<string, string> = {}): Promise<Backend> {
    const backend = new Backend(settings)
    const { WALK_DEMO, WALK_DEMO_DAY } = process.env
    // The dates of the demo count from the day on which it was made. After midnight, the backend makes a new one.
    if (WALK_DEMO && WALK_DEMO_DAY === new Date().toDateString())
      cpSync(WALK_DEMO, backend.folder, { recursive: true })
    backend.port = await freePort()
    await backend.run()
    return backend
  }

  /** Starts a backend without the demo data. Its data folder holds only what `fill` writes. */
  static async withoutDemo(
    fill: (context: Context) => void = () => {},
    settings: Record<string, string> = {},
  ): Promise<Backend> {
    const backend = new Backend(settings)
    const service = await backend.openData()
    await service.start(fill)
    service.close()
    backend.port = await freePort()
    await backend.run()
    return backend
  }

  /** Opens the data folder in this process. The backend must not be running meanwhile. */
  async openData(): Promise<Service> {
    // Imported only when needed: the whole backend takes seconds to load, and few tests look into its data.
    const { openService } = await import('@backend/start')
    return openService(readSettings({ DATA_DIR: this.folder }))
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
      ...this.settings,
    }
  }

  async run(): Promise<void> {
    const child = spawn('node', ['--enable-source-maps', 'dist-backend/main.js'], { env: this.environment })
    this.process = child
    let said = ''
    await new Promise<void>((resolve, reject) => {
      const hear = (chunk: Buffer) => {
        said += String(chunk)
        if (said.includes('http://')) resolve()
      }
      child.stdout.on('data', hear)
      child.stderr.on('data', hear)
      child.once('exit', () => reject(new Error(`The backend did not start:\n${said}`)))
    })
  }

  /** The most memory that the backend has used at any time so far. */
  mostMegabytes(): number {
    const status = readFileSync(`/proc/${this.process!.pid}/status`, 'utf8')
    return Math.round(Number(/VmHWM:\s+(\d+)/.exec(status)![1]) / 1024)
  }

  /** Ends the backend as a power cut would: it can't finish anything first. */
  async kill(): Promise<void> {
    const child = this.process
    if (!child || child.exitCode !== null || child.signalCode !== null) return
    const gone = new Promise((resolve) => child.once('exit', resolve))
    child.kill('SIGKILL')
    await gone
  }

  command(...args: string[]): string {
    const command = ['--import', 'tsx', 'backend/commands/main.ts', ...args]
    return execFileSync('node', command, { env: this.environment, encoding: 'utf8' })
  }

  /** Signs in as the log-in form does, on a page in that language, and returns the new token. */
  async tokenOf(email: string, language = 'en'): Promise<string> {
    const connection = new Connection({ url: this.url, store: new Store() })
    try {
      connection.open(language)
      while (!connection.connected.value) await new Promise((resolve) => setTimeout(resolve, 5))
      const answer = await connection.call('loginWithQuelvoByToken', [email, demoPassword, 'app'])
      const { token } = answer as { token?: string }
      if (!token) throw new Error(`${email} can't sign in with the demo's password.`)
      return token
    } finally {
      connection.close()
    }
  }

  async stop(): Promise<void> {
    await this.kill()
    rmSync(this.folder, { recursive: true, force: true })
  }
}

export const demoPassword = 'demo1234'
